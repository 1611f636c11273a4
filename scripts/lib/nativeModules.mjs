import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const libraries = 'node_modules';

/** The module definitions in the native code of the installed Expo libraries. */
const readDefinitions = () =>
  [
    ...readdirSync(libraries),
    ...readdirSync(join(libraries, '@expo')).map((name) => `@expo/${name}`),
  ]
    .filter((name) => /^@?expo\b/.test(name))
    .map((name) => join(libraries, name, 'android/src/main'))
    .filter(existsSync)
    .flatMap((folder) =>
      readdirSync(folder, { recursive: true })
        .filter((path) => path.endsWith('.kt'))
        .map((path) => readFileSync(join(folder, path), 'utf8')),
    )
    .filter((text) => text.includes('ModuleDefinition'));

const readName = (text) => {
  const [, literal, constant] = /\bName\((?:"(\w+)"|(\w+))\)/.exec(text) ?? [];
  return literal ?? new RegExp(`\\b${constant}\\s*=\\s*"(\\w+)"`).exec(text)?.[1];
};

const readNames = (text, pattern) =>
  [...text.matchAll(pattern)].flatMap(([, list]) =>
    [...list.matchAll(/"(\w+)"/g)].map(([, name]) => name),
  );

/**
 * What the phones' modules offer to the app: their functions, and the properties and events of
 * their views. It is read from their sources, so the simulated phone can't offer more than that.
 */
export const readNativeModules = () => {
  const modules = {};
  for (const text of readDefinitions()) {
    const name = readName(text);
    if (!name) continue;
    const known = modules[name] ?? { functions: [], props: [], events: [] };
    modules[name] = {
      functions: [
        ...known.functions,
        ...readNames(text, /\b(?:Async)?Function(?:WithoutArgs)?(?:<[^(]*>)?\(\s*("\w+")/g),
      ],
      props: [
        ...known.props,
        ...readNames(text, /\bProp(?:<[^(]*>)?\(\s*("\w+")/g),
        ...readNames(text, /\bPropGroup\(([^{]*)\{/g),
      ],
      events: [...known.events, ...readNames(text, /\bEvents\(([^)]*)\)/g)],
    };
  }
  return modules;
};

/** React Native's switches, as the phones' native code sets them. */
export const readFeatureFlags = () => {
  const source = 'react-native/src/private/featureflags/ReactNativeFeatureFlags.js';
  const text = readFileSync(join(libraries, source), 'utf8');
  const flags = text.matchAll(/createNativeFlagGetter\('(\w+)', ([^)]+)\)/g);
  return Object.fromEntries([...flags].map(([, name, value]) => [name, JSON.parse(value)]));
};
