import { ElementPlayer } from '@/platform/audio/elementPlayer';
import { cast } from '@/platform/cast';
import { dialogs } from '@/platform/dialogs';
import { files } from '@/platform/files';
import { links } from '@/platform/links';
import { shareSheet } from '@/platform/share';

/** Gives browser tests access to the device functions, independent of the app. */
export const platform = {
  cast,
  dialogs,
  files,
  links,
  shareSheet,
  /** Not the app's player, whose rules would affect the test. */
  createPlayer: () => new ElementPlayer(new Audio()),
};

Object.assign(globalThis, { platform });
