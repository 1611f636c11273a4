const HIDDEN =
  'position:fixed;width:1px;height:1px;overflow:hidden;clip-path:inset(50%);white-space:nowrap';

let region: HTMLElement | undefined;

/** Each text gets its own element, so that screen readers also read a repeated text. */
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
