import { createTapPause } from '@/components/controls/tapPause';

/**
 * Begins when a press sends something. The microphone then appears in the button's place, where the
 * second tap of a double tap would ask for a permission or record.
 */
export const sendPause = createTapPause();
