/** False for a control on a hidden page or slide, which can't take the focus. */
export const isSeen = (control: Element): boolean =>
  control.getClientRects().length > 0 && getComputedStyle(control).visibility === 'visible';
