import { Pressable, StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { useCtrans } from '../../net/translations';
import { formatMillisecondsToMinutesSeconds } from './formatMillisecondsToMinutesSeconds';
import { Slider } from './Slider';
import { VideoIcon, type VideoIconName } from './VideoIcon';

export interface ControlsProps {
  style?: StyleProp<ViewStyle>;
  /** Both in milliseconds. */
  videoPosition: number;
  totalDuration: number;
  isPlaying: boolean;
  isMuted: boolean;
  isFullscreen: boolean;
  scale?: number;
  onPressPlayPause: () => void;
  onPressMute: () => void;
  onPressRate: () => void;
  onPositionChange: (position: number) => void;
  onPressFullscreen: () => void;
}

/** A video's control bar; it holds no state of its own. */
export function Controls({ style, videoPosition, totalDuration, scale = 1, ...state }: ControlsProps) {
  const { isPlaying, isMuted, isFullscreen, onPositionChange } = state;
  const { t } = useCtrans();
  const share = videoPosition / totalDuration;
  const button = (name: VideoIconName, label: string, onPress: () => void) => (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t(label)}
      style={[styles.button, { height: 40 * scale, paddingHorizontal: 5 * scale }]}
      onPress={onPress}
    >
      <VideoIcon name={name} size={16 * scale} />
    </Pressable>
  );
  const time = (milliseconds: number) => (
    <Text style={[styles.time, { minWidth: 38 * scale, fontSize: 12 * scale }]}>
      {formatMillisecondsToMinutesSeconds(milliseconds)}
    </Text>
  );
  return (
    <View style={[styles.bar, style]}>
      {button(isPlaying ? 'pause' : 'play-one', isPlaying ? '暂停' : '播放', state.onPressPlayPause)}
      {time(videoPosition)}
      <Slider
        value={share >= 0 && share <= 1 ? share : 0}
        onValueChange={(value) => {
          console.log('onValueChange', value);
          onPositionChange(value * totalDuration);
        }}
      />
      {time(totalDuration)}
      <View style={{ width: 5 * scale }} />
      {button(isMuted ? 'volume-mute' : 'volume-notice', '静音', state.onPressMute)}
      {button('speed', '倍速', state.onPressRate)}
      {button(isFullscreen ? 'off-screen' : 'full-screen', '全屏', state.onPressFullscreen)}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 5 },
  button: { justifyContent: 'center' },
  time: { color: '#FFF', textAlign: 'right' },
});
