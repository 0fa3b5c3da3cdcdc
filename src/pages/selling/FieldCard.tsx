import { View } from 'react-native';
import { gap, makeStyles } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { Card, type CardProps } from '../common/views/Card';

/** A card that ends with its field rows, and cuts off the rule under the last one. */
export function FieldCard({ children, ...card }: Pick<CardProps, 'title' | 'after' | 'children'>) {
  const styles = stylesFor(usePage().pm);
  return (
    <Card {...card} titleGap={0} style={card.title ? styles.titled : styles.untitled}>
      <View style={styles.rows}>{children}</View>
    </Card>
  );
}

const stylesFor = makeStyles((pm) => ({
  titled: { paddingVertical: 0, paddingTop: pm(gap.lg) },
  untitled: { paddingVertical: 0 },
  rows: { marginBottom: -1 },
}));
