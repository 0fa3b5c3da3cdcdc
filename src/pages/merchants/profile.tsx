/*
 * Draws the merchant page from the state of profileStore and registers it under its slug. Layout
 * takes the record's data out of the state and passes it down as store, so the parts below it need
 * no null check. Taps travel back as strings given to on, whose third part names the store's
 * action; the action changes the state, and the page is drawn from it again. Measures go through
 * pm.
 */
import Navigation from 'lucide-react-native/icons/navigation';
import Phone from 'lucide-react-native/icons/phone';
import ShoppingBag from 'lucide-react-native/icons/shopping-bag';
import Star from 'lucide-react-native/icons/star';
import Wrench from 'lucide-react-native/icons/wrench';
import { View } from 'react-native';
import { definePage } from '../../runtime/definePage';
import { qiniu } from '../../runtime/filters';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { Image, Swiper, ZorbelcView } from '../../runtime/views';
import { TemplateText } from '../../widgets/TemplateText';
import { addressOf, type MerchantData } from '../common/products/merchant';
import { Card, Divider, EmptyNotice, Line, Menu, MenuRow, Page } from '../common/views';
import { merchantLook } from './merchantLook';
import { enlargedOf, profileStore, type ProfileProps } from './profile.store';

/**
 * Here store is the merchant's data and not the page's store; Layout renders these parts only once
 * it exists.
 */
type Props = ProfileProps & { store: MerchantData };

/**
 * Shows a carousel of the gallery, or the merchant's single image where the gallery is missing or
 * empty. Both kinds of slide share one style, whose fixed height of 200 keeps the space the same
 * in either case.
 */
function Pictures({ store, on, t, pm }: Props) {
  const { picture } = stylesFor(pm);
  // Takes two keys: shown is drawn as a cropped thumbnail, enlarged travels with the tap as
  // eventData and becomes the picture viewBigImage opens at.
  const slide = (shown?: string, enlarged?: string) => (
    <ZorbelcView
      accessibilityLabel={t('查看大图')}
      onClick={on('Picture:onClick:viewBigImage:', { eventData: enlarged })}
    >
      <Image source={qiniu(shown, 'e,640,400')} mode="aspectFill" style={picture} />
    </ZorbelcView>
  );
  // One key serves both purposes here. viewBigImage then finds an empty gallery too and previews
  // the tapped picture alone.
  if (!store.images?.length) return slide(store.image, store.image);
  return (
    <Swiper
      data={store.images}
      autoplay
      autoplayDelay={3}
      autoplayLoop
      style={picture}
      renderItem={({ item }) => slide(item.value, enlargedOf(item))}
    />
  );
}

/**
 * Shows name, star, opening hours and address, with the map and phone buttons beside the address.
 * The hours' template is a plain quoted string, so its placeholder reaches t untouched and is
 * filled afterwards from t1.
 */
function Contact({ store, on, t, pm }: Props) {
  const styles = stylesFor(pm);
  // The same flag picks the colour, the fill and the spoken label, so a committed change of
  // _isStar turns all three at once.
  const starColor = store._isStar ? colors.red : colors.textMuted;
  // The caption is also the React key, so two buttons must not share one.
  const buttons = [
    { caption: '导航', Icon: Navigation, onClick: on('Map:onClick:navigation:') },
    { caption: '电话', Icon: Phone, onClick: on('Phone:onClick:callMobile:') },
  ];
  return (
    <Card>
      <View style={styles.row}>
        <Line text={store.name} lines={2} style={styles.name} />
        <ZorbelcView
          style={styles.star}
          accessibilityLabel={t(store._isStar ? '取消收藏' : '收藏')}
          onClick={on('Star:onClick:toggleStar:')}
        >
          <Star size={pm(16)} color={starColor} fill={store._isStar ? starColor : 'none'} />
        </ZorbelcView>
      </View>
      <TemplateText template={t('营业时间：${t1}')} t1={t(store.service_hours ?? '')} textStyle={styles.soft} />
      <Divider />
      <View style={styles.row}>
        <Line text={addressOf(store)} lines={2} style={styles.address} />
        {buttons.map(({ caption, Icon, onClick }) => (
          <ZorbelcView key={caption} style={styles.button} onClick={onClick}>
            <Icon size={pm(20)} color={colors.textStrong} strokeWidth={1.6} />
            <Line text={caption} style={font.tiny(pm, colors.textMuted)} />
          </ZorbelcView>
        ))}
      </View>
    </Card>
  );
}

/**
 * Chooses between the merchant's content and the empty notice. Each shop row depends on its own
 * entry in features: with just qorsvc the goods row is left out, and without features the menu has
 * no rows.
 */
function Layout(props: ProfileProps) {
  const { state, on, pm } = props;
  // Undefined while item is null, which is why the title falls back to an empty string and the
  // content to the notice.
  const store = state.item?.data;
  return (
    <Page
      title={store?.name ?? ''}
      {...merchantLook}
      isReady={state.ready}
      hasFailed={state.hasFailed}
      onRetry={on('Page:onRetry:retry:')}
    >
      {store ? (
        <>
          <Pictures {...props} store={store} />
          <Contact {...props} store={store} />
          <Menu>
            {store.features?.includes('qorprod') && (
              <MenuRow
                caption="购买商品"
                note="前往产品店铺"
                icon={ShoppingBag}
                onClick={on('Goods:onClick:gotoProd:')}
              />
            )}
            {store.features?.includes('qorsvc') && (
              <MenuRow caption="购买服务" note="前往服务店铺" icon={Wrench} onClick={on('Services:onClick:gotoSvc:')} />
            )}
          </Menu>
          <Card title="商家简介">
            <Line text={store.description} style={stylesFor(pm).soft} />
          </Card>
        </>
      ) : (
        <EmptyNotice />
      )}
    </Page>
  );
}

/**
 * Stands below the components that use it, which works because they call it only when they render,
 * after the module has been evaluated. Name and address have flex 1 and so take what the star or
 * the two 42 wide buttons leave of their row.
 */
const stylesFor = makeStyles((pm) => ({
  picture: { width: '100%', height: pm(200), backgroundColor: colors.placeholder },
  row: { flexDirection: 'row', alignItems: 'center' },
  name: { ...font.heading(pm), flex: 1 },
  star: { padding: pm(gap.sm) },
  soft: font.small(pm, colors.textSecondary),
  address: {
    ...font.small(pm),
    flex: 1,
    paddingRight: pm(gap.md),
    borderRightWidth: 1,
    borderRightColor: colors.divider,
  },
  button: { width: pm(42), alignItems: 'center' },
}));

/**
 * The slug ends in qorstore_detail, the route whose uuid parameter is declared beside the store.
 */
export default definePage({
  slug: 'app_usedcar-qorstore_detail',
  title: '门店详情',
  workflowStoreOptionsFactory: profileStore,
  Layout,
});
