/*
 * Draws the result of a payment: a red band with the verdict, the receipt, a row of buttons and an
 * optional tip. It loads nothing itself; the caller passes a ready-made `Outcome` beside the flags
 * of the watch. Without an outcome, a load that did not fail leads to the empty notice. An
 * existing outcome counts as ready whatever the flags say.
 */
import CircleAlert from 'lucide-react-native/icons/circle-alert';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import ReceiptText from 'lucide-react-native/icons/receipt-text';
import { View } from 'react-native';
import { colors, font, gap, makeStyles, type Icon } from '../../../../runtime/looks';
import { usePage } from '../../../../runtime/pageContext';
import { ZorbelcText } from '../../../../runtime/views';
import { Button, EmptyNotice, Line, Page } from '../../views';
import { Receipt, type ReceiptProps } from './Receipt';
import type { WatchState } from './watchPayment';

export interface Verdict {
  icon: Icon;
  title: string;
  note: string;
}

export const verdicts = {
  unpaid: { icon: CircleAlert, title: '支付失败', note: '如已支付请等待页面刷新' },
  paid: { icon: CircleCheck, title: '支付成功', note: '感谢您的支持' },
  // A function, unlike its two neighbours, because the caller supplies the title; without one the
  // heading is empty text.
  other: (title = ''): Verdict => ({ icon: ReceiptText, title, note: '如已支付请刷新页面' }),
};

/**
 * The fields are spread onto `Button` as props. The caption is also the React key, so it must
 * differ between the buttons of one outcome.
 */
export interface ResultButton {
  caption: string;
  onClick: () => void;
}

export interface Outcome extends ReceiptProps {
  /**
   * Null leaves the red band in place without icon or text.
   */
  verdict: Verdict | null;
  /** The first is the main one. */
  buttons: ResultButton[];
  tip?: string;
}

interface PaymentResultProps {
  /**
   * `watchPayment` sets `isLoad` after a failed load too, so readiness without an outcome also
   * needs `hasFailed` to be false.
   */
  watch: WatchState;
  /** Null while there is no record. */
  outcome: Outcome | null;
  onRefresh: () => void;
  onRetry: () => void;
}

function VerdictLine({ icon: Picture, title, note }: Verdict) {
  const { pm } = usePage();
  const styles = stylesFor(pm);
  return (
    <View style={styles.verdict}>
      <Picture size={pm(40)} color={colors.white} strokeWidth={1.5} />
      <View style={styles.texts}>
        <Line text={title} style={font.heading(pm, colors.white)} />
        <Line text={note} style={font.caption(pm, colors.white)} />
      </View>
    </View>
  );
}

/** The screen of every payment's result. */
export function PaymentResult({ watch, outcome, onRefresh, onRetry }: PaymentResultProps) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  return (
    <Page
      title="支付结果"
      theme="dark"
      headerColor={colors.red}
      accent={colors.red}
      isReady={Boolean(outcome) || (watch.isLoad && !watch.hasFailed)}
      hasFailed={watch.hasFailed}
      onRetry={onRetry}
      isRefreshing={watch.triggerRefresher}
      onRefresh={onRefresh}
    >
      {outcome ? (
        <>
          <View style={styles.band}>{outcome.verdict && <VerdictLine {...outcome.verdict} />}</View>
          <Receipt amount={outcome.amount} rows={outcome.rows} />
          <View style={styles.buttons}>
            {outcome.buttons.map((button, index) => (
              <Button key={button.caption} {...button} width={120} height={36} {...(index > 0 && secondary)} />
            ))}
          </View>
          {outcome.tip ? <ZorbelcText style={styles.tip}>{t(outcome.tip)}</ZorbelcText> : null}
        </>
      ) : (
        <EmptyNotice text="订单不存在" />
      )}
    </Page>
  );
}

/**
 * Spread onto each button after the first. For index 0 the condition is false, and spreading false
 * adds no props, so the main button keeps its default colours.
 */
const secondary = { color: colors.white, textColor: colors.red };

/**
 * The band has no fixed height: without a verdict only its bottom padding remains. The receipt
 * below begins with the same red, so both look like one area.
 */
const stylesFor = makeStyles((pm) => ({
  band: { paddingBottom: pm(gap.xxl), backgroundColor: colors.red },
  verdict: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: pm(gap.md),
    paddingTop: pm(gap.xxl),
    paddingHorizontal: pm(gap.xxl),
  },
  texts: { flexShrink: 1 },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: pm(gap.xl), marginTop: pm(25) },
  tip: { ...font.caption(pm, colors.textMuted), marginTop: pm(gap.lg), textAlign: 'center' },
}));
