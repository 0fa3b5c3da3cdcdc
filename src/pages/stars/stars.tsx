/*
 * Draws the member's favourites as a paged list of cards, with tabs by type above it. State and
 * actions come from the store; the layout binds each gesture to an action and passes the tapped
 * star along as event data. The cards use the store's own link lookup, so the arrow appears on
 * just those stars that a tap can open.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { View } from 'react-native';
import { definePage } from '../../runtime/definePage';
import { dateformat, qiniu } from '../../runtime/filters';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { Image } from '../../runtime/views';
import { AccentTabs, Amount, Card, Line, Page, PagedList } from '../common/views';
import { hrefOf, starsStore, type Star, type StarsProps } from './stars.store';

/**
 * Absent parts are left out one by one: no picture for a missing name or 'blank.png', no amount
 * for a missing or zero price. The date line appears for whatever is not typed as 'product', a
 * missing type included.
 */
function StarCard({ star, onClick }: { star: Star; onClick: () => void }) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  // The linked item can be missing. The empty object then leaves all three undefined, and the
  // title falls back to the star's own name.
  const { name, image, price } = star.data.item_uuid__toone?.data ?? {};
  return (
    <Card padding={gap.md} style={styles.card} onClick={onClick}>
      {image && image !== 'blank.png' ? <Image source={qiniu(image, 'e,160,160')} style={styles.picture} /> : null}
      <View style={styles.texts}>
        <Line text={name || star.data.name} lines={2} style={font.body(pm)} />
        {price ? <Amount value={price} /> : null}
        {star.data._item_type !== 'product' && (
          <Line
            text={`${t('收藏于')} ${dateformat(star.created, 'datetime') ?? ''}`}
            style={font.caption(pm, colors.textMuted)}
          />
        )}
      </View>
      <View style={styles.link}>{hrefOf(star) ? <ChevronRight size={pm(14)} color={colors.textMuted} /> : null}</View>
    </Card>
  );
}

/**
 * Tabs are drawn only when there is more than one to choose from. The page's own scrolling is off
 * because the list handles the pull and the end of the scroll itself.
 */
const Layout = ({ state, on }: StarsProps) => (
  <Page
    title="我的收藏"
    accent={colors.red}
    scrolls={false}
    top={
      state.tabs.length > 1 && (
        <AccentTabs tabs={state.tabs} value={state.activeTab} onChange={on('View13:onClick:refresh:activeTab')} />
      )
    }
  >
    <PagedList
      list={state}
      rowHeight={100}
      renderItem={({ item }) => <StarCard star={item} onClick={on('View7:onClick:clickItem:', { eventData: item })} />}
      empty="暂无相关收藏"
      onRetry={on('PagedList:onRetry:retry:')}
      onRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
      onEnd={on('ScrollView1:onScrollToLower:handleScrollToLower:')}
    />
  </Page>
);

/**
 * The texts take the width that the picture leaves, which pushes the arrow to the right edge; the
 * arrow then sits at the bottom of the card.
 */
const stylesFor = makeStyles((pm) => ({
  card: { flexDirection: 'row', gap: pm(gap.md) },
  picture: { width: pm(70), height: pm(70), borderRadius: pm(radius.small), backgroundColor: colors.placeholder },
  texts: { flex: 1, alignItems: 'flex-start', justifyContent: 'space-between', gap: pm(gap.xs) },
  link: { alignSelf: 'flex-end' },
}));

export default definePage({
  slug: 'app_usedcar-qorstar_list',
  title: '我的收藏',
  workflowStoreOptionsFactory: starsStore,
  Layout,
});
