/** What a page attaches to a view, to find it again in the view's events. */
export type Dataset = Record<string, unknown>;

export interface DatasetEvent {
  currentTarget: { dataset: Dataset };
}
