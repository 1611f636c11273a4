import type { ComponentType } from 'react';

export interface WebViewProps {
  /** The text of a page from outside. It runs, but apart from the app, of which it can read nothing. */
  html: string;
  /** Names the frame to a screen reader. */
  title: string;
  height: number;
  isScrollable: boolean;
  /** What the page itself would need; called again when that changes. */
  onContentHeight?: (height: number) => void;
}

export type WebViewComponent = ComponentType<WebViewProps>;
