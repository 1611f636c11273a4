import { getHTTPS } from './https';

jest.mock('@/config/buildSettings', () => ({ SERVICES_URL: 'http://192.168.1.5:8080' }));

it.each([
  ['http://funkhaus.example/a?b=http://c', 'https://funkhaus.example/a?b=http://c'],
  ['http://localhost.example/a', 'https://localhost.example/a'],
  ['http://localhost:8080@funkhaus.example/', 'https://localhost:8080@funkhaus.example/'],
  ['http://localhost:8080/a', 'http://localhost:8080/a'],
  ['http://127.0.0.1:8080/a', 'http://127.0.0.1:8080/a'],
  ['http://[::1]/a', 'http://[::1]/a'],
  // The local computer that a phone's development build uses.
  ['http://192.168.1.5:8080/pictures/a', 'http://192.168.1.5:8080/pictures/a'],
  ['http://192.168.1.5:80801/a', 'https://192.168.1.5:80801/a'],
  ['http://192.168.1.50/a', 'https://192.168.1.50/a'],
  ['//funkhaus.example/a', '//funkhaus.example/a'],
])('%s becomes %s', (given, expected) => {
  expect(getHTTPS(given)).toBe(expected);
});
