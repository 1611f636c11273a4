/*
 * Builds an ESLint flat configuration that keeps the folders of src in layers and leaves device
 * access to src/platform. The table of layers and the folder names found under src/screens are
 * turned into zones, which one import-x rule receives together. The lists of device libraries and
 * React Native modules feed a separate restriction on imports. Later entries of the exported list
 * override earlier ones for the files they match, so their order matters.
 */
import { readdirSync } from 'node:fs';
import { createTypeScriptImportResolver } from 'eslint-import-resolver-typescript';
import prettier from 'eslint-config-prettier';
import importX from 'eslint-plugin-import-x';
import hooks from 'eslint-plugin-react-hooks';
import ts from 'typescript-eslint';

/** From top to bottom: a layer may import from itself and from the layers below it. */
const layers = [
  ['app', 'testing'],
  ['screens'],
  ['rows'],
  ['teasers', 'navigation'],
  ['components'],
  ['library'],
  ['player', 'tracking', 'push'],
  ['api', 'config', 'store', 'theme'],
  ['signals'],
  ['platform'],
];

/**
 * Forbids a layer to import from the layers listed before it. 'rows' at index 2, for example, gets
 * app, testing and screens as forbidden sources. Folders that share a layer, such as player and
 * tracking, may import each other. A folder that appears in no layer gets no zone, so a new folder
 * of src has to be added to the table.
 */
const zones = layers.flatMap((layer, index) => {
  const above = layers.slice(0, index).flat();
  // The top layer has nothing above it; flatMap drops the empty array, so no zone without sources
  // is made.
  return above.length === 0
    ? []
    : [
        {
          target: layer.map((name) => `./src/${name}`),
          from: above.map((name) => `./src/${name}`),
          message: `Imports point downwards: ${layer.join(', ')} can't use what builds on it.`,
        },
      ];
});

/**
 * Read from disk when the configuration loads, so a new folder gets its zone without an edit here.
 * The address is resolved against this module, not the working directory.
 */
const screenFamilies = readdirSync(new URL('src/screens', import.meta.url));

/**
 * Bars a family from all of src/screens except its own folder. The except path is relative to
 * from: './news' would mean src/screens/news.
 */
const familyZones = screenFamilies.map((family) => ({
  target: `./src/screens/${family}`,
  from: './src/screens',
  except: [`./${family}`],
  message: 'Screen families meet through routes and shared components.',
}));

/** Libraries that use the device: only the platform layer may import them. */
const deviceLibraries = [
  '@expo/*',
  '@react-native-async-storage/*',
  '@react-native-community/*',
  '@sentry/*',
  'expo-*',
  'hls.js',
  'react-airplay',
  'react-native-*',
  // These only draw or measure.
  '!expo-blur',
  '!expo-linear-gradient',
  '!react-native-safe-area-context',
];

/**
 * The restriction applies to these import names, so other parts of react-native stay available
 * outside the platform layer. Tests are exempt from it.
 */
const deviceModules = [
  'AccessibilityInfo',
  'Alert',
  'AppState',
  'BackHandler',
  'Clipboard',
  'Linking',
  'PermissionsAndroid',
  'Share',
  'StatusBar',
  'Vibration',
];

/**
 * The block for .native, .android and .ios files must follow the one that turns on projectService,
 * because it turns that off again. The block for scripts likewise follows the rules it relaxes,
 * and prettier comes last to switch off formatting rules set before it. The first entry holds
 * nothing but ignores, which makes them count for the whole run; next to files, ignores narrows
 * just that entry.
 */
export default ts.config(
  {
    ignores: [
      '**/node_modules/',
      'dist/',
      '.cache/',
      '.expo/',
      'android/',
      'ios/',
      'test-results/',
      'playwright-report/',
    ],
  },
  ...ts.configs.recommended,
  {
    files: ['**/*.{ts,tsx,mjs,js}'],
    plugins: { 'import-x': importX, 'react-hooks': hooks },
    settings: {
      'import-x/resolver-next': [
        createTypeScriptImportResolver({
          project: './tsconfig.json',
          extensions: ['.web.ts', '.web.tsx', '.ts', '.tsx', '.js', '.json'],
        }),
      ],
      'import-x/extensions': ['.ts', '.tsx'],
      'import-x/parsers': { '@typescript-eslint/parser': ['.ts', '.tsx'] },
      'import-x/ignore': ['node_modules'],
    },
    rules: {
      'import-x/no-cycle': ['error', { ignoreExternal: true }],
      'import-x/no-restricted-paths': ['error', { zones: [...zones, ...familyZones] }],
      'react-hooks/rules-of-hooks': 'error',
      'react-hooks/exhaustive-deps': 'error',
      '@typescript-eslint/consistent-type-imports': ['error', { fixStyle: 'inline-type-imports' }],
      '@typescript-eslint/no-unused-vars': [
        'error',
        { argsIgnorePattern: '^_', varsIgnorePattern: '^_', ignoreRestSiblings: true },
      ],
      // Pictures, fonts and sounds are loaded with require.
      '@typescript-eslint/no-require-imports': ['error', { allow: ['^@/(assets|testing)/'] }],
      'no-console': 'error',
      eqeqeq: ['error', 'always', { null: 'ignore' }],
    },
  },
  {
    files: ['src/**/*.{ts,tsx}', 'index.ts'],
    languageOptions: { parserOptions: { projectService: true } },
    rules: { '@typescript-eslint/no-floating-promises': 'error' },
  },
  {
    // Files for phones only aren't part of the main TypeScript project.
    files: ['src/**/*.{native,android,ios}.{ts,tsx}'],
    languageOptions: {
      parserOptions: { projectService: false, project: './tsconfig.android.json' },
    },
  },
  {
    files: ['src/**/*.{ts,tsx}'],
    ignores: ['src/platform/**', '**/*.test.{ts,tsx}'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          paths: [
            {
              name: 'react-native',
              importNames: deviceModules,
              message: 'Use the platform layer.',
            },
          ],
          patterns: [{ group: deviceLibraries, message: 'Only src/platform knows the device.' }],
        },
      ],
      'no-restricted-syntax': [
        'error',
        {
          selector:
            "CallExpression[callee.name='useAnimatedStyle'] > ArrowFunctionExpression:not(:has(MemberExpression[property.name='get']))",
          message:
            'Read the shared value here: phones don’t follow what only a called function reads.',
        },
      ],
    },
  },
  {
    files: ['**/*.{js,mjs}', 'scripts/**', 'services/**', 'bench/**', 'e2e/**'],
    rules: {
      'no-console': 'off',
      '@typescript-eslint/no-require-imports': 'off',
      // Test fixtures have a `use` function that isn't a hook.
      'react-hooks/rules-of-hooks': 'off',
    },
  },
  {
    // The simulated phone takes whatever the app and its libraries hand to native code.
    files: ['phone/**'],
    rules: { 'no-console': 'off', '@typescript-eslint/no-explicit-any': 'off' },
  },
  prettier,
);
