import { WebView as SystemWebView } from '@expo/dom-webview';
import { View } from 'react-native';
import { readHeight, toFramedPage } from './framedPage';
import type { WebViewComponent } from './types';

const TELL = 'ReactNativeWebView.postMessage(String(height))';

/** A page with a `data:` address has no origin, so it can't read files or another site's data. */
const toAddress = (page: string): string =>
  `data:text/html;charset=utf-8,${encodeURIComponent(page)}`;

export const WebView: WebViewComponent = (props) => {
  const { html, title, height, isScrollable, onContentHeight } = props;
  return (
    // Without its own hardware layer, the web view is drawn incorrectly while the page scrolls.
    <View accessibilityLabel={title} renderToHardwareTextureAndroid style={{ height }}>
      <SystemWebView
        source={{ uri: toAddress(toFramedPage(html, isScrollable, TELL)) }}
        scrollEnabled={isScrollable}
        // Otherwise, on Android, the listener couldn't scroll the page by touching the frame.
        nestedScrollEnabled={false}
        contentInsetAdjustmentBehavior="never"
        onMessage={({ nativeEvent }) => {
          const wanted = readHeight(nativeEvent.data);
          if (wanted !== undefined) onContentHeight?.(wanted);
        }}
        // Android can crash when an opaque web view changes its size.
        style={{ opacity: 0.99 }}
      />
    </View>
  );
};
