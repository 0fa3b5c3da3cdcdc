/*
 * Opens the terms, sharing, feedback and help pages, with a visit for each form their content can
 * take.
 */
import type { Sample, Visits } from '../visit.ts';

const feedbackIn =
  (state: string) =>
  ({ first, me }: Sample) => ({ uuid: first('qorhelp_feedback', { siteuser_id: me, state }).uuid });

/**
 * Articles are found by title, so the titles below must match the sample data to the letter.
 */
const article =
  (name: string) =>
  ({ first }: Sample) => ({ uuid: first('qorhelp_article', { name }).uuid });

export default {
  'app_usedcar-qorterms_detail': { params: { type: 'service' } },
  'app_usedcar-qorshare_share': { params: { title: '一手车主的红色 SUV，全程门店保养，支持分期' } },
  'app_usedcar-qorhelp_feedbackdetail': [
    { name: 'open', params: feedbackIn('open') },
    { name: 'done', params: feedbackIn('done') },
  ],
  'app_usedcar-qorhelp_helpdetail': [
    { name: 'html', params: article('如何预约看车？') },
    { name: 'editor', params: article('分期购车需要哪些材料？') },
  ],
} satisfies Visits;
