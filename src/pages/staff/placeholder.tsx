import { colors, gap, makeStyles } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { defineStore } from '../../runtime/store';
import { ZorbelcText } from '../../runtime/views';
import { Page } from '../common/views';

function PlaceholderScreen() {
  const { t, pm } = usePage();
  return (
    <Page title="首页" background={colors.white}>
      <ZorbelcText numberOfLines={1} style={stylesFor(pm).text}>
        {t('这是一个文本组件')}
      </ZorbelcText>
    </Page>
  );
}

/** The store and the screen of a page that has its address, and no design yet. */
export const placeholder = { workflowStoreOptionsFactory: () => defineStore({}, {}), Layout: PlaceholderScreen };

const stylesFor = makeStyles((pm) => ({
  text: { margin: pm(gap.md), maxWidth: pm(100), fontSize: pm(12), lineHeight: pm(24), color: colors.text },
}));
