/*
 * Records parcels, adds to their traces and answers a buyer's question about where one is. The
 * carrier's code and the number that `sendParcel` stores are what the tracking endpoint later
 * searches by.
 */
import type { Endpoints } from '../../api/endpoint.ts';
import { wallClock } from '../../clock.ts';
import { refuse, Refused, type DataOf, type Records, type RowOf } from '../../records/index.ts';
import { expressTable, orderTable, parcelTable } from './tables.ts';

export type Parcel = RowOf<typeof parcelTable>;

export interface Waybill {
  express_uuid: string | undefined;
  express_no: string;
}

/**
 * Both checks come before the row is created, so a refused waybill leaves no parcel. `more` is
 * spread first, so it can't override the carrier or the number.
 */
export function sendParcel(records: Records, waybill: Waybill, more: Partial<DataOf<typeof parcelTable>>): Parcel {
  const express = records.get(expressTable, waybill.express_uuid);
  if (!express) throw new Refused('请选择物流公司');
  if (!waybill.express_no.trim()) throw new Refused('请填写物流单号');
  const { express_no } = waybill;
  return records.create(parcelTable, {
    ...more,
    express_uuid: express.uuid,
    express_code: express.data.code,
    express_no,
  });
}

/** The carrier reports where a parcel is now. */
export function trackParcel(records: Records, { id }: Parcel, station: string): Parcel {
  // Taken from the table and not from the parcel passed in, which may lack entries added since.
  const known = records.get(parcelTable, id)?.data.trace_data.trace ?? [];
  const entry = { AcceptTime: wallClock().slice(0, 19).replace('T', ' '), AcceptStation: station };
  return records.update(parcelTable, { id }, { trace_data: { trace: [...known, entry] } });
}

export const trackingEndpoints: Endpoints = {
  /** A trace tells where somebody lives, so only the buyer of the parcel's order gets it. */
  'post/orderdelivery/get_trace_by_tracking_number': (kwargs: Record<string, unknown>, { records, caller }) => {
    // Several parcels may match, so the search goes on until one belongs to an order of the
    // caller. An unknown number and somebody else's parcel get the same refusal.
    const parcel = records
      .all(parcelTable, {
        express_code: String(kwargs.expresscompany_code),
        express_no: String(kwargs.tracking_number),
      })
      .find(({ data }) => records.find(orderTable, { uuid: data.item_uuid, siteuser_id: caller.siteuser?.id }));
    return parcel ? { status: 'success', trace: parcel.data.trace_data.trace } : refuse('暂无物流信息');
  },
};
