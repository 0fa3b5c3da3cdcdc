/*
 * Draws the help centre: a row of tools, a bar of category tabs and the articles of the selected
 * category. Taps are bound by strings that name a store action, some with the tapped record as
 * `eventData`. The store answers by changing `categorys`, `activeCategory` and `items`, from which
 * the tabs and rows are drawn again.
 */
import Flag from 'lucide-react-native/icons/flag';
import Headset from 'lucide-react-native/icons/headset';
import MessageSquareText from 'lucide-react-native/icons/message-square-text';
import PencilLine from 'lucide-react-native/icons/pencil-line';
import { View } from 'react-native';
import { definePage, type Styled } from '../../runtime/definePage';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { ZorbelcScrollView, ZorbelcText, ZorbelcView } from '../../runtime/views';
import { Card, FailedNotice, MenuRow, Page, settingsLook } from '../common/views';
import { helpCentreStore, type HelpCentreProps } from './helpCentre.store';

type Props = HelpCentreProps & Styled<typeof createStyles>;

/**
 * Each `action` must be the name of a store action, since it is put into the `onClick` string, and
 * must be unique, since it is also the React key. `as const` keeps the literal types, which lets
 * `tool.module` index `qormods`.
 */
const tools = [
  { caption: '反馈意见', icon: PencilLine, action: 'gotoFeedback' },
  { caption: '联系客服', icon: Headset, action: 'gotoCustomer' },
  { caption: '我的举报', icon: Flag, action: 'gotoComplaint', module: 'qorcomplaint' },
  { caption: '我的反馈', icon: MessageSquareText, action: 'gotoFeedbackList' },
] as const;

/**
 * A tool without a `module` is always shown; one with it waits for its flag. While `qormods` is
 * still `{}`, three of the four tools appear, and the complaints one joins them only if
 * `qorcomplaint` turns out true.
 */
function Tools({ state, styles, on, t, pm }: Props) {
  return (
    <View style={styles.tools}>
      {tools
        .filter((tool) => !('module' in tool) || state.qormods[tool.module])
        .map(({ caption, icon: Picture, action }) => (
          <ZorbelcView
            key={action}
            viewStyle={styles.tool}
            hoverStyle={styles.pressed}
            onClick={on(`Tool:onClick:${action}:`)}
          >
            <View style={styles.badge}>
              <Picture size={pm(16)} color={colors.textStrong} />
            </View>
            <ZorbelcText numberOfLines={1} style={styles.toolCaption}>
              {t(caption)}
            </ZorbelcText>
          </ZorbelcView>
        ))}
    </View>
  );
}

function CategoryBar({ state, styles, on, t }: Props) {
  return (
    <View accessibilityRole="tablist">
      <ZorbelcScrollView scrollX showScrollbar={false} style={styles.bar} contentContainerStyle={styles.categories}>
        {state.categorys.map((category) => {
          // Compared by id, not by object: after a reload `categorys` holds new objects while
          // `activeCategory` may for a moment still be the old one.
          const isSelected = category.id === state.activeCategory?.id;
          return (
            <ZorbelcView
              key={category.id}
              accessibilityRole="tab"
              aria-selected={isSelected}
              viewStyle={styles.category}
              onClick={on('Category:onClick:handleChangeTab:', { eventData: category })}
            >
              <ZorbelcText numberOfLines={1} style={isSelected ? styles.selectedName : styles.name}>
                {t(category.data.name ?? '')}
              </ZorbelcText>
              {isSelected && <View style={styles.mark} />}
            </ZorbelcView>
          );
        })}
      </ZorbelcScrollView>
    </View>
  );
}

/**
 * The failure notice needs both a failure and an empty list, so rows that are already there stay
 * visible when a refresh fails. A category without articles shows neither rows nor a notice.
 */
function HelpCentreScreen(props: Props) {
  const { state, on } = props;
  return (
    <Page title="帮助与反馈" {...settingsLook}>
      <Card title="常用工具">
        <Tools {...props} />
      </Card>
      <Card title="帮助文档" titleGap={0}>
        {state.categorys.length > 0 && <CategoryBar {...props} />}
        {state.items.map((article) => (
          <MenuRow
            key={article.id}
            caption={article.data.name ?? ''}
            height={40}
            fontSize={12}
            onClick={on('Article:onClick:clickItem:', { eventData: article })}
          />
        ))}
        {state.hasFailed && state.items.length === 0 && <FailedNotice onRetry={on('Articles:onRetry:retry:')} />}
      </Card>
    </Page>
  );
}

/**
 * `mark` is positioned absolutely so that underlining a tab does not shift its name, and its width
 * equals the tab's `minWidth`. The badge is 35 wide, so a radius of 18, just over half, makes it a
 * circle.
 */
const createStyles = makeStyles((pm) => ({
  tools: { flexDirection: 'row', marginTop: pm(gap.xs) },
  tool: { flex: 1, alignItems: 'center', gap: pm(gap.xs) },
  pressed: { opacity: 0.8 },
  badge: {
    width: pm(35),
    height: pm(35),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: pm(18),
    backgroundColor: colors.field,
  },
  toolCaption: font.caption(pm, colors.textSoft),
  bar: { flexGrow: 0, marginBottom: pm(gap.xs) },
  categories: { gap: pm(gap.xxl) },
  category: { minWidth: pm(45), height: pm(36), alignItems: 'center', justifyContent: 'center' },
  name: font.caption(pm, colors.textMuted),
  selectedName: font.small(pm, colors.black),
  mark: { position: 'absolute', bottom: pm(2), width: pm(45), height: pm(2), backgroundColor: colors.red },
}));

export default definePage({
  slug: 'app_usedcar-qorhelp_helpcenter',
  title: '帮助与反馈',
  workflowStoreOptionsFactory: helpCentreStore,
  createStyles,
  Layout: HelpCentreScreen,
});
