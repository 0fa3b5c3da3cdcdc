/*
 * Shows one help article, chosen by the `uuid` in the page's query. The store loads the record
 * into `item` through a loader that may take it from the list the user came from. The screen draws
 * the name, the rich text and the time of the last change from `item`, and passes `ready` and
 * `hasFailed` on to `Page`.
 */
import { definePage, type PageProps, type Styled } from '../../runtime/definePage';
import { dateformat } from '../../runtime/filters';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import type { PageProxy } from '../../runtime/proxy';
import { DisplayRichtext } from '../../runtime/richText/DisplayRichtext';
import { defineStore } from '../../runtime/store';
import { ZorbelcText } from '../../runtime/views';
import { existing, loadState, pageLoad, takeLocal, type LoadState } from '../common/behaviours';
import { Page } from '../common/views';
import { recordLoader } from './recordLoader';
import { articleSource, type Article } from './records';

declare global {
  interface RouteParams {
    qorhelp_helpdetail: { uuid: string };
  }
}

interface HelpArticleState extends LoadState {
  ready: boolean;
  item: Article | null;
}

const initialState: HelpArticleState = { ...loadState, ready: false, item: null };

function helpArticleStore(vyk: PageProxy<'qorhelp_helpdetail'>) {
  // Made once per store, because the loader counts its loads and accepts the list's copy only on
  // the first. Made inside `load`, it would start counting anew each time and could bring back an
  // outdated article.
  const loadItem = recordLoader(vyk, articleSource.method, () => takeLocal(vyk, articleSource.local));
  return defineStore(
    initialState,
    pageLoad<HelpArticleState>(vyk, {
      flag: 'ready',
      async load({ commit }) {
        const { uuid } = vyk.query;
        // Without a `uuid` the `&&` stops before `loadItem`, so nothing is requested and
        // `existing` gets the falsy value itself.
        commit('setState', { 'state.item': existing(uuid && (await loadItem(uuid))) });
      },
    }),
  );
}

type Props = PageProps<typeof helpArticleStore> & Styled<typeof createStyles>;

/**
 * `item` is null until a load has brought a record, so the body is drawn only when there is one.
 */
function HelpArticleScreen({ state: { item, ready, hasFailed }, styles, on, t, pm }: Props) {
  return (
    <Page
      title="问题详情"
      accent={colors.red}
      background={colors.white}
      isReady={ready}
      hasFailed={hasFailed}
      onRetry={on('Page:onRetry:retry:')}
      contentStyle={styles.content}
    >
      {item && (
        <>
          <ZorbelcText accessibilityRole="header" numberOfLines={1} style={styles.title}>
            {t(item.data.name ?? '')}
          </ZorbelcText>
          <DisplayRichtext value={t(item.data.description ?? '')} contentWidth={pm(300)} fontSize={pm(12)} />
          <ZorbelcText style={styles.updated}>
            {item.last_modified && `${t('更新于')} ${dateformat(item.last_modified, 'datetime')}`}
          </ZorbelcText>
        </>
      )}
    </Page>
  );
}

const createStyles = makeStyles((pm) => ({
  content: { paddingHorizontal: pm(gap.md), paddingTop: pm(gap.xl), gap: pm(gap.sm) },
  title: font.largeBold(pm),
  updated: font.tiny(pm, colors.textMuted),
}));

export default definePage({
  slug: 'app_usedcar-qorhelp_helpdetail',
  title: '问题详情',
  workflowStoreOptionsFactory: helpArticleStore,
  createStyles,
  Layout: HelpArticleScreen,
});
