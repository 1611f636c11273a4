import { WebView as SystemWebView } from '@expo/dom-webview';
import { View } from 'react-native';
import { readHeight, toFramedPage } from './framedPage';
import type { WebViewComponent } from './types';

const TELL = 'ReactNativeWebView.postMessage(String(height))';

/** A page that comes as an address of its own belongs to no site, and reads no files. */
const toAddress = (page: string): string =>
  `data:text/html;charset=utf-8,${encodeURIComponent(page)}`;

export const WebView: WebViewComponent = (props) => {
  const { html, title, height, isScrollable, onContentHeight } = props;
  return (
    // Android tears the picture of a web view that scrolls with a page and has no layer of its own.
    <View accessibilityLabel={title} renderToHardwareTextureAndroid style={{ height }}>
      <SystemWebView
        source={{ uri: toAddress(toFramedPage(html, isScrollable, TELL)) }}
        scrollEnabled={isScrollable}
        // Or Android's fingers on the frame couldn't scroll the page around it.
        nestedScrollEnabled={false}
        contentInsetAdjustmentBehavior="never"
        onMessage={({ nativeEvent }) => {
          const wanted = readHeight(nativeEvent.data);
          if (wanted !== undefined) onContentHeight?.(wanted);
        }}
        // Android may crash while it draws an opaque web view that changes its size.
        style={{ opacity: 0.99 }}
      />
    </View>
  );
};
