/*
 * Checks that a file which the platform fails to open leads to a resolved answer with a fail
 * message and a toast, so that callers need not catch anything.
 */
import { openDocument } from '../platform/documents';
import { toastStore } from './toasts';
import { VykWx } from './vykWx';

jest.mock('../platform/location', () => ({ deviceLocation: {} }));
jest.mock('../platform/documents', () => ({ openDocument: jest.fn() }));

test('a document that no app can show says so', async () => {
  jest.mocked(openDocument).mockRejectedValue(new Error("No app can preview files of type 'application/x-cad'."));
  const answer = await new VykWx().openDocument({ filePath: 'file:///plan.cad' });
  expect(answer.errMsg).toMatch(/^openDocument:fail/);
  expect(toastStore.get()?.title).toBe('没有可以打开此文件的应用');
});
