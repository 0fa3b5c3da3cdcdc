/*
 * Plays one video in a turned stage with its own controls. While hidden, it is moved to where the
 * page's player should be by now, so that opening it carries on from there. Player events feed the
 * position, duration and play state, which go down to `Controls`; the callbacks coming back change
 * state or act on the player. Leaving hides the stage and sends the position reached through
 * `globalEvents`.
 */
import { useEvent, useEventListener } from 'expo';
import { useVideoPlayer, VideoView, type VideoPlayer as Player } from '../../platform/video';
import RotateCcw from 'lucide-react-native/icons/rotate-ccw';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { globalEvents } from '../../net/globals';
import { useCtrans } from '../../net/translations';
import { onBackKey } from '../../platform/backKey';
import { qiniu } from '../../runtime/filters';
import { colors } from '../../runtime/looks';
import { USE_VIDEOPLAYERSIBLING_EVENT_CLOSE } from '../../runtime/overlayRequests';
import { Touchable } from '../../runtime/views/Touchable';
import { Controls } from './Controls';
import { Stage } from './Stage';

interface VideoPlayerProps {
  src: string;
  /**
   * The clock time, in milliseconds, at which `currentPosition` held.
   */
  timestamp: number;
  currentPosition: number;
  isVisible: boolean;
  onHide: () => void;
}

const RATES = [0.5, 1, 1.5, 2];
/**
 * In milliseconds, like the position and duration that it is compared with.
 */
const ALMOST_OVER = 500;
const RATE_MENU_DELAY = 500;

/**
 * `Object.assign` writes through the player's setters, so each option takes effect as if it were
 * assigned directly.
 */
const setUp = (player: Player, options: Partial<Player>) => void Object.assign(player, options);

/** A video that can't be moved yet is left where it is. */
function seek(player: Player, milliseconds: number) {
  // A failure is only logged, so callers can go on to `play()` after it.
  try {
    setUp(player, { currentTime: milliseconds / 1000 });
  } catch (error) {
    console.log('playFromPositionAsync error', error);
  }
}

/** Loaded and playing all the time; while hidden it is mute and keeps step with the page's own player. */
export function VideoPlayer({ src, timestamp, currentPosition, isVisible, onHide }: VideoPlayerProps) {
  const { t } = useCtrans();
  const player = useVideoPlayer(qiniu(src), (created) => created.play());
  // Until the first event arrives, the player's present state stands in.
  const { isPlaying } = useEvent(player, 'playingChange', { isPlaying: player.playing });
  const [position, setPosition] = useState(0);
  const [totalDuration, setTotalDuration] = useState(0);
  // The viewer's own choice, kept apart from the silence of a hidden player so that it survives
  // closing and opening.
  const [isMuted, setIsMuted] = useState(false);
  const [rate, setRate] = useState(1);
  const [hasControls, setHasControls] = useState(true);
  const [hasRateMenu, setHasRateMenu] = useState(false);

  useEventListener(player, 'timeUpdate', ({ currentTime }) => {
    setPosition(currentTime * 1000);
    // The player counts in seconds. A duration that isn't above zero yet is skipped, which leaves
    // the last known one in place.
    if (player.duration > 0) setTotalDuration(player.duration * 1000);
  });

  // Runs again whenever one of these inputs changes. Time updates come every half second in sight
  // and every two seconds while hidden.
  useEffect(() => {
    setUp(player, {
      muted: isMuted || !isVisible,
      playbackRate: rate,
      timeUpdateEventInterval: isVisible ? 0.5 : 2,
    });
  }, [player, isMuted, isVisible, rate]);

  useEffect(() => {
    // A position of 0 counts as none given, and a visible player is never moved from here.
    if (isVisible || !currentPosition || !timestamp) return;
    console.log('Sibling:playFromPositionAsync');
    // Adds the time gone by since the report: 10000 reported 300 ms ago leads to 10300.
    seek(player, currentPosition + Date.now() - timestamp);
    player.play();
  }, [player, currentPosition, timestamp, isVisible]);

  // Also true while the duration is still 0, which is why the replay button checks for a duration
  // first.
  const isAlmostOver = totalDuration - position < ALMOST_OVER;
  const playOn = () => {
    // Within the last half second, playing on means starting over.
    if (isAlmostOver) seek(player, 0);
    player.play();
  };
  const chooseRate = (chosen: number) => {
    setRate(chosen);
    // The menu stays for half a second, long enough to show the new choice in yellow.
    setTimeout(() => setHasRateMenu(false), RATE_MENU_DELAY);
  };
  const leave = () => {
    // Hiding comes before the status check, so the stage closes even if the player isn't ready;
    // only the event is left out then.
    onHide();
    if (player.status !== 'readyToPlay') return;
    console.log('Sibling:close', player.currentTime);
    globalEvents.emit(USE_VIDEOPLAYERSIBLING_EVENT_CLOSE, {
      src,
      currentPosition: player.currentTime * 1000,
      warm: true,
      visible: false,
    });
  };
  // Lets the back key run the newest `leave` without registering the listener again on each
  // render.
  const onBack = useEffectEvent(leave);
  // Listens only while visible; what `onBackKey` returns becomes the effect's cleanup.
  useEffect(() => (isVisible ? onBackKey(() => onBack()) : undefined), [isVisible]);

  // Later children lie on top, so the full-size touch area covers the video but not the replay
  // button, controls or menu. A tap on it closes an open rate menu first and otherwise toggles the
  // controls.
  return (
    <Stage isVisible={isVisible}>
      <VideoView player={player} nativeControls={false} contentFit="contain" style={styles.video} />
      <Touchable
        style={StyleSheet.absoluteFill}
        onPress={() => (hasRateMenu ? setHasRateMenu(false) : setHasControls(!hasControls))}
      />
      {totalDuration > 0 && isAlmostOver && !isPlaying && (
        <Touchable
          accessibilityRole="button"
          accessibilityLabel={t('重播')}
          style={[StyleSheet.absoluteFill, styles.replay]}
          onPress={playOn}
        >
          <RotateCcw color={colors.white} size={32} />
        </Touchable>
      )}
      {hasControls && (
        <Controls
          style={styles.controls}
          scale={1.4}
          isFullscreen
          videoPosition={position}
          totalDuration={totalDuration}
          isPlaying={isPlaying}
          isMuted={isMuted}
          onPressPlayPause={() => (isPlaying ? player.pause() : playOn())}
          onPressMute={() => setIsMuted(!isMuted)}
          onPressRate={() => setHasRateMenu(!hasRateMenu)}
          onPositionChange={(milliseconds) => seek(player, milliseconds)}
          onPressFullscreen={leave}
        />
      )}
      {hasRateMenu && (
        <View style={styles.rates}>
          {RATES.map((value) => (
            <Touchable key={value} accessibilityRole="button" style={styles.rate} onPress={() => chooseRate(value)}>
              <Text style={[styles.rateText, value === rate && styles.chosenRate]}>{`${value} ${t('倍速')}`}</Text>
            </Touchable>
          ))}
        </View>
      )}
    </Stage>
  );
}

const styles = StyleSheet.create({
  video: { width: '100%', height: '100%' },
  replay: { alignItems: 'center', justifyContent: 'center' },
  controls: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 56, backgroundColor: colors.mask },
  rates: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 40,
    paddingVertical: 10,
    paddingHorizontal: 40,
    justifyContent: 'space-evenly',
    backgroundColor: colors.mask,
  },
  rate: { minHeight: 40, justifyContent: 'center' },
  rateText: { fontSize: 12, color: colors.white, textAlign: 'center' },
  chosenRate: { color: 'yellow' },
});
