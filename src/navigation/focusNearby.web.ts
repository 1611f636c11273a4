import { isSeen } from '@/platform/shared/isSeen';

type Opener = { control: Element; name: string | null; x: number; y: number };

/** Meanwhile a sheet may give the focus back to its button, or a new page take it. */
const SETTLE_MS = 400;

const PAGE = '[role="main"]';

/** The control that a key has pressed last on the page. */
let opener: Opener | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;

export const isInSheet = (element: Element): boolean =>
  element.closest('[role="dialog"], [role="alertdialog"]') !== null;

const byDistance = ({ x, y }: Opener) => {
  const getDistance = (control: Element): number => {
    const place = control.getBoundingClientRect();
    return Math.hypot(place.x - x, place.y - y);
  };
  return (a: Element, b: Element): number => getDistance(a) - getDistance(b);
};

const takesFocus = (control: HTMLElement): boolean => {
  control.focus();
  return document.activeElement === control;
};

/** The bars at the window's lower edge follow every page. */
const isInBars = (control: Element): boolean =>
  document.querySelector('[role="navigation"]')?.parentElement?.contains(control) ?? false;

/** The same control of the next card comes first, then what follows on the page, then its end. */
const goOnNearby = (): void => {
  timer = undefined;
  if (!opener || document.activeElement !== document.body) return;
  const { name, y } = opener;
  const controls = [
    ...document.querySelectorAll<HTMLElement>(`${PAGE} :is(a, button, [tabindex])`),
  ].filter((control) => control.tabIndex >= 0 && isSeen(control));
  const isSame = (control: Element): boolean => control.getAttribute('aria-label') === name;
  const isNotAbove = (control: Element): boolean => control.getBoundingClientRect().bottom > y;
  const same = name ? controls.filter(isSame).sort(byDistance(opener)) : [];
  const onPage = controls.filter((control) => !isInBars(control));
  forgetOpener();
  [...same, ...onPage.filter(isNotAbove), ...onPage.reverse(), ...controls].some(takesFocus);
};

/**
 * A press can remove its own control, and a choice in a card's menu the card. The browser would drop
 * the focus: the next Tab would begin at the top of the page, and a screen reader fall silent.
 */
const observer =
  typeof MutationObserver === 'undefined'
    ? undefined
    : new MutationObserver(() => {
        if (document.activeElement === document.body) timer ??= setTimeout(goOnNearby, SETTLE_MS);
      });

export const rememberOpener = (control: Element): void => {
  if (isInSheet(control)) return;
  forgetOpener();
  if (!control.closest(PAGE)) return;
  const { x, y } = control.getBoundingClientRect();
  opener = { control, name: control.getAttribute('aria-label'), x, y };
  observer?.observe(document.body, { childList: true, subtree: true });
};

export const forgetOpener = (): void => {
  opener = undefined;
  clearTimeout(timer);
  timer = undefined;
  observer?.disconnect();
};

/** Who has moved on from the pressed control isn't brought back to its place when a field closes. */
export const noteFocus = ({ target }: FocusEvent): void => {
  const control = target as Element;
  if (control !== opener?.control && !isInSheet(control)) forgetOpener();
};
