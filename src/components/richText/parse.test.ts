/*
 * Pins down how texts become runs, in the order the app applies the steps: readWrittenMarkup and
 * markTimeStamps prepare the HTML, parseRichText reads it, and linkAddresses and splitLines work
 * on its runs. Most tables compare a compact notation made by show, so an expected string states
 * text, looks and link targets at once. toPlainLine stands apart, as it returns a string without
 * looks or links.
 */
import { parseRichText } from './parse';
import { linkAddresses, type Run, splitLines } from './runs';
import { markTimeStamps } from './timeStamps';
import { readWrittenMarkup, toPlainLine } from './writtenMarkup';

const readLink = ({ link }: Run): string => {
  if (!link) return '';
  if (link.kind === 'time') return `→${link.seconds}`;
  // The trim removes the space left behind when a document has no address: "→d-1 " becomes "→d-1".
  return `→${link.kind === 'document' ? `${link.uuid} ${link.address ?? ''}` : link.address}`.trim();
};

/** Each run in a short form: "*bold*", "/italic/", "_small_", "[link→target]". */
const show = (runs: readonly Run[]): string =>
  runs
    .map((run) => {
      let { text } = run;
      if (run.isBold) text = `*${text}*`;
      if (run.isItalic) text = `/${text}/`;
      if (run.isSmall) text = `_${text}_`;
      return run.link ? `[${text}${readLink(run)}]` : text;
    })
    .join('');

// The parser has to cope with broken input without losing words: unclosed tags run to the end,
// stray end tags vanish, and a sign that begins no tag stays in the text. Decoded entities don't
// turn into tags, so an escaped b tag is shown as written. Comments, scripts and styles leave
// nothing behind.
describe('parseRichText', () => {
  // Blocks end up as lines within one text. A nested list item is indented by four no-break
  // spaces, and an item that holds only another list gets no dash of its own. Each numbered list
  // starts at 1 again. Table cells are joined by " | ", with empty ones left out: "Lindenau",
  // nothing and "110" give "Lindenau | 110". For anchors, a rel of "d-1" names a document, while
  // "noopener nofollow" doesn't and the href is used.
  test.each([
    ['plain text, with its own lines', 'Eins\n\nzwei', 'Eins\n\nzwei'],
    ['nested looks', 'Das <b>ist <em>nicht</em></b> wahr', 'Das *ist */*nicht*/ wahr'],
    ['words inside unknown tags', '<foo>Heute <bar x="1">nicht</bar></foo>', 'Heute nicht'],
    ['a bold word in a box', '<div>Sie <strong>müssen</strong> nicht</div>', 'Sie *müssen* nicht'],
    ['entities', 'Müller &amp; S&ouml;hne&nbsp;&lt;3 &#39;x&#39;', "Müller & Söhne\u00A0<3 'x'"],
    ['entities of entities', 'Müller &amp;amp; Söhne', 'Müller & Söhne'],
    ['written markup as a text', '&lt;b&gt; macht fett', '<b> macht fett'],
    ['signs that begin no tag', 'x <y und 3 < 5 <b>fett</b>', 'x <y und 3 < 5 *fett*'],
    [
      'addresses in angle brackets',
      'An <chor@funk.de> oder <https://funk.de>',
      'An <chor@funk.de> oder <https://funk.de>',
    ],
    ['signs inside a tag', 'Zur <a title="x < (01:02) > y" rel="d-1">Folge</a>', 'Zur [Folge→d-1]'],
    ['a quote without an end', '<a title="x>Heute</a> nicht', '<a title="x>Heute nicht'],
    ['comments', 'a<!-- <b>geheim</b> --> b <!-- offen', 'a b  offen'],
    ['data sections', '<![CDATA[1 < 2 & <b>]]>', '1 < 2 & <b>'],
    ['code', 'a<script>alert("<b>x</b>")</script><style>b{}</style> b', 'a b'],
    ['code elsewhere', 'a<script src="x.js" /> nicht', 'a nicht'],
    ['unclosed tags', '<p>Eins <b>zwei <i>drei', 'Eins *zwei */*drei*/'],
    ['ends without a start', 'Eins</b></div> zwei', 'Eins zwei'],
    ['line breaks as editors write them', 'a<br />\nb<br><br>c', 'a\nb\n\nc'],
    ['paragraphs', '<p>a</p>\n\n  <p>b</p><div>c</div>d', 'a\n\nb\n\nc\nd'],
    [
      'lists',
      'Mit<ul>\n <li>Anna</li>\n <li><p>Bob</p></li>\n</ul>Ende',
      'Mit\n- Anna\n- Bob\nEnde',
    ],
    [
      'lists in lists',
      '<ul><li>a<ol><li>b</li></ol></li><li><ul><li>c</ul></li><li>d</li></ul>',
      '- a\n\u00A0\u00A0\u00A0\u00A01. b\n\u00A0\u00A0\u00A0\u00A0- c\n- d',
    ],
    [
      'tables',
      'Böen<table>\n<tr>\n<th>Ort</th>\n<th>km/h</th>\n</tr>\n<tr><td><p>Lindenau</p></td><td></td><td>110</td></tr></table>Ende',
      'Böen\n*Ort* | *km/h*\nLindenau | 110\nEnde',
    ],
    [
      'lists in tables',
      '<table><tr><td>Mit</td><td><ul><li>Anna</li><li>Bob</li></ul></td></tr></table>',
      'Mit\n- Anna\n- Bob',
    ],
    ['empty items', '<ul><li>\n</li><li><br>a</li><li> </li></ul>Ende', '- a\nEnde'],
    ['numbered lists', '<ol><li>a<li>b</ol><ol><li>c</ol>', '1. a\n2. b\n1. c'],
    [
      'a web address',
      '<a href="https://a.de/?x=1&amp;y=2">Da <b>lang</b></a>',
      '[Da lang→https://a.de/?x=1&y=2]',
    ],
    [
      'links without an end',
      '<a href="https://a.de">Da<a> oder <a href="https://b.de">dort</a>.',
      '[Da→https://a.de] oder [dort→https://b.de].',
    ],
    ['a document', 'Zur <a rel="d-1" href="#">Folge</a>', 'Zur [Folge→d-1]'],
    [
      'relations that name no document',
      '<a rel="noopener nofollow" href="mailto:a@b.de">x</a>',
      '[x→mailto:a@b.de]',
    ],
    ['a script for an address', '<a href="javascript:alert(1)">Klick</a>', 'Klick'],
    ['an anchor without a text', 'a<a rel="d-1"></a>b', 'ab'],
    ['a time', 'Ab <time>(01:02:03)</time>', 'Ab [(01:02:03)→3723]'],
    ['a time that is none', 'Ab <time>acht Uhr</time>', 'Ab acht Uhr'],
    ['nothing', '', ''],
  ])('%s', (_case, html, expected) => expect(show(parseRichText(html))).toBe(expected));

  // Only checks that nothing throws. Taking each start with each end cuts through tags, quotes,
  // entities and the comment at every position, and includes the empty string; for this text that
  // makes about 3000 pieces.
  test('survives any piece of a text', () => {
    const html = '<ul><li><a rel="x" href=\'y\'>a &amp; b</a><br/><!-- c --><time>(12:34)</time>';
    for (let start = 0; start < html.length; start += 1) {
      for (let end = start; end <= html.length; end += 1) {
        expect(() => parseRichText(html.slice(start, end))).not.toThrow();
      }
    }
  });
});

