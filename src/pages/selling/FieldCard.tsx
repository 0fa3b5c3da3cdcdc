import { StyleSheet, View } from 'react-native';
import { Card, type CardProps } from '../common/views/Card';

/** A card that ends with its field rows, and cuts off the rule under the last one. */
export const FieldCard = ({ children, ...card }: Pick<CardProps, 'title' | 'after' | 'children'>) => (
  <Card {...card} titleGap={0} style={[styles.card, !card.title && styles.untitled]}>
    <View style={styles.rows}>{children}</View>
  </Card>
);

const styles = StyleSheet.create({
  card: { paddingBottom: 0 },
  untitled: { paddingTop: 0 },
  rows: { marginBottom: -1 },
});
