/*
 * Answers the recognition calls for identity cards, vehicle licences and business licences with
 * fixed values. Each method picks an entry of `specimens` by document and, where there are two, by
 * side, and hands it to `recognise`. That function checks that the address belongs to an uploaded
 * image, sets the date of the image's removal and returns the entry unchanged.
 */
import { z } from 'zod';
import { later, minutes } from '../../clock.ts';
import { arg, forAll, type Methods } from '../../methods/index.ts';
import { Refused, type Records } from '../../records/index.ts';
import { fileTable } from '../../uploads/fileStore.ts';
import { creditCheckDigit, idCheckDigit } from './checkDigits.ts';

// No text is read from a picture: each side of a document answers the values of its specimen.

const [ID_DIGITS, CODE_LETTERS] = ['54010219900318000', '91540100MA0000000'];
const address = '拉萨市城关区示例路 1 号';

/**
 * The check digits are computed, so they stay right when the leading digits change. Digits 7 to 14
 * of the identity number repeat `birth_date` (19900318), so the two must be changed together.
 */
export const specimens = {
  idcard: {
    front: {
      name: '张示例',
      nation: '藏',
      sex: '女',
      birth_date: '1990-03-18T00:00:00',
      address,
      idcard: ID_DIGITS + idCheckDigit(ID_DIGITS),
    },
    back: { organize: '示例市公安局', start_date: '2019-05-20T00:00:00', end_date: '2029-05-20T00:00:00' },
  },
  vehicle_license: {
    front: {
      license_no: '藏A·00000',
      car_type: '小型轿车',
      owner: '张示例',
      address,
      use_character: '非营运',
      brand_model: '示例牌 SL7200',
      vin: 'LSL00000000000001',
      engine_no: 'SL200001',
      register_date: '2021-06-08T00:00:00',
      issue_date: '2021-06-09T00:00:00',
      issue_unit: '示例市车辆管理所',
    },
    back: {
      total_mass: '1980kg',
      curb_weight: '1520kg',
      overall_size: '4780×1835×1460mm',
      fuel_type: '汽油',
      inspect_record: '检验有效期至2027年06月',
      certificate_no: '5400000000001',
      manned_count: '5人',
      file_no: '540100000001',
    },
  },
  business_license: {
    unit_name: '示例汽车服务有限公司',
    creditno: CODE_LETTERS + creditCheckDigit(CODE_LETTERS),
    legal_person: '张示例',
  },
};

/** The page promises to keep nothing. Until then, it still shows the picture. */
const pictureStays = minutes(50);

/** The address is only looked up among this backend's uploads, never fetched. */
function recognise(records: Records, root: string, url: string, resData: object) {
  // The slash at the end belongs to the prefix, so that the rest of the address is the bare key:
  // `<root>/media/a.jpg` gives `a.jpg`. An address with another beginning is not looked up at all.
  const media = `${root}/media/`;
  const file = url.startsWith(media) ? records.find(fileTable, { key: url.slice(media.length) }) : null;
  // One refusal covers an address from elsewhere, a key without a file, a file without a type and
  // a file that is no image. It comes before the update, so a refused call changes nothing.
  if (!file?.data.mimeType?.startsWith('image/')) throw new Refused('未能识别该图片，请重新上传');
  // Another reading does not prolong its stay.
  records.update(fileTable, file, { removal_date: file.data.removal_date ?? later(pictureStays) });
  return { status: 'success', resData };
}

/**
 * The values are the very keys of the two-sided specimens, so a side that passes always finds its
 * entry.
 */
const side = z.enum(['front', 'back']);

export const recognition = {
  'qorbaidu_ocr.idcard': forAll({ url: arg.text, id_card_side: side }, ({ url, id_card_side }, { records, root }) =>
    recognise(records, root, url, specimens.idcard[id_card_side]),
  ),
  'qorbaidu_ocr.vehicle_license': forAll(
    { url: arg.text, vehicle_license_side: side },
    ({ url, vehicle_license_side }, { records, root }) =>
      recognise(records, root, url, specimens.vehicle_license[vehicle_license_side]),
  ),
  'qorbaidu_ocr.business_license': forAll({ url: arg.text }, ({ url }, { records, root }) =>
    recognise(records, root, url, specimens.business_license),
  ),
} satisfies Methods;
