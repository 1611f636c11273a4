import type { ComponentType } from 'react';

interface WebViewProps {
  /** HTML from an external source. Its scripts run, but can't access the app's data. */
  html: string;
  /** The frame's label for screen readers. */
  title: string;
  height: number;
  isScrollable: boolean;
  /** Called with the height of the page's content, and again when it changes. */
  onContentHeight?: (height: number) => void;
  /** Called with the address of a pressed link. A browser opens it in a new tab by itself. */
  onLink?: (address: string) => void;
}

export type WebViewComponent = ComponentType<WebViewProps>;
