/*
 * Draws a card for one sample, with a working widget for each of its modes. Every LiveWidget holds
 * its own value, so using one mode leaves the others alone. What the widget emits goes into that
 * state, back into the widget, and as JSON into the caption.
 */
import { useState, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '../../runtime/looks';
import { ZorbelcText } from '../../runtime/views';
import type { Sample } from './sampleOf';

/** One widget in one mode. It gets back what it emitted, as from a page. */
function LiveWidget({ mode, Widget, settings }: { mode: string; Widget: ComponentType<any>; settings: object }) {
  // The setting is only read on mount. Below, value and onChange come after the spread, so the
  // live value replaces the initial one. An undefined value leaves the caption empty, while an
  // empty text shows as two quotes.
  const [value, setValue] = useState((settings as { value?: unknown }).value);
  return (
    <View style={styles.mode}>
      <View style={styles.caption}>
        <ZorbelcText style={styles.modeName}>{mode}</ZorbelcText>
        <ZorbelcText numberOfLines={1} selectable style={styles.value}>
          {value === undefined ? '' : JSON.stringify(value)}
        </ZorbelcText>
      </View>
      <Widget {...settings} value={value} onChange={setValue} />
    </View>
  );
}

/**
 * The names of the modes are object keys, so they are unique within a card and can serve as React
 * keys.
 */
export function SampleCard({ title, kind, Widget, modes }: Sample) {
  return (
    <View style={styles.card}>
      <View style={styles.caption}>
        <ZorbelcText accessibilityRole="header" style={styles.title}>
          {title}
        </ZorbelcText>
        <ZorbelcText style={styles.value}>{kind}</ZorbelcText>
      </View>
      {Object.entries(modes).map(([mode, settings]) => (
        <LiveWidget key={mode} mode={mode} Widget={Widget} settings={settings} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { backgroundColor: colors.white, borderRadius: 12, padding: 16, gap: 16 },
  caption: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'baseline', gap: 12 },
  title: { fontSize: 16, fontWeight: 'bold', color: colors.text },
  mode: { gap: 8, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.divider, paddingTop: 12 },
  modeName: { fontSize: 12, color: colors.textMuted, flexShrink: 0 },
  value: { fontSize: 12, color: colors.accent, flexShrink: 1 },
});
