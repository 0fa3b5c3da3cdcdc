/*
 * Draws the shopping cart page and sends the user's taps to the cart store as named events. Layout
 * chooses from the state between a login notice, an empty notice and one card per group, and adds
 * the bottom bar with the total once there are groups. GroupCard puts a group's promotions above
 * its lines, and LinkRow is the row shared by the cards and the promotion popup. No data is
 * changed here: `on` is called while rendering and returns the handler, and the effect of a tap
 * comes back as new state.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { definePage } from '../../runtime/definePage';
import { colors, font, gap, makeStyles, redGradient } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { ZorbelcModal, ZorbelcView } from '../../runtime/views';
import { linesIn, type CartGroup, type CartPromotion } from '../common/checkout/cartRecords';
import { Tag } from '../common/products/Tag';
import { Amount, BottomBar, Button, Card, EmptyNotice, Line, Page } from '../common/views';
import { cartStore, isAllSelect, type CartProps } from './cart.store';
import { CartLineRow } from './CartLineRow';
import { SelectMark } from './SelectMark';

/**
 * The summary is read through optional steps, so a promotion without item data hands Tag undefined
 * instead of throwing.
 */
const PromotionTag = ({ data }: CartPromotion) => <Tag text={data?.promotion_item?.data?.summary} />;

/**
 * The children come first, then the text, whose flex of 1 takes the spare width and pushes the
 * link and its arrow to the right edge. The whole row is one tap target.
 */
function LinkRow({
  text,
  link,
  onClick,
  children,
}: {
  text?: string;
  link: string;
  onClick: () => void;
  children?: ReactNode;
}) {
  const { pm } = usePage();
  const styles = stylesFor(pm);
  return (
    <ZorbelcView viewStyle={styles.link} onClick={onClick}>
      {children}
      <Line text={text} style={styles.linkText} />
      <Line text={link} style={font.caption(pm, colors.red)} />
      <ChevronRight size={pm(12)} color={colors.red} />
    </ZorbelcView>
  );
}

function GroupCard({ group, state, on }: { group: CartGroup } & Pick<CartProps, 'state' | 'on'>) {
  const styles = stylesFor(usePage().pm);
  // A group named 'default' shows no promotions even if it carries some. The fallback to an empty
  // array also covers a missing list, so the length checks below need no null test.
  const promotions = (group.groupName !== 'default' && group.promotions) || [];
  // Undefined when there are no promotions, so it may be used only behind the check for a length
  // of 1.
  const [first] = promotions;
  // One promotion gets a full row, and its tap carries that promotion. Two or more become separate
  // tags, each with its own promotion as event data, plus a link that sends the whole array for
  // the popup. `linesIn` takes a list of groups, hence the single group wrapped in an array.
  return (
    <Card padding={gap.md} style={styles.group}>
      {promotions.length === 1 && (
        <LinkRow
          text={first._display_summary}
          link="去凑单"
          onClick={on('View103:onClick:clickPromotion:', { eventData: first })}
        >
          <PromotionTag {...first} />
        </LinkRow>
      )}
      {promotions.length > 1 && (
        <View style={styles.link}>
          {promotions.map((promotion) => (
            <ZorbelcView key={promotion.id} onClick={on('View101:onClick:clickPromotion:', { eventData: promotion })}>
              <PromotionTag {...promotion} />
            </ZorbelcView>
          ))}
          <View style={styles.wide}>
            <LinkRow link="查看" onClick={on('View99:onClick:openPromotionPop:', { eventData: promotions })} />
          </View>
        </View>
      )}
      {linesIn([group]).map((line) => (
        <CartLineRow key={line.id} line={line} state={state} on={on} />
      ))}
    </Card>
  );
}

function Layout({ state, on, pm }: CartProps) {
  const styles = stylesFor(pm);
  // Only null counts as signed out.
  const isLoggedIn = state.siteuser !== null;
  // Null when signed out and undefined while there is no cart data. An empty array therefore means
  // one thing only: a signed-in user whose cart has no groups.
  const groups = isLoggedIn ? state.cartData?.groupItems : null;
  const total = (
    <View style={styles.total}>
      <SelectMark
        isChecked={isAllSelect(state)}
        label="全选"
        showsLabel
        onClick={on('View75:onClick:toggleAllSelect:')}
      />
      <Amount caption="总计：" value={state.cartData?.totalPrice} />
    </View>
  );
  // `groups?.length === 0` is false for null and undefined, so the empty notice stays away while
  // signed out or before the cart data is there. `Boolean` turns a length of 0 into false;
  // otherwise the number itself would be passed on as `bottom`.
  return (
    <Page
      title="购物车"
      accent={colors.red}
      background={colors.pageLight}
      isReady={state.isLoad}
      hasFailed={state.hasFailed}
      hasGaps={Boolean(state.hasFailed)}
      onRetry={on('Page:onRetry:retry:')}
      isRefreshing={state.triggerRefresh}
      onRefresh={on('ScrollView1:onRefresherRefresh:refresh:')}
      bottom={
        Boolean(groups?.length) && (
          <BottomBar edge="shadow" height={45} start={total}>
            <Button
              caption="去结算"
              color={redGradient}
              width={84}
              height={35}
              fontSize={13}
              onClick={on('View74:onClick:clickSubmit:')}
            />
          </BottomBar>
        )
      }
    >
      {!isLoggedIn && (
        <EmptyNotice text="您尚未登录，点击前往登录">
          <Button caption="点击登录" width={120} height={35} onClick={on('View2:onClick:login:')} />
        </EmptyNotice>
      )}
      {groups?.length === 0 && <EmptyNotice text="购物车空空如也" />}
      {groups?.map((group) => (
        <GroupCard key={group.id} group={group} state={state} on={on} />
      ))}
      <ZorbelcModal
        value={state.showPromotion}
        rootStyle={styles.centred}
        onValueChange={on('Modal1:onValueChange:closePromotionPop:')}
      >
        <Card margin={gap.xxl}>
          {state.promotionItems.map((promotion) => (
            <LinkRow
              key={promotion.id}
              text={promotion._display_name}
              link="去凑单"
              onClick={on('View107:onClick:clickPromotion:', { eventData: promotion })}
            >
              <PromotionTag {...promotion} />
            </LinkRow>
          ))}
        </Card>
      </ZorbelcModal>
    </Page>
  );
}

/**
 * Declared below the components that use it, which works because they call it only when they
 * render, after the module has been evaluated.
 */
const stylesFor = makeStyles((pm) => ({
  group: { paddingVertical: pm(2) },
  link: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.xs), height: pm(34) },
  linkText: { ...font.caption(pm, colors.textStrong), flex: 1 },
  wide: { flex: 1 },
  total: { flexDirection: 'row', alignItems: 'center' },
  centred: { justifyContent: 'center' },
}));

export default definePage({
  slug: 'app_usedcar-qorprod_cart',
  title: '购物车',
  workflowStoreOptionsFactory: cartStore,
  Layout,
});
