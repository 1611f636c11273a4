const load = require('expo/internal/async-require-module');

/**
 * What several pages share is in a file that comes with the first of them. The bundler believes it
 * to be there from the start and gives its modules no address: whoever imports one that early would
 * be told that there is none.
 */
const loadShared = async (id, paths, name) => {
  await globalThis.__loadShared();
  return load(id, paths, name);
};

module.exports = (id, paths, name) =>
  globalThis.__loadShared && !paths?.[id] ? loadShared(id, paths, name) : load(id, paths, name);

Object.assign(module.exports, load);
