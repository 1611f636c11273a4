/*
 * Shares a message through the browser's own share function, or else shows a panel with a copy
 * button. The panel also follows if that function fails, except after an abort. `url` goes only to
 * the log.
 */
import { clipboard } from '../clipboard';
import { addButtons, addText, createPanel } from '../shared/panel';
import { log } from '../shared/simulation';
import { followWindow } from '../shared/systemWindows';
import type { ShareSheet } from './types';

const showPanel = (message: string): Promise<void> =>
  new Promise((resolve) => {
    const panel = createPanel({ label: 'Teilen', cancelable: true, onClose: () => resolve() });
    addText(panel, 'h2', 'Teilen');
    addText(panel, 'p', message);
    const [copyButton] = addButtons(panel, [
      {
        text: 'Kopieren',
        onPress: () => {
          clipboard.setText(message).then(
            () => setLabel('Kopiert'),
            () => setLabel('Nicht möglich'),
          );
        },
      },
      { text: 'Schließen', style: 'cancel', onPress: panel.close },
    ]);
    // Needs `copyButton`, so it comes after `addButtons`; the handler above reads it only once
    // copying has settled.
    const setLabel = (label: string): void => {
      if (copyButton) copyButton.textContent = label;
    };
    panel.open();
  });

export const shareSheet: ShareSheet = {
  share: async (content) => {
    log('shared', content);
    if (typeof navigator.share === 'function') {
      try {
        await followWindow(navigator.share({ text: content.message }));
        return;
      } catch (error) {
        // An abort usually means that the listener closed the sheet, so no panel follows.
        if (error instanceof Error && error.name === 'AbortError') return;
      }
    }
    await showPanel(content.message);
  },
};
