/*
 * Shows the hours of customer service and a button that starts a phone call. The button is bound
 * to `contact`, the store's single action, and the store keeps no state because nothing on the
 * screen changes.
 */
import Phone from 'lucide-react-native/icons/phone';
import { settings } from '../../config/settings';
import { definePage, type PageProps, type Styled } from '../../runtime/definePage';
import { qiniu } from '../../runtime/filters';
import { colors, font, gap, makeStyles, redGradient } from '../../runtime/looks';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore } from '../../runtime/store';
import { Image, ZorbelcText } from '../../runtime/views';
import { onceAtATime } from '../common/behaviours';
import { Button, Page } from '../common/views';

/**
 * The promise of the call is returned to `onceAtATime`; without it the wrapper could not tell how
 * long a call request is still under way.
 */
const supportStore = (vyk: DarurVykProxy) =>
  defineStore(
    {},
    {
      contact: onceAtATime(() => {
        // Read at each tap rather than when the store is made, and passed on under both names,
        // `phoneNumber` and `number`.
        const number = settings.serviceNumber;
        return vyk.asPromiseNoReject(vyk.makePhoneCall, { phoneNumber: number, number });
      }),
    },
  );

function SupportScreen({ styles, on, t }: PageProps<typeof supportStore> & Styled<typeof createStyles>) {
  return (
    <Page title="联系客服" background={colors.white} contentStyle={styles.content}>
      <Image src={qiniu('help/support.svg')} mode="aspectFit" style={styles.picture} />
      <ZorbelcText numberOfLines={1} style={styles.hours}>
        {t('客服工作时间：工作日 08:00 至 20:00')}
      </ZorbelcText>
      <Button caption="联系客服" icon={Phone} color={redGradient} onClick={on('View1:onClick:contact:')} />
    </Page>
  );
}

/**
 * `hours` spreads the font first and then adds its own margins and alignment, so these win over
 * any the font might bring.
 */
const createStyles = makeStyles((pm) => ({
  content: { paddingTop: pm(40), paddingHorizontal: pm(gap.xxl) },
  picture: { width: pm(280), height: pm(210) },
  hours: { ...font.small(pm, colors.textSecondary), marginTop: pm(gap.md), marginBottom: pm(30), textAlign: 'center' },
}));

export default definePage({
  slug: 'app_usedcar-qorsts_support',
  title: '联系客服',
  workflowStoreOptionsFactory: supportStore,
  createStyles,
  Layout: SupportScreen,
});
