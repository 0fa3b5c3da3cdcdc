import { findRegion } from './findRegion.ts';

const MOBILE = /(?<!\d)(?:\+?86[ -]?)?(1[3-9]\d)[ -]?(\d{4})[ -]?(\d{4})(?!\d)/;
const CAPTIONED_PERSON = /(?:收货人|收件人|联系人|姓名)\s*[:：]\s*([^\s\d,，;；。]+)/;
const CAPTIONS =
  /(?:收货人|收件人|联系人|姓名|手机号?码?|(?:联系)?电话|联系方式|所在地区|(?:详细|收货|收件)?地址)\s*[:：]/g;
const SEPARATORS = /[\s,，;；。]+/;
const NAME = /^(?:\p{Script=Han}{2,4}|\p{Script=Han}+·[\p{Script=Han}·]+)$/u;
const PLACE_WORD = /\d|.[路街巷号楼栋幢室层村镇乡苑园门]|小区|大厦|大道|单元|广场|大学|学校|公司/;
/** A name that follows the house number without a gap. */
const TRAILING_NAME = /(?<=[\d号室楼])(?![号室楼栋层])\p{Script=Han}{2,3}$/u;

const isName = (piece: string) => NAME.test(piece) && !PLACE_WORD.test(piece);
const piecesOf = (text: string) => text.split(SEPARATORS).filter(Boolean);

/** The receiver stands before the address or after it; what follows the region at once is the street. */
function findPerson(before: string[], after: string[]): string {
  const trailing = after.at(-1)?.match(TRAILING_NAME)?.[0] ?? '';
  return before.find(isName) ?? after.slice(1).findLast(isName) ?? (isName(trailing) ? trailing : '');
}

/** Reads receiver, mobile number, region and street from a pasted text, in any order. What it lacks is empty. */
export function recogniseAddress(pasted: string) {
  const phonenum = MOBILE.exec(pasted)?.slice(1).join('') ?? '';
  const captioned = CAPTIONED_PERSON.exec(pasted)?.[1];
  const text = pasted.replace(MOBILE, ' ').replace(CAPTIONED_PERSON, ' ').replace(CAPTIONS, ' ');

  const region = findRegion(text);
  const before = piecesOf(region ? text.slice(0, region.start) : text);
  const after = region ? piecesOf(text.slice(region.end)) : [];
  const person = captioned ?? findPerson(before, after);
  const street = (region ? after : before.filter((piece) => PLACE_WORD.test(piece))).filter(
    (piece) => piece !== person,
  );
  const detail = street.join(' ');

  const [province, city, county] = region?.areas ?? [];
  return {
    province: province?.name ?? '',
    province_code: province?.code.padEnd(6, '0') ?? '',
    city: city?.name === '市辖区' ? province.name : (city?.name ?? ''),
    city_code: city?.code.padEnd(6, '0') ?? '',
    county: county?.name ?? '',
    county_code: county?.code ?? '',
    detail: person && !captioned && detail.endsWith(person) ? detail.slice(0, -person.length) : detail,
    person,
    phonenum,
  };
}
