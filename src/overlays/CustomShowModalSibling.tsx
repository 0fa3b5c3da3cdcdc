/*
 * Draws the question modal and reports which button was pressed. The show event fills the overlay
 * state, the component builds the parts from its option, and either a custom render or
 * `StandardBox` draws them. Both handlers lead to `answerWith`, which hides the modal and emits
 * the answer as a global event. The state belongs to the module, so there is one modal at a time.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { globalEvents } from '../net/globals';
import { useCtrans } from '../net/translations';
import { getDefaultCustomRender, type CustomModalParts, type ShowModalOption } from '../runtime/customModal';
import { inSense } from '../runtime/inSense';
import { colors } from '../runtime/looks';
import { FadingTouchable, Touchable } from '../runtime/views/Touchable';
import { Image } from '../runtime/views/ZorbelcImage';
import { darkTheme, lightTheme } from './customModalThemes';
import { FadeIn } from './FadeIn';
import { focusOnMount } from './focusOnMount';
import { createOverlayState } from './overlayState';

/**
 * An event without an option yields an empty object, so the component can read the option's fields
 * unchecked.
 */
const modal = createOverlayState(
  'useCustomShowModal.show',
  { option: {} as ShowModalOption },
  (isVisible: boolean, option?: ShowModalOption) => ({ isVisible, option: option ?? {} }),
);

/**
 * Carried by the title or, where there is none, by the content, so that `aria-labelledby` points
 * to a text that is drawn.
 */
const TITLE_ID = 'question-title';

/**
 * Hides before it emits: a listener may open the next modal at once, and hiding afterwards would
 * close that one.
 */
function answerWith(event: 'useCustomShowModal.confirm' | 'useCustomShowModal.cancel') {
  modal.hide();
  globalEvents.emit(event);
}
const handleConfirm = () => answerWith('useCustomShowModal.confirm');
const handleCancel = () => answerWith('useCustomShowModal.cancel');

/**
 * The cancel button is left out for an explicit false alone; an undefined `showCancel` keeps it.
 */
function StandardBox({ showModalOption, styles: theme }: CustomModalParts) {
  const { t } = useCtrans();
  const { title, content = '', showCancel, cancelText = '取消', confirmText = '确认' } = showModalOption;
  return (
    <View style={[theme.container, styles.box]} role="alertdialog" aria-modal aria-labelledby={TITLE_ID}>
      <ScrollView style={styles.scroll} contentContainerStyle={styles.texts}>
        {title ? (
          <Text id={TITLE_ID} style={theme.title}>
            {t(title)}
          </Text>
        ) : null}
        <Text id={title ? undefined : TITLE_ID} style={title ? theme.content : theme.contentNoTitle}>
          {t(content)}
        </Text>
      </ScrollView>
      <View style={theme.buttonContainer}>
        {showCancel !== false && (
          <Touchable
            accessibilityRole="button"
            style={({ pressed }) => [theme.buttonCancel, styles.button, pressed && styles.pressed]}
            onPress={handleCancel}
          >
            <Text style={theme.cancelText}>{inSense('question', cancelText, t)}</Text>
          </Touchable>
        )}
        <Touchable
          ref={focusOnMount}
          accessibilityRole="button"
          style={({ pressed }) => [theme.buttonConfirm, styles.button, pressed && styles.pressed]}
          onPress={handleConfirm}
        >
          <Text style={theme.confirmText}>{t(confirmText)}</Text>
        </Touchable>
      </View>
    </View>
  );
}

export function CustomShowModalSibling() {
  const { isVisible, option, layer } = modal.useOverlay();
  if (!isVisible) return null;
  // The spread is shallow: an entry in `styleThemeStyles` replaces the theme's entry of that name
  // whole.
  const parts: CustomModalParts = {
    showModalOption: option,
    styles: { ...(option.styleTheme === 'dark' ? darkTheme : lightTheme), ...option.styleThemeStyles },
    View,
    Text,
    Image,
    TouchableOpacity: FadingTouchable,
    handleConfirm,
    handleCancel,
  };
  // The option's own render goes before the default one, and `StandardBox` is the last resort. A
  // render is called as a plain function, not mounted, so it must not use hooks: they would run
  // only while the modal is visible.
  const render = option.render ?? getDefaultCustomRender();
  return (
    <FadeIn style={[parts.styles.root, { zIndex: layer }]}>
      {render ? render(parts) : <StandardBox {...parts} />}
    </FadeIn>
  );
}

/**
 * The height limit with `flexGrow: 0` lets a short text keep its size and a long one scroll, while
 * the buttons stay in sight.
 */
const styles = StyleSheet.create({
  box: { maxHeight: '85%', overflow: 'hidden' },
  scroll: { flexGrow: 0, alignSelf: 'stretch' },
  texts: { alignItems: 'center', paddingHorizontal: 20 },
  button: { outlineColor: colors.blue, outlineOffset: -4 },
  pressed: { opacity: 0.5 },
});
