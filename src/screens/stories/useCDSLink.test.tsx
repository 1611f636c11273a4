/*
 * Checks where a press on a slide's link leads. The ways out of the app's code are replaced by
 * spies, the document is put into the query cache, and the hook is rendered and pressed. A single
 * list of opened targets is then compared, so an extra opening fails a test as much as a missing
 * one.
 */
import { renderHook } from '@testing-library/react';
import { type CDSDocument } from '@/api/model';
import { queryClient } from '@/api/queryClient';
import { onPage } from '@/api/testing/Frame';
import { links } from '@/platform/links';
import * as appLinks from '@/push/links';
import * as messenger from '@/teasers/actions/openMessengerForm';
import { useCDSLink } from './useCDSLink';

/**
 * Stands in for the store's dispatch, so that a page opened by navigation shows up as an action
 * with its name and parameters.
 */
const dispatch = jest.fn();

const openInApp = jest.spyOn(links, 'openInApp').mockResolvedValue({ type: 'dismiss' });
const openLink = jest.spyOn(appLinks, 'openLink').mockReturnValue(true);
const openForm = jest.spyOn(messenger, 'openMessengerForm').mockImplementation();

/** What has been opened, and how. */
const getOpened = (): string[] => [
  ...openInApp.mock.calls.map(([url]) => `web ${url}`),
  ...openLink.mock.calls.map(([link]) => `app ${link}`),
  ...openForm.mock.calls.map(([id]) => `form ${id}`),
  ...dispatch.mock.calls.map(([{ payload }]) => `${payload.name} ${payload.params.itemUUID}`),
];

// Forgets the calls of the last case but keeps the mocked results, which are set just once above.
beforeEach(() => jest.clearAllMocks());
afterAll(() => queryClient.clear());

const page: CDSDocument = { mediaType: 'link', shareLink: 'https://funk.de/a' };

// The columns are the name of the case, the linked document, the app address from the slide, and
// the expected openings. The app address counts for links alone, so the audio opens its own page
// despite having one.
test.each<[string, CDSDocument, string | undefined, string[]]>([
  ['a web page', page, undefined, ['web https://funk.de/a']],
  ['another scheme in place of a page of the app', page, 'foo://x', ['web https://funk.de/a']],
  ['a page of the app', page, 'rerove://playlist/', ['app rerove://home/playlist']],
  ['a page that the app doesn’t have', page, 'rerove://nirgends', []],
  ['a form', page, 'rerove://messenger?a=1&id=wunsch', ['form wunsch']],
  ['a page without an address', { mediaType: 'link' }, undefined, []],
  ['an article', { mediaType: 'beitrag', teaser: page }, undefined, ['web https://funk.de/a']],
  ['an audio, whatever else is named', { mediaType: 'audio' }, 'rerove://x', ['AudioDetail d1']],
  ['a programme', { mediaType: 'labeledFilter' }, undefined, ['SendungDetail d1']],
  ['something without a page', { mediaType: 'include' }, undefined, []],
])('a slide leads to %s', async (_case, document, appLinkUrl, expected) => {
  const pages = [{ data: [{ ...document, uuid: 'd1' }] }];
  // Filled before rendering and under the id that the link names, so the hook has its document at
  // once. Otherwise the press would do nothing.
  queryClient.setQueryData(['DocumentsByUUIDQueryKey', ['d1']], { pages, pageParams: [1] });
  const cta = { paragraphValue: 'd1', paragraphAttributes: { appLinkUrl } };
  const { result } = renderHook(() => useCDSLink(cta), { wrapper: onPage({ dispatch }) });
  // The press is asynchronous, and what it opens may be recorded only after a wait.
  await result.current?.handleClick();
  expect(getOpened()).toEqual(expected);
});
