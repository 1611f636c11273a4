/** Gives the focus to a part of the page that isn't a control, without a ring around it. */
export const focusArea = (area: HTMLElement): void => {
  if (!area.hasAttribute('tabindex')) {
    // Without a name, a screen reader would read out all that the area contains.
    const name = area.matches('main, [aria-label]')
      ? {}
      : { role: 'group', 'aria-label': document.title };
    const added = Object.entries({ tabindex: '-1', ...name });
    for (const [attribute, value] of added) area.setAttribute(attribute, value);
    // Otherwise each later click beside a control would focus the area.
    const remove = (): void => added.forEach(([attribute]) => area.removeAttribute(attribute));
    area.addEventListener('blur', remove, { once: true });
  }
  area.style.outline = 'none';
  area.focus({ preventScroll: true });
};
