/** Never run: the type check reads it, and fails when the app expects of the backend what that lacks. */
import type { RefundType as BackendRefundType } from '../../backend/features/afterSales/kinds.ts';
import type { FieldOf, TableName } from '../../backend/features/names.ts';
import type { OfferedCode } from '../../backend/features/orders/kinds.ts';
import type { Channel } from '../../backend/payments/channels.ts';
import type { Message } from './account/messages.store';
import type { RefundData, RefundType } from './afterSales/refundRecords';
import type { AgreementData } from './agreements/agreements.store';
import type { Benefit, Card, CardConfig, GrowthRule, LevelData, Product as LevelProduct } from './cards/cardRecords';
import type { GrowthRecord } from './cards/growthHistory.store';
import type { CarOrderData } from './carOrders/carOrder';
import type { Reservation } from './carOrders/viewings/reservations.store';
import type { AddressData } from './common/addresses/address';
import type { CarTechnicalData } from './common/cars/carRecords';
import type { Favourite } from './common/cars/favourites';
import type { SaleData, VehicleData } from './common/cars/saleRecords';
import type { CartLineData, CheckoutConfig } from './common/checkout/cartRecords';
import type { CouponData, CouponTerms } from './common/coupons/coupon';
import type { TitleData } from './common/invoices/title';
import type { OrderData, OrderLineData, ParcelData, PayableData } from './common/orders/orderRecords';
import type { PaymentApp } from './common/orders/payment/paymentApps';
import type { PaymentMethodData } from './common/orders/payment/paymentMethods';
import type { CodeWithStep } from './common/orders/payment/paymentSteps';
import type { MerchantCategoryData, MerchantData } from './common/products/merchant';
import type { MemberBenefit, ProductData } from './common/products/product';
import type { MemberAccount, MemberData } from './common/records';
import type { CarData } from './common/records/records';
import type { ReviewData } from './common/reviews/review';
import type { Activity } from './coupons/activity';
import type { Entry, FlashEvent } from './flashSales/flashList.store';
import type { ArticleData, FeedbackData } from './help/records';
import type { Visit } from './history/history.store';
import type { Ad } from './home/adBlock.store';
import type { InvoiceData } from './invoices/invoice';
import type { AdvertisementData } from './offers/advertisement';
import type { Application } from './partners/application.store';
import type { HistoryEntry } from './points/checkIn.store';
import type { CommissionData } from './promoters/lists/commission';
import type { SubUser } from './promoters/lists/subUsers.store';
import type { WithdrawalData } from './promoters/withdrawal/withdrawal';
import type { ReviewTag } from './reviews/records';
import type { Star } from './stars/stars.store';
import type { TopUp } from './wallet/topUp.store';

/** Left out are the fields that a method or the phone adds, and those of modules that the local backend lacks. */
interface Records {
  /**
   * Each key is a backend table and each value the app's type for that table's fields. Only the
   * names of the fields are compared, through keyof, so a field whose value has another type on
   * the backend isn't noticed. Optional fields are checked like required ones.
   */
  advertisement: AdvertisementData;
  /**
   * Visit is a whole record with its fields under data, so it is indexed; types that describe the
   * fields themselves are entered as they are.
   */
  browse_records: Visit['data'];
  car_detail_info: CarTechnicalData;
  car_info: CarData;
  /**
   * Going by keyof, this leaves out whatever PayableData declares, so a field added there needs no
   * change here.
   */
  car_order: Omit<CarOrderData, keyof PayableData>;
  collect_vehicle: Favourite['data'];
  partner_list: Application;
  qoraddress_address: AddressData;
  qorads: Ad['data'];
  qorcard_benefit: Benefit['data'];
  qorcard_card: Card['data'];
  qorcard_config: CardConfig['data'];
  qorcard_growth: GrowthRecord['data'];
  qorcard_growth_rule: GrowthRule['data'];
  qorcard_level: LevelData;
  qorcard_level_product: LevelProduct['data'];
  qorcharge_product: TopUp['data'];
  qorcheckin_history: HistoryEntry['data'];
  qorcoupon_activity: Activity['data'];
  qorcoupon_coupon: CouponTerms;
  qorcoupon_item: CouponData;
  qorexp_delivery: ParcelData;
  qorhelp_article: ArticleData;
  qorhelp_feedback: FeedbackData;
  qorkill_event: FlashEvent['data'];
  qorkill_event_product: Entry['data'];
  /**
   * Left in, these two would pass only if the order table had the fields store_staff_uuid and
   * booking_item_uuid, since Lacks accepts a "__toone" name by the field in front of it.
   */
  qororder_order: Omit<OrderData, 'store_staff_uuid__toone' | 'booking_item_uuid__toone'>;
  qororder_orderitem: OrderLineData;
  /**
   * Without the Omit, composeList would be held against the table's fields, as it has no leading
   * underscore to exempt it.
   */
  qororder_payment: Omit<PaymentMethodData, 'composeList'>;
  qororder_refund: RefundData;
  qorpiao_item: InvoiceData;
  qorprod_cartitem: Omit<CartLineData, 'product_price' | 'is_property' | 'sku'>;
  qorprod_checkout_config: CheckoutConfig['data'];
  qorprod_member_benefit: MemberBenefit['data'];
  qorprod_product: ProductData;
  qorpsp_child: SubUser['data'];
  qorpsp_commission: CommissionData;
  /**
   * The captions are tied to their fields: _withdraw_type_display passes because the table has
   * withdraw_type, and _state_display because it has state. If the backend renamed state, both
   * state and state_display would be reported for this table.
   */
  qorpsp_withdraw: WithdrawalData;
  qorreview_review: ReviewData;
  qorreview_tag: ReviewTag['data'];
  qorstar_star: Star['data'];
  qorstore_category: MerchantCategoryData;
  qorstore_store: Omit<MerchantData, 'score' | 'isSoonEnd' | 'soonEndTip'>;
  qorterms_terms: AgreementData;
  qoruser_member: MemberData;
  qoruser_message: Message['data'];
  receipt: TitleData;
  reservation_record: Reservation['data'];
  sale_car: SaleData;
  /**
   * MemberAccount holds its id on the same level as the fields, so the id is taken out before the
   * comparison.
   */
  siteuser: Omit<MemberAccount, 'id'>;
  user_vehicle: VehicleData;
}

