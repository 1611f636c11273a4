/*
 * Shows foreign HTML in a sandboxed frame and passes its content's height on to the parent
 * component. The framed page posts its height to this window, where one listener takes it, checks
 * it and calls `onContentHeight`.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { FRAME_RIGHTS } from '../shared/frameRights';
import { readHeight, toFramedPage } from './framedPage';
import type { WebViewComponent } from './types';

const TELL = "parent.postMessage(height,'*')";

export const WebView: WebViewComponent = (props) => {
  const { html, title, height, isScrollable, onContentHeight } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const receive = useEffectEvent(({ source, data }: MessageEvent): void => {
    // Every frame and window can post to this one, so only messages from this component's own
    // frame count.
    const wanted = source === frame.current?.contentWindow ? readHeight(data) : undefined;
    if (wanted !== undefined) onContentHeight?.(wanted);
  });
  // Subscribes once per mount; the effect event still sees the latest `onContentHeight`.
  useEffect(() => {
    const listener = (event: MessageEvent): void => receive(event);
    globalThis.addEventListener('message', listener);
    return () => globalThis.removeEventListener('message', listener);
  }, []);
  return (
    <iframe
      ref={frame}
      title={title}
      // Never `allow-same-origin`: the page could then read the app's storage.
      sandbox={FRAME_RIGHTS}
      allowFullScreen
      referrerPolicy="no-referrer"
      srcDoc={toFramedPage(html, isScrollable, TELL)}
      style={{ display: 'block', width: '100%', height, border: 0 }}
    />
  );
};
