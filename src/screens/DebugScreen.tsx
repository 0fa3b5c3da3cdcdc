/*
 * Draws a text, a button without an action and a long list of equal pictures, with fixed content
 * and no data from elsewhere. The header scrolls along with the pictures, as it belongs to the
 * list.
 */
import { useEffect } from 'react';
import { FlatList, Image, StyleSheet, Text, View } from 'react-native';
import { setStatusBar } from '../platform/systemBars';
import { pm, qiniu } from '../runtime/filters';
import { colors, gap } from '../runtime/looks';
import { Touchable } from '../runtime/views/Touchable';

const photo = { uri: qiniu('car/sedan-orange-front-1-5.svg', 'e,640,480') };
/**
 * The keys "0" to "100" serve only to tell the rows apart; each row draws the same photo and
 * ignores its item.
 */
const photos = Array.from({ length: 101 }, (_, index) => String(index));

/** A sample of plain views, to try the app's drawing with. */
export function DebugScreen() {
  // Runs once, on mount. Whatever setStatusBar returns is handed to React as the effect's cleanup.
  useEffect(() => setStatusBar({ icons: 'dark', backgroundColor: colors.white }), []);
  return (
    <FlatList
      style={styles.root}
      data={photos}
      keyExtractor={(key) => key}
      ListHeaderComponent={
        <View style={styles.head}>
          <Text style={styles.text}>这是一个文本组件</Text>
          <Touchable accessibilityRole="button" style={styles.button}>
            <Text style={styles.buttonText}>测试按钮</Text>
          </Touchable>
        </View>
      }
      renderItem={() => <Image source={photo} style={styles.photo} />}
    />
  );
}

const styles = StyleSheet.create({
  root: { flex: 1, backgroundColor: '#fafafa' },
  head: { alignItems: 'center', gap: pm(gap.md), paddingTop: pm(gap.md) },
  text: { fontSize: pm(12), textAlign: 'center' },
  button: { width: pm(200), height: pm(30), backgroundColor: '#1677ff' },
  buttonText: { fontSize: pm(12), lineHeight: pm(30), color: colors.white, textAlign: 'center' },
  photo: { width: pm(320), height: pm(240), marginTop: pm(gap.md) },
});
