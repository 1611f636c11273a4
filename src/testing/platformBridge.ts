import { ElementPlayer } from '@/platform/audio/elementPlayer';
import { cast } from '@/platform/cast';
import { dialogs } from '@/platform/dialogs';
import { files } from '@/platform/files';
import { links } from '@/platform/links';
import { shareSheet } from '@/platform/share';

/** The device's own parts for browser tests, beside whatever the app does with them. */
export const platform = {
  cast,
  dialogs,
  files,
  links,
  shareSheet,
  /** Not the app's player: its rules would take part in the test. */
  createPlayer: () => new ElementPlayer(new Audio()),
};

Object.assign(globalThis, { platform });
