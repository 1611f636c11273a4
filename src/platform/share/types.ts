export interface ShareContent {
  message: string;
  /** Only iPhones share it beside the message; elsewhere a link must be part of the message. */
  url?: string;
}

export interface ShareSheet {
  /** Resolves when the listener has closed the sheet. */
  share(content: ShareContent): Promise<void>;
}
