/*
 * Shows a row for filtering a list by a first and a last day, with a button that resets both. It
 * keeps no state of its own: a picked day goes out through the callbacks, and the bar changes once
 * the new values come back as props.
 */
import { View } from 'react-native';
import { font, gap, makeStyles, radius } from '../../../../runtime/looks';
import { usePage } from '../../../../runtime/pageContext';
import { ZorbelcText } from '../../../../runtime/views';
import { DateField } from '../../../../widgets/DateField';
import { Button } from '../../views';

const GREY = '#777777';

/**
 * Cuts the time down to its day, as the field works with dates: '2024-05-01T23:59:59.999' is shown
 * as '2024-05-01', and an unset bound stays empty. The placeholder is translated here, so callers
 * pass the raw text.
 */
function Day({ time, placeholder, onChange }: { time: string; placeholder: string; onChange: (day: string) => void }) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  return (
    <DateField
      start="1970-01-01"
      end="2030-01-01"
      value={time.slice(0, 10)}
      placeholder={t(placeholder)}
      containerStyle={styles.field}
      labelStyle={styles.noLabel}
      valueInputStyle={styles.day}
      onChange={onChange}
    />
  );
}

/**
 * The bounds may be full times, but the callbacks hand out the bare day; the list's store adds the
 * time of day.
 */
interface DateBarProps {
  start: string;
  end: string;
  onStart: (day: string) => void;
  onEnd: (day: string) => void;
  onReset: () => void;
}

export function DateBar({ start, end, onStart, onEnd, onReset }: DateBarProps) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  return (
    <View style={styles.bar}>
      <ZorbelcText style={styles.text}>{t('时间筛选')}</ZorbelcText>
      <Day time={start} placeholder="选择开始时间" onChange={onStart} />
      <ZorbelcText style={styles.text}>{t('至')}</ZorbelcText>
      <Day time={end} placeholder="选择结束时间" onChange={onEnd} />
      <Button caption="重置" kind="text" size="small" color={GREY} fontSize={11} onClick={onReset} />
    </View>
  );
}

/**
 * `noLabel` hides the label of DateField, because the bar has its own captions before the two
 * fields.
 */
const stylesFor = makeStyles((pm) => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(gap.xs),
    paddingTop: pm(3),
    paddingLeft: pm(gap.sm),
  },
  text: font.caption(pm, GREY),
  field: { flex: 1 },
  noLabel: { display: 'none' },
  day: {
    ...font.caption(pm, GREY),
    paddingVertical: pm(4),
    borderRadius: pm(radius.small),
    overflow: 'hidden',
    textAlign: 'center',
    backgroundColor: '#ffffffcc',
  },
}));
