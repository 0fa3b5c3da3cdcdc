import type { DarurVykProxy } from '../../../runtime/proxy';

/** Ends a picker. The choice is stored before the page goes back, so that the opener's next show finds it. */
export async function handBack<Key extends keyof PageStorage>(
  vyk: DarurVykProxy,
  key: Key,
  choice: PageStorage[Key],
): Promise<void> {
  await vyk.setStorage(key, choice);
  vyk.navigateBack();
}
