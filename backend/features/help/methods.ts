/*
 * Lets members send feedback, list their own and close it again. Each method runs through
 * forMembers, and the caller's siteuser id is what ties a row to its writer.
 */
import { arg, forMembers, listArgs, type Methods } from '../../methods/index.ts';
import { refuse } from '../../records/index.ts';
import { checkPictures, picturesArg } from '../../uploads/checkPictures.ts';
import { feedbackReasonTable, feedbackTable } from './tables.ts';

export const methods = {
  'qorhelp_feedback.submit_feedback': forMembers(
    { name: arg.text, images: picturesArg, feedback_reason_uuid: arg.uuid },
    ({ name, images, feedback_reason_uuid }, { records, caller }) => {
      const reason = records.get(feedbackReasonTable, feedback_reason_uuid);
      if (!reason) return refuse('请选择反馈类型');
      if (!name) return refuse('请填写详细描述');
      // Has to come before the create, so that bad pictures leave no row behind.
      checkPictures(records, images);
      // State and reply are left to the table's defaults. The first picture doubles as the cover;
      // without pictures its value is undefined.
      const object = records.create(feedbackTable, {
        siteuser_id: caller.siteuser.id,
        name,
        image: images[0]?.value,
        images,
        feedback_reason_uuid: reason.uuid,
      });
      return { status: 'success', object };
    },
  ),

  'qorhelp_feedback_web.list_my': forMembers(listArgs, (kwargs, { generic, caller }) =>
    generic.list(feedbackTable, kwargs, { siteuser_id: caller.siteuser.id }),
  ),

  'qorhelp_feedback_web.user_mark_closed': forMembers({ uuid: arg.uuid }, ({ uuid }, { records, generic }) => {
    const feedback = generic.own(feedbackTable, uuid);
    // Once staff have answered, the state is 'doing' or 'done' and the writer can no longer close
    // it.
    if (feedback.data.state !== 'open') return refuse('当前状态的反馈不能关闭');
    return { status: 'success', object: records.update(feedbackTable, feedback, { state: 'closed' }) };
  }),
} satisfies Methods;
