/*
 * Lays out play, position, slider, duration, mute, rate and full screen in one row. What it shows
 * comes in through props and each press or drag goes out through a callback, so the bar changes
 * only when its parent passes new values. Times stay in milliseconds here and are turned into a
 * share from 0 to 1 just for the slider.
 */
import Gauge from 'lucide-react-native/icons/gauge';
import Maximize from 'lucide-react-native/icons/maximize';
import Minimize from 'lucide-react-native/icons/minimize';
import Pause from 'lucide-react-native/icons/pause';
import Play from 'lucide-react-native/icons/play';
import Volume2 from 'lucide-react-native/icons/volume-2';
import VolumeX from 'lucide-react-native/icons/volume-x';
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { useCtrans } from '../../net/translations';
import { colors, type Icon } from '../../runtime/looks';
import { Touchable } from '../../runtime/views/Touchable';
import { formatMillisecondsToMinutesSeconds } from './formatMillisecondsToMinutesSeconds';
import { Slider } from './Slider';

interface ControlsProps {
  style?: StyleProp<ViewStyle>;
  /** Both in milliseconds. */
  videoPosition: number;
  totalDuration: number;
  isPlaying: boolean;
  isMuted: boolean;
  /**
   * Chooses the picture alone; the label stays the same in both states.
   */
  isFullscreen: boolean;
  /**
   * Multiplies the sizes of buttons, texts and the spacer, but not the bar's own padding or the
   * slider.
   */
  scale?: number;
  onPressPlayPause: () => void;
  onPressMute: () => void;
  onPressRate: () => void;
  /**
   * Gets milliseconds, not the slider's share.
   */
  onPositionChange: (position: number) => void;
  onPressFullscreen: () => void;
}

/** A video's control bar; it holds no state of its own. */
export function Controls({ style, videoPosition, totalDuration, scale = 1, ...state }: ControlsProps) {
  const { isPlaying, isMuted, isFullscreen, onPositionChange } = state;
  const { t } = useCtrans();
  // At 30000 of 120000 this is 0.25. Before the duration is known it is 0 / 0, which is NaN; that
  // fails both comparisons at the slider's `value`, which then gets 0. A position past the end
  // falls back to 0 as well.
  const share = videoPosition / totalDuration;
  // The label is translated and serves as the accessible name, since the button shows only a
  // picture. With a scale of 1.4 the button is 56 high.
  const button = (Picture: Icon, label: string, onPress: () => void) => (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={t(label)}
      style={[styles.button, { height: 40 * scale, paddingHorizontal: 5 * scale }]}
      onPress={onPress}
    >
      <Picture size={16 * scale} color={colors.white} />
    </Touchable>
  );
  // The minimum width keeps the slider from shifting when digits of different widths follow each
  // other.
  const time = (milliseconds: number) => (
    <Text style={[styles.time, { minWidth: 38 * scale, fontSize: 12 * scale }]}>
      {formatMillisecondsToMinutesSeconds(milliseconds)}
    </Text>
  );
  return (
    <View style={[styles.bar, style]}>
      {button(isPlaying ? Pause : Play, isPlaying ? '暂停' : '播放', state.onPressPlayPause)}
      {time(videoPosition)}
      <Slider
        value={share >= 0 && share <= 1 ? share : 0}
        onValueChange={(value) => {
          console.log('onValueChange', value);
          // Turns the share back into a time: 0.25 of 120000 is 30000.
          onPositionChange(value * totalDuration);
        }}
      />
      {time(totalDuration)}
      <View style={{ width: 5 * scale }} />
      {button(isMuted ? VolumeX : Volume2, '静音', state.onPressMute)}
      {button(Gauge, '倍速', state.onPressRate)}
      {button(isFullscreen ? Minimize : Maximize, '全屏', state.onPressFullscreen)}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 5 },
  button: { justifyContent: 'center' },
  time: { color: colors.white, textAlign: 'right' },
});
