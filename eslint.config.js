const { readdirSync, readFileSync } = require('node:fs');
const { join } = require('node:path');
const expo = require('eslint-config-expo/flat');
const globals = require('globals');

/** The rooms of src/, from the top down: a lower one never imports a higher one. */
const rooms = [
  ['app'],
  ['navigation'],
  ['screens'],
  ['pages'],
  ['widgets'],
  ['overlays', 'webview'],
  ['runtime'],
  ['net'],
  ['config', 'platform'],
];

const zones = rooms.flatMap((names, index) =>
  names.map((name) => ({
    target: `./src/${name}`,
    from: rooms
      .slice(0, index)
      .flat()
      .map((higher) => `./src/${higher}`),
    message: 'Imports run downwards: raise a global event, or be handed a function.',
  })),
);

const foldersOf = (path) =>
  readdirSync(join(__dirname, path), { withFileTypes: true })
    .filter((entry) => entry.isDirectory())
    .map(({ name }) => name);

const pageZones = foldersOf('src/pages').map((name) => ({
  target: `./src/pages/${name}`,
  from: './src/pages',
  except: [...new Set([`./${name}`, './common'])],
  message: 'A feature never imports another, nor does common/ import one: move what both need to common/.',
}));

/** The backend's features may use each other's functions. Only the server and the tests put them together. */
const backendZone = {
  target: './backend',
  from: './backend/features',
  message: 'What the features stand on imports none of them: let a feature declare it, or hand it in.',
};

const wholeIconSet = ['lucide-react-native', 'lucide-react-native/icons'].map((name) => ({
  name,
  message: "This bundles every icon. Import one alone: import Heart from 'lucide-react-native/icons/heart'.",
}));

const touchables = {
  name: 'react-native',
  importNames: [
    'Pressable',
    'TouchableHighlight',
    'TouchableNativeFeedback',
    'TouchableOpacity',
    'TouchableWithoutFeedback',
  ],
  message: 'It takes the second half of a double tap for a tap. Use ZorbelcView, or Touchable outside of pages.',
};

/** The accents alone: a page may have a grey of its own that happens to be one of them. */
const accents = [...readFileSync(join(__dirname, 'src/runtime/looks/colors.ts'), 'utf8').matchAll(/#([0-9a-f]{6})\b/g)]
  .map(([, digits]) => digits)
  .filter((digits) => new Set(digits.match(/../g)).size > 1);

const copiedAccents = ['Literal[value', 'TemplateElement[value.raw'].map((text) => ({
  selector: `${text}=/#(${accents.join('|')})/i]`,
  message: 'This is one of `colors` in src/runtime/looks: name it, as in `${colors.accent}40`.',
}));

/** Packages that only draw are used wherever something is drawn. */
const deviceServices = {
  group: [
    'expo-*',
    '!expo-camera',
    '!expo-image',
    '!expo-linear-gradient',
    '@react-native-async-storage/*',
    'react-native-mmkv',
  ],
  message: 'What the device does is asked of a file in src/platform, which can have a twin for the browser.',
};

const deviceModules = [
  ['react-native', 'BackHandler', 'Linking', 'NativeModules', 'PermissionsAndroid', 'Share', 'Vibration'],
  ['expo', 'requireNativeModule', 'requireOptionalNativeModule'],
].map(([name, ...importNames]) => ({ name, importNames, message: deviceServices.message }));

module.exports = [
  { ignores: ['dist/', 'android/', '.data/', 'coverage/'] },
  ...expo,
  // What is installed only because another package needs it may go with that one's next version.
  { rules: { 'import/no-extraneous-dependencies': ['error', { packageDir: __dirname, includeTypes: true }] } },
  {
    files: ['src/**/*.{ts,tsx}'],
    // A browser twin may re-export the types of the file that it stands in for, which the rule takes for a circle.
    rules: {
      'import/export': 'off',
      'no-restricted-imports': [
        'error',
        { paths: [...wholeIconSet, touchables, ...deviceModules], patterns: [deviceServices] },
      ],
      'import/no-restricted-paths': [
        'error',
        { zones: [...zones.filter(({ from }) => from.length > 0), ...pageZones] },
      ],
    },
  },
  {
    // The touchable views themselves, what takes quick taps as they come, and what hands the whole library on.
    files: ['src/runtime/views/{PickerWheel,Touchable,ZorbelcView}.tsx', 'src/webview/executeScript.ts'],
    rules: { 'no-restricted-imports': ['error', { paths: wholeIconSet, patterns: [deviceServices] }] },
  },
  {
    files: ['src/platform/**', 'src/**/testing/**', 'src/**/*.test.{ts,tsx}'],
    rules: { 'no-restricted-imports': ['error', { paths: [...wholeIconSet, touchables] }] },
  },
  {
    // Each of these would take a page out of the type check's sight, or have its files import in a circle.
    files: ['src/pages/*/**/*.{ts,tsx}'],
    ignores: ['**/*.test.{ts,tsx}', 'src/pages/common/testing/**'],
    rules: {
      'no-restricted-syntax': [
        'error',
        ...copiedAccents,
        {
          selector: 'ImportDeclaration[source.value=/Screen$/] > ImportSpecifier[imported.name=/Props$/]',
          message: "Take the props' type from beside the store, not from the screen that imports this part.",
        },
        {
          selector: 'CallExpression[callee.property.name="goToHref"] > Literal[value=/^app_/]',
          message: 'Open a page of the app with vyk.app.goToPappUrl, whose page name is checked.',
        },
      ],
    },
  },
  {
    // Left out: tests, and the lists that hold screens or widgets of all kinds of props.
    files: ['{src,backend,e2e,tools}/**/*.{ts,tsx}'],
    ignores: [
      '**/*.test.{ts,tsx}',
      '**/testing/**',
      'src/navigation/*Screens.ts',
      'src/pages/screenOf.tsx',
      'src/widgets/gallery/**',
    ],
    rules: { '@typescript-eslint/no-explicit-any': 'error' },
  },
  {
    files: ['backend/**/*.ts'],
    ignores: ['backend/features/**', 'backend/server.ts', 'backend/testing/**', '**/*.test.ts'],
    rules: { 'import/no-restricted-paths': ['error', { zones: [backendZone] }] },
  },
  // Jest hoists a mock above the imports, so what it needs has to be required in it.
  { files: ['tools/jestSetup.ts', '**/*.test.{ts,tsx}'], rules: { '@typescript-eslint/no-require-imports': 'off' } },
  { files: ['tools/**', 'backend/**', 'e2e/**', '*.js'], languageOptions: { globals: globals.node } },
];
