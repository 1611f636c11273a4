export interface Clipboard {
  /** Rejects when the system refuses. */
  setText(text: string): Promise<void>;
  getText(): Promise<string>;
}
