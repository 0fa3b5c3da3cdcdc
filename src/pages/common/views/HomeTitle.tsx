/*
 * Draws a title row with a pressable icon at its left. Pressing it only calls `onHome`, so where
 * that leads is up to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { colors, type Icon } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { ZorbelcText, ZorbelcView } from '../../../runtime/views';

interface HomeTitleProps {
  title: string;
  /**
   * Renamed to `Picture` when unpacked, because JSX takes a lowercase tag for a built-in element.
   */
  icon: Icon;
  onHome: () => void;
}

/** A header's row whose icon leads back to the tabs: `header={{ backArrowVisibility: 'hidden', children }}`. */
export function HomeTitle({ title, icon: Picture, onHome }: HomeTitleProps) {
  const { t } = usePage();
  return (
    <View style={styles.row}>
      <ZorbelcView viewStyle={styles.icon} accessibilityLabel={t('返回')} onClick={onHome}>
        <Picture size={26} color={colors.text} strokeWidth={1.6} />
      </ZorbelcView>
      <ZorbelcText accessibilityRole="header" numberOfLines={1} style={styles.title}>
        {t(title)}
      </ZorbelcText>
    </View>
  );
}

/**
 * Used both as the icon's width and as the empty room at the right, which keeps the title centred:
 * in a row 360 wide it spans 44 to 316, with its middle at 180.
 */
const ICON_ROOM = 44;

// Not scaled, as no other header is.
const styles = StyleSheet.create({
  row: { flex: 1, alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', paddingRight: ICON_ROOM },
  icon: { width: ICON_ROOM, alignSelf: 'stretch', justifyContent: 'center', paddingLeft: 8 },
  title: { flex: 1, fontSize: 17, lineHeight: 24, fontWeight: 'bold', color: colors.text, textAlign: 'center' },
});
