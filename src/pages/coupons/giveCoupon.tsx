/*
 * Lays out the gift page: a banner with the coupon's summary and the giver's picture, a phone
 * number field with a warning, and buttons to send or go back. State, styles, translation and
 * event binding arrive as props, which the screen hands on whole to the banner. What appears
 * depends on two separate loads: without a coupon there is only the empty notice, and without an
 * account the form stands without its banner.
 */
import Gift from 'lucide-react-native/icons/gift';
import { View } from 'react-native';
import { definePage, type Styled } from '../../runtime/definePage';
import { colors, font, gap, makeStyles, redGradient } from '../../runtime/looks';
import { ZorbelcSvgXml, ZorbelcText } from '../../runtime/views';
import { NumberField } from '../../widgets/InputField';
import { Avatar } from '../common/account/Avatar';
import { Button, Card, EmptyNotice, Page, useFieldLook } from '../common/views';
import { giveCouponStore, type GiveCouponProps } from './giveCoupon.store';
import { look } from './look';
import { giftBanner } from './pictures';

/**
 * The styles in these props are typed from `createStyles`, which must therefore also be given to
 * `definePage` below.
 */
type Props = GiveCouponProps & Styled<typeof createStyles>;

/**
 * This wording is itself what `t` is given to translate, so a change here also changes what a
 * translation has to match.
 */
const TIP =
  '提示：此功能可以将自己的优惠券赠送给好友，请填写正确的好友的手机号，优惠券赠送之后无法撤销，好友收到优惠券后无法赠送给别人';

/**
 * The picture lies behind the banner's texts at the banner's own height, so the two figures of 107
 * belong together. The right padding of 95 keeps the texts off the end of the picture.
 */
const createStyles = makeStyles((pm) => ({
  banner: {
    height: pm(107),
    justifyContent: 'center',
    gap: pm(gap.md),
    paddingLeft: pm(gap.xxl),
    paddingRight: pm(95),
  },
  picture: { position: 'absolute', top: 0, left: 0, width: pm(320), height: pm(107) },
  title: font.heading(pm, colors.white),
  giver: { flexDirection: 'row', alignItems: 'center', gap: pm(6) },
  giving: font.small(pm, colors.white),
  tip: { ...font.caption(pm, colors.textMuted), marginTop: pm(gap.sm) },
  buttons: { gap: pm(gap.xs), marginTop: pm(gap.xxl), marginHorizontal: pm(gap.md) },
}));

/**
 * The summary belongs to the coupon's model, not to the coupon, and a gap anywhere on the way
 * there gives an empty title.
 */
function Banner({ state, styles, t }: Props) {
  return (
    <View style={styles.banner}>
      <ZorbelcSvgXml xml={giftBanner} style={styles.picture} />
      <ZorbelcText style={styles.title} numberOfLines={2}>
        {t(state.coupon?.data.coupon_model_uuid__toone?.data?.summary ?? '')}
      </ZorbelcText>
      <View style={styles.giver}>
        <Avatar picture={state.siteuser?._display_avatar} size={24} fop="e,100,100" />
        <ZorbelcText style={styles.giving}>{t('赠送优惠券')}</ZorbelcText>
      </View>
    </View>
  );
}

function GiveCouponScreen(props: Props) {
  const { state, styles, on, t } = props;
  // As a hook this has to run on every render, so it stays up here and not in the branch that
  // needs a coupon.
  const fieldLook = useFieldLook();
  // The number field's event names no action, only the state field `mobile` at its end, which is
  // why the store has no handler for typing. `retry` is not written out in the store either; it
  // comes with the spread `pageLoad` actions.
  return (
    <Page
      title="赠送优惠券"
      {...look}
      isReady={state.ready}
      hasFailed={state.hasFailed}
      onRetry={on('Page:onRetry:retry:')}
    >
      {state.coupon ? (
        <>
          {state.siteuser && <Banner {...props} />}
          <Card title="基础信息" icon={Gift} iconColor={colors.red}>
            <NumberField
              {...fieldLook}
              label={t('好友手机号')}
              placeholder={t('请输入手机号')}
              value={state.mobile}
              onChange={on('VykappCloud4:input::mobile')}
            />
            <ZorbelcText style={styles.tip}>{t(TIP)}</ZorbelcText>
          </Card>
          <View style={styles.buttons}>
            <Button caption="赠送优惠券给好友" color={redGradient} onClick={on('NativeButton1:onClick:save:')} />
            <Button caption="返回" kind="text" textColor={colors.textSecondary} onClick={on('View17:onClick:back:')} />
          </View>
        </>
      ) : (
        <EmptyNotice />
      )}
    </Page>
  );
}

export default definePage({
  slug: 'app_usedcar-qorcoupon_sendtouser',
  title: '赠送优惠券',
  template: 803623,
  workflowStoreOptionsFactory: giveCouponStore,
  createStyles,
  Layout: GiveCouponScreen,
});
