// Imports each name directly from the module that defines it. Importing from a library's index
// would add the whole library to the bundle, because the bundler keeps everything in an index.
const { dirname, relative } = require('node:path');
const { readIndex } = require('./libraryIndex');

const indexes = {
  rxjs: 'dist/esm/index.js',
  'react-native-web': 'dist/index.js',
  '@react-navigation/core': 'lib/module/index.js',
  '@react-navigation/elements': 'lib/module/index.js',
  '@react-navigation/native': 'lib/module/index.js',
  '@react-navigation/routers': 'lib/module/index.js',
  '@tanstack/query-core': 'build/modern/index.js',
  '@tanstack/react-query': 'build/modern/index.js',
};

const libraries = new Map(Object.keys(indexes).map((name) => [name, readIndex(name, indexes)]));
libraries.set('react-native', libraries.get('react-native-web'));

/** Relative, because several checkouts of the project share the bundler's cache. */
const toSource = (from, file) => {
  const path = relative(dirname(from), file).replaceAll('\\', '/');
  return path.startsWith('.') ? path : `./${path}`;
};

module.exports = ({ types: t }) => {
  const toSpecifier = (imported, local) => {
    if (imported === '*') return t.importNamespaceSpecifier(local);
    if (imported === 'default') return t.importDefaultSpecifier(local);
    return t.importSpecifier(local, t.identifier(imported));
  };

  const toDirect = ({ file, imported }, local, from, loc) => {
    const taken = toSpecifier(imported, local);
    const direct = t.importDeclaration([taken], t.stringLiteral(toSource(from, file)));
    // The bundler uses the location to distinguish an import from a require.
    return { ...direct, loc };
  };

  return {
    name: 'direct-imports',
    visitor: {
      ImportDeclaration(path, { filename }) {
        const { source, specifiers, importKind, loc } = path.node;
        const homes = libraries.get(source.value);
        if (!homes || !filename || importKind === 'type') return;
        const values = specifiers.filter((specifier) => specifier.importKind !== 'type');
        const isKnown = ({ imported }) => imported && homes.has(imported.name);
        if (values.length === 0 || !values.every(isKnown)) return;
        path.replaceWithMultiple(
          values.map(({ imported, local }) =>
            toDirect(homes.get(imported.name), local, filename, loc),
          ),
        );
      },
    },
  };
};
