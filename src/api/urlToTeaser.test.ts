/*
 * Checks that a content id is the page name without its extension.
 */
import { sophoraIDfromUrl } from './urlToTeaser';

test.each([
  ['https://a.example/radio/sendung-100.html', 'sendung-100'],
  ['https://a.example/radio/', ''],
  ['', ''],
])('content id of "%s"', (url, id) => expect(sophoraIDfromUrl(url)).toBe(id));
