/*
 * Lays out a product page from the page's state and turns the controls' events into named bindings
 * on it. The calling page supplies what differs: price, band, cards, bottom bar and the terms of
 * the SKU sheet. Nothing is held here, so a change shows once the state that is passed in has
 * changed.
 */
import type { ReactNode } from 'react';
import type { BindEvent } from '../../../runtime/bindings';
import { colors } from '../../../runtime/looks';
import { Page, Unanswered } from '../views';
import { MediaGallery } from './MediaGallery';
import type { ProductPageActions, ProductPageState } from './productPage';
import { ProductTabs } from './ProductTabs';
import { SkuGallery } from './SkuGallery';
import { SkuPopup, type SkuOffer } from './SkuPopup';
import { TitleCard } from './TitleCard';

interface ProductScreenProps {
  state: ProductPageState;
  on: BindEvent<ProductPageState, ProductPageActions>;
  /** Lies over the foot of the pictures. */
  band?: ReactNode;
  /** Stands beside the share control. */
  price: ReactNode;
  /**
   * Passed on whole to the SKU sheet, which fills in defaults for what is left out.
   */
  offer: SkuOffer;
  bottom: ReactNode;
  /** The cards between the product's name and the tabs. */
  children: ReactNode;
}

const toTheBar = { paddingBottom: 0 };

/** The screen of a page that sells one product. */
export function ProductScreen({ state, on, band, price, offer, bottom, children }: ProductScreenProps) {
  // hasFailed matters only while there is no item: a string then replaces the whole screen, and
  // any other value leaves the layout standing with the notice inside the picture square. Once an
  // item is there, a later failure does not take it off the screen.
  const { item, config, hasFailed } = state;
  const retry = on('Page:onRetry:init:');
  // Without a product there is nothing to choose or buy either.
  if (!item && typeof hasFailed === 'string')
    return <Page accent={colors.red} isReady={false} hasFailed={hasFailed} onRetry={retry} />;
  // `on` returns a handler. For a picture it is built and called at the click, because the medium
  // that it carries as eventData is known only then. The popup and the gallery are mounted even
  // without an item, and each leaves its modal empty until one arrives.
  return (
    <Page
      title={item?.data.name}
      accent={colors.red}
      contentStyle={toTheBar}
      isRefreshing={state.refresherTriggered}
      onRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
      bottom={bottom}
    >
      <MediaGallery
        media={item?.data.images}
        onClick={(medium) => on('View54:onClick:clickImage:', { eventData: medium })()}
      >
        {!item && <Unanswered hasFailed={hasFailed} onRetry={retry} />}
        {band}
      </MediaGallery>
      {item && (
        <>
          <TitleCard item={item} config={config} onShare={on('View6:onClick:goShare:')}>
            {price}
          </TitleCard>
          {children}
        </>
      )}
      <ProductTabs state={state} onChange={on('VykappCloud3:input::activeTab')} />
      <SkuPopup
        state={state}
        {...offer}
        onClose={on('Modal1:onValueChange:closeSelectPopup:')}
        onPicture={on('View53:onClick:showLoopProperty:')}
        onQuantity={on('VykappCloud7:input::quantity')}
        onSku={on('VykappCloud8:input::sku')}
        onConfirm={on('View49:onClick:buyConfirm:')}
      />
      <SkuGallery
        state={state}
        onPage={on('Swiper2:onChange:sliderPageChange:')}
        onClose={on('Modal2:onValueChange:hideLoopProperty:')}
      />
    </Page>
  );
}
