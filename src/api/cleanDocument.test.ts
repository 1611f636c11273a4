/*
 * Checks how documents and pages from the service are cleaned: a field that can't be used
 * disappears, one that can be converted is converted, and its neighbours stay untouched. Values
 * that are no record at all give undefined.
 */
import { cleanDocument, cleanPage } from './cleanDocument';

// Each row holds a given document and what must remain of it. False and 0 are real values and
// stay. An unknown entity such as &bald; is left as written, and a number in text form becomes a
// number, while "gestern" can't and is dropped.
it.each([
  [
    { title: null, isSubscribable: false, broadcastTime: 0 },
    { isSubscribable: false, broadcastTime: 0 },
  ],
  [{ title: { de: 'Titel' }, uuid: 'a' }, { uuid: 'a' }],
  [{ title: 1984 }, { title: '1984' }],
  // Titles are shown as they are, while other texts may contain markup.
  [
    { title: 'Kunst &amp; &quot;Kultur&quot;', teaserText: ['3 &lt; 5'] },
    { title: 'Kunst & "Kultur"', teaserText: ['3 &lt; 5'] },
  ],
  [
    { title: 'Donau&shy;insel &ndash; &#x2019;s wird sch&ouml;n' },
    { title: 'Donau\u00ADinsel – ’s wird schön' },
  ],
  [{ title: '&raquo;Caf&eacute; &Ccedil;a va&laquo;' }, { title: '»Café Ça va«' }],
  [{ title: ' Wahl &#8211;\n live&nbsp;ab &bald; ' }, { title: 'Wahl – live\u00A0ab &bald;' }],
  [
    { formTopic: 'Fragen &amp; Ideen', formFields: [{ values: ['unter 18', '&gt; 18'] }] },
    { formTopic: 'Fragen & Ideen', formFields: [{ values: ['unter 18', '> 18'] }] },
  ],
  [{ teaserText: 'Ein Satz' }, { teaserText: ['Ein Satz'] }],
  [{ teaserText: [null, 'Ein Satz', {}] }, { teaserText: ['Ein Satz'] }],
  [{ broadcastTime: '1700000000000' }, { broadcastTime: 1_700_000_000_000 }],
  [{ broadcastTime: 'gestern', teaserImage: 'a.jpg' }, {}],
  [
    { containsMedia: { a: null, b: 'text', c: { url: 'u', validTo: {} } } },
    { containsMedia: { c: { url: 'u' } } },
  ],
  [
    { galleryBody: [{ paragraphValue: ['a', 1] }] },
    { galleryBody: [{ paragraphValue: ['a', '1'] }] },
  ],
  [
    { matches: [{ conference: null, matchDay: 3 }] },
    { matches: [{ conference: true, matchDay: '3' }] },
  ],
  [{ data: [null, 'x', { display: 5, own: [null, 1] }] }, { data: [{ display: '5', own: [1] }] }],
])('removes only the invalid fields of %j', (given, expected) => {
  expect(cleanDocument(given)).toEqual(expected);
});

it('accepts a page with and without a record around its list', () => {
  // The expected result; the nulls added to the list and as moreLink below must leave no trace.
  const page = { data: [{ uuid: 'a' }], numFound: 1 };
  expect(cleanPage({ ...page, data: [...page.data, null], moreLink: null })).toEqual(page);
  // A bare list tells no total, so numFound is absent rather than guessed.
  expect(cleanPage([{ uuid: 'a' }, null])).toEqual({ data: page.data });
});

it.each([null, undefined, 'x', 5])('returns undefined for %p', (value) => {
  // Both functions in one comparison, since neither may throw here.
  expect([cleanDocument(value), cleanPage(value)]).toEqual([undefined, undefined]);
});
