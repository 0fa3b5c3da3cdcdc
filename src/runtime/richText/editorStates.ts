import { appConfigBase, asyncGetRootUrl } from '../../config/appConfig';
import { EventEmitter } from '../../net/eventEmitter';

/** The platform's page that edits or shows the rich text of its editor. */
export function richTextPageUrl(mode: string): string {
  const query = `scene=darur&mode=${encodeURIComponent(mode)}`;
  return appConfigBase.vykappQnodeType === 'qnode'
    ? `${appConfigBase.qnodeVykappUrl}/${appConfigBase.qnodePappSlug}/qorcoms_lexical?${query}`
    : `${asyncGetRootUrl()}/zapi/fapp/ilexical?${query}`;
}

/** What one rich-text field holds, for the screen that edits it. */
export interface LexicalEditorState {
  id: string;
  /** The editor's document as JSON text, or empty. */
  value: string;
}

/** Raises "valueChange" when an editing has ended. */
export const LexicalEditorEvent = new EventEmitter<{ valueChange: [change: LexicalEditorState] }>();

const states = new Map<string, LexicalEditorState>();
let nextId = 0;

export function createLexicalEditorState(value: string): LexicalEditorState {
  const state = { id: `lexical-editor-${nextId++}`, value };
  states.set(state.id, state);
  return state;
}

export const getLexicalEditorState = (id: string) => states.get(id);
export const clearLexicalEditorStates = () => states.clear();
