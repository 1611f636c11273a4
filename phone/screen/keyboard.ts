import type { PhoneState } from '../state';
import { insets } from './base';

const HEIGHT = 300;

/** Shows a keyboard while a field has the focus, and tells the app where it is. */
export const installKeyboard = ({ os, emit }: PhoneState): void => {
  const isIos = os === 'ios';
  const show = (isShown: boolean): void => {
    document.documentElement.classList.toggle('keyboard', isShown);
    // Android's height begins above the navigation bar.
    const height = isShown ? HEIGHT - (isIos ? 0 : insets.bottom) : 0;
    const screenY = innerHeight - (isShown ? HEIGHT : 0);
    const endCoordinates = { screenX: 0, screenY, width: innerWidth, height };
    window.dispatchEvent(new CustomEvent('keyboardFrame', { detail: height }));
    const details = {
      duration: 250,
      easing: 'keyboard',
      endCoordinates,
      startCoordinates: endCoordinates,
      isEventFromThisApp: true,
    };
    const end = isShown ? 'Show' : 'Hide';
    if (isIos) emit(`keyboardWill${end}`, details);
    emit(`keyboardDid${end}`, details);
  };

  let timer: ReturnType<typeof setTimeout> | undefined;
  window.addEventListener('keyboard', (event) => {
    clearTimeout(timer);
    // The phone waits a moment: the next field may want the keyboard too.
    timer = setTimeout(() => show((event as CustomEvent<boolean>).detail), 50);
  });
};
