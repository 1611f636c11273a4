export interface Clipboard {
  /** Rejects if the system doesn't allow it. */
  setText(text: string): Promise<void>;
}
