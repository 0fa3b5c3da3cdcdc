import { Platform } from 'react-native';
import { BASE_TEMPLATE } from './baseTemplate';
import { blocksFiles } from './page/scripts.generated';
import { PAGE_BUNDLE } from './pageBundle';

/** Text that may stand between quotes in a script of a page: nothing in it can end the quotes or the script. */
export const encodeForScript = (text: string) => encodeURIComponent(text).replaceAll("'", '%27');

/** Fills a placeholder's first occurrence. The function keeps "$&" and the like in the text as they are. */
export const fillPlaceholder = (html: string, name: string, text: string) => html.replace(`@${name}@`, () => text);

/** Web views of Android 7 and older lack some of what the pages' script calls. */
export const needScriptPolyfill = () => Platform.OS === 'android' && Number(Platform.Version) < 26;

const runtimeScript = () =>
  `${needScriptPolyfill() ? blocksFiles.page_vykapp_polyfill : ''};${blocksFiles.page_vykapp}`;

/** The document of one web page, which gets its own design and nobody else's. */
export function buildPage(slug = 'default-home'): { html: string; js: string } {
  const bundle = encodeForScript(JSON.stringify({ ...PAGE_BUNDLE, slides: { [slug]: PAGE_BUNDLE.slides[slug] } }));
  let html = fillPlaceholder(BASE_TEMPLATE, 'platform_html_class', 'darur-android');
  html = fillPlaceholder(
    html,
    'page_bundle_script',
    `window.PAGE_BUNDLE = JSON.parse(decodeURIComponent('${bundle}'));`,
  );
  html = fillPlaceholder(html, 'vykapp_debug_script', '');
  return { html: `${html}<script>${runtimeScript()}</script>`, js: '\n      true;\n    ' };
}
