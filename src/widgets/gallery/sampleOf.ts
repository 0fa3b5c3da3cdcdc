import type { ComponentType } from 'react';

/** What the gallery shows of one widget. */
export interface Sample {
  title: string;
  /** The designer's name of the widget. */
  kind?: string;
  Widget: ComponentType<any>;
  /** The widget's settings in each of its modes; `value` is only where the live value starts. */
  modes: Record<string, object>;
}

/** Checks that the modes fit the widget. */
export const sampleOf = <Props extends object>(
  Widget: ComponentType<Props>,
  sample: { title: string; kind?: string; modes: Record<string, Props> },
): Sample => ({ Widget, ...sample });
