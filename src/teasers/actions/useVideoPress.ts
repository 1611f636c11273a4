/*
 * Starts a video and keeps its button in the loading state meanwhile. `playVideo` calls
 * `onAllowed` once the start may go ahead, and only from then on does the press count as loading.
 * Errors end in `handleError`, so callers need not catch them.
 */
import { handleError } from '@radio/toolkit';
import { useState } from 'react';
import { type CDSDocument } from '@/api/model';
import { ICON_FONT } from '@/components/icons/iconNames';
import { isStreamTeaser } from '@/teasers/dispatch';
import { type CtaButtonProps } from '@/teasers/layouts/templateProps';
import { playVideo, type VideoPress } from './playVideo';

type Options = Pick<VideoPress, 'metaData'> & {
  /** How long the button shows that it is loading, until the player covers it. */
  holdMs?: number;
};

/** The press handler and the state of a video's play button. */
export const useVideoPress = (item: CDSDocument, { holdMs = 1000, metaData }: Options = {}) => {
  // A counter, because presses can overlap: with two running it goes 1, 2, 1, 0, and loading ends
  // with the last.
  const [running, setRunning] = useState(0);
  const count = (change: number): void => setRunning((before) => before + change);

  const press = async (): Promise<void> => {
    let isWaiting = false;
    const onAllowed = (): void => {
      isWaiting = true;
      count(1);
    };
    try {
      const hasOpened = await playVideo(item, { metaData, onAllowed });
      // A stream that did not open releases the button at once.
      if (isWaiting && (hasOpened || !isStreamTeaser(item))) {
        await new Promise((resolve) => setTimeout(resolve, holdMs));
      }
    } catch (error) {
      handleError(error, { topic: 'useVideoPress:press' });
    } finally {
      // A press that was never allowed has not been counted; subtracting it would leave -1 and
      // hide the next press's loading state.
      if (isWaiting) count(-1);
    }
  };
  const button: CtaButtonProps = {
    icon: ICON_FONT.PLAY_VIDEO,
    label: 'Video abspielen',
    isLoading: running > 0,
    onPress: press,
  };
  return { press, button };
};
