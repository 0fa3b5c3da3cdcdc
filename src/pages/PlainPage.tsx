/*
 * Shows a route's title, its raw name and the parameters it was opened with. It works from `route`
 * alone and loads nothing, so it can serve for any route name. The name and the parameter values
 * can be selected for copying.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { getTitleByRouteName } from '../config/routes';
import { ComNavBar } from '../runtime/ComNavBar';
import type { PageScreenProps } from '../runtime/definePage';
import { colors } from '../runtime/looks';

/** Stands where a page has no module yet, so that every link already leads somewhere. */
export function PlainPage({ route }: PageScreenProps) {
  const slug = route.name ?? '';
  // Missing parameters become an empty list, and the second card is then left out. Values are
  // later written with String, so a nested object appears as `[object Object]`.
  const params = Object.entries(route.params ?? {});
  return (
    <View style={styles.root}>
      <ComNavBar title={getTitleByRouteName(slug)} />
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.card}>
          <Text style={styles.title}>{getTitleByRouteName(slug)}</Text>
          <Text selectable style={styles.slug}>
            {slug}
          </Text>
        </View>
        {params.length > 0 && (
          <View style={styles.card}>
            {params.map(([key, value]) => (
              <View key={key} style={styles.row}>
                <Text style={styles.key}>{key}</Text>
                <Text selectable style={styles.value}>
                  {String(value)}
                </Text>
              </View>
            ))}
          </View>
        )}
      </ScrollView>
    </View>
  );
}

/**
 * The fixed width of `key` lines the values up in a column, and `flex: 1` lets long ones wrap
 * beside it.
 */
const styles = StyleSheet.create({
  root: { flex: 1, backgroundColor: colors.page },
  content: { padding: 16, gap: 12 },
  card: { backgroundColor: colors.white, borderRadius: 12, padding: 16, gap: 8 },
  title: { fontSize: 17, fontWeight: 'bold', color: colors.text },
  slug: { fontSize: 13, color: colors.textMuted },
  row: { flexDirection: 'row', gap: 12 },
  key: { width: 110, fontSize: 13, color: colors.textMuted },
  value: { flex: 1, fontSize: 13, color: colors.text },
});
