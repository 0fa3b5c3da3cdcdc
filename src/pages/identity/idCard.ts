/*
 * Defines the identity card page from the shared document form. The first entry of a row must
 * equal the reply's key, as found values enter the form by name.
 */
import { definePage } from '../../runtime/definePage';
import { documentForm } from './documentForm';

export default definePage({
  slug: 'app_usedcar-qorbaidu_ocr_idcard',
  template: 842351,
  ...documentForm({
    title: '身份证识别',
    method: 'qorbaidu_ocr.idcard',
    sideKey: 'id_card_side',
    specimen: 'specimen/id',
    rows: [
      ['name', '姓名'],
      ['nation', '民族'],
      ['sex', '性别'],
      ['birth_date', '出生', 'date'],
      ['address', '住址'],
      ['idcard', '身份证号'],
      ['organize', '签发机关'],
      ['start_date', '签发日期', 'date'],
      ['end_date', '失效日期', 'date'],
    ],
  }),
});
