/*
 * Draws notifications as cards at the top of the page. All cards share one container, which is
 * created with its styles when the first notification is shown and then stays in the page. A card
 * leaves when it is opened or dismissed, and there is no timer, so unanswered ones pile up.
 */
import type { SimulatedNotification } from '../shared/simulation';

/**
 * The container ignores the pointer so that the page stays usable in the gaps around the cards,
 * and each card turns it on again for itself.
 */
const css = `
.device-tray { position: fixed; inset: 8px 8px auto; z-index: 2147483647; display: flex;
  flex-direction: column; gap: 8px; max-width: 420px; margin: 0 auto; pointer-events: none; }
.device-tray > div { display: flex; align-items: stretch; border-radius: 18px; color: #16181d;
  background: #fff; box-shadow: 0 12px 40px rgba(0, 0, 0, 0.4); pointer-events: auto;
  font: 400 15px/1.4 var(--dialog-font, system-ui, -apple-system, "Segoe UI", Roboto, sans-serif); }
.device-tray button { min-width: 48px; min-height: 48px; padding: 12px; border: 0; font: inherit;
  color: inherit; text-align: left; background: none; cursor: pointer; border-radius: 18px; }
.device-tray button:first-child { flex: 1; padding-left: 18px; overflow-wrap: anywhere; }
.device-tray button:last-child { color: #5b6270; text-align: center; font-size: 20px; }
.device-tray button:focus-visible { outline: 3px solid #0a5ad6; outline-offset: -3px; }
.device-tray b { display: block; font-weight: 650; }
`;

/**
 * Shared by all notifications, so that the styles and the container are added only once.
 */
let tray: HTMLElement | undefined;

const getTray = (): HTMLElement => {
  if (!tray) {
    const style = document.createElement('style');
    style.textContent = css;
    tray = document.createElement('section');
    tray.className = 'device-tray';
    // The name under which screen readers announce the section.
    tray.setAttribute('aria-label', 'Mitteilungen');
    document.head.append(style);
    document.body.append(tray);
  }
  return tray;
};

const createButton = (onPress: () => void): HTMLButtonElement => {
  const button = document.createElement('button');
  // Without this, a button counts as a submit button if it stands in a form.
  button.type = 'button';
  button.addEventListener('click', onPress);
  return button;
};

/** Shows notifications that arrived in the background above the page, as a phone would. */
export const showInTray = ({ title, message }: SimulatedNotification, onOpen: () => void): void => {
  const entry = document.createElement('div');
  // The card is removed first, so it is gone even if `onOpen` fails, and it can't be tapped twice.
  const open = createButton(() => {
    entry.remove();
    onOpen();
  });
  const heading = document.createElement('b');
  // Titles and messages are inserted as text, so any markup in them is displayed and not
  // interpreted. Without a title, the page's own is used.
  heading.textContent = title ?? document.title;
  open.append(heading, message ?? '');
  const dismiss = createButton(() => entry.remove());
  dismiss.textContent = '×';
  // The visible sign alone would tell a screen reader nothing useful.
  dismiss.setAttribute('aria-label', 'Mitteilung entfernen');
  // The order matters to the styles: the first button takes the free width, and the last one is
  // drawn as the small closing sign.
  entry.append(open, dismiss);
  // New cards go below the older ones.
  getTray().append(entry);
};
