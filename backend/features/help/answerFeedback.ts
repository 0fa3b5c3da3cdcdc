import { notFound, type Records } from '../../records/index.ts';
import { sendMessage } from '../messages/sendMessage.ts';
import { feedbackTable } from './tables.ts';

/** The company's side: replies to a feedback, and says whether the matter is settled. */
export function answerFeedback(records: Records, uuid: string, state: 'doing' | 'done', reply: string) {
  const feedback = records.get(feedbackTable, uuid);
  if (!feedback) throw notFound();
  sendMessage(records, feedback.data.siteuser_id, {
    name: '您的反馈有新回复',
    description: `您的反馈有新回复：${reply}`,
    vykhref: `app_usedcar-qorhelp_feedbackdetail?uuid=${uuid}`,
  });
  return records.update(feedbackTable, feedback, { state, reply });
}
