/*
 * Shows a sheet of share targets at the bottom of the screen and reports what the user did with
 * it. An overlay state holds whether it is visible and the caller's options, which are laid over
 * the defaults before the sheet is drawn. Each way out hides the sheet first and then emits either
 * a cancel or a confirm event. A chosen item then runs its share action with the merged options,
 * unless the caller handles it.
 */
import X from 'lucide-react-native/icons/x';
import { useEffect } from 'react';
import { Modal, StyleSheet, Text, View } from 'react-native';
import { settings } from '../config/settings';
import { globalEvents } from '../net/globals';
import { useCtrans } from '../net/translations';
import { onBackKey } from '../platform/backKey';
import { pm } from '../runtime/filters';
import { useInsets } from '../runtime/insets';
import { colors, gap, radius } from '../runtime/looks';
import type { ShareItem, SystemShareOptions } from '../runtime/overlayRequests';
import { Touchable } from '../runtime/views/Touchable';
import { focusOnMount } from './focusOnMount';
import { createOverlayState } from './overlayState';
import { runShareAction } from './share/runShareAction';
import { ShareIcon } from './share/ShareIcon';
import { defaultShareItems } from './share/shareItems';

/**
 * Fills in what the caller leaves out. The merge is a plain spread, so a key that is present with
 * the value undefined still replaces its default.
 */
const defaults: SystemShareOptions = {
  message: `Norvane 开发平台 ${settings.siteUrl}`,
  url: settings.siteUrl,
};

/**
 * A call without options gives an empty object, so that the defaults apply in full.
 */
const sheet = createOverlayState(
  'useSystemShare.show',
  { options: {} as SystemShareOptions },
  (isVisible: boolean, options?: SystemShareOptions) => ({ isVisible, options: options ?? {} }),
);

/**
 * Shared by the area above the sheet, the header button, the back key and the modal's close
 * request, so that all of them report the same event.
 */
function cancel() {
  sheet.hide();
  globalEvents.emit('useSystemShare.cancel');
}

/**
 * The confirm event goes out before the action starts, and nobody waits for the action, so the
 * caller learns the choice and not its outcome. An item whose handler is "custom" ends with the
 * event; the rest is up to the caller.
 */
function choose(item: ShareItem, options: SystemShareOptions) {
  sheet.hide();
  globalEvents.emit('useSystemShare.confirm', item);
  if (item.handler !== 'custom') void runShareAction(item.type, options);
}

function Sheet({ options }: { options: SystemShareOptions }) {
  const { t } = useCtrans();
  const { left, right, bottom } = useInsets();
  // The length is tested because an empty array is truthy and would leave a sheet without items.
  const items = options.list?.length ? options.list : defaultShareItems;
  return (
    <View style={styles.mask}>
      <Touchable style={styles.rest} accessibilityLabel={t('关闭')} onPress={cancel} />
      <View style={[styles.sheet, { paddingLeft: left, paddingRight: right, paddingBottom: bottom }]}>
        <View style={styles.header}>
          <Text accessibilityRole="header" style={styles.title}>
            {t('分享')}
          </Text>
          <Touchable
            ref={focusOnMount}
            accessibilityRole="button"
            accessibilityLabel={t('关闭')}
            style={styles.close}
            onPress={cancel}
          >
            <X size={pm(18)} color={colors.textSecondary} />
          </Touchable>
        </View>
        <View style={styles.items}>
          {items.map((item, index) => (
            <Touchable
              key={index}
              accessibilityRole="button"
              style={({ pressed }) => [styles.item, pressed && styles.pressed]}
              onPress={() => choose(item, options)}
            >
              <ShareIcon type={item.type} />
              <Text numberOfLines={1} style={styles.name}>
                {t(item.name)}
              </Text>
            </Touchable>
          ))}
        </View>
      </View>
    </View>
  );
}

export function SystemShareSibling() {
  const { t } = useCtrans();
  const { isVisible, options } = sheet.useOverlay();
  // Listens for the back key only while the sheet is visible, since this component stays mounted
  // when it is hidden. What onBackKey returns becomes the effect's cleanup.
  useEffect(() => (isVisible ? onBackKey(cancel) : undefined), [isVisible]);
  return (
    <Modal
      aria-label={t('分享')}
      visible={isVisible}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      supportedOrientations={['portrait', 'landscape']}
      onRequestClose={cancel}
    >
      <Sheet options={{ ...defaults, ...options }} />
    </Modal>
  );
}

/**
 * The rest area takes the height that the sheet leaves over, which both pushes the sheet to the
 * bottom and makes everything above it a place to close.
 */
const styles = StyleSheet.create({
  mask: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.75)' },
  rest: { flex: 1, outlineWidth: 0 },
  sheet: {
    backgroundColor: colors.pageGrey,
    borderTopLeftRadius: pm(radius.card),
    borderTopRightRadius: pm(radius.card),
  },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { padding: pm(gap.xl), fontSize: pm(12), fontWeight: 'bold', color: colors.text },
  close: { padding: pm(13) },
  items: { flexDirection: 'row', flexWrap: 'wrap', padding: pm(gap.md), columnGap: pm(14) },
  item: { width: pm(64), height: pm(64), marginBottom: pm(gap.md), alignItems: 'center' },
  pressed: { opacity: 0.5 },
  name: { fontSize: pm(9), color: colors.textSecondary },
});
