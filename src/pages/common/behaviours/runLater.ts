import { wait } from './running';

/** A step that follows after so many milliseconds. Its failure is written to the log and ends there. */
export async function runLater(delay: number, step: () => unknown): Promise<void> {
  await wait(delay);
  try {
    await step();
  } catch (error) {
    console.warn('异步执行错误:', error);
  }
}