/** A record is answered with the records that it names or that name it, its captions, and fields that begin with "_". */
type Lacks<Name extends TableName, Field> = Field extends
  FieldOf<Name> | `${FieldOf<Name>}__${'toone' | 'manytomany'}` | `_${FieldOf<Name>}_display`
  ? never
  : Field extends `tomany__${infer Other extends TableName}__${infer Relation}`
    ? Exclude<Relation, FieldOf<Other>>
    : Field extends `_${infer Own}`
      ? Extract<Own, `${string}_display`>
      : Field;

/**
 * Indexing the mapped type by all its keys joins the results into one union. A table with no gaps
 * adds nothing to it, because a template literal around never is itself never.
 */
type Lacking = {
  /**
   * If the app expected a field foo that advertisement lacked, the result would be
   * "advertisement.foo". Lacks takes only a TableName, so a key above that names no backend table
   * is an error here as well. The intersection with string is needed because keyof may also yield
   * numbers and symbols, and a symbol can't go into a template.
   */
  [Name in keyof Records]: `${Name}.${Lacks<Name, keyof Records[Name]> & string}`;
}[keyof Records];

/**
 * The tuples compare the union as a whole. With nothing lacking the type is true and the
 * assignment holds; otherwise it is a message, true can't be assigned to it, and the compiler's
 * error names the field.
 */
export const nothingIsLacking: [Lacking] extends [never] ? true : `The backend has no ${Lacking}` = true;

/** A payment app that only one side knows can be chosen, and not be paid with. */
type KnownToOne = Exclude<Channel, PaymentApp> | Exclude<PaymentApp, Channel>;
/**
 * KnownToOne excludes in both directions, so an app added only to the backend's channels fails the
 * check just as one added only to PaymentApp does.
 */
export const bothSidesKnowAllPaymentApps: [KnownToOne] extends [never] ? true : `${KnownToOne} is unknown to one side` =
  true;

/**
 * One Exclude alone would miss half of the differences: it drops what both sides share, but says
 * nothing of kinds that only the second side has.
 */
type UnknownRefund = Exclude<BackendRefundType, RefundType> | Exclude<RefundType, BackendRefundType>;
export const bothSidesKnowAllRefunds: [UnknownRefund] extends [never]
  ? true
  : `${UnknownRefund} is unknown to one side` = true;

/**
 * This goes one way only. Each code that the backend offers needs a step in the app, while a step
 * for a code that isn't offered does no harm to the check.
 */
type WithoutStep = Exclude<OfferedCode, CodeWithStep>;
/**
 * If an offered code had no step, the type would become the message with that code in it, and
 * assigning true would fail to compile.
 */
export const everyPaymentMethodTakesAStep: [WithoutStep] extends [never] ? true : `${WithoutStep} can't be paid with` =
  true;
