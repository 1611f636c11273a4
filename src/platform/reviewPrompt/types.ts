export interface ReviewPrompt {
  isAvailable(): Promise<boolean>;
  /** The system decides whether the listener sees it. */
  request(): Promise<void>;
}
