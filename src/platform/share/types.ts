export interface ShareContent {
  title?: string;
  message?: string;
  url?: string;
}

export interface ShareSheet {
  /** False when the listener closed the sheet without sharing. */
  share(content: ShareContent): Promise<boolean>;
}
