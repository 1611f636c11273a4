const HIDDEN =
  'position:fixed;width:1px;height:1px;overflow:hidden;clip-path:inset(50%);white-space:nowrap';

/** Long enough to be read. After that, who reads to the end of the page must not find it there. */
const STAY_MS = 10_000;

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
  setTimeout(() => line.remove(), STAY_MS);
};
