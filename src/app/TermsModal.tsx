/*
 * Shows the terms in a box over a mask, with one button to refuse and one to agree. Text that
 * contains a closing paragraph tag is drawn as rich text; any other goes through `transTerms`,
 * which cuts it into runs, some of them links. Wording and colours come from the props or the
 * release settings, with built-in ones as the last resort. The modal keeps no state and does not
 * close itself: what follows a press is up to the caller.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { TERM_CONTENT } from '../config/privacyPolicy';
import { appSettings } from '../config/release';
import { openBrowser } from '../platform/links';
import { colors } from '../runtime/looks';
import { DisplayRichtext } from '../runtime/richText/DisplayRichtext';
import { Touchable, TouchableText } from '../runtime/views/Touchable';
import { builtInTerms, transTerms } from './transTerms';

/**
 * An empty title or button text counts as not given, and falls back to the settings and then to
 * the built-in words. `content` has its default only when it is undefined: an empty string stays
 * empty.
 */
interface TermsModalProps {
  title?: string;
  content?: string;
  cancelText?: string;
  confirmText?: string;
  onCancel?: () => void;
  onConfirm?: () => void;
}

/**
 * The box is 300 wide and the content has 20 of padding on either side, which leaves 260. Change
 * them together.
 */
const CONTENT_WIDTH = 260;
const look = appSettings.data.termsStyle ?? {};
/**
 * A text that is missing, or is no more than the bare heading 隐私协议, is replaced by the built-in
 * terms.
 */
const defaultContent = !TERM_CONTENT || TERM_CONTENT === '隐私协议' ? builtInTerms : TERM_CONTENT;

/**
 * All runs stand in one `Text`, so that links flow within the lines. The index will do as a key,
 * since the runs follow from the text alone and hold no state.
 */
function PlainTerms({ text }: { text: string }) {
  return (
    <Text style={styles.body}>
      {transTerms(text).map(({ text: run, url }, index) =>
        url ? (
          <TouchableText key={index} style={styles.link} onPress={() => void openBrowser(url)}>
            {run}
          </TouchableText>
        ) : (
          run
        ),
      )}
    </Text>
  );
}

export function TermsModal({
  title,
  content = defaultContent,
  cancelText,
  confirmText,
  onCancel,
  onConfirm,
}: TermsModalProps) {
  return (
    <View style={styles.mask} accessibilityViewIsModal>
      <View style={styles.box}>
        <Text accessibilityRole="header" style={styles.title}>
          {title || look.titleText || '协议条款'}
        </Text>
        <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
          {content.includes('</p>') ? (
            <DisplayRichtext value={content} contentWidth={CONTENT_WIDTH} />
          ) : (
            <PlainTerms text={content} />
          )}
        </ScrollView>
        <View style={styles.buttons}>
          <Touchable accessibilityRole="button" style={[styles.button, styles.cancel]} onPress={onCancel}>
            <Text style={styles.cancelText}>{cancelText || look.cancelButtonText || '拒绝并退出'}</Text>
          </Touchable>
          <Touchable accessibilityRole="button" style={[styles.button, styles.confirm]} onPress={onConfirm}>
            <Text style={styles.confirmText}>{confirmText || look.confirmButtonText || '同意并继续'}</Text>
          </Touchable>
        </View>
      </View>
    </View>
  );
}

/**
 * Worked out once, as the module loads, like all the styles below.
 */
const textColor = look.modalTextColor || colors.black;
/**
 * Used for both the border and the fill, so the button shows no edge.
 */
const confirmColor = look.confirmButtonBackgroundColor || colors.green;

/**
 * The box has a fixed height, and the scrolling part takes what the title and the buttons leave of
 * it, so long terms never push the buttons out.
 */
const styles = StyleSheet.create({
  mask: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: look.maskBackgroundColor || colors.maskDark,
  },
  box: {
    width: 300,
    height: 400,
    borderRadius: 12,
    backgroundColor: look.modalBackgroundColor || colors.white,
    overflow: 'hidden',
  },
  title: { fontSize: 17, fontWeight: 'bold', textAlign: 'center', paddingVertical: 16, color: textColor },
  scroll: { flex: 1 },
  content: { paddingHorizontal: 20, paddingBottom: 12 },
  body: { fontSize: 14, lineHeight: 22, color: textColor },
  link: { color: colors.blue },
  buttons: { flexDirection: 'row', gap: 12, padding: 16 },
  button: { flex: 1, height: 44, borderRadius: 22, borderWidth: 1, alignItems: 'center', justifyContent: 'center' },
  cancel: {
    borderColor: look.cancelButtonTextColor || colors.border,
    backgroundColor: look.cancelButtonBackgroundColor || colors.white,
  },
  cancelText: { fontSize: 15, color: look.cancelButtonTextColor || colors.textMuted },
  confirm: { borderColor: confirmColor, backgroundColor: confirmColor },
  confirmText: { fontSize: 15, fontWeight: 'bold', color: look.confirmButtonTextColor || colors.white },
});
