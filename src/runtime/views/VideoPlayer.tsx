import { useEvent } from 'expo';
import { useVideoPlayer, VideoView, type VideoContentFit } from '../../platform/video';
import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { colors } from '../looks';
import { Image } from './ZorbelcImage';

export interface VideoProps {
  source?: string | { uri?: string | null } | null;
  poster?: string | null;
  useNativeControls?: boolean;
  shouldPlay?: boolean;
  isLooping?: boolean;
  contentFit?: VideoContentFit;
  style?: StyleProp<ViewStyle>;
}

/** A video in its place in the page, with its poster in front until the first frame is there. */
export default function VideoPlayer(props: VideoProps) {
  const { source, poster, useNativeControls = true, shouldPlay = false, isLooping = false } = props;
  const { contentFit = 'contain', style } = props;
  const uri = typeof source === 'object' ? source?.uri : source;
  const player = useVideoPlayer(uri || null, (created) => {
    created.loop = isLooping;
    if (shouldPlay) created.play();
  });
  const [hasFirstFrame, setHasFirstFrame] = useState(false);
  // A browser may begin to load before the view listens, and then tells of no first frame.
  const { status } = useEvent(player, 'statusChange', { status: player.status });
  const hasFrame = hasFirstFrame || status === 'readyToPlay';
  return (
    <View style={[styles.video, style]}>
      <VideoView
        player={player}
        nativeControls={useNativeControls}
        contentFit={contentFit}
        onFirstFrameRender={() => setHasFirstFrame(true)}
        style={styles.player}
      />
      {poster && !hasFrame && (
        <View pointerEvents="none" style={StyleSheet.absoluteFill}>
          <Image source={poster} contentFit="cover" style={StyleSheet.absoluteFill} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  video: { backgroundColor: colors.black, overflow: 'hidden' },
  // A browser gives a video its own size where it is only told its edges.
  player: { width: '100%', height: '100%' },
});
