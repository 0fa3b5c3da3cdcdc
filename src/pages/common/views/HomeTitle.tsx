import { View } from 'react-native';
import { colors, font, gap, makeStyles, type Icon } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { ZorbelcText, ZorbelcView } from '../../../runtime/views';

interface HomeTitleProps {
  title: string;
  icon: Icon;
  onHome: () => void;
}

/** A header's row whose icon leads back to the tabs: `header={{ backArrowVisibility: 'hidden', children }}`. */
export function HomeTitle({ title, icon: Picture, onHome }: HomeTitleProps) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  return (
    <View style={styles.row}>
      <ZorbelcView viewStyle={styles.icon} accessibilityLabel={t('返回')} onClick={onHome}>
        <Picture size={pm(22)} color={colors.text} strokeWidth={1.6} />
      </ZorbelcView>
      <ZorbelcText accessibilityRole="header" numberOfLines={1} style={styles.title}>
        {t(title)}
      </ZorbelcText>
    </View>
  );
}

const ICON_ROOM = 44;

const stylesFor = makeStyles((pm) => ({
  row: { flex: 1, alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', paddingRight: pm(ICON_ROOM) },
  icon: { width: pm(ICON_ROOM), alignSelf: 'stretch', justifyContent: 'center', paddingLeft: pm(gap.sm) },
  title: { ...font.largeBold(pm), flex: 1, textAlign: 'center' },
}));
