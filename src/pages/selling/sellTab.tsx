/*
 * Draws the tab from which a member starts to sell a car: the own car beside the trade-in, the
 * offer to have it valued, the steps and the questions. The buttons here all fire the store's
 * `topage` with the page they want, and the store may choose another one. The page is ready as
 * soon as the member's lookup has ended; the car and the questions follow, so the parts must be
 * able to draw without them.
 */
import { View } from 'react-native';
import { definePage, type Styled } from '../../runtime/definePage';
import { qiniu } from '../../runtime/filters';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { Image, ZorbelcText } from '../../runtime/views';
import { Button, Card, Page } from '../common/views';
import { Banner } from './Banner';
import { namesOf } from '../common/cars/namesOf';
import { Questions } from './Questions';
import { SaleSteps } from './SaleSteps';
import { sellTabStore, type SellTabProps } from './sellTab.store';

type Props = SellTabProps & Styled<typeof createStyles>;

const createStyles = makeStyles((pm) => ({
  pair: { flexDirection: 'row', gap: pm(gap.sm), marginHorizontal: pm(gap.md) },
  // High enough for a model's name of two lines, so that the page stays put while each show looks the car up.
  half: { flex: 1, minHeight: pm(114) },
  name: font.smallBold(pm),
  line: font.caption(pm, colors.textSecondary),
  tradeIn: { flexDirection: 'row', alignItems: 'center', flex: 1, gap: pm(gap.xs) },
  wide: { flex: 1 },
  tradeInPicture: { width: pm(57), height: pm(38) },
  offer: { ...font.heading(pm), textAlign: 'center' },
  count: { ...font.caption(pm, colors.textMuted), textAlign: 'center', marginTop: pm(4), marginBottom: pm(gap.lg) },
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(gap.xs),
    marginTop: pm(gap.lg),
    padding: pm(gap.sm),
    borderRadius: pm(radius.small),
    backgroundColor: colors.accentTint,
  },
  stripText: { ...font.caption(pm, colors.accent), flex: 1 },
}));

/**
 * Shared by the two cards that stand side by side. Their own margin is 0 because `pair` sets the
 * outer margins and the gap between them.
 */
const half = { margin: 0, radius: radius.card, padding: gap.md, titleSize: 13 };
/**
 * The look of the two text links, 更改爱车 and 去换新, each given to its card as `after`.
 */
const link = { kind: 'text', size: 'small', height: 20, fontSize: 10 } as const;

function CarCards({ state, styles, on, t }: Props) {
  // Each lookup sets `isCar` to false first, so the card shows no names until the answer has come.
  // Without this check it would go on showing the car of the last show as if it were still the one
  // on offer. After a failed lookup `isCar` stays false too.
  const { brand, series, model } = namesOf(state.isCar ? state.myCar?.data : undefined);
  return (
    <View style={styles.pair}>
      <Card
        {...half}
        title="我的车辆"
        style={styles.half}
        after={
          <Button {...link} caption="更改爱车 >" onClick={on('View15:onClick:topage:', { eventData: 'my_car' })} />
        }
      >
        <ZorbelcText numberOfLines={1} style={styles.name}>
          {t(brand)}
        </ZorbelcText>
        <ZorbelcText numberOfLines={1} style={styles.line}>
          {t(series)}
        </ZorbelcText>
        <ZorbelcText numberOfLines={3} style={styles.line}>
          {t(model)}
        </ZorbelcText>
      </Card>
      <Card
        {...half}
        title="以旧换新"
        style={styles.half}
        after={
          <Button
            {...link}
            caption="去换新 >"
            onClick={on('View89:onClick:topage:', { eventData: 'qorsts_support' })}
          />
        }
      >
        <View style={styles.tradeIn}>
          <ZorbelcText numberOfLines={5} style={[styles.line, styles.wide]}>
            {t('旧车成交再享额外补贴')}
          </ZorbelcText>
          <Image source={qiniu('selling/trade-in.svg', 'e,120,80')} style={styles.tradeInPicture} />
        </View>
      </Card>
    </View>
  );
}

/**
 * Two ways on. The large button asks for `page3`, which the store turns into `add_my_car` if the
 * member is known to have no car; 添加新车 goes to `add_my_car` in any case.
 */
const Offer = ({ styles, on, t }: Props) => (
  <Card>
    <ZorbelcText style={styles.offer}>{t('高价卖车，提交车辆信息')}</ZorbelcText>
    <ZorbelcText style={styles.offer}>{t('获取平台评估车辆价格')}</ZorbelcText>
    <ZorbelcText style={styles.count}>{t('累计超千万车主完成估价')}</ZorbelcText>
    <Button caption="先估价 再卖车" onClick={on('View24:onClick:topage:', { eventData: 'page3' })} />
    <View style={styles.strip}>
      <ZorbelcText style={styles.stripText}>{t('在Rovaly换新车，享最高万元补贴>')}</ZorbelcText>
      <Button
        caption="添加新车"
        kind="outlined"
        size="small"
        height={24}
        fontSize={11}
        onClick={on('View26:onClick:topage:', { eventData: 'add_my_car' })}
      />
    </View>
  </Card>
);

function SellTabScreen(props: Props) {
  const { state, on } = props;
  // A failure has gaps only while the car or the questions are missing. If the questions fail,
  // `hasFailed` is true, `isCar` true and `isQut` false, which makes `hasGaps` true. If both parts
  // are there, it is false. When the member could not be loaded, `isReady` is still false on a
  // first show, so there is no content yet that could have gaps.
  return (
    <Page
      title="Rovaly卖车"
      isReady={state.isReady}
      hasFailed={state.hasFailed}
      hasGaps={Boolean(state.hasFailed) && !(state.isCar && state.isQut)}
      onRetry={on('Page:onRetry:retry:')}
    >
      <Banner picture="selling/tab.svg" mode="d,960,480" />
      <CarCards {...props} />
      <Offer {...props} />
      <SaleSteps />
      <Questions {...props} />
    </Page>
  );
}

/**
 * `page6` at the end of the slug is also the name under which the routes and the other stores know
 * this tab, so it cannot change here alone.
 */
export default definePage({
  slug: 'app_usedcar-page6',
  title: '卖车主页',
  workflowStoreOptionsFactory: sellTabStore,
  createStyles,
  Layout: SellTabScreen,
});
