/*
 * Draws the loading box, the toast, the question and the share panel, all on a `Mask` that fills
 * the space of its host. The components keep no state: what they show comes in as props, and they
 * close by `hideModal` with a type, which changes the list of slides in `modalStack`.
 */
import Check from 'lucide-react-native/icons/check';
import X from 'lucide-react-native/icons/x';
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { colors, type Icon } from '../looks';
import { Image } from '../views';
import { Touchable } from '../views/Touchable';
import { hideModal } from './modalStack';

interface MaskProps {
  /**
   * Only darkens the backdrop; without it the mask is transparent but still covers the same area.
   */
  isDark: boolean;
  onPress?: () => void;
  children: ReactNode;
}

/**
 * Centres its children, except those that are positioned absolutely, as the share panel is.
 */
const Mask = ({ isDark, onPress, children }: MaskProps) => (
  <Touchable style={[styles.mask, isDark && styles.dark]} onPress={onPress}>
    {children}
  </Touchable>
);

interface BoxProps {
  title: string;
  /**
   * Does two things: it darkens the backdrop, and it keeps a press there from closing the box.
   */
  mask: boolean;
  onPressMask: () => void;
  children?: ReactNode;
}

/**
 * The box has a dark ground of its own, so its white title can be read over a transparent mask
 * too. Its size is fixed at 150 by 150, whatever the length of the title.
 */
const Box = ({ title, mask, onPressMask, children }: BoxProps) => (
  <Mask isDark={mask} onPress={mask ? undefined : onPressMask}>
    <View style={styles.box} accessibilityLiveRegion="polite">
      {children}
      <Text style={styles.boxTitle}>{title}</Text>
    </View>
  </Mask>
);

export interface ToastProps {
  title: string;
  mask: boolean;
  /** "success", "error" or "loading"; any other shows no picture. */
  icon: string;
}

/**
 * A press beside the box, where `mask` is false, takes away all loading slides at once, as
 * `hideLoading` does.
 */
export const Loading = ({ title, mask }: Pick<ToastProps, 'title' | 'mask'>) => (
  <Box title={title} mask={mask} onPressMask={() => hideModal({ type: 'loading', all: true })}>
    <ActivityIndicator size="small" color={colors.white} style={styles.spinner} />
  </Box>
);

/**
 * "loading" is missing here because `Toast` handles it before it looks into this table.
 */
const toastIcons: Record<string, Icon | undefined> = { success: Check, error: X };

export function Toast({ title, mask, icon }: ToastProps) {
  if (icon === 'loading') return <Loading title={title} mask={mask} />;
  // The name comes from the caller, so only the table's own keys count: "constructor" would
  // otherwise find a function inherited from `Object.prototype` and have it rendered as an icon.
  const Picture = Object.hasOwn(toastIcons, icon) ? toastIcons[icon] : undefined;
  return (
    <Box title={title} mask={mask} onPressMask={() => hideModal({ type: 'toast' })}>
      {Picture && <Picture size={30} color={colors.white} />}
    </Box>
  );
}

/**
 * All is optional; a question without callbacks still closes by either button.
 */
export interface ModalProps {
  title?: string;
  content?: string;
  confirmText?: string;
  confirmColor?: string;
  cancelText?: string;
  cancelColor?: string;
  onConfirm?: () => void;
  onCancel?: () => void;
}

/**
 * The mask gets no `onPress`, so a press beside the question does not answer it; one of the two
 * buttons must be used.
 */
