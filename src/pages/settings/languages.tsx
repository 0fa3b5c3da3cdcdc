/*
 * Lists the languages and switches to the tapped one. The store keeps only the current key, read
 * through getLang when the page shows and again after a switch, and the row with that key is
 * marked as chosen. The Tibetan row is drawn by a component of its own, which sets TibetanName
 * between two pieces of text.
 */
import { View } from 'react-native';
import { definePage, type PageProps } from '../../runtime/definePage';
import { colors, font } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent } from '../../runtime/store';
import { ZorbelcText } from '../../runtime/views';
import { TIBETAN_NAME, TibetanName } from '../common/languages/TibetanName';
import { switchLanguage } from '../common/languages/switchLanguage';
import { Menu, MenuRow, Page } from '../common/views';

/** The keys are those of the backend's tables, where "bur" is Tibetan. */
const LANG_CODE_CHOICES = [
  { key: 'zh-cn', mixName: '中文' },
  { key: 'cht', mixName: '繁体中文' },
  { key: 'en-us', mixName: '英文(English)' },
  { key: 'ja-jp', mixName: '日文(日本語)' },
  { key: 'ko-kr', mixName: '韩文(한국어)' },
  { key: 'ru-ru', mixName: '俄文(Русский)' },
  { key: 'de', mixName: '德语(Deutsch)' },
  { key: 'fra', mixName: '法语(Français)' },
  { key: 'it-it', mixName: '意大利文(Italiano)' },
  { key: 'spa', mixName: '西班牙语(Español)' },
  { key: 'ara', mixName: '阿拉伯语(العربية)' },
  { key: 'th', mixName: '泰语(ภาษาไทย)' },
  { key: 'vie', mixName: '越南语(Tiếng Việt)' },
  { key: 'bur', mixName: '藏语(བོད་ཡིག)' },
];

/** "藏语(བོད་ཡིག)" as the other rows' captions look, in any language. */
function TibetanCaption({ text }: { text: string }) {
  const { pm } = usePage();
  const style = font.body(pm, colors.textStrong);
  // Splitting at the name leaves what stands around it, here "藏语(" and ")". If a translation lacks
  // the name, the whole text lands in before and after is undefined, so the drawn name simply
  // follows the text.
  const [before, after] = text.split(TIBETAN_NAME);
  return (
    <View style={{ flexDirection: 'row' }}>
      <ZorbelcText style={style}>{before}</ZorbelcText>
      <TibetanName height={pm(20)} color={colors.textStrong} />
      <ZorbelcText style={style}>{after}</ZorbelcText>
    </View>
  );
}

function languagesStore(vyk: DarurVykProxy) {
  const switchTo = switchLanguage(vyk);
  return defineStore(
    { lang: '' },
    {
      onShow: ({ dispatch }) => dispatch('initLang'),
      // An event of its own, because both the show and a finished switch need this read.
      initLang: ({ commit }) => commit('setState', { 'state.lang': vyk.getLang('zh-cn') }),

      // The event data is the key of the tapped row. The mark does not move until the switch has
      // ended, and if that throws, the language is not read again and the old mark stays.
      async changeLang(context, event: BoundEvent<{ eventData: string }>) {
        await switchTo(context, event);
        // Read anew, as a later tap may have overtaken this one.
        await context.dispatch('initLang');
      },
    },
  );
}

function LanguagesScreen({ state, on, t }: PageProps<typeof languagesStore>) {
  // Every row gets its plain caption, and only 'bur' a drawn one besides. Its text is translated
  // here, since TibetanCaption splits what it is given and does not translate.
  return (
    <Page title="选择语言" accent={colors.red} background={colors.white}>
      <Menu top={0} margin={0}>
        {LANG_CODE_CHOICES.map(({ key, mixName }) => (
          <MenuRow
            key={key}
            caption={mixName}
            drawnCaption={key === 'bur' ? <TibetanCaption text={t(mixName)} /> : undefined}
            height={40}
            isChosen={key === state.lang}
            onClick={on('View2:onClick:changeLang:', { eventData: key })}
          />
        ))}
      </Menu>
    </Page>
  );
}

/**
 * The account menu and the general settings both link here by the part of the slug after the
 * hyphen.
 */
export default definePage({
  slug: 'app_usedcar-qorsts_lang',
  title: '选择语言',
  workflowStoreOptionsFactory: languagesStore,
  Layout: LanguagesScreen,
});
