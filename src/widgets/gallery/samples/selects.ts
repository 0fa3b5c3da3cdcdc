/*
 * Builds gallery samples for five widgets that let a user choose something, from a region to a
 * date with its time. Each export hands a widget to sampleOf with a title, a kind and named modes,
 * where a mode is one set of props. Props that several modes share sit in constants that are
 * spread first, so a key written later in a mode wins over the shared one.
 */
import { ChoiceSelect } from '../../ChoiceSelect';
import { DateTimeField } from '../../DateTimeField';
import { LabelledSelector } from '../../LabelledSelector';
import { RegionPicker } from '../../region/RegionPicker';
import { RemoteSelect } from '../../RemoteSelect';
import { sampleOf } from '../sampleOf';
import { row } from './rowStyles';

const hints = { placeholder: '请选择', previewPlaceholder: '无' };

const region = {
  type: 'qregion' as const,
  adcode: '330106',
  address: '浙江省杭州市西湖区',
  summary: '浙江省杭州市西湖区',
};

export const regionPicker = sampleOf(RegionPicker, {
  title: '地区选择',
  kind: 'Zorbelc180981',
  modes: {
    空: { ...row, label: '所在地区', value: null, placeholder: '选择地区' },
    已选: { ...row, label: '上牌城市', value: region },
  },
});

const brands = {
  ...row,
  ...hints,
  label: '品牌名称',
  ccodeAction: 'brand_admin.list?papp_slug=usedcar' as const,
  maxLimit: 200,
  objLabelKey: 'name',
  objValueKey: 'uuid',
};

/**
 * The last mode relies on the order of its keys: its undefined ccodeAction comes after the spread
 * and so replaces the shared action.
 */
export const remoteSelect = sampleOf(RemoteSelect, {
  title: '远程选择',
  kind: 'Zorbelc182588',
  modes: {
    输入: { ...brands, mode: 'input', value: null },
    预览: { ...brands, mode: 'preview', value: null },
    空列表: { ...brands, mode: 'input', value: null, ccodeAction: undefined },
  },
});

/**
 * The index becomes the key: key_0 is 轿车, key_1 is SUV and key_2 is 跑车. The modes below choose by
 * these strings, so another order of names changes what they select.
 */
const choices = ['轿车', 'SUV', '跑车'].map((name, index) => ({ key: `key_${index}`, name }));

export const choiceSelect = sampleOf(ChoiceSelect, {
  title: '选项选择',
  kind: 'Zorbelc184009',
  modes: {
    输入: { ...row, ...hints, mode: 'input', label: '类别', value: 'key_1', choices },
    预览: { ...row, ...hints, mode: 'preview', label: '类别', value: 'key_2', choices },
    没有选项: { ...row, ...hints, mode: 'input', label: '类别', value: '', choices: [] },
  },
});

export const labelledSelector = sampleOf(LabelledSelector, {
  title: '条目选择',
  kind: 'Zorbelc182135',
  modes: {
    性别: {
      ...row,
      label: '性别',
      value: 'female',
      placeholder: '选择性别',
      range: [
        { label: '选择性别', value: 'default' },
        { label: '男', value: 'male' },
        { label: '女', value: 'female' },
      ],
    },
  },
});

const bounds = { start: '1970-01-01', end: '2030-01-01', gapWidth: 10 };

export const dateTimeField = sampleOf(DateTimeField, {
  title: '日期时间',
  kind: 'Zorbelc182374',
  modes: {
    空: { ...row, ...hints, ...bounds, mode: 'input', label: '送达时间', value: '' },
    已选: { ...row, ...hints, ...bounds, mode: 'input', label: '首次上牌', value: '2021-06-18T08:30:00.000000' },
    预览: { ...row, ...hints, ...bounds, mode: 'preview', label: '首次上牌', value: '2021-06-18T08:30:00.000000' },
  },
});
