// Comes first: what it replaces must not have been loaded yet.
import { REFUSAL, user } from './testing/nativeModules';
import { render, screen } from '@testing-library/react-native';
import { formatWithOptions } from 'node:util';
import { Linking } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { pageList } from '../config/pageList';
import { settings } from '../config/settings';
import { setGlobalLocals } from '../net/globals';
import { setInstallation } from '../net/installation';
import { screenOf } from '../pages/screenOf';
import { MMKVS } from '../platform/fastStore';
import { pageStorage } from '../runtime/functions/pageStorage';
import { startSampleBackend, type SampleVisit } from './testing/sampleBackend';

/** The first page pays for translating most of the app's code. */
jest.setTimeout(180_000);
// React's own frames are legion, and say nothing.
Error.stackTraceLimit = 8;
const LONGEST_LOAD = 20_000;
const QUIET_LOOKS = 4;

let backend: Awaited<ReturnType<typeof startSampleBackend>>;
const complaints: string[] = [];

beforeAll(async () => {
  backend = await startSampleBackend();
  for (const level of ['warn', 'error'] as const)
    jest
      .spyOn(console, level)
      .mockImplementation((...said) => complaints.push(formatWithOptions({ depth: 0 }, ...said)));
});
afterAll(() => backend.close());

const isWaiting = () => screen.container.queryAll(({ type }) => type === 'ActivityIndicator').length > 0;

/** Lets the app run by itself until it asks for nothing more and shows no wheel. */
async function waitForLoads(): Promise<void> {
  const end = Date.now() + LONGEST_LOAD;
  for (let quiet = 0, before = -1; quiet < QUIET_LOOKS;) {
    if (Date.now() > end) throw new Error(`The page never stops loading. ${complaints.join('\n')}`);
    await new Promise((resolve) => setTimeout(resolve, 25));
    const { sent, answered } = backend.traffic();
    quiet = answered === before && sent === answered && !isWaiting() ? quiet + 1 : 0;
    before = answered;
  }
}

/** Draws the whole app as a link to the page would, and answers what was wrong. */
async function open({ path, stored, storage, locals }: SampleVisit): Promise<string[]> {
  for (const [key, text] of Object.entries(stored)) MMKVS.set(key, text);
  // Tells whatever keeps something for a login that this is another.
  setInstallation(JSON.parse(stored['login:installation']));
  await pageStorage.clearStorage();
  for (const [key, value] of Object.entries(storage)) await pageStorage.setStorage(key as never, value as never);
  for (const [key, value] of Object.entries(locals)) setGlobalLocals(key as never, value as never);
  jest.mocked(Linking.getInitialURL).mockResolvedValue(`${settings.urlScheme}:/${path}`);

  const { LaunchedApp } = await import('./LaunchedApp');
  await render(<LaunchedApp />);
  // Answers come when they come, as on a phone, and not within an `act`.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  await waitForLoads();
  const failures = screen.queryAllByText(/页面出现错误|加载失败/).map(({ children }) => children.join(''));
  await screen.unmount();
  for (const key of Object.keys(locals)) setGlobalLocals(key as never, undefined);
  return [...failures, ...complaints.splice(0)];
}

test.each(pageList)('%s is drawn on Android', async (slug) => {
  complaints.length = 0;
  await screenOf(slug).preload();
  for await (const visit of backend.visitsOf(slug))
    expect({ [visit.label]: await open(visit) }).toEqual({ [visit.label]: [] });
});

describe('on a phone that lies on its side, of a user who refuses everything', () => {
  beforeAll(() => {
    user.allows = false;
    Object.assign(initialWindowMetrics!.insets, { top: 24, right: 48, bottom: 20, left: 32 });
  });

  test.each(pageList)('%s is drawn', async (slug) => {
    complaints.length = 0;
    const { value: visit } = await backend.visitsOf(slug).next();
    const failures = visit ? await open(visit) : [];
    expect(failures.filter((failure) => !failure.includes(REFUSAL))).toEqual([]);
  });
});
