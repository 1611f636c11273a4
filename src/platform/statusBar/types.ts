export interface StatusBarEntry {
  style?: 'light' | 'dark';
  hidden?: boolean;
  animated?: boolean;
}

/** The newest entry of the stack counts. */
export interface StatusBar {
  push(entry: StatusBarEntry): { pop(): void; replace(entry: StatusBarEntry): void };
}
