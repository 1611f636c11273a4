import { useEffect } from 'react';
import { addButtons, addText, createPanel } from '../shared/panel';
import { createConfirm } from './confirm';
import type { DialogButton, DialogHostProps, Dialogs, PromptOptions } from './types';

const alert: Dialogs['alert'] = (title, message, buttons, options = {}) => {
  const shown: DialogButton[] = buttons?.length ? buttons : [{ text: 'OK' }];
  let pressed: DialogButton | undefined;
  const panel = createPanel({
    label: title || message || '',
    role: 'alertdialog',
    cancelable: options.cancelable ?? false,
    onClose: () => (pressed ? pressed.onPress?.() : options.onDismiss?.()),
  });
  addText(panel, 'h2', title);
  addText(panel, 'p', message);
  const nodes = addButtons(
    panel,
    shown.map((button) => ({
      text: button.text,
      style: button.style,
      onPress: () => {
        pressed = button;
        panel.close();
      },
    })),
  );
  // Focuses a harmless button first, so that Return can't press a destructive one by accident.
  const safe = shown.findIndex(({ style }) => style !== 'destructive');
  panel.open(nodes[Math.max(safe, 0)]);
};

const createInput = (options: PromptOptions): HTMLInputElement => {
  const input = document.createElement('input');
  input.type = options.masked ? 'password' : 'text';
  input.placeholder = options.placeholder ?? '';
  input.setAttribute('aria-label', options.message ?? options.title);
  // This field is for the developers' codes, which browsers shouldn't offer to save.
  input.autocomplete = options.masked ? 'new-password' : 'off';
  return input;
};

const prompt: Dialogs['prompt'] = (options) =>
  new Promise((resolve) => {
    const input = createInput(options);
    let answer: string | null = null;
    const panel = createPanel({
      label: options.title,
      cancelable: true,
      onClose: () => resolve(answer),
    });
    const accept = (): void => {
      answer = input.value;
      panel.close();
    };
    input.addEventListener('keydown', (event) => {
      if (event.key !== 'Enter') return;
      // The focus returns to the button that opened the prompt, and the key would press it again.
      event.preventDefault();
      accept();
    });
    addText(panel, 'h2', options.title);
    addText(panel, 'p', options.message);
    panel.element.append(input);
    addButtons(panel, [
      { text: options.cancelText ?? 'Abbrechen', style: 'cancel', onPress: panel.close },
      { text: options.okText ?? 'OK', onPress: accept },
    ]);
    panel.open(input);
  });

export const dialogs: Dialogs = { alert, confirm: createConfirm(alert), prompt };

/** Dialogs are outside the app's element, so they are told the size of its texts. */
export const DialogHost = ({ textSize }: DialogHostProps): null => {
  useEffect(
    () => document.documentElement.style.setProperty('--dialog-size', `${textSize}px`),
    [textSize],
  );
  return null;
};
