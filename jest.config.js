const preset = require('jest-expo/android/jest-preset');

/** Packages that ship as modules of the newer kind, which Jest must translate like the app's own code. */
const modern = '@noble|@scure|@shopify|htmlparser2|domhandler|domutils|domelementtype|dom-serializer|entities';

const scripts = '\\.[jt]sx?$';
const [babel, babelOptions] = preset.transform[scripts];

module.exports = {
  ...preset,
  roots: ['<rootDir>/src'],
  transform: {
    ...preset.transform,
    [scripts]: [babel, { ...babelOptions, plugins: [require.resolve('./tools/importByRequire.cjs')] }],
  },
  setupFilesAfterEnv: ['<rootDir>/tools/jestSetup.ts'],
  moduleNameMapper: {
    ...preset.moduleNameMapper,
    // For React Native the icons resolve to .mjs files, which the preset does not translate.
    '^lucide-react-native/icons/(.*)$': '<rootDir>/node_modules/lucide-react-native/dist/cjs/icons/$1.js',
  },
  transformIgnorePatterns: preset.transformIgnorePatterns.map((pattern) => pattern.replace('(?!', `(?!(${modern})/|`)),
};
