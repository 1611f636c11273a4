const CONTROLS = "button, a, [role='button'], [role='link'], [role='tab'], [role='radio']";

/** By then a finger that scrolls has moved, and the library has dimmed a control that is held. */
const WAIT_MS = 150;
const DIM_MS = 200;

/**
 * Dims a tapped control while a slow phone is busy with what the tap opens. The app can't draw
 * meanwhile, but the browser goes on with an animation that has begun. If the app isn't busy, it ends
 * the animation before anyone sees it.
 */
export const dimTapped = ({ target, pointerType }: PointerEvent): void => {
  const control = pointerType === 'touch' ? (target as Element).closest(CONTROLS) : null;
  // What can be dragged, like the small player, answers by moving.
  if (!control || getComputedStyle(control).touchAction === 'none') return;
  // A card's pressable area lies below its content.
  const shown = control.matches('[data-card] > *') ? control.nextElementSibling : control;
  const dimming = shown?.animate(
    // With a `delay` instead, the animation wouldn't begin while the app is busy.
    { filter: ['opacity(1)', 'opacity(1)', 'opacity(0.8)'], offset: [0, WAIT_MS / DIM_MS, 1] },
    { duration: DIM_MS, fill: 'forwards' },
  );
  const end = (): void => {
    dimming?.cancel();
    control.removeEventListener('pointercancel', end);
  };
  setTimeout(end, WAIT_MS);
  // The browser takes the finger, to scroll.
  control.addEventListener('pointercancel', end);
};
