import { WebView as SystemWebView } from '@expo/dom-webview';
import { View } from 'react-native';
import { readHeight, toFramedPage } from './framedPage';
import type { WebViewComponent } from './types';

const TELL = 'ReactNativeWebView.postMessage(String(height))';

/** A pressed link would replace the page on Android, and do nothing on iPhones. */
const PASS_ON_LINKS =
  "<script>addEventListener('click',(event)=>{const link=event.target.closest('a[href]');" +
  'if(!link||event.defaultPrevented)return;' +
  'event.preventDefault();ReactNativeWebView.postMessage(String(link.href))})</script>';

/** Embedded pages may send anything, so only addresses pass that a text could link to as well. */
const isLink = (message: string): boolean => /^(https?|mailto):/i.test(message);

/** A page with a `data:` address has no origin, so it can't read files or another site's data. */
const toAddress = (page: string): string =>
  `data:text/html;charset=utf-8,${encodeURIComponent(page)}`;

export const WebView: WebViewComponent = (props) => {
  const { html, title, height, isScrollable, onContentHeight, onLink } = props;
  const page = toFramedPage(PASS_ON_LINKS + html, isScrollable, TELL);
  return (
    // Without its own hardware layer, the web view is drawn incorrectly while the page scrolls.
    <View accessibilityLabel={title} renderToHardwareTextureAndroid style={{ height }}>
      <SystemWebView
        source={{ uri: toAddress(page) }}
        scrollEnabled={isScrollable}
        // Otherwise, on Android, the listener couldn't scroll the page by touching the frame.
        nestedScrollEnabled={false}
        contentInsetAdjustmentBehavior="never"
        onMessage={({ nativeEvent }) => {
          const wanted = readHeight(nativeEvent.data);
          if (wanted !== undefined) onContentHeight?.(wanted);
          else if (isLink(nativeEvent.data)) onLink?.(nativeEvent.data);
        }}
        // Android can crash when an opaque web view changes its size.
        style={{ opacity: 0.99 }}
      />
    </View>
  );
};
