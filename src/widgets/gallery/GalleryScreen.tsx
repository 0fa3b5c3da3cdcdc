/*
 * Lists the samples as cards in a scroll view below a navigation bar, in the order of their array.
 * The screen has no state of its own. Titles serve as React keys, so no two samples may share one.
 */
import { StyleSheet, View } from 'react-native';
import { ComNavBar } from '../../runtime/ComNavBar';
import { colors } from '../../runtime/looks';
import { ZorbelcScrollView } from '../../runtime/views';
import { SampleCard } from './SampleCard';
import { samples } from './samples';

/** Every widget in every mode, for whoever works on them. */
export function GalleryScreen() {
  return (
    <View style={styles.screen}>
      <ComNavBar title="组件" />
      <ZorbelcScrollView contentContainerStyle={styles.cards}>
        {samples.map((sample) => (
          <SampleCard key={sample.title} {...sample} />
        ))}
      </ZorbelcScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.page },
  cards: { padding: 12, gap: 12 },
});
