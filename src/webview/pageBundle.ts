import { appConfigBase } from '../config/appConfig';
import { contractSlides } from './contractSlides';

/** A property of a designer component: its fixed value, unless a getter of the same name gives another. */
interface DesignProperty {
  key: string;
  type: string;
  value?: unknown;
}

export interface DesignComponent {
  tag: 'ComNavBar' | 'ViewIf' | 'WebView' | 'ScrollView';
  key: string;
  is_display: boolean;
  has_children: boolean;
  css_ctx: DesignProperty[];
  store?: {
    actions?: Record<string, string>;
    /** "state" names a path of the page's state, "constant" holds an expression over it. */
    getters?: Record<string, { type: 'state' | 'constant'; value: string }>;
  };
}

export interface DesignNode {
  id: string;
  nodes: DesignNode[];
}

export interface Design {
  components: Record<string, DesignComponent>;
  tree: DesignNode[];
  settings: Record<string, unknown>;
}

export interface DesignFile {
  key: string;
  type: string;
  /** The text of a script or a style sheet; the file of type "bench" holds the design. */
  value: string | { zorbel: Design; [field: string]: unknown };
}

export interface ComponentSlide {
  alias: string;
  name: string;
  key: string;
  id: number;
  template_id: number;
  type: string;
  randomid: string;
  class: string[];
  master_pagetemplate_id: number;
  master_dataset_id: number;
  master_papp_id: number;
  meta: { papp_slug: string; papp_page_slug: string };
  style: { container: Record<string, string>; root: Record<string, string> };
  dependencies: { name: string; type: string; version: string }[];
  /** The page's settings in its mini-program form. */
  vykapp: { json: Design['settings'] };
  zapp: { __build_js: { vykapp_mobile: string }; files: DesignFile[] };
}

export interface PageSlide {
  components: Record<string, { components: object; slide: ComponentSlide; template: string }>;
  components_layout: { key: string; 'z-index': number }[];
  css: string;
  template: string;
}

export interface PageBundle {
  slides: Record<string, PageSlide | undefined>;
  version: number;
}

/** What a page with a screen of its own has in place of a web design. */
const stub: PageSlide = { components: {}, components_layout: [], css: '', template: '<div></div>' };

export const PAGE_BUNDLE: PageBundle = {
  slides: Object.fromEntries(appConfigBase.pages.map((slug) => [slug, contractSlides[slug] ?? stub])),
  version: 2,
};
