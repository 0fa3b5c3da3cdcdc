/*
 * Draws a tab's picture, looked up by key in `appStatics`, with an optional round badge over its
 * upper right corner.
 */
import { StyleSheet, Text, View } from 'react-native';
import { SvgXml } from 'react-native-svg';
import { colors } from '../runtime/looks';
import { appStatics } from './tabIcons';

/**
 * An unknown key leaves the 25 by 25 space empty. An empty badge draws nothing, but the text "0"
 * does show.
 */
export function TabIcon({ iconKey, badge }: { iconKey: string; badge?: string }) {
  return (
    <View style={styles.icon}>
      <SvgXml xml={appStatics[iconKey] ?? null} width={25} height={25} />
      {badge ? (
        <View style={styles.badge}>
          <Text allowFontScaling={false} style={styles.badgeText}>
            {badge}
          </Text>
        </View>
      ) : null}
    </View>
  );
}

/**
 * The badge overhangs the icon: 16 wide and shifted by 8, it spans 17 to 33 across.
 */
const styles = StyleSheet.create({
  icon: { width: 25, height: 25 },
  badge: {
    position: 'absolute',
    top: -4,
    right: -8,
    width: 16,
    height: 16,
    borderRadius: 8,
    backgroundColor: colors.danger,
    alignItems: 'center',
    justifyContent: 'center',
  },
  badgeText: { color: colors.white, fontSize: 10, fontWeight: 'bold', textAlign: 'center' },
});
