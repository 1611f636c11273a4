// Takes a name from the module that defines it. A library's index would bring the whole library
// along, since the bundler keeps everything that an index names.
const { readFileSync } = require('node:fs');
const { dirname, join } = require('node:path');

const readIndex = (library, file, pattern, toSource) => {
  const folder = dirname(require.resolve(`${library}/package.json`));
  const homes = new Map();
  for (const [, names, path] of readFileSync(join(folder, file), 'utf8').matchAll(pattern)) {
    for (const name of names.split(', ')) homes.set(name, toSource(path));
  }
  return homes;
};

/** library → name → the module that defines it, by that name or as its default */
const libraries = {
  rxjs: {
    homes: readIndex(
      'rxjs',
      'dist/esm/index.js',
      /^export \{ (.+) \} from '\.(\/internal\/.+)';$/gm,
      (path) => `rxjs${path}`,
    ),
  },
  'react-native': {
    isDefault: true,
    homes: readIndex(
      'react-native-web',
      'dist/index.js',
      /^export \{ default as (\w+) \} from '\.(\/exports\/.+)';$/gm,
      (path) => `react-native-web/dist${path}`,
    ),
  },
};

module.exports = ({ types: t }) => {
  const toDirect = ({ homes, isDefault }, { imported, local }, loc) => {
    const taken = isDefault ? t.importDefaultSpecifier(local) : t.importSpecifier(local, imported);
    const direct = t.importDeclaration([taken], t.stringLiteral(homes.get(imported.name)));
    // By its place in the text the bundler tells an import from a require.
    return { ...direct, loc };
  };

  return {
    name: 'direct-imports',
    visitor: {
      ImportDeclaration(path) {
        const { source, specifiers, importKind, loc } = path.node;
        const library = Object.hasOwn(libraries, source.value) ? libraries[source.value] : null;
        if (!library || importKind === 'type') return;
        const values = specifiers.filter((specifier) => specifier.importKind !== 'type');
        const isKnown = ({ imported }) => imported && library.homes.has(imported.name);
        if (values.length === 0 || !values.every(isKnown)) return;
        path.replaceWithMultiple(values.map((specifier) => toDirect(library, specifier, loc)));
      },
    },
  };
};
