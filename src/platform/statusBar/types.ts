export interface StatusBarEntry {
  style: 'light' | 'dark';
  animated?: boolean;
}

/** A stack of styles; the newest entry is active. */
export interface StatusBar {
  push(entry: StatusBarEntry): { pop(): void; replace(entry: StatusBarEntry): void };
}
