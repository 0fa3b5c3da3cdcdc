import type { Filters } from '../../runtime/backendNames';
import type { PageProxy } from '../../runtime/proxy';
import type { StoreContext } from '../../runtime/store';
import { newestOnly } from '../common/behaviours';
import type { Vehicle, VehicleData } from '../common/cars/saleRecords';
import { findRecord, requireMember, type Member } from '../common/records';

declare global {
  interface RouteParams {
    /** `uuid` is the car that was chosen in the list of cars. */
    page6: { uuid: string; car_uuid: string };
    page3: { uuid: string; pageName: string };
  }
}

export interface OwnCarState {
  member: Member | null;
  myCar: Vehicle | null;
}

type Context = StoreContext<OwnCarState>;

/** How the tab and the sale form find the member, and the car on offer: the chosen one while it `stillCounts`. */
export function ownCarActions(
  vyk: PageProxy<'page3'> | PageProxy<'page6'>,
  stillCounts: (chosen: Vehicle) => boolean = () => true,
) {
  const findCar = (filters: Filters) => findRecord<VehicleData>(vyk, 'user_vehicle_admin.list', filters);

  async function findOfferedCar(member: Member): Promise<Vehicle | null> {
    const { uuid } = vyk.query;
    const chosen = uuid ? await findCar({ uuid }) : null;
    return chosen && stillCounts(chosen) ? chosen : findCar({ data__mark: true, data__member_uuid: member.uuid });
  }

  return {
    获取登录用户信息: newestOnly(async ({ commit }: Context) => {
      const member = await requireMember(vyk);
      commit('setState', { 'state.member': member });
      return member !== null;
    }),

    查询我的车辆: newestOnly(async ({ state, commit }: Context) => {
      commit('setState', { 'state.myCar': state.member && (await findOfferedCar(state.member)) });
    }),
  };
}
