/*
 * Draws the open alert of the shared queue as a modal box in the browser. The host takes the
 * queue's first entry and mounts a view for it, or draws nothing when there is none. A button, the
 * free area of a cancelable alert and the modal's own close request all end in closeAlert with
 * that same alert. The view keeps no state of its own, so what is on screen depends on the queue
 * alone.
 */
import { useEffect, useRef, useSyncExternalStore, type ComponentRef } from 'react';
import { Modal, ScrollView, StyleSheet, Text, View } from 'react-native';
import { alertQueue, closeAlert, type OpenAlert } from '../platform/alert';
import { colors } from '../runtime/looks';
import { Touchable } from '../runtime/views/Touchable';

/**
 * Fixed ids are enough because the host mounts one alert at a time; two at once would leave the
 * aria references ambiguous.
 */
const TITLE_ID = 'system-alert-title';
const MESSAGE_ID = 'system-alert-message';

/**
 * Two buttons share one row, while three or more are stacked at full width.
 */
const MOST_BUTTONS_IN_A_ROW = 2;

function AlertView({ alert }: { alert: OpenAlert }) {
  const { title, message, buttons, options } = alert;
  const mainButton = useRef<ComponentRef<typeof View>>(null);
  // Runs once per mounted view and puts the keyboard on the last button. An alert without buttons
  // leaves the ref null, and nothing is focused.
  useEffect(() => mainButton.current?.focus(), []);

  // Escape says "cancel" to a question, which a tap beside it doesn't answer.
  const cancel = buttons.find(({ style }) => style === 'cancel');
  const dismiss = () => {
    // Without a cancel button and without the cancelable option the request is ignored and the
    // alert stays open. A cancelable alert that has no cancel button closes with undefined as its
    // answer.
    if (cancel || options.cancelable) closeAlert(alert, cancel);
  };
  // The title names the dialog and the message describes it; without a title the message has to
  // serve as the name.
  const labels = title
    ? { 'aria-labelledby': TITLE_ID, 'aria-describedby': MESSAGE_ID }
    : { 'aria-labelledby': MESSAGE_ID };
  const isRow = buttons.length <= MOST_BUTTONS_IN_A_ROW;
  return (
    <Modal transparent animationType="fade" onRequestClose={dismiss} {...labels}>
      <View style={styles.mask}>
        {options.cancelable && <Touchable focusable={false} style={StyleSheet.absoluteFill} onPress={dismiss} />}
        <View style={styles.box}>
          <ScrollView style={styles.scroll} contentContainerStyle={styles.texts}>
            {title ? (
              <Text id={TITLE_ID} style={[styles.title, !message && styles.textAlone]}>
                {title}
              </Text>
            ) : null}
            {message ? (
              <Text id={MESSAGE_ID} style={[styles.message, !title && styles.textAlone]}>
                {message}
              </Text>
            ) : null}
          </ScrollView>
          <View style={isRow && styles.row}>
            {buttons.map((button, index) => (
              <Touchable
                key={index}
                ref={index === buttons.length - 1 ? mainButton : undefined}
                accessibilityRole="button"
                style={({ pressed }) => [
                  styles.button,
                  isRow && styles.buttonInRow,
                  isRow && index > 0 && styles.buttonAfterAnother,
                  pressed && styles.pressed,
                ]}
                onPress={() => closeAlert(alert, button)}
              >
                <Text style={[styles.buttonText, styles[button.style ?? 'default']]}>{button.text}</Text>
              </Touchable>
            ))}
          </View>
        </View>
      </View>
    </Modal>
  );
}

/** Draws the alerts that the browser can't, one after the other, so that none appears under a finger in motion. */
export function SystemAlertHost() {
  const [alert] = useSyncExternalStore(alertQueue.subscribe, alertQueue.get);
  // The key mounts a new view for each alert. Without it the next alert would reuse the old view,
  // and the effect that sets the focus would not run again.
  return alert ? <AlertView key={alert.id} alert={alert} /> : null;
}

/**
 * The keys default, cancel and destructive are looked up by a button's style value, so they must
 * keep those names. The text styles come before textAlone in their arrays, which lets it override
 * size and colour when only a title or only a message is given.
 */
const styles = StyleSheet.create({
  mask: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.mask },
  box: { width: 290, maxHeight: '80%', borderRadius: 12, backgroundColor: colors.white, overflow: 'hidden' },
  scroll: { flexGrow: 0 },
  texts: { paddingHorizontal: 20, paddingVertical: 22, gap: 8 },
  title: { fontSize: 17, lineHeight: 24, fontWeight: 'bold', color: colors.text, textAlign: 'center' },
  message: { fontSize: 15, lineHeight: 22, color: colors.textSecondary, textAlign: 'center' },
  textAlone: { fontSize: 16, fontWeight: 'normal', color: colors.text },
  row: { flexDirection: 'row' },
  button: {
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    paddingVertical: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    outlineColor: colors.accent,
    outlineOffset: -3,
  },
  buttonInRow: { flex: 1 },
  buttonAfterAnother: { borderLeftWidth: StyleSheet.hairlineWidth },
  pressed: { backgroundColor: colors.pageGrey },
  buttonText: { fontSize: 16, textAlign: 'center' },
  default: { color: colors.accent, fontWeight: 'bold' },
  cancel: { color: colors.textSecondary },
  destructive: { color: '#e5342a' },
});
