import type { ComponentType } from 'react';

export interface WebViewProps {
  /** HTML from an external source. Its scripts run, but can't access the app's data. */
  html: string;
  /** The frame's label for screen readers. */
  title: string;
  height: number;
  isScrollable: boolean;
  /** Called with the height of the page's content, and again when it changes. */
  onContentHeight?: (height: number) => void;
}

export type WebViewComponent = ComponentType<WebViewProps>;
