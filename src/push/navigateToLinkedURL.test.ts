/*
 * Follows links from outside the app with a fake browser and a failing document lookup, so web
 * links fall through to `opened`. The tests check which links open or look up anything, and which
 * campaign counts afterwards.
 */
import { getSourceOfEntryPiano, setSourceOfEntryPiano } from '@radio/toolkit';
import { updateEbboConfig } from '@/config/ebboConfigSlice';
import { store } from '@/store/store';
import { navigateToLinkedURL } from './navigateToLinkedURL';

const WEB = 'https://www.funkhaus.example/orbela/artikel-100.html';

const opened = jest.fn(async (_url: string) => undefined);

beforeEach(() => {
  opened.mockClear();
  // The campaign outlives a test, so it is emptied here.
  setSourceOfEntryPiano({});
  // The service knows no such document.
  globalThis.fetch = jest.fn().mockRejectedValue(new TypeError('Failed to fetch'));
});

test.each([
  ['javascript:alert(1)//https://www.funkhaus.example/a.html'],
  ['JAVASCRIPT:alert(1)'],
  ['data:text/html,hallo'],
  ['file:///etc/passwd'],
  ['intent://scan/#Intent;scheme=https;end'],
  ['tel:110'],
  ['trackplayer://notification.click'],
  ['rerove://nirgendwo'],
  ['kein Link'],
  [''],
])('%s is neither looked up nor opened', async (link) => {
  await navigateToLinkedURL(link, opened);
  expect([opened.mock.calls, jest.mocked(fetch).mock.calls]).toEqual([[], []]);
});

test('a web page without a document opens in the browser, and its campaign counts afterwards', async () => {
  // Captures the campaign while the page is open: it must still be empty, because it is set only
  // after closing.
  let whileOpen: unknown;
  opened.mockImplementationOnce(async () => {
    whileOpen = getSourceOfEntryPiano();
  });
  await navigateToLinkedURL(`${WEB}?at_medium=newsletter&at_campaign=`, opened);
  expect(opened).toHaveBeenCalledWith(`${WEB}?at_medium=newsletter&at_campaign=`);
  expect(whileOpen).toEqual({});
  const source = { medium: 'newsletter', campaign: '', content: '', at_adtype: '' };
  expect(getSourceOfEntryPiano()).toEqual(source);
  // Without `at_medium` the standard medium applies, and the earlier newsletter must not linger.
  await navigateToLinkedURL('rerove://nirgendwo?at_campaign=Sommer', opened);
  expect(getSourceOfEntryPiano()).toEqual({ ...source, medium: '', campaign: 'Sommer' });
});

test('a web page that the next link closes doesn’t replace that link’s campaign', async () => {
  let close = (): void => undefined;
  const openUntilClosed = (): Promise<void> => new Promise((resolve) => (close = resolve));
  const following = navigateToLinkedURL(`${WEB}?at_campaign=Winter`, openUntilClosed);
  // Gives the first link time to fail its lookup and open its page. Otherwise the second link
  // would end it before `close` is assigned.
  await new Promise((resolve) => setTimeout(resolve));
  await navigateToLinkedURL('rerove://nirgendwo?at_campaign=Sommer', opened);
  close();
  await following;
  expect(getSourceOfEntryPiano()).toMatchObject({ campaign: 'Sommer' });
});

test('a link on the station’s ignore list opens nothing, a longer one does', async () => {
  store.dispatch(updateEbboConfig({ deeplinkIgnoreList: [WEB] }));
  await navigateToLinkedURL(WEB, opened);
  expect(opened).not.toHaveBeenCalled();
  // The list is compared with the whole link, so one added "?" is enough to get past it.
  await navigateToLinkedURL(`${WEB}?`, opened);
  expect(opened).toHaveBeenCalledTimes(1);
});