export function Modal({
  title = '',
  content = '',
  confirmText = '确定',
  confirmColor = colors.link,
  cancelText = '取消',
  cancelColor = colors.black,
  onConfirm,
  onCancel,
}: ModalProps) {
  // Makes the press handler of a button. It hides first and calls back second, because hiding
  // takes every slide of type "modal": a callback that opens a further question would otherwise
  // lose it at once.
  const answer = (callback?: () => void) => () => {
    hideModal({ type: 'modal', all: true });
    callback?.();
  };
  return (
    <Mask isDark>
      <View style={styles.modal}>
        <Text style={styles.modalTitle}>{title}</Text>
        <Text style={styles.modalContent}>{content}</Text>
        <View style={styles.buttons}>
          <Touchable accessibilityRole="button" style={[styles.button, styles.cancel]} onPress={answer(onCancel)}>
            <Text style={[styles.buttonText, { color: cancelColor }]}>{cancelText}</Text>
          </Touchable>
          <Touchable accessibilityRole="button" style={styles.button} onPress={answer(onConfirm)}>
            <Text style={[styles.buttonText, { color: confirmColor }]}>{confirmText}</Text>
          </Touchable>
        </View>
      </View>
    </Mask>
  );
}

export interface SharePanelItem {
  /**
   * Handed to `Image` as its source, unlike the `icon` of a toast, which is a name from a table.
   */
  icon: string;
  name: string;
}

export interface ShareProps {
  items: SharePanelItem[];
  title?: string;
  content?: string;
  /**
   * Gets the position in `items`, counted from 0, together with the item itself.
   */
  onSelect?: (choice: { index: number; item: SharePanelItem }) => void;
}

/**
 * Choosing an item only reports it; the panel stays until the mask is pressed or `hideShare` is
 * called. An empty `content` leaves out its line altogether, so that its padding takes no room.
 */
export const Share = ({ items, title = '分享到', content = '', onSelect }: ShareProps) => (
  <Mask isDark onPress={() => hideModal({ type: 'share', all: true })}>
    <View style={styles.share}>
      <Text style={styles.shareTitle}>{title}</Text>
      {content ? <Text style={styles.shareContent}>{content}</Text> : null}
      <View style={styles.shareItems}>
        {items.map((item, index) => (
          <Touchable key={index} accessibilityRole="button" onPress={() => onSelect?.({ index, item })}>
            <View style={styles.shareIcon}>
              <Image source={item.icon} mode="aspectFit" style={styles.sharePicture} />
            </View>
            <Text style={styles.shareName}>{item.name}</Text>
          </Touchable>
        ))}
      </View>
    </View>
  </Mask>
);

/**
 * Sizes are plain numbers that do not scale with the window. The share panel is tied to the foot
 * of the mask with a height of 200, of which the row of items takes 120.
 */
const styles = StyleSheet.create({
  mask: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  dark: { backgroundColor: colors.maskDark },
  box: {
    width: 150,
    height: 150,
    borderRadius: 10,
    padding: 10,
    backgroundColor: colors.maskDark,
    boxShadow: '0 2px 10px rgba(0, 0, 0, 0.2)',
    alignItems: 'center',
    justifyContent: 'center',
  },
  spinner: { margin: 20 },
  boxTitle: { marginTop: 10, marginBottom: 5, color: colors.white, textAlign: 'center' },
  modal: { width: 280, minHeight: 150, borderRadius: 5, backgroundColor: colors.white, alignItems: 'center' },
  modalTitle: { marginTop: 20, fontSize: 22, fontWeight: '700' },
  modalContent: {
    flexGrow: 1,
    marginVertical: 10,
    paddingHorizontal: 16,
    fontSize: 18,
    color: '#aaa',
    textAlign: 'center',
  },
  buttons: { alignSelf: 'stretch', flexDirection: 'row', borderTopWidth: 1, borderColor: colors.border },
  button: { flex: 1 },
  cancel: { borderRightWidth: 1, borderColor: colors.border },
  buttonText: { padding: 10, fontSize: 18, textAlign: 'center' },
  share: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 200, backgroundColor: colors.white },
  shareTitle: { padding: 10, fontSize: 18, borderBottomWidth: 1, borderColor: colors.border },
  shareContent: { paddingHorizontal: 10, paddingTop: 6, color: colors.textSecondary },
  shareItems: { flexDirection: 'row', height: 120, paddingHorizontal: 20, paddingBottom: 20 },
  shareIcon: { padding: 10 },
  sharePicture: { width: 50, height: 50 },
  shareName: { padding: 5, fontSize: 16, textAlign: 'center' },
});
