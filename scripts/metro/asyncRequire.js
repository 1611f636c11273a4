const load = require('expo/internal/async-require-module');

/**
 * Code that several pages share is in a file that is loaded with the first of these pages. The
 * bundler expects this file to be loaded from the start, and so gives its modules no address. An
 * import of such a module must load the file first, or it would fail.
 */
const loadShared = async (id, paths, name) => {
  await globalThis.__loadShared();
  return load(id, paths, name);
};

module.exports = (id, paths, name) =>
  globalThis.__loadShared && !paths?.[id] ? loadShared(id, paths, name) : load(id, paths, name);

Object.assign(module.exports, load);
