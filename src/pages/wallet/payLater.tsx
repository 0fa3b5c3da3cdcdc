/*
 * Draws the page that introduces paying after the charge, and the popup that shows how an
 * application can end. The store holds which outcome is up and whether the popup is open; a table
 * here gives each outcome its icon, texts and button. The button on the page and those in the
 * popup fire the same two actions: func13 moves to the next outcome and opens, func12 closes.
 */
import CircleAlert from 'lucide-react-native/icons/circle-alert';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import Gauge from 'lucide-react-native/icons/gauge';
import MessageCircleCheck from 'lucide-react-native/icons/message-circle-check';
import { View } from 'react-native';
import { definePage } from '../../runtime/definePage';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { ZorbelcText } from '../../runtime/views';
import { Button, Divider, Line, Page, Sheet, ValueRow } from '../common/views';
import { payLaterStore, type PayLaterProps } from './payLater.store';
import { PAY_GREEN, ScoreBadge } from './ScoreBadge';

/**
 * Stands on the page itself, while TERMS stands in the popup. The two differ slightly in wording,
 * so a change to one has to be weighed for the other.
 */
const INTRODUCTION =
  '开通服务后，可享用“先充电，充电结束后扣费”的服务，并在服务完成时通过微信支付自动扣除实际产生的费用';
const TERMS = '开通服务后，可享用“先充电，结束后扣费”的服务，并在服务完成时通过微信支付自动扣除实际产生的费用';

/**
 * Looked up by `popup_view`, so each outcome that the store can reach needs an entry here. Sizes
 * are design units and are scaled when drawn.
 */
const outcomes = {
  satisfied: {
    Picture: MessageCircleCheck,
    size: 40,
    color: PAY_GREEN,
    title: '你的微信支付分已达标',
    note: '可享先充电后付款',
    button: '确定',
  },
  success: {
    Picture: CircleCheck,
    size: 60,
    color: PAY_GREEN,
    title: '已下单',
    note: '请先充电后付款',
    button: '完成',
  },
  fail: {
    Picture: CircleAlert,
    size: 60,
    color: colors.red,
    title: '综合评估未通过，暂无法使用服务',
    note: '',
    button: '我知道了',
  },
};

/**
 * The popup's content for the current outcome. The button of 'fail' closes the popup; the others
 * move on to the next outcome while it stays open.
 */
function Outcome({ state: { popup_view }, on, t, pm }: PayLaterProps) {
  const styles = stylesFor(pm);
  const { Picture, size, color, title, note, button } = outcomes[popup_view];
  // Merchant, terms and the consent line belong to the offer alone, as does the filled button.
  const isOffer = popup_view === 'satisfied';
  return (
    <View style={styles.outcome}>
      <View style={styles.verdict}>
        <Picture size={pm(size)} color={color} strokeWidth={1.5} />
        <Line text={title} style={font.title(pm)} />
        <Line text={note} style={font.small(pm, colors.textSecondary)} />
      </View>
      {isOffer && (
        <View>
          <Divider />
          <ValueRow caption="服务商家" captionWidth={60} value="Rovaly 充电服务" />
          <ValueRow caption="服务说明" captionWidth={60} value={TERMS} lines={3} />
          <ZorbelcText numberOfLines={1} style={[styles.small, styles.consent]}>
            {t('请仔细阅读')}
            <ZorbelcText style={[styles.small, { color: colors.link }]}>{t('《扣款授权确认书》')}</ZorbelcText>
            {t('，同意协议请点击按钮。')}
          </ZorbelcText>
        </View>
      )}
      <Button
        caption={button}
        kind={isOffer ? 'filled' : 'plain'}
        width={160}
        radius={radius.small}
        onClick={popup_view === 'fail' ? on('Outcome:onClick:func12:') : on('Outcome:onClick:func13:')}
      />
    </View>
  );
}

/**
 * func13 advances before it shows. From the initial 'satisfied', the first tap therefore opens on
 * 'success', whose button leads to 'fail', whose button closes. The next opening goes from 'fail'
 * to 'satisfied'. Closing leaves the outcome as it is, so opening again continues from there.
 */
function Layout(props: PayLaterProps) {
  const { state, on, pm } = props;
  const styles = stylesFor(pm);
  return (
    <Page accent={PAY_GREEN} background={colors.white}>
      <View style={styles.banner}>
        <View style={styles.brand}>
          <Gauge size={pm(30)} color={colors.white} strokeWidth={1.6} />
          <Line text="微信支付分" style={font.large(pm, colors.white)} />
        </View>
        <Line text="用微信支付分" style={styles.slogan} />
        <Line text="先充电后付款" style={styles.slogan} />
      </View>
      <ScoreBadge />
      <Line text="购物更加便捷（开通后才能使用）" style={[styles.small, styles.note]} />
      <Button caption="立即开通" width={200} radius={radius.small} onClick={on('Open:onClick:func13:')} />
      <View style={styles.introduction}>
        <Line text="服务介绍" style={font.smallBold(pm)} />
        <Line text={INTRODUCTION} lines={2} style={styles.small} />
      </View>
      <Sheet isOpen={state.show_popup} onClose={on('Modal1:onValueChange:func12:')}>
        <Outcome {...props} />
      </Sheet>
    </Page>
  );
}

/**
 * The automatic top margin of `introduction` takes up the free height and so pushes the text to
 * the bottom. `small` and `note` are combined in one array: the first gives the font, the second
 * the placing.
 */
const stylesFor = makeStyles((pm) => ({
  banner: {
    height: pm(200),
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: pm(gap.md),
    backgroundColor: PAY_GREEN,
  },
  brand: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.sm), marginBottom: pm(gap.xl) },
  slogan: { fontSize: pm(24), lineHeight: pm(36), fontWeight: 'bold', color: colors.white },
  small: font.tiny(pm, colors.textMuted),
  note: { textAlign: 'center', marginTop: pm(40), marginBottom: pm(gap.md) },
  introduction: { marginTop: 'auto', gap: pm(gap.xs), paddingTop: pm(gap.xxl), paddingHorizontal: pm(gap.xl) },
  outcome: { gap: pm(gap.xl), paddingHorizontal: pm(gap.xl), paddingBottom: pm(30) },
  verdict: { alignItems: 'center', gap: pm(gap.sm) },
  consent: { textAlign: 'center', marginTop: pm(gap.lg) },
}));

export default definePage({
  slug: 'app_usedcar-qorwxscore_apply',
  title: '支付分',
  workflowStoreOptionsFactory: payLaterStore,
  Layout,
});
