import { MiniPlayer } from '@/components/player/MiniPlayer';
import { type ScreenTable } from '@/navigation/screenTable';

/** What each route shows. */
export const screens: ScreenTable = { MiniPlayer };
