import { DOUBLE_TAP_MS } from '@/components/controls/secondTap';

let timer: ReturnType<typeof setTimeout> | undefined;

/**
 * Begins when a press sends something. The microphone then appears in the button's place, where the
 * second tap of a double tap would ask for a permission or record: it works as soon as it is touched.
 */
export const sendPause = {
  begin: (): void => {
    clearTimeout(timer);
    timer = setTimeout(() => (timer = undefined), DOUBLE_TAP_MS);
  },
  isOn: (): boolean => timer !== undefined,
};
