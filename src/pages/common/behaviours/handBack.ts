import type { DarurVykProxy } from '../../../runtime/proxy';

/** Ends a picker. The choice is stored before the page goes back, so that the opener's next show finds it. */
export async function handBack(vyk: DarurVykProxy, key: string, choice: object): Promise<void> {
  await vyk.setStorage(key, choice);
  vyk.navigateBack();
}