// A stamp needs its brackets and two digits in each part, so "12:34" and "(1:02)" stay words. The
// seconds come from the parts: 12 * 60 + 34 = 754, and 3600 + 2 * 60 + 3 = 3723. Stamps inside a
// tag's attributes are left alone, since markup added there would break the title or the address.
// A sign that begins no complete tag doesn't hide the stamp after it.
test.each([
  ['(12:34) Musik', '[(12:34)→754] Musik'],
  ['(01:02:03)', '[(01:02:03)→3723]'],
  ['12:34 und (1:02) Uhr', '12:34 und (1:02) Uhr'],
  ['2 < 3 (12:34) <b>x</b>', '2 < 3 [(12:34)→754] *x*'],
  ['<b (12:34) <b>x</b>', '<b [(12:34)→754] *x*'],
  ['<a title="a < b (12:34)" href="https://a.de">x</a>', '[x→https://a.de]'],
  ['<a href="https://a.de/Folge_(12:34)">x</a>', '[x→https://a.de/Folge_(12:34)]'],
])('markTimeStamps(%p)', (text, expected) =>
  expect(show(parseRichText(markTimeStamps(text)))).toBe(expected),
);

// The link's text stays as written and only its target is normalised. Phone numbers lose spaces,
// slashes and hyphens, and a "(0)" after the country code is dropped: "+49 (0) 221/5678-90"
// becomes "+49221567890", while "(0221)" keeps its zero. Closing punctuation stays outside the
// link. The last cases guard against false hits: dates, prices, opening hours, rows of numbers,
// ISBN and IBAN have to remain plain text.
test.each([
  ['Mehr auf www.funk.de.', 'Mehr auf [www.funk.de→www.funk.de].'],
  ['<b>https://ab.de/?x=1&amp;y=2</b>', '[*https://ab.de/?x=1&y=2*→https://ab.de/?x=1&y=2]'],
  [
    'https://ab.de/?x=1&copy=2&sect_id=3',
    '[https://ab.de/?x=1&copy=2&sect_id=3→https://ab.de/?x=1&copy=2&sect_id=3]',
  ],
  ['An studio@funk.de!', 'An [studio@funk.de→mailto:studio@funk.de]!'],
  ['Folgt @funk.radio, @funk@radio.social', 'Folgt @funk.radio, @funk@radio.social'],
  ['https://ab.de/?an=a@b.de', '[https://ab.de/?an=a@b.de→https://ab.de/?an=a@b.de]'],
  ['Tel. 0800 123 45 67 (frei)', 'Tel. [0800 123 45 67→tel:08001234567] (frei)'],
  ['+49 (0) 221/5678-90.', '[+49 (0) 221/5678-90→tel:+49221567890].'],
  ['0800&nbsp;123&nbsp;456', '[0800\u00A0123\u00A0456→tel:0800123456]'],
  ['0049 221 567890', '[0049 221 567890→tel:0049221567890]'],
  ['(0221) 567 890, jetzt', '[(0221) 567 890→tel:0221567890], jetzt'],
  ['Tel.:0221/567890', 'Tel.:[0221/567890→tel:0221567890]'],
  ['Ruft an: 0800 123 456.Danke!', 'Ruft an: [0800 123 456→tel:0800123456].Danke!'],
  ['Am 02.03.2024 um 08:15, 0,50 Euro, 0-24 Uhr', 'Am 02.03.2024 um 08:15, 0,50 Euro, 0-24 Uhr'],
  [
    'Zahlen: 05 12 23 34 41 49, ISBN 978-3-0221567-8',
    'Zahlen: 05 12 23 34 41 49, ISBN 978-3-0221567-8',
  ],
  ['IBAN DE02 0370 0205 0000 1234 00', 'IBAN DE02 0370 0205 0000 1234 00'],
])('addresses in %p', (html, expected) =>
  expect(show(linkAddresses(parseRichText(html)))).toBe(expected),
);

