/*
 * Checks that query and fragment are cut from an address, `http.query` disappears, and other
 * values, such as numbers, stay.
 */
import { withoutQueries } from './withoutQueries';

test('a noted request has lost its query', () => {
  const url = 'https://push.example/android/register?app=orbela&token=geheim#geheim';
  const noted = { url, 'http.query': '?token=geheim', method: 'POST', status_code: 204 };
  expect(withoutQueries(noted)).toEqual({
    url: 'https://push.example/android/register',
    method: 'POST',
    status_code: 204,
  });
});
