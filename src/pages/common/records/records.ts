import type { Filters, SortKey } from '../../../runtime/backendNames';
import { granted, type Refusal } from '../../../runtime/refusal';
import type { PageReply } from './replies';

/** A stored record as the backend answers it. Any field may be missing: the app shows what is there. */
export interface DataRecord<Data> {
  id: number;
  uuid: string;
  created?: string;
  last_modified?: string;
  data: Data;
}

export type ListReply<Data> = PageReply<DataRecord<Data>>;

/** The records of a list's answer. One without its data has nothing to show, and is left out. A refusal throws. */
export const rowsOf = <Data>(reply: ListReply<Data> | Refusal): DataRecord<Data>[] =>
  (granted(reply).objects ?? []).filter((record) => record?.data);

/** The record that a field ending in "__toone" holds; null when it is gone. */
export type Related<Data> = { uuid?: string; data?: Data } | null;

/** Stands for a date that was never given. */
export const NO_DATE = '1970-01-01T00:00:00.000000';

/** A picture or a video in a record's media list. */
export interface MediaItem {
  type?: 'image' | 'video' | string;
  /** The stored file's key. */
  value?: string;
  data?: { file_path?: string };
}

export interface CarData {
  car_imgs?: MediaItem[] | null;
  car_status?: string;
  _car_status_display?: string;
  is_score?: boolean;
  score?: number;
  series_uuid__toone?: Related<{ name?: string }>;
  models_uuid__toone?: Related<{ name?: string }>;
  brand_uuid__toone?: Related<{ brand_id?: string; brand_name?: string; brand_logo?: string }>;
  city_regions_uuid__toone?: Related<{ name?: string }>;
  first_date?: string;
  mileage?: number;
  car_color?: string;
  is_check?: boolean;
  car_type?: 'key_0' | 'key_1';
  transfer_num?: number;
  payment_ratio?: string;
  _payment_ratio_display?: string;
  instalment?: boolean;
  fine_work?: boolean;
  price?: number;
  first_price?: number;
  month_price?: number;
  by_stages?: string;
  _by_stages_display?: string;
  registration_fee?: number;
  closing_cost?: number;
  vin?: string;
  /** The company has taken it off the market, and its seller can't put it back. */
  is_withheld?: boolean;
  _car_type_display?: string;
  store_info_uuid__toone?: Related<{ name?: string; address?: string }>;
  car_age?: number;
  energy_type?: string;
  _energy_type_display?: string;
}

export type Car = DataRecord<CarData>;

/** What lists keep of a car: of its pictures only what they are and where. */
export const toCarRow = ({ id, uuid, data }: Car): Car => ({
  id,
  uuid,
  data: {
    ...data,
    ...(data?.car_imgs && {
      car_imgs: data.car_imgs.map(({ type, value, data: file }) => ({
        type,
        value,
        ...(file && { data: { file_path: file.file_path } }),
      })),
    }),
  },
});

export const listKwargs = (more: { limit: number; offset?: number; filters?: Filters; order_by?: SortKey[] }) => ({
  aggs: {},
  offset: 0,
  filters: {},
  order_by: [],
  ...more,
});
