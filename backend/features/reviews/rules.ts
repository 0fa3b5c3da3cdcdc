import { defineRules } from '../../records/index.ts';
import { reviewTable } from './tables.ts';

function classOf(score: number) {
  if (score === 3) return 'mid';
  return score > 3 ? 'good' : 'bad';
}

export const reviewRules = defineRules(reviewTable, {
  compute: ({ data: { score, images } }) => ({
    score_type: score === null ? null : classOf(score),
    is_images: images.length > 0,
  }),
  // Only staff come this way: a reply is signed by whoever writes it.
  beforeWrite: ({ before }, { caller }) => (before ? {} : { siteuser_id: caller.siteuser?.id }),
});
