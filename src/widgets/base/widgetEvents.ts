/**
 * What every widget takes from its host besides its own settings. A widget keeps no value: it tells the host what the
 * user chose, and shows what the host passes next.
 */
export interface WidgetEvents<Value, Data = unknown> {
  onChange?: (value: Value, data?: Data) => void;
  /** Not read by the widget; the host finds them again in the event's `data`. */
  eventData?: unknown;
  eventData2?: unknown;
  eventData3?: unknown;
  eventData4?: unknown;
  eventData5?: unknown;
}
