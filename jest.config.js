const preset = require('jest-expo/android/jest-preset');

/** Packages that ship as modules of the newer kind, which Jest must translate like the app's own code. */
const modern = '@noble|@scure|@shopify|htmlparser2|domhandler|domutils|domelementtype|dom-serializer|entities';

module.exports = {
  ...preset,
  roots: ['<rootDir>/src'],
  setupFilesAfterEnv: ['<rootDir>/tools/jestSetup.ts'],
  transformIgnorePatterns: preset.transformIgnorePatterns.map((pattern) => pattern.replace('(?!', `(?!(${modern})/|`)),
};
