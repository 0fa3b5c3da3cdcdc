/*
 * Draws a column of buttons, one for each pair in `tools`, and lets a tap run the store action
 * that the pair names. The layout reads no state: `geoToolsStore` supplies the handlers, and the
 * labels are there for the reader alone.
 */
import { definePage } from '../../runtime/definePage';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { ZorbelcView } from '../../runtime/views';
import { Line, Page } from '../common/views';
import { geoToolsStore } from './geoTools.store';

/**
 * The first of a pair is put into the handler string, so `ip` becomes `View:onClick:ip:`. It must
 * match an action of the store, and it serves as the React key, so it must be unique.
 */
const tools = [
  ['distance', '距离计算(旧版)'],
  ['distance_matrix', '距离计算(新版)'],
  ['gcoder', '逆地址解析(坐标转位置)'],
  ['gcoder_verbose', '逆地址解析复杂(坐标转位置)'],
  ['geocoder', ' 地址解析(地址转坐标)'],
  ['ip', 'IP定位'],
  ['region', '行政区划搜索 id'],
  ['region_keyword', '行政区划搜索 keyword'],
  ['translate', ' 坐标转换'],
] as const;

const createStyles = makeStyles((pm) => ({
  page: { padding: pm(gap.xl), gap: pm(gap.md) },
  tool: { padding: pm(gap.lg), borderWidth: 1, borderColor: colors.pageGrey, borderRadius: pm(radius.small) },
  pressed: { backgroundColor: colors.pageLight },
  label: { ...font.body(pm), textAlign: 'center' },
}));

/** A developer's page: the answers go to the log. */
export default definePage({
  slug: 'app_usedcar-qorlbs_tencent_qzapi',
  title: 'qzapi',
  workflowStoreOptionsFactory: geoToolsStore,
  createStyles,
  Layout: ({ styles, on }) => (
    <Page title="qzapi" background={colors.white} contentStyle={styles.page}>
      {tools.map(([action, label]) => (
        <ZorbelcView
          key={action}
          viewStyle={styles.tool}
          hoverStyle={styles.pressed}
          onClick={on(`View:onClick:${action}:`)}
        >
          <Line text={label} style={styles.label} />
        </ZorbelcView>
      ))}
    </Page>
  ),
});
