/*
 * Holds the state and actions of the page that lists a member's sale requests by tab. A show, a
 * pull or a retry runs 获取登录用户信息, which lets the shared tabbed list load and then decides whether
 * there is a list to show or an empty page. The buttons of a card end in actions built by
 * `confirmed`, which asks first, calls one backend method and reloads the list, or by `open`,
 * which goes to a page with the request's uuid. The views bind to the returned names through event
 * strings, so a name has to change in both places.
 */
import type { PageProps } from '../../runtime/definePage';
import type { MethodName } from '../../runtime/backendNames';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent, type StoreContext } from '../../runtime/store';
import { onceAtATime, pullRefresh, tabbedList, tabbedState, write, type TabbedState } from '../common/behaviours';
import type { Sale } from '../common/cars/saleRecords';

interface Filters {
  data__member_uuid: string | null;
  data__sale_car_status: string;
}

interface GarageState extends TabbedState<Sale, Filters> {
  /** The last show or pull found that there is a list to show, and not the empty page. */
  show: boolean;
}

type Context = StoreContext<GarageState>;
type SaleTap = BoundEvent<{ eventData: Sale }>;

const tabs = [
  { id: '', name: '全部' },
  { id: 'key_0', name: '待审核' },
  { id: 'key_1', name: '审核中' },
  { id: 'key_2', name: '审核成功' },
  { id: 'key_3', name: '审核失败' },
];

const initialState: GarageState = {
  ...tabbedState<Sale, Filters>(tabs, { data__member_uuid: null, data__sale_car_status: '' }),
  show: false,
};

export function garageStore(vyk: DarurVykProxy) {
  const list = tabbedList(vyk, {
    method: 'sale_car_admin.list',
    ownedBy: ({ uuid }) => ({ data__member_uuid: uuid }),
  });

  async function 获取登录用户信息(context: Context): Promise<void> {
    await list.onShow(context);
    // Read only now, after the await: values taken earlier would be those of the list before this
    // load.
    const { items, formData, isWaiting } = context.state;
    // A tab's tap has overtaken this load: that its cards have not come yet does not mean that there are none.
    if (isWaiting) return;
    // An empty tab for one status keeps the list up, so that the member can still reach the other
    // tabs. No requests under 全部 gives false and the empty page; none under 审核失败 gives true.
    context.commit('setState', { 'state.show': items.length > 0 || formData.data__sale_car_status !== '' });
  }

  /** A step that is asked about first; `verb` begins the words for how it went. */
  const confirmed = (
    confirm: string,
    verb: '取消' | '申请' | '发布',
    method: MethodName,
    kwargs: (sale: Sale) => Record<string, unknown>,
  ) =>
    onceAtATime((context: Context, { context: { eventData: sale } }: SaleTap) =>
      write(vyk, {
        confirm,
        send: () => vyk.app.run(method, kwargs(sale)),
        fallback: `${verb}失败！`,
        success: `${verb}成功`,
        reload: () => list.loadItems(context),
      }),
    );

  // Builds the arguments for changing the linked car's listing, not the sale request. A sale whose
  // linked record has id 7 gives `listingIn('key_4')` the result { id: 7, formData: { car_status:
  // 'key_4' } }. Withdrawing sets key_4 and 再次发布 sets key_1 again.
  const listingIn =
    (car_status: string) =>
    ({ data }: Sale) => ({ id: data.car_info_uuid__toone?.id, formData: { car_status } });

  const open =
    (page: 'edit_order' | 'payment_page' | 'sale_car_order_detail') =>
    (_context: Context, { context: { eventData: sale } }: SaleTap) =>
      vyk.app.goToPappUrl(page, { uuid: sale.uuid }, { redirectTo: false });

  return defineStore(initialState, {
    onShow: 获取登录用户信息,
    获取登录用户信息,
    获取用户卖车记录: list.loadItems,
    handlePullRefresh: pullRefresh(获取登录用户信息, { pause: 0 }),
    handleScrollToLower: list.handleScrollToLower,

    取消出售: confirmed('是否确定取消出售？', '取消', 'sale_car_admin.delete', ({ id }) => ({ id })),
    申请退款: confirmed('是否确定申请退款？', '申请', 'sale_car_admin.update', ({ id }) => ({
      id,
      formData: { apply_refund: true },
    })),
    '已推送车源库的车辆-取消出售': confirmed(
      '车辆正在售卖中，是否确定取消出售？',
      '取消',
      'car_info_admin.update',
      listingIn('key_4'),
    ),
    再次发布: confirmed('是否确定再次发布？', '发布', 'car_info_admin.update', listingIn('key_1')),

    编辑: open('edit_order'),
    去支付: open('payment_page'),
    clickItem: open('sale_car_order_detail'),

    // `eventData2` is passed on as the car's uuid. The button of the empty page gives no such
    // value, hence the default.
    topage: (_context, { context }: BoundEvent<{ eventData: 'car_detail' | 'page6'; eventData2?: string }>) =>
      vyk.app.goToPappUrl(context.eventData, { car_uuid: context.eventData2 ?? '' }, { redirectTo: false }),
  });
}

export type GarageProps = PageProps<typeof garageStore>;
