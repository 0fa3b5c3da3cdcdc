import X from 'lucide-react-native/icons/x';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { colors, font, gap, makeStyles, radius } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { ZorbelcModal, ZorbelcView } from '../../../runtime/views';
import { SafeAreaSpacer } from '../../../widgets/SafeAreaSpacer';
import { Line } from './Line';

interface SheetProps {
  isOpen: boolean;
  title?: string;
  hasCloseIcon?: boolean;
  /** Takes most of the screen whatever it holds, for a list that scrolls or is searched. */
  isTall?: boolean;
  /** By the mask, the back key or the icon. */
  onClose: () => void;
  children: ReactNode;
}

/** A white panel at the foot of the screen, over a mask. */
export function Sheet({ isOpen, title, hasCloseIcon = true, isTall, onClose, children }: SheetProps) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  return (
    <ZorbelcModal
      value={isOpen}
      accessibilityLabel={title && t(title)}
      appendKeyboardHeight
      onValueChange={() => onClose()}
    >
      <View style={[styles.sheet, isTall && styles.tall]}>
        <View style={styles.head}>
          <Line text={title} style={styles.title} />
          {hasCloseIcon && (
            <ZorbelcView viewStyle={styles.close} accessibilityLabel={t('关闭')} onClick={() => onClose()}>
              <X size={pm(20)} color={colors.textMuted} strokeWidth={1.7} />
            </ZorbelcView>
          )}
        </View>
        {children}
        <SafeAreaSpacer />
      </View>
    </ZorbelcModal>
  );
}

const stylesFor = makeStyles((pm) => ({
  sheet: { borderTopLeftRadius: pm(radius.card), borderTopRightRadius: pm(radius.card), backgroundColor: colors.white },
  tall: { height: '78%' },
  head: { height: pm(44), alignItems: 'center', justifyContent: 'center' },
  title: font.largeBold(pm),
  close: { position: 'absolute', right: 0, padding: pm(gap.lg) },
}));
