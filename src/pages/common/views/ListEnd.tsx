import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { colors, font, gap, makeStyles, useAccent } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { ZorbelcText } from '../../../runtime/views';

interface ListEndProps {
  /** More rows are on their way. */
  isGrowing?: boolean;
  /** There are no more rows. */
  hasEnded?: boolean;
  text?: string;
}

/** The end of a list that grows. It is always of one height, so nothing jumps as it changes. */
export function ListEnd({ isGrowing, hasEnded, text = '已经到底了' }: ListEndProps) {
  const { pm, t } = usePage();
  const accent = useAccent();
  const styles = stylesFor(pm);
  return (
    <View style={styles.end}>
      {isGrowing && <ActivityIndicator color={accent} accessibilityLabel={t('加载中...')} />}
      {hasEnded && !isGrowing && (
        <>
          <View style={styles.line} />
          <ZorbelcText style={styles.text} numberOfLines={1}>
            {t(text)}
          </ZorbelcText>
          <View style={styles.line} />
        </>
      )}
    </View>
  );
}

const stylesFor = makeStyles((pm) => ({
  end: { height: pm(60), flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: pm(gap.sm) },
  line: { width: pm(24), height: StyleSheet.hairlineWidth, backgroundColor: colors.border },
  text: { ...font.caption(pm, colors.textMuted), flexShrink: 1 },
}));
