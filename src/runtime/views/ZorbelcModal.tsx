import { NavigationContext } from '@react-navigation/native';
import { use, useSyncExternalStore, type ReactNode } from 'react';
import { KeyboardAvoidingView, Modal, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useCtrans } from '../../net/translations';
import { GestureRoot } from '../../platform/GestureRoot';
import { useInsets } from '../insets';
import { colors } from '../looks';
import { useResizeContext } from '../scale';
import { OverlayHost } from './OverlayHost';
import { useSteadyTap } from './steadyTap';
import { ClickBoundary } from './ZorbelcView';

interface ZorbelcModalProps {
  /** What a browser's screen reader calls the layer; a phone's reads out the layer itself. */
  accessibilityLabel?: string;
  /** Shown while true; closing itself it only asks for it. */
  value?: boolean;
  mask?: boolean;
  /** Whether a tap beside the content asks to close it, as the system's back key always does. */
  maskClosable?: boolean;
  /** Keeps the content above the keyboard. */
  appendKeyboardHeight?: boolean;
  /** Where the content stands: at the foot of the screen without one. */
  rootStyle?: StyleProp<ViewStyle>;
  onValueChange?: (value: boolean) => void;
  children?: ReactNode;
}

const stopAtModal = { onClick: (event: { stopPropagation: () => void }) => event.stopPropagation() };

/** A page that another one covers takes its modals with it. */
function useIsScreenFocused(): boolean {
  const navigation = use(NavigationContext);
  const subscribe = (listener: () => void) => {
    const stops = [navigation?.addListener('focus', listener), navigation?.addListener('blur', listener)];
    return () => stops.forEach((stop) => stop?.());
  };
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
}

/** No button: the keyboard's focus belongs to the content, and the back key closes the layer. */
function Beside({ onTap }: { onTap: () => void }) {
  const tap = useSteadyTap(onTap);
  return <View style={StyleSheet.absoluteFill} onStartShouldSetResponder={() => true} onResponderRelease={tap} />;
}

/** A layer above the page. */
export function ZorbelcModal(props: ZorbelcModalProps) {
  const { value = false, mask = true, maskClosable = true, appendKeyboardHeight = false, rootStyle, children } = props;
  const { t } = useCtrans();
  const { sideBand } = useResizeContext();
  const isFocused = useIsScreenFocused();
  const { left, right } = useInsets();
  const close = () => props.onValueChange?.(false);
  if (!value || !isFocused) return null;
  return (
    <Modal
      aria-label={props.accessibilityLabel || t('选项')}
      visible
      transparent
      animationType="fade"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={close}
    >
      <ClickBoundary>
        <GestureRoot
          {...stopAtModal}
          style={[styles.layer, { paddingLeft: left, paddingRight: right }, mask && styles.mask]}
        >
          {maskClosable && <Beside onTap={close} />}
          <KeyboardAvoidingView
            pointerEvents="box-none"
            behavior="padding"
            enabled={appendKeyboardHeight}
            style={[styles.content, { paddingHorizontal: sideBand }, rootStyle]}
          >
            {children}
          </KeyboardAvoidingView>
          <OverlayHost />
        </GestureRoot>
      </ClickBoundary>
    </Modal>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1 },
  mask: { backgroundColor: colors.mask },
  content: { flex: 1, justifyContent: 'flex-end' },
});
