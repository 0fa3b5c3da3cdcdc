/*
 * Shows the editor page with the text held for the field's id and waits for its message. A
 * valueChange message stores the new text, emits it under the same id and leaves the screen; other
 * messages change nothing. The field and this screen share the state found through
 * getLexicalEditorState.
 */
import { useState } from 'react';
import { useInsets } from '../../runtime/insets';
import { colors } from '../../runtime/looks';
import { navigateBackFactory, type ScreenNavigation } from '../../runtime/navigate';
import { getLexicalEditorState, LexicalEditorEvent, richTextPageUrl } from '../../runtime/richText/editorStates';
import { getDefaultHeaderHeight } from '../../runtime/screenInfo';
import { KeyboardAvoidingView } from '../../runtime/views';
import { WebPage } from '../../runtime/WebPage';

interface PluginLexicalScreenProps {
  navigation: ScreenNavigation;
  route: { params?: { mode?: string; id?: string } };
}

/** The new text of a finished editing; nothing for any other message. */
function readValueChange(text: string): { value: string } | undefined {
  if (!text.startsWith('json:')) return undefined;
  try {
    const { type, payload } = JSON.parse(text.slice('json:'.length));
    // The object around the text keeps an emptied field, { value: '' }, apart from undefined,
    // which means no change. A missing payload also reads as ''.
    return type === 'valueChange' ? { value: String(payload?.value ?? '') } : undefined;
  } catch {
    return undefined;
  }
}

/** Edits the text of one rich-text field in the platform's editor. */
export function PluginLexicalScreen({ navigation, route }: PluginLexicalScreenProps) {
  const { mode = 'edit', id = 'lexical-editor-0' } = route.params ?? {};
  const { top, bottom } = useInsets();
  // Read once on mount, so the page is given the same data object at each render.
  const [data] = useState(() => ({ value: getLexicalEditorState(id)?.value ?? '' }));

  const onMessage = (text: string) => {
    const change = readValueChange(text);
    if (!change) return;
    const state = getLexicalEditorState(id);
    // Without a state for the id there is nothing to update, yet the screen still closes.
    if (state) {
      // Set before the event, so a listener that looks up the state finds the new text.
      state.value = change.value;
      LexicalEditorEvent.emit('valueChange', { id, value: change.value });
    }
    navigateBackFactory(() => navigation)();
  };

  return (
    <KeyboardAvoidingView
      keyboardVerticalOffset={getDefaultHeaderHeight(false, top)}
      style={{ backgroundColor: colors.white }}
    >
      <WebPage url={richTextPageUrl(mode)} data={data} onMessage={onMessage} style={{ marginBottom: bottom }} />
    </KeyboardAvoidingView>
  );
}
