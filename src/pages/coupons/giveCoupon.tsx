import Gift from 'lucide-react-native/icons/gift';
import { View } from 'react-native';
import { definePage, type Styled } from '../../runtime/definePage';
import { qiniu } from '../../runtime/filters';
import { colors, font, gap, makeStyles, redGradient } from '../../runtime/looks';
import { Image, ZorbelcSvgXml, ZorbelcText } from '../../runtime/views';
import { NumberField } from '../../widgets/InputField';
import { Button, Card, Divider, EmptyNotice, Page } from '../common/views';
import { giveCouponStore, type GiveCouponProps } from './giveCoupon.store';
import { look } from './look';
import { giftBanner } from './pictures';

type Props = GiveCouponProps & Styled<typeof createStyles>;

const TIP =
  '提示：此功能可以将自己的优惠券赠送给好友，请填写正确的好友的手机号，优惠券赠送之后无法撤销，好友收到优惠券后无法赠送给别人';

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
  avatar: { width: pm(24), height: pm(24), borderRadius: pm(12), backgroundColor: colors.white },
  giving: font.small(pm, colors.white),
  field: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.lg) },
  label: { color: colors.text },
  value: { flex: 1 },
  tip: { ...font.caption(pm, colors.textMuted), marginTop: pm(gap.sm) },
  buttons: { gap: pm(gap.xs), marginTop: pm(gap.xxl), marginHorizontal: pm(gap.md) },
}));

function Banner({ state, styles, t }: Props) {
  return (
    <View style={styles.banner}>
      <ZorbelcSvgXml xml={giftBanner} style={styles.picture} />
      <ZorbelcText style={styles.title} numberOfLines={2}>
        {t(state.coupon?.data.coupon_model_uuid__toone?.data?.summary ?? '')}
      </ZorbelcText>
      <View style={styles.giver}>
        <Image src={qiniu(state.siteuser?._display_avatar, 'e,100,100')} style={styles.avatar} />
        <ZorbelcText style={styles.giving}>{t('赠送优惠券')}</ZorbelcText>
      </View>
    </View>
  );
}

function GiveCouponScreen(props: Props) {
  const { state, styles, on, t } = props;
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
              mode="input"
              label={t('好友手机号')}
              placeholder={t('请输入手机号')}
              value={state.mobile}
              containerStyle={styles.field}
              labelTextStyle={styles.label}
              valueStyle={styles.value}
              onChange={on('VykappCloud4:input::mobile')}
            />
            <Divider room={0} />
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
