/*
 * Draws an on/off switch in two layers. SwitchTrack is the bare track and knob, which a labelled
 * field can also use, and ToggleSwitch wraps it for use on its own with the widgets' usual
 * onChange. Neither stores whether it is on: a tap reports the opposite of the current isOn, and
 * the drawing follows the host's next value.
 */
import { use } from 'react';
import { View } from 'react-native';
import { colors } from '../runtime/looks';
import { ZorbelcView } from '../runtime/views';
import { widenTouch } from './base/touchHeight';
import type { WidgetEvents } from './base/widgetEvents';
import { widgetStyles } from './base/widgetStyles';
import { FieldLabel } from './FieldRow';

interface TrackColors {
  bgColor?: string;
  activeBgColor?: string;
}

interface SwitchTrackProps extends TrackColors {
  isOn: boolean;
  /**
   * In design pixels. To centre the knob in the track, which is 20 high, size plus twice top must
   * be 20, as in 18 + 2 * 1 or 16 + 2 * 2.
   */
  knob: { size: number; top: number };
  /** Only for a switch outside a labelled field. */
  accessibilityLabel?: string;
  onToggle: (isOn: boolean) => void;
}

/** The knob moves when the host passes the new value. */
export function SwitchTrack({
  isOn,
  bgColor = colors.disabled,
  activeBgColor = colors.accent,
  knob,
  accessibilityLabel,
  onToggle,
}: SwitchTrackProps) {
  const { styles, pm } = useStyles();
  // The label of the surrounding field names the switch for a screen reader unless an
  // accessibilityLabel is passed.
  const fieldLabel = use(FieldLabel);
  const size = pm(knob.size);
  return (
    <ZorbelcView
      accessibilityRole="switch"
      accessibilityLabel={accessibilityLabel ?? fieldLabel}
      aria-checked={isOn}
      style={styles.touchArea}
      onClick={() => onToggle(!isOn)}
    >
      <View style={[styles.track, { backgroundColor: isOn ? activeBgColor : bgColor }]}>
        <View style={[styles.knob, { width: size, height: size, top: pm(knob.top), left: pm(isOn ? 21 : 1) }]} />
      </View>
    </ZorbelcView>
  );
}

interface ToggleSwitchProps extends TrackColors, WidgetEvents<boolean, ToggleSwitchProps> {
  value?: unknown;
  /** What a screen reader calls it. */
  accessibilityLabel?: string;
}

export function ToggleSwitch(props: ToggleSwitchProps) {
  return (
    <SwitchTrack
      bgColor={props.bgColor}
      activeBgColor={props.activeBgColor}
      accessibilityLabel={props.accessibilityLabel}
      isOn={Boolean(props.value)}
      knob={{ size: 16, top: 2 }}
      onToggle={(isOn) => props.onChange?.(isOn, props)}
    />
  );
}

/**
 * The touch area is widened from 20 to 36 design pixels by a padding of 8 above and below, which
 * equal negative margins take back from the layout.
 */
const useStyles = widgetStyles((pm) => ({
  touchArea: { width: pm(40), ...widenTouch(pm, 20) },
  track: { width: pm(40), height: pm(20), borderRadius: pm(20) },
  knob: { position: 'absolute', borderRadius: pm(18), backgroundColor: colors.white },
}));
