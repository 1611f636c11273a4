/*
 * Checks what a pressed text may open: the tables feed raw texts to the three helpers and compare
 * the finished address, an exception or a flag.
 */
import { getIsInternalLink, getLinkTarget, getTelAddress } from './linkTarget';

test.each([
  ['www.funk.de/hilfe/', 'http://www.funk.de/hilfe'],
  ['https://funk.de/?mail=a@b.de', 'https://funk.de/?mail=a@b.de'],
  ['HTTPS://Funk.de/Hilfe', 'https://funk.de/Hilfe'],
  ['www.funk.de/?weiter=https://radio.de', 'http://www.funk.de/?weiter=https://radio.de'],
  ['mailto:studio@funk.de', 'mailto:studio@funk.de'],
  ['mailto:studio@funk.de?subject=Gruß', 'mailto:studio@funk.de?subject=Gruß'],
  [
    'mailto:a@funk.de,b@funk.de?subject=Zur Sendung',
    'mailto:a@funk.de,b@funk.de?subject=Zur%20Sendung',
  ],
  ['mailto:rené@funk.de', 'mailto:rené@funk.de'],
  ['Mailto: studio@funk.de ', 'mailto:studio@funk.de'],
  ["javascript:alert('a@b.de')", 'mailto:a@b.de'],
])('%s opens %s', (part, target) => expect(getLinkTarget(part)).toBe(target));

test.each([
  'javascript:alert(1)',
  'javascript:alert(1)//http://funk.de',
  'javascript:alert(1)?http://funk.de',
  'file:///etc/http:',
  'kein Link',
  '',
])('%p opens nothing', (part) => expect(() => getLinkTarget(part)).toThrow());

test('a number loses all its blanks', () =>
  expect(getTelAddress('0800 123 45 67')).toBe('tel:08001234567'));

// A host counts when it is equal or ends in a dot plus the known host, so "notfunkhaus.example"
// fails.
test.each([
  ['https://www.funkhaus.example/a', true],
  ['https://funkhaus.example', true],
  ['https://evil.example/?from=funkhaus.example', false],
  ['https://notfunkhaus.example', false],
  ['kein Link', false],
])('getIsInternalLink(%s) is %p', (url, expected) => expect(getIsInternalLink(url)).toBe(expected));
