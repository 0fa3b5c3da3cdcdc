import type { KeyOf } from '../../records/index.ts';

/** The captions of a choice field in key order, for whoever offers or stores one by its caption. */
export const energyTypes = ['汽油', '柴油', '纯电动', '插电混动', '油电混动', '增程式'] as const;
export const carScales = ['微型车', '小型车', '紧凑型车', '中型车', '中大型车', 'SUV', 'MPV', '跑车', '皮卡'] as const;
export const gearboxes = ['手动', '自动', '双离合', '无级变速', '电动单速'] as const;
export const emissions = ['国四', '国五', '国六', '新能源'] as const;

/** The key under which a choice field with these captions stores one of them. */
export const keyOf = <Captions extends readonly string[]>(captions: Captions, caption: Captions[number]) =>
  `key_${captions.indexOf(caption)}` as KeyOf<Captions>;
