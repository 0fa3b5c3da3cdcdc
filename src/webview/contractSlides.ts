import { settings } from '../config/settings';
import type { ComponentSlide, Design, PageSlide } from './pageBundle';

/** Runs inside the web page, which gives it `vyk` and the design's files as modules. */
const storeScript = `
const storeOptions = require('my_store_vykapp_mobile').default;
const sampleItem = ${JSON.stringify(settings.sampleContract)};

const workflowStoreOptionsFactory = (vyk) => ({
  actions: {
    onCreateState: ({ state }) => Object.assign(state, { item: null }),
    onShow: ({ dispatch }) => dispatch('loadcontactitem', {}),
    async loadcontactitem({ commit }) {
      const result = await vyk.app.run('qorsigned_contract_item_web.detail', { uuid: vyk.query.uuid || sampleItem });
      if (result.status === 'error') {
        vyk.alert('提示', result.message || '操作错误(action5)');
        return {};
      }
      commit('setState', { 'state.item': result.object });
    },
  },
});

exports.default = vyk._buildBenchComponent({
  storeOptions,
  systemStoreOptions: [],
  workflowStoreOptions: workflowStoreOptionsFactory(vyk),
  extraComponents: {},
  computedModule: {},
  fixtureID: null,
});
`;

const design = (addressPath: string): Design => ({
  components: {
    ComNavBar1: {
      tag: 'ComNavBar',
      key: 'ComNavBar1',
      has_children: false,
      is_display: true,
      css_ctx: [
        { key: 'hiddenHeader', type: 'boolean', value: true },
        { key: 'hiddenStatusBar', type: 'boolean', value: false },
        { key: 'statusBarBackgroundColor', type: 'color', value: '#ffffff' },
        { key: 'headerBackgroundColor', type: 'color', value: '#ffffff' },
        { key: 'theme', type: 'text', value: 'default' },
        { key: 'title', type: 'text', value: '首页' },
      ],
    },
    ViewIf1: {
      tag: 'ViewIf',
      key: 'ViewIf1',
      has_children: true,
      is_display: true,
      css_ctx: [
        { key: 'mode', type: 'text', value: 'default' },
        { key: 'value', type: 'boolean', value: true },
      ],
      store: {
        actions: {},
        getters: { value: { type: 'state', value: addressPath } },
      },
    },
    WebView1: {
      tag: 'WebView',
      key: 'WebView1',
      has_children: false,
      is_display: true,
      css_ctx: [{ key: 'src', type: 'text', value: settings.helpUrl }],
      store: {
        actions: { onLoad: '', onError: '', onMessage: '' },
        getters: { src: { type: 'state', value: addressPath } },
      },
    },
    ScrollView1: { tag: 'ScrollView', key: 'ScrollView1', has_children: true, is_display: false, css_ctx: [] },
  },
  tree: [
    { id: 'ComNavBar1', nodes: [] },
    { id: 'ViewIf1', nodes: [{ id: 'WebView1', nodes: [] }] },
    { id: 'ScrollView1', nodes: [] },
  ],
  settings: {
    renderer: 'webview',
    appRenderer: 'webview',
    navigationStyle: 'custom',
    navigationBarTitleText: '页面',
    navigationBarBackgroundColor: '#ffffff',
    navigationBarTextStyle: 'black',
    backgroundColor: '#ffffff',
    disableScroll: false,
    enablePullDownRefresh: false,
    onReachBottomDistance: 50,
  },
});

interface ContractPage {
  page: string;
  name: string;
  template: number;
  key: string;
  styleId: string;
  /** Where in the page's state the address of the embedded document lies. */
  addressPath: string;
}

function contractSlide({ page, name, template, key, styleId, addressPath }: ContractPage): PageSlide {
  const zorbel = design(addressPath);
  const slide: ComponentSlide = {
    alias: name,
    name,
    key,
    id: template,
    template_id: template,
    type: String(template),
    randomid: styleId,
    class: [styleId],
    master_pagetemplate_id: 542954,
    master_dataset_id: 418508,
    master_papp_id: 492709,
    meta: { papp_slug: 'usedcar', papp_page_slug: page },
    style: { container: { maxWidth: '34.375rem', margin: '0 auto' }, root: { padding: '0rem' } },
    dependencies: [{ name: 'comnavbar', type: 'vykapp_plugin', version: '1.0.0' }],
    vykapp: { json: { ...zorbel.settings, navigationStyle: 'default', navigationBarTitleText: '小程序页面' } },
    zapp: {
      __build_js: { vykapp_mobile: storeScript },
      files: [
        {
          key: 'vykapp_mobile.bench',
          type: 'bench',
          value: {
            name: 'worbel',
            type: 'worbel',
            platform: 'vykapp',
            view: { store: 'my_store_vykapp_mobile' },
            zorbel,
          },
        },
        {
          key: 'vykapp_mobile.wxss',
          type: 'wxss',
          value: `.${styleId} view, .${styleId} image { box-sizing: border-box; }`,
        },
        {
          key: 'my_store_vykapp_mobile',
          type: 'js',
          value: 'exports.default = { state: {}, getters: {}, actions: {}, mutations: {} };',
        },
      ],
    },
  };
  const element = `component-${key}`;
  return {
    components: {
      [element]: { components: {}, slide, template: `<section id="${styleId}" class="${styleId}"></section>` },
    },
    components_layout: [{ key, 'z-index': 1 }],
    css: '',
    template: `<vykapp-slide-container><section class="s-vykvapp-slide"><${element}></${element}></section></vykapp-slide-container>`,
  };
}

/** The two pages that exist only as web pages. */
export const contractSlides: Record<string, PageSlide | undefined> = {
  'app_usedcar-qorsigned_contractdetail': contractSlide({
    page: 'qorsigned_contractdetail',
    name: '合同详情',
    template: 803636,
    key: 'c8036361',
    styleId: 'id_ee04c1c64063a1ee3fc4aab2',
    addressPath: 'item.data.url',
  }),
  'app_usedcar-qorsigned_contractwrite': contractSlide({
    page: 'qorsigned_contractwrite',
    name: '合同模板填写',
    template: 803634,
    key: 'c8036341',
    styleId: 'id_2f200f0c7bb9502220de0a13',
    addressPath: 'item.data.doctemplatefillurl',
  }),
};
