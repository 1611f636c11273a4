import type { Dialogs } from './types';

/** A yes/no question is an alert with two buttons, on every system. */
export const createConfirm =
  (alert: Dialogs['alert']): Dialogs['confirm'] =>
  ({ title, message, okText, cancelText, destructive }) =>
    new Promise((resolve) => {
      alert(
        title,
        message,
        [
          {
            text: okText,
            style: destructive ? 'destructive' : 'default',
            onPress: () => resolve(true),
          },
          { text: cancelText, style: 'cancel', onPress: () => resolve(false) },
        ],
        { cancelable: true, onDismiss: () => resolve(false) },
      );
    });
