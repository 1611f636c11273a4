import { voidPromise } from '@radio/toolkit';
import { type StyleProp, type ViewStyle } from 'react-native';
import { type CDSDocument } from '@/api/model';
import { Button } from '@/components/controls/Button';
import { ICON_FONT } from '@/components/icons/iconNames';
import { selectActionSheetScreenTexts } from '@/config/screenSelectors';
import {
  askAndDeleteOfflineAudio,
  downloadAudio,
  removeOfflineAudioFromFilesAndStore,
} from '@/library/downloads';
import { useAppSelector } from '@/store/hooks';
import { isAudioDownloaded } from '@/store/slices/favoritesSlice';

type DownloadButtonProps = { item: CDSDocument; containerStyles?: StyleProp<ViewStyle> };

/** Keeps an audio for listening without a connection, or lets it go. */
export const DownloadButton = ({ item, containerStyles }: DownloadButtonProps) => {
  const texts = useAppSelector(selectActionSheetScreenTexts);
  const isKept = useAppSelector((state) => isAudioDownloaded(state, item.uuid ?? ''));
  const press = async (): Promise<void> => {
    if (!isKept) await downloadAudio(item);
    else if (await askAndDeleteOfflineAudio()) await removeOfflineAudioFromFilesAndStore(item);
  };
  return (
    <Button
      iconNameRight={isKept ? ICON_FONT.DOWNLOADED : ICON_FONT.DOWNLOAD}
      onPress={() => voidPromise(press())}
      style={containerStyles}
    >
      {isKept ? texts.deleteAudioLabel : texts.downloadAudioLabel}
    </Button>
  );
};
