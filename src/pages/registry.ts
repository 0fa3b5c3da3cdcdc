import type { PageSlug } from '../config/pageList';
import { webPage, type LoadPage } from './loadPage';
import type { tabPages } from './tabPages';

/**
 * What stands behind each route, but for the tabs in tabPages.ts. The start loads neither this list nor its pages: each
 * is fetched when it is first opened.
 */
export const pageRegistry: Record<Exclude<PageSlug, keyof typeof tabPages>, LoadPage> = {
  // Home
  'app_usedcar-page1': () => import('./home/page1'),
  'app_usedcar-new_car_page': () => import('./home/newCars'),
  'app_usedcar-qorads_ads': () => import('./home/adsPage'),
  'app_usedcar-qorads_text': () => import('./home/adsTextPage'),

  // Finding a car
  'app_usedcar-search_page': () => import('./discovery/searchPage'),
  'app_usedcar-condition_select': () => import('./discovery/conditionSelect'),
  'app_usedcar-brand_select': () => import('./discovery/brandSelect'),
  'app_usedcar-city_select': () => import('./cities/citySelect'),
  'app_usedcar-the_charts': () => import('./discovery/rankings'),

  // A car
  'app_usedcar-car_detail': () => import('./carDetail/carDetail'),
  'app_usedcar-car_info': () => import('./carInfo/carInfo'),
  'app_usedcar-page7': () => import('./history/history'),
  'app_usedcar-comparison': () => import('./comparison/chooseCars'),
  'app_usedcar-comparison_detail': () => import('./comparison/comparison'),

  // Login
  'feature-login': () => import('./login/gatedLogin'),
  'app_usedcar-qoruser_login': () => import('./login/userLogin'),

  // Agreements, the share poster and partners
  'app_usedcar-qorterms_list': () => import('./agreements/agreementList'),
  'app_usedcar-qorterms_detail': () => import('./agreements/agreementDetail'),
  'app_usedcar-qorshare_share': () => import('./poster/sharePoster'),
  'app_usedcar-partner': () => import('./offers/recruitment'),
  'app_usedcar-add_partner': () => import('./partners/application'),

  // Account centre
  'app_usedcar-qoraccount_center': () => import('./account/centre/centre'),
  'app_usedcar-qoraccount_settings': () => import('./account/profile'),
  'app_usedcar-qoraccount_account': () => import('./settings/accountMenu'),
  'app_usedcar-qoraccount_password': () => import('./account/password'),
  'app_usedcar-qoraccount_bindmobile': () => import('./account/mobile'),
  'app_usedcar-qoraccount_installation': () => import('./account/devices'),
  'app_usedcar-qoruser_message': () => import('./account/messages'),

  // Other logins, and deleting an account
  'app_usedcar-qorapplyd_apply': () => import('./help/deletionRequest'),
  'app_usedcar-qorlogin_default': () => import('./login/defaultLogin'),
  'app_usedcar-qorlogin_blue': () => import('./login/blueLogin'),

  // Settings and help
  'app_usedcar-qorsts_settings': () => import('./settings/settingsMenu'),
  'app_usedcar-qorsts_lang': () => import('./settings/languages'),
  'app_usedcar-qorsts_common': () => import('./settings/generalSettings'),
  'app_usedcar-qorsts_about': () => import('./settings/about'),
  'app_usedcar-qorsts_privacy': () => import('./settings/privacy'),
  'app_usedcar-qorsts_notify': () => import('./settings/notifications'),
  'app_usedcar-qorsts_support': () => import('./help/support'),
  'app_usedcar-qorhelp_feedbackcreate': () => import('./help/feedbackForm'),
  'app_usedcar-qorhelp_feedbacklist': () => import('./help/feedbackList'),
  'app_usedcar-qorhelp_feedbackdetail': () => import('./help/feedbackDetail'),
  'app_usedcar-qorhelp_helpcenter': () => import('./help/helpCentre'),
  'app_usedcar-qorhelp_helpdetail': () => import('./help/helpArticle'),

  // Selling a car
  'app_usedcar-page3': () => import('./selling/newRequest'),
  'app_usedcar-my_car': () => import('./selling/myCars'),
  'app_usedcar-add_my_car': () => import('./selling/carForm'),
  'app_usedcar-order_list': () => import('./selling/garage'),
  'app_usedcar-edit_order': () => import('./selling/editRequest'),

  // The staff's lists
  'app_usedcar-car_list': () => import('./staff/lists/carList'),
  'app_usedcar-store_list': () => import('./staff/lists/storeList'),
  'app_usedcar-staff_list': () => import('./staff/lists/staffList'),
  'app_usedcar-work_index': () => import('./staff/workbench'),
  'app_usedcar-partner_list': () => import('./staff/partnerList'),

  // The staff's forms
  'app_usedcar-car_add': () => import('./staff/forms/carForm'),
  'app_usedcar-store_add': () => import('./staff/forms/storeForm'),
  'app_usedcar-staff_add': () => import('./staff/forms/staffForm'),
  'app_usedcar-partner_add': () => import('./staff/partnerForm'),

  // Orders and after-sales
  'app_usedcar-qororder_payment': () => import('./orders/payment'),
  'app_usedcar-qororder_orderdetail': () => import('./orders/orderDetail'),
  'app_usedcar-qororder_afterpay': () => import('./orders/afterPay'),
  'app_usedcar-qororder_orderlist': () => import('./orders/orderList'),
  'app_usedcar-qororder_refunddetail': () => import('./afterSales/refundDetail'),
  'app_usedcar-qororder_refundapply': () => import('./afterSales/refundApply'),
  'app_usedcar-qororder_refundlist': () => import('./afterSales/refundList'),
  'app_usedcar-qororder_refunddelivery': () => import('./afterSales/refundDelivery'),

  // Car orders
  'app_usedcar-payment_page': () => import('./carOrders/payment/feePayment'),
  'app_usedcar-buy_payment': () => import('./carOrders/payment/depositPayment'),
  'app_usedcar-payment_result': () => import('./carOrders/payment/feeResult'),
  'app_usedcar-buy_result': () => import('./carOrders/payment/depositResult'),
  'app_usedcar-buy_car': () => import('./carOrders/viewings/booking'),
  'app_usedcar-reservation': () => import('./carOrders/viewings/reservations'),
  'app_usedcar-buy_car_order': () => import('./carOrders/orderList'),
  'app_usedcar-buy_car_order_detail': () => import('./carOrders/detail/buyerDetail'),
  'app_usedcar-sale_car_order_detail': () => import('./carOrders/detail/sellerDetail'),

  // Wallet
  'app_usedcar-qorcharge_charge': () => import('./wallet/topUp'),
  'app_usedcar-qorcharge_orderdetail': () => import('./wallet/topUpOrder'),
  'app_usedcar-qorcharge_walletitem': () => import('./wallet/walletRecords'),
  'app_usedcar-qorwxscore_apply': () => import('./wallet/payLater'),
  'app_usedcar-qorwxscore_mark': () => import('./wallet/scoreMark'),

  // Mall
  'app_usedcar-qorprod_detail': () => import('./mall/detail/productDetail'),
  'app_usedcar-qorprod_list': () => import('./mall/catalogue/productList'),
  'app_usedcar-qorprod_searchresult': () => import('./mall/searchResults'),
  'app_usedcar-qorprod_search': () => import('./mall/productSearch'),
  'app_usedcar-qorprod_storedetail': () => import('./mall/catalogue/storeProducts'),
  'app_usedcar-qorprod_home': () => import('./mall/mallHome'),
  'app_usedcar-qorprod_imagesearch': () => import('./mall/findSimilar'),
  'app_usedcar-qorprod_psplist': () => import('./mall/promotedProducts'),

  // Cart and addresses
  'app_usedcar-qorprod_checkout': () => import('./cart/checkout'),
  'app_usedcar-qorprod_cart': () => import('./cart/cart'),
  'app_usedcar-qoraddress_list': () => import('./addresses/addressList'),
  'app_usedcar-qoraddress_edit': () => import('./addresses/addressEditor'),

  // Coupons
  'app_usedcar-qorcoupon_list': () => import('./coupons/claimCoupons'),
  'app_usedcar-qorcoupon_select': () => import('./coupons/pickCoupon'),
  'app_usedcar-qorcoupon_sendtouser': () => import('./coupons/giveCoupon'),
  'app_usedcar-qorcoupon_mycoupon': () => import('./coupons/myCoupons'),
  'app_usedcar-qorcoupon_qor': () => import('./coupons/hotActivities'),
  'app_usedcar-qorcoupon_memberday_list': () => import('./coupons/memberDay'),

  // Flash sales
  'app_usedcar-qorkill_seckilllist': () => import('./flashSales/flashList'),
  'app_usedcar-qorkill_seckilldetail': () => import('./flashSales/flashDetail'),
  'app_usedcar-qorkill_seckillcheckout': () => import('./flashSales/flashCheckout'),

  // Flash-sale orders
  'app_usedcar-qorkill_myseckill': () => import('./flashSales/flashOrders'),
  'app_usedcar-qorkill_orderdetail': () => import('./flashSales/flashOrder'),

  // Reviews
  'app_usedcar-qorreview_create': () => import('./reviews/reviewForm'),
  'app_usedcar-qorreview_detail': () => import('./reviews/reviewDetail'),
  'app_usedcar-qorreview_toreview': () => import('./reviews/myReviews'),
  'app_usedcar-qorreview_list': () => import('./reviews/reviewList'),
  'app_usedcar-qorreview_include': () => import('./reviews/blockPage'),

  // Invoices
  'app_usedcar-qorpiao_receiptedit': () => import('./invoices/titleEditor'),
  'app_usedcar-qorpiao_receiptlist': () => import('./invoices/titleList'),
  'app_usedcar-qorpiao_itemlist': () => import('./invoices/invoiceCentre'),
  'app_usedcar-qorpiao_apply': () => import('./invoices/application'),
  'app_usedcar-qorpiao_itemdetail': () => import('./invoices/invoiceDetail'),

  // Membership cards
  'app_usedcar-qorcard_list': () => import('./cards/myCards'),
  'app_usedcar-qorcard_apply': () => import('./cards/applyForFreeCard'),
  'app_usedcar-qorcard_card': () => import('./cards/freeCard'),
  'app_usedcar-qorcard_applypay': () => import('./cards/buyPaidCard'),
  'app_usedcar-qorcard_cardpay': () => import('./cards/paidCard'),
  'app_usedcar-qorcard_applycard': () => import('./cards/buyBenefitCard'),
  'app_usedcar-qorcard_cardcard': () => import('./cards/benefitCard'),
  'app_usedcar-qorcard_growthhistory': () => import('./cards/growthHistory'),

  // Check-in, points and kept goods
  'app_usedcar-qorcheckin_checkin': () => import('./points/checkIn'),
  'app_usedcar-qorcredit_history': () => import('./points/pointsLedger'),
  'app_usedcar-qorcredit_send': () => import('./points/sendPoints'),
  'app_usedcar-qorstar_list': () => import('./stars/stars'),

  // Promoters
  'app_usedcar-qorpsp_pshop': () => import('./promoters/standing/centre'),
  'app_usedcar-qorpsp_apply': () => import('./promoters/standing/application'),
  'app_usedcar-qorpsp_share': () => import('./promoters/standing/invitation'),
  'app_usedcar-qorpsp_order': () => import('./promoters/lists/commissions'),
  'app_usedcar-qorpsp_withdraw': () => import('./promoters/withdrawal/request'),
  'app_usedcar-qorpsp_withdrawlist': () => import('./promoters/lists/withdrawals'),
  'app_usedcar-qorpsp_user': () => import('./promoters/lists/subUsers'),
  'app_usedcar-qorpsp_userb': () => import('./promoters/lists/subUserLevels'),
  'app_usedcar-qorpsp_shareb': () => import('./promoters/standing/poster'),
  'app_usedcar-qorpsp_sharetarget': () => import('./promoters/landing'),

  // Loans, driving school and logistics
  'app_usedcar-loan_installment': () => import('./offers/loan'),
  'app_usedcar-driving': () => import('./offers/driving'),
  'app_usedcar-logistics': () => import('./offers/logistics'),
  'app_usedcar-driving_form': () => import('./offers/drivingForm'),
  'app_usedcar-logistics_form': () => import('./offers/logisticsForm'),

  // Car-service centre
  'app_usedcar-aftermarket': () => import('./showcase/serviceCentre'),
  'app_usedcar-product_detail': () => import('./showcase/sparePart'),
  'app_usedcar-product_buy': () => import('./showcase/sparePartOrder'),

  // Cities and maps
  'app_usedcar-qorcity_list': () => import('./cities/cityList'),
  'app_usedcar-qorlbs_selectaddress': () => import('./maps/addressPicker'),
  'app_usedcar-qorcity_partlist': () => import('./cities/tradingCities'),
  'app_usedcar-qorlbs_tencent_surround_search': () => import('./maps/nearbySearch'),
  'app_usedcar-qorlbs_tencent_suggestion': () => import('./maps/suggestions'),
  'app_usedcar-qorlbs_tencent_qzapi': () => import('./maps/geoTools'),

  // Merchants
  'app_usedcar-qorstore_apply': () => import('./merchants/application'),
  'app_usedcar-qorstore_storecenter': () => import('./merchants/panel'),
  'app_usedcar-qorstore_list': () => import('./merchants/directory'),
  'app_usedcar-qorstore_detail': () => import('./merchants/profile'),
  'app_usedcar-qorstore_center': () => import('./merchants/centre'),

  // Identity checks
  'app_usedcar-qorbaidu_pnvs': () => import('./identity/realName'),
  'app_usedcar-qorbaidu_ocr_idcard': () => import('./identity/idCard'),
  'app_usedcar-qorbaidu_ocr_vehicle': () => import('./identity/vehicleLicence'),
  'app_usedcar-qorbaidu_ocr_business_ver': () => import('./identity/business'),

  // Contracts
  'app_usedcar-qorsigned_contractsubmit': () => import('./contracts/startContract'),
  'app_usedcar-qorsigned_contractlist': () => import('./contracts/contractList'),
  'app_usedcar-qorsigned_contracttemple': () => import('./contracts/templateList'),
  'app_usedcar-qorsigned_contractwrite': webPage('填写合同'),
  'app_usedcar-qorsigned_contractdetail': webPage('合同详情'),
};
