export interface DialogButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
}

interface AlertOptions {
  /** May be dismissed without a choice: tap outside, Escape, back button. Default false. */
  cancelable?: boolean;
  onDismiss?: () => void;
}

export interface PromptOptions {
  title: string;
  message?: string;
  /** Hides what is typed. */
  masked?: boolean;
  placeholder?: string;
  okText?: string;
  cancelText?: string;
}

interface ConfirmOptions {
  title: string;
  message?: string;
  okText: string;
  cancelText: string;
  destructive?: boolean;
}

export interface Dialogs {
  alert(title: string, message?: string, buttons?: DialogButton[], options?: AlertOptions): void;
  /** Never rejects. False if the listener cancels or dismisses the dialog. */
  confirm(options: ConfirmOptions): Promise<boolean>;
  /** Null when cancelled. */
  prompt(options: PromptOptions): Promise<string | null>;
}

export interface DialogHostProps {
  /** For browsers; a phone's dialogs follow the system's text size. */
  textSize: number;
}
