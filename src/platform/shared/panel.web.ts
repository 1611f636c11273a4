import type { Subscription } from './emitter';
import { addLayer } from './layerHistory';
import { addPanelStyle } from './panelStyle';
import { openWindow } from './systemWindows';
import { loopTab } from './tabLoop';

interface PanelOptions {
  label: string;
  role?: 'alertdialog' | 'dialog';
  className?: string;
  /** Escape and a click beside the panel close it. */
  cancelable: boolean;
  /** Called once, however the panel closes. `cancelled` is true unless `close` was called. */
  onClose: (cancelled: boolean) => void;
}

export interface Panel {
  element: HTMLDialogElement;
  open(focus?: HTMLElement): void;
  close(): void;
}

/** If a double click opens the panel, its second click must not press a button in it. */
const ignoreSecondClick = (element: HTMLElement): void => {
  let hasBegun = false;
  const check = (event: MouseEvent): void => {
    hasBegun ||= event.detail < 2;
    if (hasBegun) return;
    event.preventDefault();
    event.stopImmediatePropagation();
  };
  element.addEventListener('click', check, { capture: true });
};

/**
 * Uses a `<dialog>`, because it is above everything, even the app's modal layers, and makes the
 * rest inert while it is open.
 */
export const createPanel = (options: PanelOptions): Panel => {
  addPanelStyle();
  const element = document.createElement('dialog');
  element.className = `device-panel ${options.className ?? ''}`.trim();
  element.tabIndex = -1;
  element.setAttribute('role', options.role ?? 'dialog');
  element.setAttribute('aria-modal', 'true');
  element.setAttribute('aria-label', options.label);
  ignoreSecondClick(element);

  const before = document.activeElement;
  let settled = false;
  let layer: Subscription | undefined;
  let closeWindow: (() => void) | undefined;
  const finish = (cancelled: boolean): void => {
    if (settled) {
      return;
    }
    settled = true;
    layer?.remove();
    closeWindow?.();
    element.close();
    element.remove();
    if (before instanceof HTMLElement && before.isConnected) {
      before.focus({ preventScroll: true });
    }
    options.onClose(cancelled);
  };
  const cancel = (): void => {
    if (options.cancelable) finish(true);
  };

  element.addEventListener('keydown', (event) => {
    // The app must not receive these keys, because Escape is its back button.
    event.stopPropagation();
    if (event.key === 'Escape') {
      event.preventDefault();
      cancel();
    }
  });
  element.addEventListener('keydown', loopTab);
  element.addEventListener('cancel', (event) => {
    event.preventDefault();
    cancel();
  });
  // Browsers sometimes close a dialog themselves; `onClose` must be called then, too.
  element.addEventListener('close', () => finish(true));
  element.addEventListener('click', (event) => {
    if (event.target === element && isOutside(element, event)) cancel();
  });

  return {
    element,
    open: (focus) => {
      document.body.append(element);
      element.showModal();
      closeWindow = openWindow();
      layer = addLayer(() => {
        cancel();
        return options.cancelable;
      });
      const first = element.querySelector<HTMLElement>('button, input, a[href], iframe');
      (focus ?? first ?? element).focus();
    },
    close: () => finish(false),
  };
};

const isOutside = (element: HTMLElement, event: MouseEvent): boolean => {
  const box = element.getBoundingClientRect();
  return (
    event.clientX < box.left ||
    event.clientX > box.right ||
    event.clientY < box.top ||
    event.clientY > box.bottom
  );
};

export const addText = (panel: Panel, tag: 'h2' | 'p', text: string | undefined): void => {
  if (text) {
    const node = document.createElement(tag);
    node.textContent = text;
    node.id = `device-panel-${tag}-${(counter += 1)}`;
    panel.element.append(node);
    if (tag === 'p') {
      panel.element.setAttribute('aria-describedby', node.id);
    }
  }
};

let counter = 0;

interface PanelButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress: () => void;
}

/** Two short buttons are side by side; more or longer ones are below each other. */
export const addButtons = (panel: Panel, buttons: readonly PanelButton[]): HTMLButtonElement[] => {
  const row = document.createElement('div');
  const stacked = buttons.length > 2 || buttons.some(({ text }) => text.length > 16);
  row.className = stacked ? 'buttons stacked' : 'buttons';
  const nodes = buttons.map(({ text, style, onPress }) => {
    const node = document.createElement('button');
    node.type = 'button';
    node.textContent = text;
    node.className = style ?? 'default';
    node.addEventListener('click', onPress);
    return node;
  });
  row.append(...nodes);
  panel.element.append(row);
  return nodes;
};
