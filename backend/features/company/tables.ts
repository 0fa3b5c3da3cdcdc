import { bool, choice, defineTable, pictures, published, text } from '../../records/index.ts';

export const guaranteeTable = defineTable('app_guarantee', {
  fields: { name: text(), remark: text(), img1: text(), img2: text() },
  ...published,
});

export const advertisementTable = defineTable('advertisement', {
  fields: {
    name: text(),
    type: choice(['驾校', '物流', '分期购车', '合伙人招募']),
    img_files: pictures(),
    body_img: text(),
    body_text: text(),
    is_show: bool(),
    address: text(),
    position: text(),
    mobile: text(),
  },
  ...published,
});

export const questionTable = defineTable('questions_answers', {
  fields: { name: text(), answer: text() },
  ...published,
});

export const companyConfigTable = defineTable('global_config', {
  fields: { name: text(), mobile: text() },
  ...published,
});
