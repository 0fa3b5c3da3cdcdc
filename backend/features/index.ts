import { account } from './account/index.ts';
import { addresses } from './addresses/index.ts';
import { ads } from './ads/index.ts';
import { afterSales } from './afterSales/index.ts';
import { agreements } from './agreements/index.ts';
import { cards } from './cards/index.ts';
import { carOrders } from './carOrders/index.ts';
import { cars } from './cars/index.ts';
import { catalogue } from './catalogue/index.ts';
import { checkIn } from './checkIn/index.ts';
import { checkout } from './checkout/index.ts';
import { company } from './company/index.ts';
import { configs } from './configs/index.ts';
import { contracts } from './contracts/index.ts';
import { coupons } from './coupons/index.ts';
import { deletion } from './deletion/index.ts';
import { discovery } from './discovery/index.ts';
import { favourites } from './favourites/index.ts';
import { flashSales } from './flashSales/index.ts';
import { help } from './help/index.ts';
import { history } from './history/index.ts';
import { home } from './home/index.ts';
import { identity } from './identity/index.ts';
import { invoices } from './invoices/index.ts';
import { leads } from './leads/index.ts';
import { locations } from './locations/index.ts';
import { mall } from './mall/index.ts';
import { members } from './members/index.ts';
import { merchants } from './merchants/index.ts';
import { messages } from './messages/index.ts';
import { offers } from './offers/index.ts';
import { orders } from './orders/index.ts';
import { points } from './points/index.ts';
import { preferences } from './preferences/index.ts';
import { partners } from './partners/index.ts';
import { promoters } from './promoters/index.ts';
import { regions } from './regions/index.ts';
import { reviews } from './reviews/index.ts';
import { selling } from './selling/index.ts';
import { sharing } from './sharing/index.ts';
import { shell } from './shell/index.ts';
import { stars } from './stars/index.ts';
import { staff } from './staff/index.ts';
import { storeDirectory } from './storeDirectory/index.ts';
import { stores } from './stores/index.ts';
import { wallet } from './wallet/index.ts';

/** Every feature. Sample data is made in this order, so a feature stands after those whose records it uses. */
export const features = {
  shell,
  configs,
  members,
  account,
  home,
  ads,
  regions,
  catalogue,
  stores,
  cars,
  discovery,
  favourites,
  history,
  selling,
  leads,
  company,
  preferences,
  agreements,
  help,
  deletion,
  offers,
  partners,
  locations,
  sharing,
  merchants,
  mall,
  coupons,
  addresses,
  staff,
  stars,
  orders,
  afterSales,
  invoices,
  carOrders,
  contracts,
  reviews,
  checkout,
  flashSales,
  wallet,
  points,
  checkIn,
  identity,
  cards,
  promoters,
  storeDirectory,
  messages,
};
