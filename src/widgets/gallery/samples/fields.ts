/*
 * Defines the samples of labelled form rows. The shared row styles and texts are spread first, and
 * each mode adds its own label and value after them.
 */
import { DateField } from '../../DateField';
import { InputField, NumberField } from '../../InputField';
import { SwitchField } from '../../SwitchField';
import { sampleOf } from '../sampleOf';
import { row } from './rowStyles';

const hints = { placeholder: '请输入', placeholderTextColor: 'rgb(153, 153, 153)', previewPlaceholder: '无' };

/**
 * The last mode leaves out the row styles, to show the field with its own defaults.
 */
export const inputField = sampleOf(InputField, {
  title: '文字输入行',
  kind: 'Zorbelc182132',
  modes: {
    输入: { ...row, ...hints, mode: 'input', label: '姓名', value: '' },
    密码: { ...row, ...hints, mode: 'input', label: '密码', value: 'secret', password: true },
    预览: { ...row, ...hints, mode: 'preview', label: '手机号码', value: '13800138000' },
    空的预览: { ...row, ...hints, mode: 'preview', label: '手机号码', value: '' },
    没有样式: { ...hints, mode: 'input', label: '姓名', value: '' },
  },
});

/**
 * Zero is falsy yet a real number, so the preview is tried with it beside the placeholder for
 * empty values.
 */
export const numberField = sampleOf(NumberField, {
  title: '数字输入行',
  kind: 'Zorbelc182133',
  modes: {
    输入: { ...row, ...hints, mode: 'input', label: '里程', value: 3.2 },
    预览零: { ...row, ...hints, mode: 'preview', label: '过户次数', value: 0 },
  },
});

const answers = { trueText: '是', falseText: '否', previewPlaceholder: '无', bgColor: 'rgb(204, 204, 204)' };

/**
 * The two previews differ only in the value: false is an answer with its own text, a left out
 * value is none.
 */
export const switchField = sampleOf(SwitchField, {
  title: '开关行',
  kind: 'Zorbelc182136',
  modes: {
    输入: { ...row, ...answers, mode: 'input', label: '需要上门', value: true, activeBgColor: '#ff6600' },
    预览: { ...row, ...answers, mode: 'preview', label: '需要上门', value: false },
    没有值: { ...row, ...answers, mode: 'preview', label: '需要上门' },
  },
});

/**
 * Both modes limit the choice by start and end; only the empty one needs a placeholder.
 */
export const dateField = sampleOf(DateField, {
  title: '日期行',
  kind: 'Zorbelc182372',
  modes: {
    空: { ...row, label: '上牌日期', value: '', placeholder: '请选择', start: '1970-01-01', end: '2030-01-01' },
    已选: { ...row, label: '上牌日期', value: '2021-06-18', start: '1970-01-01', end: '2030-01-01' },
  },
});
