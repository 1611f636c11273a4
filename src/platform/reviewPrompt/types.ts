export interface ReviewPrompt {
  isAvailable(): Promise<boolean>;
  /** The system decides whether it really shows the prompt. */
  request(): Promise<void>;
}
