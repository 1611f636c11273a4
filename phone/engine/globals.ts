/*
 * Makes the global objects of the phone's engines and runs code against them. createGlobal copies
 * a fixed list of built-ins from the page, and runIn evaluates code with such an object as its
 * scope, noting names that it lacks.
 */
import { log } from '../state';

/** What the phone's engine has by itself; everything else must come from the app or its libraries. */
const BUILT_INS = [
  'AggregateError',
  'Array',
  'ArrayBuffer',
  'BigInt',
  'BigInt64Array',
  'BigUint64Array',
  'Boolean',
  'DataView',
  'Date',
  'Error',
  'EvalError',
  'FinalizationRegistry',
  'Float32Array',
  'Float64Array',
  'Function',
  'Infinity',
  'Int16Array',
  'Int32Array',
  'Int8Array',
  'JSON',
  'Map',
  'Math',
  'NaN',
  'Number',
  'Object',
  'Promise',
  'Proxy',
  'RangeError',
  'ReferenceError',
  'Reflect',
  'RegExp',
  'Set',
  'String',
  'Symbol',
  'SyntaxError',
  'TextEncoder',
  'TypeError',
  'URIError',
  'Uint16Array',
  'Uint32Array',
  'Uint8Array',
  'Uint8ClampedArray',
  'WeakMap',
  'WeakRef',
  'WeakSet',
  'decodeURI',
  'decodeURIComponent',
  'encodeURI',
  'encodeURIComponent',
  'escape',
  'eval',
  'isFinite',
  'isNaN',
  'parseFloat',
  'parseInt',
  'undefined',
  'unescape',
];

export type Global = Record<string, any>;

/** The global object of one engine on the phone. */
export const createGlobal = (): Global => {
  const values: Global = {};
  const page = window as unknown as Global;
  // The same objects as the page's, so an array from one engine is an instance of Array in
  // another.
  for (const name of BUILT_INS) values[name] = page[name];
  // Browsers refuse these two when called on an object other than the window, so they are called
  // through the page.
  for (const name of ['atob', 'btoa']) values[name] = (text: string) => page[name](text);
  const { Collator, DateTimeFormat, NumberFormat, getCanonicalLocales } = Intl;
  values.Intl = { Collator, DateTimeFormat, NumberFormat, getCanonicalLocales };
  // Points to the plain object, so a missing name read through globalThis isn't logged.
  values.globalThis = values;
  return values;
};

/** Runs code that sees nothing of the browser, only the given globals. */
export const runIn = (global: Global, code: string, name: string): unknown => {
  const scope = new Proxy(global, {
    // Claiming to have a name keeps the lookup from going on to the window. An unknown name thus
    // reads as undefined instead of throwing.
    has: (_, key) => typeof key === 'string' && key !== '__code',
    get: (target, key) => {
      if (typeof key === 'string' && !(key in target)) log.globals.add(key);
      return target[key as string];
    },
  });
  // The line break after the code keeps a comment on its last line from swallowing the closing
  // brace.
  const body = `with (scope) { return (function () { ${code}\n }).call(undefined); }\n//# sourceURL=${name}`;
  return new Function('scope', body)(scope);
};
