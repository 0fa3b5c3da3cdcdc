import { choice, defineTable, float, published, text } from '../../records/index.ts';

export const templateTable = defineTable('qorshare', {
  fields: {
    name: text(),
    /** The thumbnail. */
    image: text(),
    design: choice({ sunrise: '暖阳', night: '夜色', paper: '素白' }, { default: 'sunrise' }),
    order: float({ default: 0 }),
  },
  ...published,
});

/** The page asks for its poster at every show, and the same drawing is made into a file only once. */
export const posterTable = defineTable('qorshare_poster', {
  fields: { hash: text({ required: true }), key: text({ required: true }) },
  indexed: ['hash'],
});
