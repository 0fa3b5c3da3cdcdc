/*
 * Draws the form shared by the verification pages: a coloured head, a card with optional content
 * above a list of text rows, a submit button and a note. It holds no state; values come from
 * `state.formData`, and typing, submitting and retrying go back to the caller. The form appears
 * only once the state has a member, even if the page is already marked ready.
 */
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { LinearGradientView, ZorbelcInput, type ZorbelcInputProps } from '../../runtime/views';
import { Button, Card, Line, Page } from '../common/views';
import { textOf, type Typed } from './handleChange';
import type { VerificationState } from './verification';

const BLUE = '#316ef6';
const PALE_BLUE = '#eff3fd';
/**
 * The gradient ends in this colour, so the head fades into the page without an edge. The input
 * rows use it too, to stand out from the card.
 */
const GROUND = '#f6f7f9';

interface Props {
  /**
   * Used twice: handed to the page and written large in the head.
   */
  title: string;
  note: string;
  state: VerificationState;
  /**
   * `field` is the key into formData and also the React key, so it must be unique among the rows.
   * `type` may be left out for a plain input.
   */
  rows: { field: string; label: string; type?: ZorbelcInputProps['type'] }[];
  /**
   * Called with a field while drawing; the function it returns receives that input's events.
   */
  onType: (field: string) => (event: Typed['data']) => void;
  onSubmit: () => void;
  onRetry: () => void;
  /** Stands above the rows. */
  children?: ReactNode;
}

/**
 * The placeholder is translated as a whole sentence: the label 企业名称 is looked up as 请填写企业名称. A new
 * row therefore needs a translation for that sentence as well as for its label.
 */
export function VerificationScreen({ title, note, state, rows, onType, onSubmit, onRetry, children }: Props) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  return (
    <Page
      title={title}
      accent={BLUE}
      background={GROUND}
      isReady={state.ready}
      hasFailed={state.hasFailed}
      onRetry={onRetry}
    >
      {state.member && (
        <>
          <LinearGradientView colors={[BLUE, '#7ba4ff', GROUND]} style={styles.sky} />
          <View style={styles.head}>
            <View>
              <Line text={title} style={styles.title} />
              <Line text="更加真实，更受欢迎" style={styles.slogan} />
            </View>
            <ShieldCheck size={pm(64)} color={colors.white} strokeWidth={1.2} opacity={0.7} />
          </View>
          <Card margin={gap.xl} padding={0}>
            <Line text="请您使用有效信息认证" style={styles.band} />
            <View style={styles.form}>
              {children}
              {rows.map(({ field, label, type }) => (
                <View key={field} style={styles.row}>
                  <Line text={label} lines={2} style={styles.label} />
                  <ZorbelcInput
                    type={type}
                    value={textOf(state.formData[field])}
                    placeholder={t(`请填写${label}`)}
                    accessibilityLabel={t(label)}
                    placeholderTextColor={colors.textMuted}
                    style={styles.input}
                    onChange={onType(field)}
                  />
                </View>
              ))}
              <Button caption="立即认证" style={styles.submit} onClick={onSubmit} />
            </View>
          </Card>
          <View style={styles.notice}>
            <ShieldCheck size={pm(15)} color={colors.textMuted} strokeWidth={1.6} />
            <Line text={note} lines={2} style={styles.note} />
          </View>
        </>
      )}
    </Page>
  );
}

/**
 * The sky is positioned absolutely and drawn first, so the head and card lie over it without being
 * pushed down. A row's radius of 20 is half its height of 40, which gives round ends; change them
 * together, along with the input's height.
 */
const stylesFor = makeStyles((pm) => ({
  sky: { position: 'absolute', top: 0, left: 0, right: 0, height: pm(300) },
  head: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    padding: pm(gap.xxl),
    paddingTop: pm(46),
  },
  title: { fontSize: pm(17), lineHeight: pm(26), fontWeight: 'bold', color: colors.white },
  slogan: { fontSize: pm(15), lineHeight: pm(24), color: colors.white },
  band: {
    ...font.bodyBold(pm),
    paddingVertical: pm(gap.lg),
    paddingHorizontal: pm(gap.xxl),
    backgroundColor: PALE_BLUE,
  },
  form: { gap: pm(gap.lg), padding: pm(gap.xxl) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: pm(40),
    paddingLeft: pm(gap.xl),
    borderRadius: pm(20),
    backgroundColor: GROUND,
  },
  label: { width: pm(70), paddingRight: pm(gap.lg), fontSize: pm(12), lineHeight: pm(15), color: colors.text },
  input: { width: pm(160), height: pm(40), fontSize: pm(12), color: colors.text },
  submit: { marginTop: pm(gap.sm) },
  notice: { flexDirection: 'row', gap: pm(gap.xs), marginTop: pm(gap.lg), marginHorizontal: pm(gap.xxl) },
  note: { ...font.caption(pm, colors.textMuted), flex: 1 },
}));
