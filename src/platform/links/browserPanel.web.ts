/*
 * Shows a web page in a panel of the app, with a header above a sandboxed frame. `open` holds the
 * current panel, and showing another page closes the former one first. The returned promise
 * resolves in the panel's `onClose`: `cancel` means that the listener ended the page, `dismiss`
 * that the code did.
 */
import { FRAME_RIGHTS } from '../shared/frameRights';
import { createPanel, type Panel } from '../shared/panel';
import type { InAppBrowserOptions } from './types';

let open: Panel | undefined;

export const closeBrowserPanel = (): void => open?.close();

const createHeader = (url: string, close: () => void): HTMLElement => {
  const header = document.createElement('header');
  const host = document.createElement('span');
  host.textContent = new URL(url).host;
  // Many sites can't be shown inside another page, so there is also a normal link.
  const outside = document.createElement('a');
  outside.href = url;
  outside.target = '_blank';
  outside.rel = 'noopener noreferrer';
  outside.textContent = 'Im Browser öffnen';
  const button = document.createElement('button');
  button.type = 'button';
  button.textContent = 'Schließen';
  button.addEventListener('click', close);
  header.append(host, outside, button);
  return header;
};

export const showBrowserPanel = (
  url: string,
  options: InAppBrowserOptions,
): Promise<{ type: 'cancel' | 'dismiss' }> =>
  new Promise((resolve) => {
    closeBrowserPanel();
    // The header's button closes the panel with `panel.close()`, just as the code does, so this
    // flag tells the two apart in `onClose`.
    let byListener = false;
    const panel = createPanel({
      label: new URL(url).host,
      className: 'browser',
      cancelable: true,
      onClose: (cancelled) => {
        // A former panel that reports its end late must not clear the one that has replaced it.
        if (open === panel) {
          open = undefined;
        }
        resolve({ type: cancelled || byListener ? 'cancel' : 'dismiss' });
      },
    });
    const header = createHeader(url, () => {
      byListener = true;
      panel.close();
    });
    if (options.toolbarColor) {
      header.style.background = options.toolbarColor;
    }
    if (options.controlsColor) {
      header.style.setProperty('--accent', options.controlsColor);
      header.style.setProperty('--muted', options.controlsColor);
    }
    const frame = document.createElement('iframe');
    frame.title = new URL(url).host;
    // The page may run scripts, but not navigate the app away or access its data.
    const foreign = new URL(url).origin !== globalThis.location.origin;
    // With scripts and `allow-same-origin` together, a page of the app's own origin could remove
    // its sandbox, so only other origins get this right.
    const rights = `${FRAME_RIGHTS} allow-downloads${foreign ? ' allow-same-origin' : ''}`;
    frame.setAttribute('sandbox', rights);
    frame.allowFullscreen = true;
    frame.src = url;
    panel.element.append(header, frame);
    open = panel;
    panel.open(header.querySelector('button') ?? undefined);
  });
