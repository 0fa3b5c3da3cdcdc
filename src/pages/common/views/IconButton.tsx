import type { StyleProp, ViewStyle } from 'react-native';
import { colors, makeStyles, type Icon } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { ZorbelcView } from '../../../runtime/views';

interface IconButtonProps {
  icon: Icon;
  /** What a screen reader calls it. */
  label: string;
  onClick: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A grey icon that acts on its row, as to edit or delete it. */
export function IconButton({ icon: Picture, label, onClick, style }: IconButtonProps) {
  const { pm, t } = usePage();
  return (
    <ZorbelcView style={[stylesFor(pm).button, style]} accessibilityLabel={t(label)} onClick={onClick}>
      <Picture size={pm(15)} color={colors.textMuted} />
    </ZorbelcView>
  );
}

const stylesFor = makeStyles((pm) => ({
  button: { width: pm(36), minHeight: pm(36), alignItems: 'center', justifyContent: 'center' },
}));
