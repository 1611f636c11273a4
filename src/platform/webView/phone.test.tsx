/*
 * Checks which pressed links the native web view hands to the app. The mocked system view only
 * records its props; `openPage` then runs the page from the recorded address in a frame and
 * connects its messages to `onMessage`.
 */
import { render } from '@testing-library/react';
import { WebView } from './index.native';

type SystemProps = {
  source: { uri: string };
  onMessage: (event: { nativeEvent: { data: string } }) => void;
};

let system: SystemProps;

jest.mock('@expo/dom-webview', () => ({
  WebView: (props: SystemProps) => {
    system = props;
    return null;
  },
}));

/** Runs the page as the system does. */
const openPage = (address: string): Window & typeof globalThis => {
  const frame = document.body.appendChild(document.createElement('iframe')).contentWindow;
  if (!frame) throw new Error('No frame');
  const postMessage = (data: string) => system.onMessage({ nativeEvent: { data } });
  Object.assign(frame, { ReactNativeWebView: { postMessage } });
  // Everything after the first comma is the encoded page; writing it into the frame also runs its
  // scripts.
  frame.document.write(decodeURIComponent(address.slice(address.indexOf(',') + 1)));
  return frame as Window & typeof globalThis;
};

test('a link in an embedded page is handed to the app, unless the page handles it itself', () => {
  const pressed: string[] = [];
  const html = `<a href="https://funk.example/karte"><b>Karte</b></a>
    <p onclick="event.preventDefault()"><a href="https://funk.example/bild">Bild</a>
    <a href="#liste">Liste</a></p><p id="liste"></p>`;
  render(
    <WebView
      html={html}
      title="Karte"
      height={100}
      isScrollable
      onLink={(link) => pressed.push(link)}
    />,
  );
  const page = openPage(system.source.uri);
  const scroll = jest.fn();
  // The frame has its own `Element`, so a stub on the test's window wouldn't be used.
  page.Element.prototype.scrollIntoView = scroll;
  // Presses the `b` inside the first link, which tests the search for the enclosing link, and then
  // both links in the paragraph.
  for (const link of page.document.querySelectorAll('b, p a')) {
    const click = new page.MouseEvent('click', { bubbles: true, cancelable: true });
    link.dispatchEvent(click);
    expect(click.defaultPrevented).toBe(true);
  }
  // The paragraph's handler runs before the listeners on the window, so its two links are neither
  // passed on nor scrolled to.
  expect(pressed).toEqual(['https://funk.example/karte']);
  expect(scroll).not.toHaveBeenCalled();
});
