import { clearGlobalLocals } from '../net/globals';
import { clearPersonalStorage } from '../runtime/functions/pageStorage';
import { tabbarBadgeStore } from '../runtime/navigationStores';
import { clearLexicalEditorStates } from '../runtime/richText/editorStates';
import { setAllGlobalLocals } from '../webview/globalLocals';
import { miniStorage } from '../webview/miniStorage';

/** Empties every place where pages can leave something. What they hold themselves goes with `UntilLoginEnds`. */
export function forgetPerson(): void {
  clearPersonalStorage();
  clearGlobalLocals();
  miniStorage.clearSync();
  setAllGlobalLocals();
  clearLexicalEditorStates();
  tabbarBadgeStore.clearTabbarBadges();
}
