/*
 * Holds package.json, app.json and the constants together, so a new release has to change all
 * three.
 */
import { expo } from '../../app.json';
import { version } from '../../package.json';
import { RELEASE_ID, RELEASE_VERSION } from './constants';

test('the build bears the release’s version, and a number that grows with it', () => {
  expect([version, expo.version]).toEqual([RELEASE_VERSION, RELEASE_VERSION]);
  expect(expo.android.versionCode).toBe(RELEASE_ID);
});
