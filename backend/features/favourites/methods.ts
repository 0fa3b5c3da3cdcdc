import { refuse } from '../../methods/method.ts';
import type { ListKwargs, Methods } from '../../methods/method.ts';

const loginFirst = () => refuse('请先登录', { message_type: 'not_login' });

export const methods: Methods = {
  /** The caller's own favourites. Their status is the car's, which the favourite itself doesn't know. */
  'collect_vehicle_admin.list'({ filters = {}, limit, offset, order_by }: ListKwargs, { records, caller }) {
    const member = caller.member();
    const { data__car_status: status, ...rest } = filters;
    const own = member
      ? records.list('collect_vehicle', { filters: { ...rest, data__member_uuid: member.uuid }, order_by }).objects
      : [];
    const wanted = status ? own.filter(({ data }) => data.car_info_uuid__toone?.data.car_status === status) : own;
    const first = Number(offset) || 0;
    return {
      status: 'success',
      objects: wanted.slice(first, first + (Number(limit) || wanted.length)),
      meta: { offset: first, total_count: wanted.length },
    };
  },

  /** Keeping a car that is kept already changes nothing, so a double tap leaves one favourite. */
  'collect_vehicle_admin.create'({ formData }: { formData?: { car_info_uuid?: string } }, { records, caller }) {
    const member = caller.member();
    if (!member) return loginFirst();
    const car = records.get('car_info', String(formData?.car_info_uuid ?? ''));
    if (!car) return refuse('车辆不存在或已被删除');
    const pair = { car_info_uuid: car.uuid, member_uuid: member.uuid };
    const [kept] = records.list('collect_vehicle', {
      filters: { data__car_info_uuid: pair.car_info_uuid, data__member_uuid: pair.member_uuid },
      limit: 1,
    }).objects;
    return { status: 'success', object: kept ?? records.create('collect_vehicle', pair) };
  },
};
