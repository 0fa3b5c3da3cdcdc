/*
 * Checks that a missing or empty phone number is answered with a parameter error and opens
 * nothing.
 */
import { openWithSystem } from '../../platform/links';
import { system } from './system';

jest.mock('../../platform/links');

test.each([undefined, null, {}, { phoneNumber: '' }])('%j is no number to dial', (options) => {
  expect(system.makePhoneCall(options)).toEqual({ errMsg: 'makePhoneCall:fail parameter error' });
  expect(openWithSystem).not.toHaveBeenCalled();
});
