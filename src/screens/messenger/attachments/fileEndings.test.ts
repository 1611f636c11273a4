/*
 * Checks which extension a video address lacks and which file names the editors' system accepts.
 */
import { getMimeType } from '@radio/toolkit/files';
import { checkFileExtension, findMissingEnding } from './fileEndings';

// The address is split at its slashes before decoding, so the part "video%2F3gpp" becomes
// "video/3gpp" and gives "3gp". The part "100%" can't be decoded and is compared as it stands.
test.each([
  ['file:///a/film.mp4', 'video/mp4', undefined],
  ['file:///a/film', 'video/quicktime', 'mov'],
  ['file:///a/film', undefined, undefined],
  ['content://media/video%2F3gpp/17', undefined, '3gp'],
  ['content://media/100%/17', 'video/webm', 'webm'],
  // Longer than any file extension that the editors' system knows.
  ['content://media/film.movie', undefined, 'movie'],
  ['file:///a/film.xyz', 'video/mp4', undefined],
])('the missing ending of %s, a %s', (uri, type, ending) =>
  expect(findMissingEnding(uri, getMimeType(uri), type)).toBe(ending),
);

test('what the editors’ system takes', () => {
  expect(['a.JPG', 'a.m4a', 'a.pdf'].every(checkFileExtension)).toBe(true);
  expect(['a.heic', 'a', ''].some(checkFileExtension)).toBe(false);
});
