const HIDDEN =
  'position:fixed;width:1px;height:1px;overflow:hidden;clip-path:inset(50%);white-space:nowrap';

let region: HTMLElement | undefined;

/** Each text is a line of its own, so that a repeated one is read again. */
export const announceInLiveRegion = (text: string): void => {
  if (!region?.isConnected) {
    region = document.createElement('div');
    region.setAttribute('role', 'log');
    region.setAttribute('aria-live', 'polite');
    region.setAttribute('data-testid', 'announcements');
    region.style.cssText = HIDDEN;
    document.body.append(region);
  }
  const line = document.createElement('div');
  line.textContent = text;
  region.append(line);
  while (region.childElementCount > 5) {
    region.firstElementChild?.remove();
  }
};
