/*
 * Puts together the detail page of an order from cards, with `look` settling what differs between
 * the kinds of order. The store's `state` supplies the order, the parcel and the clock, and each
 * press returns to the store through `on`. Title, cards and action bar depend on `item`, so before
 * an order is loaded the page is only a frame.
 */
import { dateformat } from '../../../../runtime/filters';
import { colors, font } from '../../../../runtime/looks';
import { ZorbelcText } from '../../../../runtime/views';
import { Card, Page } from '../../views';
import { orderLook } from '../orderLook';
import type { Order } from '../orderRecords';
import { PayCountdown } from '../PayCountdown';
import { ActionBar } from './ActionBar';
import { AddressCard } from './AddressCard';
import { FactsCard } from './FactsCard';
import { FormCard } from './FormCard';
import { GoodsCard } from './GoodsCard';
import { LogCard } from './LogCard';
import type { OrderDetailProps } from './orderDetail.store';
import type { OrderDetailLook } from './OrderDetailLook';
import { ParcelCard } from './ParcelCard';
import { PriceCard } from './PriceCard';
import { ServiceCard } from './ServiceCard';
import { StateTitle } from './StateTitle';

type Props = OrderDetailProps & { look: OrderDetailLook };

/**
 * `on` returns a handler instead of running it. Where the data is known only at the press, as with
 * copying or after-sales, the handler is made and called at once, hence the second pair of
 * parentheses; without it the press would do nothing.
 */
function Cards({ order, look, state, on, t, pm }: Props & { order: Order }) {
  const { data } = order;
  // `join` turns a missing start or end into empty text, so the word between them stays. The
  // result is shown only if the order has `is_delivery_datetime`.
  const deliveryTime = [dateformat(data.delivery_start_datetime), t('至'), dateformat(data.delivery_end_datetime)];
  return (
    <>
      <PayCountdown order={data} now={state.now} />
      {data.is_addressbook && data.addressbook_data?.id ? (
        <AddressCard
          address={data.addressbook_data.data ?? {}}
          look={look}
          onCopy={(copied) => on('View136:onClick:handleCopy:', copied)()}
        />
      ) : null}
      {state.deliveryDefault && (
        <ParcelCard
          parcel={state.deliveryDefault.data}
          look={look}
          isUnfolded={state.show_all}
          onToggle={on('View13:onClick:toggleExpress:')}
          onCopy={(copied) => on('View138:onClick:handleCopy:', copied)()}
        />
      )}
      {data.is_delivery_datetime && (
        <Card title="配送时间段" titleSize={13}>
          <ZorbelcText style={font.small(pm, colors.textSecondary)}>{deliveryTime.join(' ')}</ZorbelcText>
        </Card>
      )}
      <GoodsCard
        order={order}
        look={look}
        onAfterSales={({ uuid }) =>
          on('View111:onClick:goToHref:', {
            eventData: 'qororder_refunddetail',
            eventData2: 'orderitem_uuid',
            eventData3: uuid,
          })()
        }
        onSupport={on('View144:onClick:goToHref:', { eventData: 'qorsts_support' })}
      />
      {data.type === 'service' && data.store_uuid__toone && (
        <ServiceCard order={data} namesStore={look.namesServingStore} />
      )}
      {data.is_order_form && <FormCard order={data} />}
      <PriceCard order={data} amounts={look.amounts} />
      <FactsCard
        order={order}
        look={look}
        paymentCaptions={state.paymentCodeMap}
        onCopy={(copied) => on('View139:onClick:handleCopy:', copied)()}
        onInvoices={on('View132:onClick:gotoReceiptList:')}
      />
      <LogCard order={data} title={look.logTitle} />
    </>
  );
}

export function OrderDetailScreen(props: Props) {
  const { state, on, look } = props;
  // Until it is set, `isReady` depends on `hasFailed`: no order and no failure counts as ready, no
  // order and a failure does not. Once there is an order the page stays ready even if a later
  // refresh fails.
  const { item } = state;
  return (
    <Page
      {...orderLook}
      header={{ children: item && <StateTitle order={item.data} /> }}
      // The toast of each show tells that the page is loading, so it needs no spinner.
      isReady={Boolean(item) || !state.hasFailed}
      hasFailed={state.hasFailed}
      onRetry={on('Page:onRetry:onShow:')}
      isRefreshing={state.refresherTriggered}
      onRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
      bottom={item && <ActionBar order={item} look={look} on={on} />}
    >
      {item && <Cards {...props} order={item} />}
    </Page>
  );
}
