import { handleError, voidPromise } from '@radio/toolkit';
import { useEffect, useEffectEvent } from 'react';
import { Platform } from 'react-native';
import { type ActionSheetGroup } from '@/components/sheets/ActionSheetGroup';
import { ICON_FONT } from '@/components/icons/iconNames';
import { selectMessengerScreenTexts } from '@/config/screenSelectors';
import { mediaPicker } from '@/platform/mediaPicker';
import {
  type MediaSource,
  type MediaType,
  type PickerResponse,
} from '@/platform/mediaPicker/types';
import { useAppSelector } from '@/store/hooks';
import { onSystemPage } from '../systemPage';
import { imagePickerCallback, type MediaReceivers } from './imagePickerCallback';
import { checkCameraPermission, checkGalleryPermission } from './mediaPermissions';

type Entry = {
  id: string;
  label: 'camera' | 'videocamera' | 'photogallery' | 'videogallery';
  icon: string;
  type: MediaType;
  from: MediaSource;
  /** For the error report. */
  name: string;
};

const entries: readonly Entry[] = [
  {
    id: 'fotokamera',
    label: 'camera',
    icon: ICON_FONT.CAMERA,
    type: 'photo',
    from: 'camera',
    name: 'camera photo',
  },
  {
    id: 'videokamera',
    label: 'videocamera',
    icon: ICON_FONT.VIDEO_REC,
    type: 'video',
    from: 'camera',
    name: 'camera video',
  },
  {
    id: 'fotogallery',
    label: 'photogallery',
    icon: ICON_FONT.FOLDER,
    type: 'photo',
    from: 'library',
    name: 'gallery photo',
  },
  {
    id: 'videogallery',
    label: 'videogallery',
    icon: ICON_FONT.VIDEO_GALLERY,
    type: 'video',
    from: 'library',
    name: 'gallery video',
  },
];

/** Time for the sheet to close, because phones can't show a picker at the same time. */
const PAUSE_MS = 500;

let isOpening = false;

/** Whether the picker can open now. */
const prepare = async (from: MediaSource, closeSheet: () => void): Promise<boolean> => {
  // The sheet stays open for the camera, and the second tap of a double tap would open another one.
  if (isOpening) return false;
  isOpening = true;
  try {
    const isCamera = from === 'camera';
    const isAllowed = await (isCamera ? checkCameraPermission() : checkGalleryPermission());
    // A message may open a page behind the camera, where an iPhone's sheet couldn't close. It would
    // take every touch from then on.
    if (!isCamera || (isAllowed && Platform.OS === 'ios')) closeSheet();
    if (isAllowed) await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
    return isAllowed;
  } finally {
    isOpening = false;
  }
};

const pick = async ({ type, from }: Entry, receivers: MediaReceivers): Promise<void> => {
  const response = await onSystemPage(async () => {
    if (!(await prepare(from, receivers.closeSheet))) return undefined;
    return from === 'camera' ? mediaPicker.takeMedia(type) : mediaPicker.chooseMedia(type);
  });
  if (response) await imagePickerCallback(type, from, receivers)(response);
};

/** The listener may have taken the photo a while ago, so it is shown before it is sent. */
const useLostPhoto = (receivers: MediaReceivers): void => {
  const show = useEffectEvent((response: PickerResponse) =>
    imagePickerCallback('photo', 'library', receivers)(response),
  );
  useEffect(() => voidPromise(mediaPicker.takeLostPhoto().then((photo) => show(photo))), []);
};

/** The options for choosing a photo or a video, for the sheet and for the screen reader. */
export const useMediaActions = (receivers: MediaReceivers): ActionSheetGroup => {
  const texts = useAppSelector(selectMessengerScreenTexts);
  useLostPhoto(receivers);
  return {
    actions: entries.map((entry) => ({
      id: entry.id,
      label: texts[entry.label],
      icon: entry.icon,
      handle: () =>
        pick(entry, receivers).catch((error: unknown) =>
          handleError(error, {
            topic: `NewActionSheetMessenger:actionGroups.current:actions:${entry.id}`,
            extra: { info: `failed to launch ${entry.name}` },
          }),
        ),
    })),
  };
};