// RichText makes one screen reader element of each line, so an empty line would become an element
// with nothing to read. The link without an href has the target "d" only.
test('paragraphs keep their links and lose empty lines', () =>
  expect(splitLines(parseRichText('a <b>b</b><br><br>c <a rel="d">d</a>')).map(show)).toEqual([
    'a *b*',
    'c [d→d]',
  ]));

// Markup that arrives escaped is turned back into tags, but only where it forms a tag meant for
// looks or links. A lone "<", an address or a word in angle brackets, and an escaped script all
// stay visible as text.
test.each([
  ['&lt;b&gt;Neu&lt;/b&gt;: 3 &lt; 5 &amp; mehr', '*Neu*: 3 < 5 & mehr'],
  [
    '&lt;a href=&quot;https://a.de/?x=1&amp;amp;y=2&quot;&gt;Da&lt;/a&gt;',
    '[Da→https://a.de/?x=1&y=2]',
  ],
  ['An &lt;studio@a.de&gt;', 'An <studio@a.de>'],
  ['Ein <Wort>, ein <B>fettes</B>', 'Ein <Wort>, ein *fettes*'],
  ['&lt;script&gt;alert(1)&lt;/script&gt;', '<script>alert(1)</script>'],
])('readWrittenMarkup(%p)', (text, expected) =>
  expect(show(parseRichText(readWrittenMarkup(text)))).toBe(expected),
);

// Line breaks and paragraph ends become one space so that words don't run together, whereas inline
// tags vanish without a gap: "CO" and "2" join to "CO2". Escaped tags are removed as well, but
// brackets around ordinary words or addresses are kept. TeaserText relies on the result being
// empty for a paragraph without text.
test.each([
  ['Wie <i>schräge</i> B&amp;B<br>kamen &lt;b&gt;ja&lt;/b&gt;', 'Wie schräge B&B kamen ja'],
  ['<p class="x">Eins</p><p>CO<sub>2</sub></p>', 'Eins CO2'],
  ['Mit <Klammern>, 3 < 5 > 2 an <studio@a.de>', 'Mit <Klammern>, 3 < 5 > 2 an <studio@a.de>'],
])('toPlainLine(%p)', (text, expected) => expect(toPlainLine(text)).toBe(expected));
