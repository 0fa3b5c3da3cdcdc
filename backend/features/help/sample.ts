/*
 * Fills the help pages with articles and with feedback in each of its states. Feedback goes
 * through the same method that members call and the same answer function that staff use, at
 * moments set back in time, so the rows and messages come about as they would in use.
 */
import { mediaItem } from '../../sample/pictures.ts';
import type { Seeder } from '../../sample/seeder.ts';
import { answerFeedback } from './answerFeedback.ts';
import { sampleArticles } from './sampleArticles.ts';
import { articleTable, feedbackReasonTable, helpCategoryTable } from './tables.ts';

const reasons = ['功能异常', '体验建议', '车源信息', '订单与支付', '门店服务', '其他'];

/**
 * `as const` keeps the states literal, so that checking for a reply narrows them to the two that
 * answerFeedback accepts.
 */
const feedback = [
  { daysAgo: 26, reason: '功能异常', name: '切换城市后首页没有刷新，重新打开应用后已经好了。', state: 'closed' },
  {
    daysAgo: 12,
    reason: '车源信息',
    name: '这台红色 SUV 页面上写的里程和仪表盘照片对不上，麻烦核实一下。',
    views: ['dashboard', 'front', 'side'],
    state: 'done',
    reply: '感谢指正。经门店核实是录入有误，已按仪表盘的里程更正。',
  },
  {
    daysAgo: 4,
    reason: '门店服务',
    name: '提车时发现右后轮毂有一处划痕，检测报告里没有写到。',
    views: ['wheel'],
    state: 'doing',
    reply: '已转交门店，售后专员会在两个工作日内联系您安排修复。',
  },
  { daysAgo: 1, reason: '体验建议', name: '希望收藏的车降价时能收到提醒，不用每天进来看。', state: 'open' },
] as const;

function seedArticles(seeder: Seeder): void {
  Object.entries(sampleArticles).forEach(([name, articles], order) => {
    const { uuid } = seeder.add(helpCategoryTable, { name, order });
    Object.entries(articles).forEach(([title, description], place) =>
      seeder.add(articleTable, { name: title, description, order: place, help_category_uuid: uuid }),
    );
  });
}

function seedFeedback(seeder: Seeder): void {
  const { records, member } = seeder;
  // Each reason named in the feedback above must occur in the list, or the lookup gives undefined
  // and the submission is refused.
  const uuids = new Map(reasons.map((name, order) => [name, seeder.add(feedbackReasonTable, { name, order }).uuid]));
  for (const given of feedback) {
    // The view 'wheel' becomes car/suv-red-wheel-4-1.svg.
    const images = 'views' in given ? given.views.map((view) => mediaItem(`car/suv-red-${view}-4-1.svg`)) : [];
    const { object } = seeder.at(seeder.daysAgo(given.daysAgo, '10:24'), () =>
      member.run('qorhelp_feedback.submit_feedback', {
        name: given.name,
        images,
        feedback_reason_uuid: uuids.get(given.reason),
      }),
    );
    // Later on the same day, after the submission at 10:24. The entry that stays 'open' passes
    // through both checks untouched.
    seeder.at(seeder.daysAgo(given.daysAgo, '16:05'), () => {
      if (given.state === 'closed') member.run('qorhelp_feedback_web.user_mark_closed', { uuid: object.uuid });
      if ('reply' in given) answerFeedback(records, object.uuid, given.state, given.reply);
    });
  }
}

export function seedHelp(seeder: Seeder): void {
  seeder.at(seeder.daysAgo(60, '10:35'), () => seedArticles(seeder));
  seedFeedback(seeder);
}
