/*
 * Defines the gallery's samples of small inputs. Each goes through sampleOf, which lets the type
 * checker compare every mode with the widget's props; the keys of modes become the captions.
 */
import { Checkbox } from '../../Checkbox';
import { ConfirmInput } from '../../ConfirmInput';
import { QuantityStepper } from '../../QuantityStepper';
import { RadioGroup } from '../../RadioGroup';
import { StarRating } from '../../StarRating';
import { ToggleSwitch } from '../../ToggleSwitch';
import { sampleOf } from '../sampleOf';

export const confirmInput = sampleOf(ConfirmInput, {
  title: '文本输入',
  kind: 'Zorbelc168610',
  modes: {
    文字: { value: '', placeholder: '请输入留言', type: 'text', confirmType: 'done' },
    数字: { value: '', placeholder: '请输入积分', type: 'number', confirmType: 'done' },
  },
});

/**
 * The first mode has no value, so its caption stays empty until the switch is first used.
 */
export const toggleSwitch = sampleOf(ToggleSwitch, {
  title: '开关',
  kind: 'Zorbelc168615',
  modes: {
    关: { accessibilityLabel: '接收通知', bgColor: '#CCCCCC', activeBgColor: '#FA232F' },
    开: { accessibilityLabel: '公开车辆', value: true, bgColor: '#CCCCCC', activeBgColor: '#FA232F' },
  },
});

const box = (body: string) => `<svg viewBox="0 0 512 512" xmlns="http://www.w3.org/2000/svg">${body}</svg>`;
/**
 * Both shapes are a disc of radius 224 with a part cut out by a path that runs the other way
 * round: a tick in the first, a circle of radius 184 in the second, which leaves a ring 40 units
 * wide.
 */
const pictures = {
  trueXml: box('<path d="M256 32a224 224 0 1 0 0 448 224 224 0 0 0 0-448Zm-36 330-98-98 34-34 64 64 136-136 34 34Z"/>'),
  falseXml: box(
    '<path d="M256 32a224 224 0 1 0 0 448 224 224 0 0 0 0-448Zm0 408a184 184 0 1 1 0-368 184 184 0 0 1 0 368Z"/>',
  ),
  fillColor: '#ff6600',
  imageWidth: '18',
  imageHeight: '18',
};

export const checkbox = sampleOf(Checkbox, {
  title: '勾选框',
  kind: 'Zorbelc182392',
  modes: {
    未选: { ...pictures, accessibilityLabel: '同意条款' },
    已选: { ...pictures, accessibilityLabel: '记住我', value: true },
  },
});

/**
 * The ids run from key_0 to key_3, so key_1 selects the second entry; the last name is long enough
 * to wrap. In the second mode the ids are the numbers 0 and 1, while the value is the text "1".
 */
export const radioGroup = sampleOf(RadioGroup<string | number>, {
  title: '单选组',
  kind: 'Zorbelc178989',
  modes: {
    门店面积: {
      value: 'key_1',
      range: [
        '100平米以下',
        '100-300平米',
        '300平米以上',
        '还没有门店，正在找合适的地方，或者打算先和别的经销商合用一处展厅',
      ].map((name, index) => ({ id: `key_${index}`, name })),
    },
    编号类型不同: { value: '1', range: ['甲', '乙'].map((name, id) => ({ id, name })) },
  },
});

export const starRating = sampleOf(StarRating, {
  title: '星级评分',
  kind: 'Zorbelc178512',
  modes: { 可评: { value: 3, size: 16 }, 半星: { value: 3.5, size: 12 }, 停用: { value: 4, disabled: true } },
});

const quantity = { step: 1, min: 1, max: 1000 };

/**
 * The second mode starts near the upper limit: 998 plus a step of 5 would be 1003, above the
 * maximum of 1000. Its step has to follow the spread to replace the shared one.
 */
export const quantityStepper = sampleOf(QuantityStepper, {
  title: '数量步进器',
  kind: 'Zorbelc168617',
  modes: {
    小号: { ...quantity, value: 1, size: 'small' },
    普通: { ...quantity, value: 998, step: 5 },
    不能键入: { ...quantity, value: 2, disabled: true },
  },
});
