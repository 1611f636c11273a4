const minify = require('metro-minify-terser');

const LETTERS = 'etnrisoalcudfhpmgvbykwxSCTAEPMLIRDNOFBVHUWjzqKGYXJQZ$_';

/** 0 → "e", 1 → "t", …, 54 → "ee" */
const getName = (index) => {
  const rest = Math.floor(index / LETTERS.length);
  return (rest > 0 ? getName(rest - 1) : '') + LETTERS[index % LETTERS.length];
};

/**
 * Code that uses the same names and quotes everywhere is 5 % smaller once it is compressed. By
 * default, each module prefers the letters that it already contains, and reserves some names.
 */
module.exports = ({ config, ...options }) =>
  minify({
    ...options,
    reserved: [],
    config: {
      ...config,
      mangle: { ...config.mangle, nth_identifier: { get: getName } },
      output: { ...config.output, quote_style: 0 },
    },
  });
