/*
 * Defines the vehicle licence page from the shared document form, with its own method, side key,
 * samples and rows. The rows are drawn in this order, and their field names must equal the reply's
 * keys. The dates are plain inputs here, yet their recognised values are still cut to the day,
 * because that goes by the "_date" in the name.
 */
import { definePage } from '../../runtime/definePage';
import { documentForm } from './documentForm';

export default definePage({
  slug: 'app_usedcar-qorbaidu_ocr_vehicle',
  template: 842352,
  ...documentForm({
    title: '行驶证识别',
    method: 'qorbaidu_ocr.vehicle_license',
    sideKey: 'vehicle_license_side',
    specimen: 'specimen/vehicle',
    rows: [
      ['license_no', '号牌号码'],
      ['car_type', '车辆类型'],
      ['owner', '所有人'],
      ['address', '住址'],
      ['use_character', '使用性质'],
      ['brand_model', '品牌型号'],
      ['vin', '车辆识别代号'],
      ['engine_no', '发动机号码'],
      ['register_date', '注册日期'],
      ['issue_date', '发证日期'],
      ['issue_unit', '发证单位'],
      ['total_mass', '总质量'],
      ['curb_weight', '整备质量'],
      ['overall_size', '外廓尺寸'],
      ['fuel_type', '燃油类型'],
      ['inspect_record', '检验记录'],
      ['certificate_no', '证芯编号'],
      ['manned_count', '核定载人数'],
      ['file_no', '档案编号'],
    ],
  }),
});
