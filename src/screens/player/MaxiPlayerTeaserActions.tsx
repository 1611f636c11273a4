import { type PlayerTrack } from '@/player/types';

/** What can be done with the audio that plays. */
export const MaxiPlayerTeaserActions = (_props: { track: PlayerTrack }) => null;
