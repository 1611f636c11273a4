type Opener = { name: string | null; x: number; y: number };

/** The control that was pressed last on the page, and whether a choice in its sheet followed. */
let opener: Opener | undefined;
let hasChosen = false;

export const isInSheet = (element: Element): boolean => element.closest('[role="dialog"]') !== null;

export const rememberOpener = (control: Element): void => {
  hasChosen = isInSheet(control);
  if (hasChosen) return;
  const { x, y } = control.getBoundingClientRect();
  opener = { name: control.getAttribute('aria-label'), x, y };
};

export const forgetOpener = (): void => void (opener = undefined);

const findNearest = ({ name, x, y }: Opener): HTMLElement | undefined => {
  const getDistance = (control: Element): number => {
    const place = control.getBoundingClientRect();
    return Math.hypot(place.x - x, place.y - y);
  };
  return [...document.querySelectorAll<HTMLElement>('button[aria-label]')]
    .filter((button) => button.getAttribute('aria-label') === name && button.offsetParent)
    .sort((a, b) => getDistance(a) - getDistance(b))[0];
};

/**
 * A choice in a card's menu can remove the card, and the browser would begin at the top of the page
 * again. The next Tab goes to the menu of the card that took its place.
 */
export const goOnNearby = (event: KeyboardEvent): void => {
  if (event.key !== 'Tab' || document.activeElement !== document.body) return;
  const next = opener && hasChosen ? findNearest(opener) : undefined;
  forgetOpener();
  if (!next) return;
  event.preventDefault();
  next.focus();
};
