/*
 * Draws the message centre: a heading with a button that marks everything read, and below it a
 * card for each message. The cards hold no state of their own; the dot, the text and the time all
 * come from the record, so they change when messagesStore loads the list again. A tap hands the
 * whole message to clickItem, which needs its uuid, its link and its text.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { StyleSheet, View } from 'react-native';
import { definePage } from '../../runtime/definePage';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { ZorbelcText } from '../../runtime/views';
import { timeAgo } from '../common/languages/timeAgo';
import { Button, Card, Page, PagedList } from '../common/views';
import { messagesStore, textOf, type Message, type MessagesProps } from './messages.store';

/**
 * The whole card takes the tap; 查看详情 and the arrow at its foot have no handler of their own. The
 * kind is cut to one line, but the text is not, so long messages make taller cards.
 */
function MessageCard({ message, onClick }: { message: Message; onClick: () => void }) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  // A message without is_read counts as unread and gets the dot, and one without a kind keeps an
  // empty line in its place.
  const { _message_type_display: kind, is_read } = message.data;
  return (
    <Card style={styles.card} onClick={onClick}>
      <View style={styles.line}>
        <ZorbelcText numberOfLines={1} style={styles.kind}>
          {t(kind ?? '')}
        </ZorbelcText>
        {!is_read && <View accessibilityRole="image" accessibilityLabel={t('未读')} style={styles.dot} />}
      </View>
      <ZorbelcText style={styles.text}>{t(textOf(message))}</ZorbelcText>
      <View style={[styles.line, styles.foot]}>
        <ZorbelcText style={styles.time}>{timeAgo(message.created, t)}</ZorbelcText>
        <ZorbelcText style={styles.details}>{t('查看详情')}</ZorbelcText>
        <ChevronRight size={pm(12)} color={colors.textMuted} />
      </View>
    </Card>
  );
}

function Layout({ state, on, t, pm }: MessagesProps) {
  const styles = stylesFor(pm);
  // Handed to the list only when there are items, so an empty list shows neither the title nor a
  // button with nothing to mark.
  const heading = (
    <View style={[styles.line, styles.heading]}>
      <ZorbelcText accessibilityRole="header" style={styles.title}>
        {t('我的消息')}
      </ZorbelcText>
      <Button
        caption="一键已读"
        kind="outlined"
        size="small"
        height={22}
        fontSize={10}
        onClick={on('View21:onClick:readAll:')}
      />
    </View>
  );
  // The actions retry, handlePullRefresh and handleScrollToLower are not written out in
  // messagesStore; they come with the pagedList spread into it. Renaming one there breaks these
  // strings.
  return (
    <Page
      title="消息中心"
      accent={colors.redOrange}
      background={colors.pageLight}
      headerColor={colors.pageLight}
      scrolls={false}
    >
      <PagedList
        list={state}
        rowHeight={113.5}
        header={state.items.length > 0 ? heading : null}
        renderItem={({ item }) => (
          <MessageCard message={item} onClick={on('View7:onClick:clickItem:', { eventData: item })} />
        )}
        empty="暂无消息"
        onRetry={on('PagedList:onRetry:retry:')}
        onRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
        onEnd={on('ScrollView1:onScrollToLower:handleScrollToLower:')}
      />
    </Page>
  );
}

/**
 * In each row the part with flex: 1 takes the spare width and pushes the rest to the right edge:
 * the button beside the title, the dot beside the kind, and the details beside the time.
 */
const stylesFor = makeStyles((pm) => ({
  line: { flexDirection: 'row', alignItems: 'center' },
  heading: { paddingTop: pm(gap.md), paddingHorizontal: pm(gap.lg) },
  title: { ...font.largeBold(pm), flex: 1 },
  card: { boxShadow: '0 1px 6px rgba(0, 0, 0, 0.04)' },
  kind: { ...font.bodyBold(pm, colors.textStrong), flex: 1 },
  dot: { width: pm(6), height: pm(6), borderRadius: pm(3), backgroundColor: colors.redOrange },
  text: { ...font.caption(pm, colors.textSecondary), marginTop: pm(gap.xs), lineHeight: pm(17) },
  foot: {
    marginTop: pm(gap.md),
    paddingTop: pm(gap.sm),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.divider,
  },
  time: { ...font.tiny(pm, colors.textMuted), flex: 1 },
  details: font.tiny(pm, colors.textSecondary),
}));

export default definePage({
  slug: 'app_usedcar-qoruser_message',
  title: '消息中心',
  workflowStoreOptionsFactory: messagesStore,
  Layout,
});
