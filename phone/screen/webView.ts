/*
 * Shows a web page in a sandboxed iframe and passes what it posts on to the app as `topMessage`.
 * Each view has its own number, which the script put into the page sends along, because all views
 * listen on the same window.
 */
import { applyCss, type Drawing, type Host } from './base';

let nextView = 1;

/** A page in the app: a frame that only reaches the app by its messages. */
export const webView = (host: Host): Drawing => {
  const element = document.createElement('div');
  const frame = document.createElement('iframe');
  const id = nextView++;
  frame.setAttribute('sandbox', 'allow-scripts allow-forms allow-popups');
  Object.assign(frame.style, {
    border: 0,
    position: 'absolute',
    inset: 0,
    width: '100%',
    height: '100%',
  });
  element.append(frame);
  let shown = '';
  const hear = ({ data }: MessageEvent): void => {
    if (data?.webView === id)
      host.emit('topMessage', { url: shown.slice(0, 40), title: '', data: data.text });
  };
  window.addEventListener('message', hear);
  return {
    element,
    update: (props, css) => {
      applyCss(element, css);
      const address: string = props.source?.uri ?? '';
      frame.setAttribute('scrolling', props.scrollEnabled === false ? 'no' : 'auto');
      // Setting the same address again would reload the page and lose its state.
      if (address === shown) return;
      shown = address;
      const page = /^data:text\/html[^,]*,(.*)$/s.exec(address)?.[1];
      if (page === undefined) return void (frame.src = address);
      const bridge = `<script>window.ReactNativeWebView={postMessage:(text)=>parent.postMessage({webView:${id},text:String(text)},'*')}</script>`;
      // The bridge comes right after the charset tag, so it exists before the scripts that follow;
      // a page without exactly this tag gets none.
      frame.srcdoc = decodeURIComponent(page).replace(
        /<meta charset="utf-8">/,
        (tag) => tag + bridge,
      );
    },
    // The listener is on the window and would outlive the element.
    remove: () => window.removeEventListener('message', hear),
  };
};
