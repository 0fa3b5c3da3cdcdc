/*
 * Lets a signed-in user ask for the deletion of their own account. The checks run from the form's
 * own fields to a waiting request and then to what the account still holds, and the first that
 * fails gives the answer. A request that passes is stored as waiting; the account itself stays
 * untouched.
 */
import { arg, forMembers, type Methods } from '../../methods/index.ts';
import { refuse } from '../../records/index.ts';
import { checkPictures, picturesArg } from '../../uploads/checkPictures.ts';
import { obstacleToDeletion } from './obstacles.ts';
import { deletionReasonTable, deletionRequestTable } from './tables.ts';

export const methods = {
  'qorapplyd_web.submit_applydelete': forMembers(
    { name: arg.text, images: picturesArg, applydelete_reason_uuid: arg.uuid },
    ({ name, images, applydelete_reason_uuid }, { records, caller }) => {
      const siteuser_id = caller.siteuser.id;
      if (!name) return refuse('请填写描述');
      if (applydelete_reason_uuid && !records.get(deletionReasonTable, applydelete_reason_uuid)) {
        return refuse('注销原因不存在，请重新选择');
      }
      // Only a waiting request blocks. After a refusal the user may file again.
      if (records.find(deletionRequestTable, { siteuser_id, state: 'waiting' })) {
        return refuse('您已提交过注销申请，请等待管理员审核');
      }
      const obstacle = obstacleToDeletion(records, siteuser_id);
      if (obstacle) return refuse(obstacle);
      checkPictures(records, images);
      const request = { siteuser_id, name, image: images[0]?.value, images, applydelete_reason_uuid };
      return { status: 'success', object: records.create(deletionRequestTable, request) };
    },
  ),
} satisfies Methods;
