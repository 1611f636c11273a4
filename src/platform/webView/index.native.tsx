import { WebView as SystemWebView } from '@expo/dom-webview';
import { View } from 'react-native';
import { links } from '../links';
import { readHeight, toFramedPage } from './framedPage';
import type { WebViewComponent } from './types';

const TELL = 'ReactNativeWebView.postMessage(String(height))';

/**
 * An iPhone ignores links that want a new window, and Android would open them inside the frame. So
 * the app opens them.
 */
const LINKS =
  `<script>addEventListener('click',(event)=>{const link=event.target.closest('a[href]');` +
  `if(link&&/^https?:/.test(link.href)){event.preventDefault();` +
  `ReactNativeWebView.postMessage(link.href)}})</script>`;

/** A page with a `data:` address has no origin, so it can't read files or another site's data. */
const toAddress = (page: string): string =>
  `data:text/html;charset=utf-8,${encodeURIComponent(page)}`;

export const WebView: WebViewComponent = (props) => {
  const { html, title, height, isScrollable, onContentHeight } = props;
  return (
    // Without its own hardware layer, the web view is drawn incorrectly while the page scrolls.
    <View accessibilityLabel={title} renderToHardwareTextureAndroid style={{ height }}>
      <SystemWebView
        source={{ uri: toAddress(toFramedPage(LINKS + html, isScrollable, TELL)) }}
        scrollEnabled={isScrollable}
        // Otherwise, on Android, the listener couldn't scroll the page by touching the frame.
        nestedScrollEnabled={false}
        contentInsetAdjustmentBehavior="never"
        onMessage={({ nativeEvent }) => {
          const { data } = nativeEvent;
          const wanted = readHeight(data);
          if (wanted !== undefined) onContentHeight?.(wanted);
          else if (/^https?:/.test(data)) links.openInApp(data).catch(() => undefined);
        }}
        // Android can crash when an opaque web view changes its size.
        style={{ opacity: 0.99 }}
      />
    </View>
  );
};
