/*
 * Draws one sale request as a card in a list. The record's data yields the car's names, the
 * mileage, the fee row, the status tags and the reason for a rejection, while offeredSteps decides
 * which steps stand in the footer. A press on the card or on a step goes out through `on`, so
 * nothing is kept or changed here.
 */
import { View } from 'react-native';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { phrase } from '../../runtime/phrase';
import { ZorbelcText } from '../../runtime/views';
import { DealCard } from '../common/cars/DealCard';
import { coverOf, type Sale } from '../common/cars/saleRecords';
import { StateTag } from '../common/cars/StateTag';
import { Amount, Button, ButtonRow } from '../common/views';
import type { GarageProps } from './garage.store';
import { namesOf } from '../common/cars/namesOf';
import { isFeeDue, offeredSteps } from './offeredSteps';

const grey = { color: colors.textMuted, background: colors.pageGrey };
const blue = { color: '#0088ff', background: '#f0f9ff' };
const orange = { color: colors.accent, background: '#fff8e6' };
/**
 * Looked up directly with the stored sale_car_status, so a further status needs its own entry here
 * to get colours.
 */
const reviewLooks = {
  key_0: orange,
  key_1: orange,
  key_2: blue,
  key_3: { color: colors.red, background: colors.redTint },
};

export function SaleCard({ sale, on, t, pm }: Pick<GarageProps, 'on' | 't' | 'pm'> & { sale: Sale }) {
  const styles = stylesFor(pm);
  const { data } = sale;
  // Without a car_info_uuid the card gets no onClick, as there would be no car_detail page to
  // open.
  const { sale_car_status: review, push_car, car_info_uuid } = data;
  // Once it is sold, its seller may have removed it from their own cars.
  const car = data.user_vehicle_uuid__toone?.data ?? data.car_info_uuid__toone?.data;
  const { brand, series, model } = namesOf(car);
  // Null and undefined become '', which hides the mileage line. A mileage of 0 is not '', so it is
  // still shown.
  const mileage = car?.mileage ?? '';
  const offers = offeredSteps(data);

  // An offer with a key becomes a button that sends the whole sale along; one without a key is
  // plain text, the translated caption followed by its value. Those texts use the caption as their
  // React key, so captions must differ within one card.
  const buttons = offers.map((offer) =>
    offer.key ? (
      <Button
        key={offer.key}
        caption={offer.caption}
        size="small"
        kind={offer.isMain ? 'filled' : 'plain'}
        onClick={on(offer.key, { eventData: sale })}
      />
    ) : (
      <ZorbelcText key={offer.caption} style={styles.note}>
        {`${t(offer.caption)}${offer.value ?? ''}`}
      </ZorbelcText>
    ),
  );

  // Two choices are made for the fee: isFeeDue decides whether the row appears, and bank_data
  // which of its two captions it gets. The View around the push_car tags stays even when neither
  // tag is drawn, since space-between needs a left child to keep the review tag at the right edge.
  return (
    <DealCard
      picture={coverOf(data)}
      title={`${t(brand)}    ${t(series)}`}
      model={model}
      onClick={
        car_info_uuid ? on('View16:onClick:topage:', { eventData: 'car_detail', eventData2: car_info_uuid }) : undefined
      }
      footer={offers.length > 0 && <ButtonRow>{buttons}</ButtonRow>}
    >
      {mileage !== '' && (
        <ZorbelcText numberOfLines={1} style={styles.note}>
          {phrase(t, '${t1}公里', mileage)}
        </ZorbelcText>
      )}
      {isFeeDue(data) && (
        <View style={styles.spread}>
          <ZorbelcText style={font.caption(pm, colors.red)}>
            {t(data.bank_data ? '服务费转账审核中' : '待支付服务费')}
          </ZorbelcText>
          <Amount value={data.service_fee} format="cnyfloat" color={colors.red} fontSize={13} />
        </View>
      )}
      <View style={[styles.spread, styles.tags]}>
        <View>
          {push_car === 'key_0' && <StateTag {...grey} text="未上架" />}
          {push_car === 'key_1' && <StateTag {...blue} text={data.car_info_uuid__toone?.data?._car_status_display} />}
        </View>
        {review && <StateTag {...reviewLooks[review]} text={data._sale_car_status_display} />}
      </View>
      {review === 'key_3' && (
        <View style={styles.reason}>
          <ZorbelcText style={font.caption(pm, colors.accent)}>{t('审核不通过原因')}</ZorbelcText>
          <ZorbelcText numberOfLines={10} style={font.caption(pm, colors.textSecondary)}>
            {t(data.audit_reason ?? '')}
          </ZorbelcText>
        </View>
      )}
    </DealCard>
  );
}

/**
 * `tags` adds just a margin and is laid over `spread`, which does the row layout.
 */
const stylesFor = makeStyles((pm) => ({
  note: font.caption(pm, colors.textMuted),
  spread: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: pm(gap.xs) },
  tags: { marginTop: pm(3) },
  reason: {
    marginTop: pm(6),
    padding: pm(6),
    borderWidth: 1,
    borderColor: colors.accentLight,
    borderRadius: pm(radius.small),
  },
}));
