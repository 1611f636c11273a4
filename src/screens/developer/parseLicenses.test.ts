/*
 * Tests both ends of the licence table: the build script that collects the packages and their
 * addresses, and the code that turns the table into rows for the app.
 */
import { toLicenceRows } from './parseLicenses';
import { listPackages, toWebAddress } from '../../../scripts/metro/licences';

/**
 * The keys are out of order on purpose of the sorting test, and mix plain with scoped names. The
 * hyphens in some versions must not disturb the split at the last "@".
 */
const table = {
  'zlib2@1.0.0': {},
  '@other/kit@2.0.0-rc.1': { repository: 'https://code.example/kit' },
  'talvoramedia-tools@1.0.0': {},
  '@talvoramedia/player@1.0.0': {},
  'Zebra@3.0.0-beta-2': {},
};

// Names compare by character code, so "Z" (90) comes before "o" (111) and "z" (122). The "@" is
// dropped before the maker's prefix is looked for, so that a scope and a plain prefix both match.
test('each package is listed by its name, capitals first, without the maker’s own', () => {
  expect(toLicenceRows(table)).toEqual([
    { name: 'Zebra', version: '3.0.0-beta-2', licenseSpecs: {} },
    { name: 'other/kit', version: '2.0.0-rc.1', licenseSpecs: table['@other/kit@2.0.0-rc.1'] },
    { name: 'zlib2', version: '1.0.0', licenseSpecs: {} },
  ]);
});

// Short forms, git and ssh addresses all become https ones. The ending ".git" goes, a branch after
// "#" stays, and a scheme that can't be opened as a page gives undefined.
test.each([
  ['github:owner/name', 'https://github.com/owner/name'],
  ['owner/name.js', 'https://github.com/owner/name.js'],
  ['git+https://code.example/a/b.git', 'https://code.example/a/b'],
  ['git+ssh://git@code.example/a/b.git', 'https://code.example/a/b'],
  ['git@code.example:a/b.git', 'https://code.example/a/b'],
  ['git://code.example/a/b.git#main', 'https://code.example/a/b#main'],
  ['javascript:alert(1)', undefined],
])('the repository "%s" opens as %s', (repository, address) => {
  expect(toWebAddress(repository)).toBe(address);
});

test('the packages of a build are those whose modules it holds', () => {
  const root = process.cwd();
  // Two modules of the same package must give one entry, and the app's own source file none.
  const modules = ['src/app/App.tsx', 'node_modules/react/index.js', 'node_modules/react/jsx.js'];
  const packages = listPackages(
    modules.map((path) => `${root}/${path}`),
    'app',
  );
  // The entry comes from the installed package, so the pattern leaves its version open.
  expect(Object.keys(packages)).toEqual([expect.stringMatching(/^react@\d/)]);
  expect(Object.values(packages)).toEqual([expect.objectContaining({ licenses: 'MIT' })]);
});
