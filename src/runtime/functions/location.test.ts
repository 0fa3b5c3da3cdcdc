/*
 * Runs getLocation and the map's sign-in position through their permission steps, with a fake
 * device and a fake user. The app's modal is answered through global events: the listener below
 * records each question shown and then runs whatever answerQuestion holds at that moment. The
 * number of recorded questions is how the tests tell a remembered refusal from one that is asked
 * again.
 */
import { globalEvents } from '../../net/globals';
import { translateFix } from '../../net/location';
import { deviceLocation, type LocationPermission } from '../../platform/location';
import { amapGetCurrentPositionSignIn } from '../amapLocation';
import { showCustomShowModal } from '../customModal';
import { location } from './location';

jest.mock('../../platform/location', () => ({ deviceLocation: {} }));
jest.mock('../../net/location', () => ({ translateFix: jest.fn() }));

const fix = { coords: { latitude: 29.65, longitude: 91.13, accuracy: 12, speed: null }, timestamp: 0 };

/** A device whose user answers the system's prompt with `allows`. */
function useDevice(permission: LocationPermission, { allows = true, position = async () => fix as never } = {}) {
  // The permission lives in the closure, so an allowed request changes what later getPermission
  // calls answer. A refused one leaves it "undetermined".
  Object.assign(deviceLocation, {
    getPermission: async () => permission,
    async requestPermission() {
      if (permission === 'undetermined' && allows) permission = 'granted';
      return permission;
    },
    getCurrentPosition: position,
  });
}

let questions: unknown[];
let answerQuestion: () => void;
const press = (button: 'confirm' | 'cancel') => () => globalEvents.emit(`useCustomShowModal.${button}`);
globalEvents.on('useCustomShowModal.show', (isVisible, option) => {
  // The same event also announces closing, which is not a question.
  if (!isVisible) return;
  questions.push(option);
  // Answered in a later task, after the show event has been handled.
  setTimeout(() => answerQuestion());
});

beforeEach(() => {
  questions = [];
  answerQuestion = press('confirm');
});

test('the app explains first, then the system asks, then the position is answered', async () => {
  useDevice('undetermined');
  await expect(location.getLocation({ beforeModalTitle: '说明' })).resolves.toEqual({
    errMsg: 'getLocation:ok',
    status: 'success',
    message_type: 'success',
    accuracy: 12,
    horizontalAccuracy: 12,
    latitude: 29.65,
    longitude: 91.13,
    speed: null,
  });
  expect(questions).toMatchObject([{ title: '说明', content: expect.stringContaining('附近的门店') }]);
  // The device now answers "granted", so no second explanation is shown and the count stays at 1.
  await location.getLocation({});
  expect(questions).toHaveLength(1);
});

test('a refusal is remembered, a question that its page closed is not', async () => {
  useDevice('undetermined');
  // Closes the modal without pressing a button. The call still fails as modalCancel, but nothing
  // is stored, so the next call asks again.
  answerQuestion = () => void showCustomShowModal(false);
  expect(await location.getLocation()).toMatchObject({ status: 'error', message_type: 'modalCancel' });
  answerQuestion = press('cancel');
  expect(await location.getLocation()).toMatchObject({ message_type: 'modalCancel' });
  expect(await location.getLocation()).toMatchObject({ message_type: 'rejectGetLocation' });
  // Three calls, two questions: the third stopped at the refusal stored by the second.
  expect(questions).toHaveLength(2);
});

test('a refusal of the system’s question is remembered, although the system would ask once more', async () => {
  useDevice('undetermined', { allows: false });
  // The modal was confirmed, but the system's answer was not "granted"; getLocation stores that as
  // a refusal itself.
  expect(await location.getLocation()).toMatchObject({ message_type: 'requestMultipleFail' });
  expect(await location.getLocation()).toMatchObject({ message_type: 'rejectGetLocation' });
  expect(questions).toHaveLength(1);
});

test('a map’s own question is remembered like the others', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  useDevice('undetermined', { allows: false, position: () => Promise.reject(new Error('Not authorized')) });
  // The first call rejects, while the second resolves with an error answer and shows no further
  // question.
  await expect(amapGetCurrentPositionSignIn()).rejects.toMatchObject({ status: 'error' });
  expect(await amapGetCurrentPositionSignIn()).toMatchObject({ message_type: 'rejectAmapGetLocation' });
  expect(questions).toHaveLength(1);
});

test('failures are answers', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  useDevice('denied');
  expect(await location.getLocation()).toMatchObject({ errMsg: 'getLocation:fail', message_type: 'denied' });
  useDevice('undetermined', { allows: false });
  expect(await location.getLocation()).toMatchObject({ message_type: 'requestMultipleFail' });
  // With "granted" the stored refusal is not looked at, so the one left by the call before does
  // not get in the way.
  useDevice('granted', { position: () => Promise.reject(new Error('GPS off')) });
  expect(await location.getLocation()).toMatchObject({ message_type: 'exception', message: 'Error: GPS off' });

  // Fake timers must be in place before the call, so that its time limit is set on them.
  jest.useFakeTimers();
  useDevice('granted', { position: () => new Promise(() => {}) });
  // Not awaited yet: the position never settles, and only advancing the clock by the full 10,000
  // ms ends the wait.
  const answer = location.getLocation();
  await jest.advanceTimersByTimeAsync(10_000);
  jest.useRealTimers();
  expect(await answer).toMatchObject({ message_type: 'timeout', message: '获取位置信息超时' });
});

test('"gcj02" asks for the point on Chinese maps', async () => {
  useDevice('granted');
  // 29.64 differs from the device's 29.65, which proves that the translated point is answered.
  jest.mocked(translateFix).mockResolvedValue({ ...fix, coords: { ...fix.coords, latitude: 29.64 } } as never);
  expect(await location.getLocation({ type: 'gcj02' })).toMatchObject({ status: 'success', latitude: 29.64 });
});
