/*
 * Shows a text field and, beneath it, the suggestions for its text. Input goes to `handleChange`,
 * which looks the text up after a pause, and the items return through the state. A tap hands the
 * whole item to `clickItem`, which puts its title into the field.
 */
import { View } from 'react-native';
import { definePage } from '../../runtime/definePage';
import { formatByTemplate } from '../../runtime/filters';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { ZorbelcInput, ZorbelcText, ZorbelcView } from '../../runtime/views';
import { Line, Page } from '../common/views';
import { MAP_ACCENT } from './mapAccent';
import { suggestionsStore } from './suggestions.store';

/**
 * An ordinary string, not a template literal: `formatByTemplate` fills the names in after `t` has
 * translated the pattern. Province A, city B and district C give "A-B-C".
 */
const AREA = '${t1}-${t2}-${t3}';

/**
 * `input` has a white border from the start, so `filled` changes its colour without moving the
 * text. `following` draws a divider above a row and is left off the first.
 */
const createStyles = makeStyles((pm) => ({
  page: { padding: pm(gap.xl), gap: pm(gap.xs) },
  input: {
    height: pm(40),
    paddingHorizontal: pm(gap.lg),
    borderWidth: 1,
    borderColor: colors.white,
    borderRadius: pm(radius.small),
    backgroundColor: colors.white,
    fontSize: pm(13),
  },
  filled: { borderColor: MAP_ACCENT },
  list: { paddingHorizontal: pm(gap.lg), borderRadius: pm(radius.small), backgroundColor: colors.white },
  row: { paddingVertical: pm(gap.sm) },
  following: { borderTopWidth: 1, borderTopColor: colors.divider },
  firstLine: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.md) },
  title: { ...font.body(pm), flex: 1 },
  note: font.caption(pm, colors.textMuted),
}));

export default definePage({
  slug: 'app_usedcar-qorlbs_tencent_suggestion',
  title: '关键词输入提示',
  workflowStoreOptionsFactory: suggestionsStore,
  createStyles,
  // The keyword is tested as well as the items, because the store keeps the last items when the
  // field is emptied. Both tests are comparisons that yield booleans; a bare `items.length` of 0
  // would be rendered as text outside a text element, which React Native doesn't allow.
  Layout: ({ state: { ready, keyword, items }, styles, on, t }) => (
    <Page title="关键词输入提示" background={colors.pageGrey} isReady={ready} contentStyle={styles.page}>
      <ZorbelcInput
        value={keyword}
        placeholder={t('输入地点名称')}
        style={[styles.input, keyword !== '' && styles.filled]}
        onChange={on('NativeInput1:onChange:handleChange:')}
      />
      {keyword !== '' && items.length > 0 && (
        <View style={styles.list}>
          {items.map((item, index) => (
            <ZorbelcView
              key={item.id}
              viewStyle={[styles.row, index > 0 && styles.following]}
              onClick={on('View5:onClick:clickItem:', { eventData: item })}
            >
              <View style={styles.firstLine}>
                <Line text={item.title} style={styles.title} />
                <ZorbelcText style={styles.note}>{item._distance}</ZorbelcText>
              </View>
              <ZorbelcText style={styles.note}>
                {formatByTemplate(t(AREA), { t1: item.province, t2: item.city, t3: item.district })}
              </ZorbelcText>
            </ZorbelcView>
          ))}
        </View>
      )}
    </Page>
  ),
});
