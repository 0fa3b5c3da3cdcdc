/*
 * Stands in a form for a rich text that is edited on another screen. On mounting it creates an
 * editor state from the value and later opens the editing screen with that state's id. Changes
 * come back as valueChange events, which takeValue filters by id and passes to the host. The
 * paragraph count is taken from the host's value, so it follows once the host passes the new text.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { useCtrans } from '../net/translations';
import { pm } from '../runtime/filters';
import { colors, gap } from '../runtime/looks';
import type { ScreenNavigation } from '../runtime/navigate';
import { phrase } from '../runtime/phrase';
import {
  createLexicalEditorState,
  LexicalEditorEvent,
  type LexicalEditorState,
} from '../runtime/richText/editorStates';
import { showToast } from '../runtime/toasts';
import { Touchable } from '../runtime/views/Touchable';

interface ZorbelcLexicalEditorProps {
  style?: StyleProp<ViewStyle>;
  value?: string;
  onValueChange?: (event: { detail: string }) => void;
  /** Drawn in the field's place; a press on them opens the editor. */
  children?: ReactNode;
}

/**
 * Counts the quoted word in the serialized text without parsing it: a text with "type":"paragraph"
 * twice gives 2. When nothing matches, match returns null, hence the fallback to 0.
 */
const countParagraphs = (value = '') => value.match(/"paragraph"/gi)?.length ?? 0;

/** A form's rich text: tells how long it is, and opens the screen that edits it. */
export function ZorbelcLexicalEditor({ style, value = '', onValueChange, children }: ZorbelcLexicalEditorProps) {
  const navigation = useNavigation<ScreenNavigation>();
  const { t } = useCtrans();
  // The initialiser runs once per mounted editor, so the id stays the same over redraws and events
  // can be matched to it.
  const [state] = useState(() => createLexicalEditorState(value));

  // As an effect event it sees the newest onValueChange, although the listener is registered only
  // on mounting.
  const takeValue = useEffectEvent((changed: LexicalEditorState) => {
    // All mounted editors listen to the same emitter, so each must ignore the changes of the
    // others.
    if (changed.id !== state.id) return;
    if (!onValueChange) return;
    onValueChange({ detail: changed.value });
    showToast({ title: '富文本已更新' });
  });
  useEffect(() => {
    // Kept in a constant because removeListener needs the very function that was registered.
    const listener = (changed: LexicalEditorState) => takeValue(changed);
    LexicalEditorEvent.on('valueChange', listener);
    return () => LexicalEditorEvent.removeListener('valueChange', listener);
  }, []);

  const edit = () => navigation.navigate('plugin-lexical', { mode: 'edit', id: state.id });
  if (children) return <Touchable onPress={edit}>{children}</Touchable>;
  return (
    <View style={[styles.box, style, styles.fitting]}>
      <Text style={styles.text}>{phrase(t, '富文本(${t1}段)', countParagraphs(value))}</Text>
      <Touchable accessibilityRole="button" onPress={edit}>
        <Text style={styles.text}>{t('点击编辑')}</Text>
      </Touchable>
    </View>
  );
}

/**
 * In the box, fitting comes after the host's style, so a height set there gives way to the
 * content's.
 */
const styles = StyleSheet.create({
  box: { flexDirection: 'row', justifyContent: 'space-between', borderWidth: pm(0.5), borderColor: colors.divider },
  fitting: { height: 'auto' },
  text: { paddingHorizontal: pm(gap.md), fontSize: pm(11), lineHeight: pm(30), color: colors.textSecondary },
});
