import { handleError } from '@radio/toolkit';
import { useEffect, useState } from 'react';
import { type CDSDocument } from '@/api/model';
import { getOfflinePathAudio } from '@/api/offlineAudio';
import { selectActionSheetScreenA11yTexts } from '@/config/screenSelectors';
import { byteToKiloMega, getFileSize } from '@/library/fileSizes';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import {
  addAudioDownloadSize,
  getOfflineAudio,
  isAudioDownloaded,
} from '@/store/slices/favoritesSlice';
import { downloadProgress } from '@/store/slices/tempSlice';

/** The download state of an audio, and the label of the button that changes it. */
export const useOfflineState = ({ uuid = '' }: CDSDocument) => {
  const texts = useAppSelector(selectActionSheetScreenA11yTexts);
  const progress = useAppSelector((state) => downloadProgress(state, uuid));
  const isDownloaded = useAppSelector((state) => isAudioDownloaded(state, uuid));
  const whole = isDownloaded ? texts.audioDeleteLabel : texts.audioDownloadLabel;
  return {
    /** 0 while no download runs. */
    progress,
    isDownloaded,
    label: progress > 0 ? texts.audioStopDownloadLabel : whole,
  };
};

const READ_DELAY_MS = 1000;

/** The size of a downloaded audio, read from the file itself if possible. */
export const useOfflineSize = ({ uuid = '' }: CDSDocument): string => {
  const dispatch = useAppDispatch();
  const entry = useAppSelector((state) => getOfflineAudio(state, uuid));
  const isDownloaded = entry !== undefined;
  const [fileSize, setFileSize] = useState(0);
  useEffect(() => {
    if (!isDownloaded) return undefined;
    const read = async (): Promise<void> => {
      try {
        // The stored path is outdated after an update of the app on iPhones.
        const value = await getFileSize(getOfflinePathAudio(uuid));
        setFileSize(value);
        dispatch(addAudioDownloadSize({ uuid, value }));
      } catch (error) {
        handleError(error);
      }
    };
    const timer = setTimeout(() => void read(), READ_DELAY_MS);
    return () => clearTimeout(timer);
  }, [dispatch, isDownloaded, uuid]);
  return byteToKiloMega(entry?.meta.downloadSize || fileSize);
};
