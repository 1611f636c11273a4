import { clipboard } from '../clipboard';
import { addButtons, addText, createPanel } from '../shared/panel';
import { log } from '../shared/simulation';
import type { ShareContent, ShareSheet } from './types';

const showPanel = ({ title, message, url }: ShareContent): Promise<boolean> =>
  new Promise((resolve) => {
    let copied = false;
    const panel = createPanel({
      label: 'Teilen',
      cancelable: true,
      onClose: () => resolve(copied),
    });
    // Most messages already contain the link.
    const lines = [message, message?.includes(url ?? '') ? undefined : url];
    const text = lines.filter(Boolean).join('\n');
    addText(panel, 'h2', title || 'Teilen');
    addText(panel, 'p', text);
    const [copyButton] = addButtons(panel, [
      {
        text: 'Kopieren',
        onPress: () => {
          clipboard.setText(text).then(
            () => {
              copied = true;
              setLabel('Kopiert');
            },
            () => setLabel('Nicht möglich'),
          );
        },
      },
      { text: 'Schließen', style: 'cancel', onPress: panel.close },
    ]);
    const setLabel = (label: string): void => {
      if (copyButton) {
        copyButton.textContent = label;
      }
    };
    panel.open();
  });

export const shareSheet: ShareSheet = {
  share: async (content) => {
    log('shared', content);
    if (typeof navigator.share === 'function') {
      try {
        await navigator.share({ title: content.title, text: content.message, url: content.url });
        return true;
      } catch (error) {
        if (error instanceof Error && error.name === 'AbortError') {
          return false;
        }
      }
    }
    return showPanel(content);
  },
};
