/*
 * Defines the samples of custom forms and of the SKU selector. The editable and the read-only form
 * share one form definition, so their rows can be compared.
 */
import { OrderForm } from '../../form/OrderForm';
import { ReadOnlyForm } from '../../form/ReadOnlyForm';
import { SkuSelector } from '../../SkuSelector';
import { sampleOf } from '../sampleOf';
import { row } from './rowStyles';

const choices = ['上午', '下午', '晚上'].map((name, index) => ({ key: `choice${index + 1}`, name }));
/**
 * The order here is the order of the rows. Each type is also its field's key, so a type can occur
 * only once, and the answers below use the same keys.
 */
const types = {
  text: '称呼',
  number: '人数',
  bool: '需要发票',
  image: '驾驶证',
  images: '其他照片',
  select: '时段',
  checkbox: '都可以的时段',
  datetime: '到店时间',
  price: '预付款',
};
const form = { fields: Object.entries(types).map(([type, label]) => ({ key: type, type, label, choices })) };

const look = {
  ...row,
  placeholder: '请输入',
  bgColor: 'rgb(204, 204, 204)',
  activeBgColor: 'rgb(20, 158, 255)',
  fillColor: 'rgb(33, 150, 243)',
  imageWidth: 13,
  imageHeight: 13,
  gapWidth: 10,
};

export const orderForm = sampleOf(OrderForm, {
  title: '自定义表单',
  kind: 'Zorbelc184016',
  modes: { 填写: { ...look, form, value: {} } },
});

/**
 * 0 and false are answers, so they show as "0" and "否", not as the placeholder. The ticked keys
 * are out of order on purpose: they are shown as 上午, 晚上.
 */
const answers = {
  text: '李女士',
  number: 0,
  bool: false,
  image: 'store/dealer-3.svg',
  images: [1, 2].map((index) => ({ value: `store/dealer-${index}.svg` })),
  select: 'choice2',
  checkbox: ['choice3', 'choice1'],
  datetime: '2023-01-01T00:00:00.000000',
  price: 12345,
};

export const readOnlyForm = sampleOf(ReadOnlyForm, {
  title: '只读表单',
  kind: 'Zorbelc182638',
  modes: {
    有答案: { ...row, form, formData: answers, placeholder: '无' },
    没有答案: { ...row, form, placeholder: '无' },
  },
});

/**
 * The colour comes before the size, as in the properties below; white and S give the key white_S.
 */
const sku = (colour: string, size: string, active: boolean) => ({
  key: `${colour}_${size}`,
  property_keys: [colour, size],
  config: { active },
});
/**
 * Covers three cases: combinations that are active, white in M that exists but is inactive, and
 * size L that has no entry at all.
 */
const property = {
  type: 'property',
  properties: [
    {
      key: 'colour',
      name: '颜色',
      values: [
        { key: 'white', value: '珍珠白', image: 'store/dealer-1.svg' },
        { key: 'grey', value: '星空灰（哑光车衣，含两年质保与一次免费重贴，到店安装需预约）' },
      ],
    },
    { key: 'size', name: '尺码', values: ['S', 'M', 'L'].map((key) => ({ key, value: key })) },
  ],
  sku: [sku('white', 'S', true), sku('white', 'M', false), sku('grey', 'S', true), sku('grey', 'M', true)],
};

export const skuSelector = sampleOf(SkuSelector, {
  title: '规格选择',
  kind: 'Zorbelc177445',
  modes: { 不可取消: { property, cancel: false }, 可取消: { property, cancel: true } },
});
