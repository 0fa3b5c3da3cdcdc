/*
 * Describes the record tables in one flat object with dotted keys, built anew for each request
 * from the tables' definitions. A choice field gets two entries: a list of pairs, which keeps an
 * order for display, and a plain map for looking up a caption.
 */
import type { Endpoints } from './endpoint.ts';

/** The choices of every choice field, as forms and filters offer them. */
export const pagetemplate: Endpoints = {
  'get/pagetemplate_web/get_pagetemplate_configs': (_kwargs, { records }) => {
    const object: Record<string, unknown> = {
      'pagetemplate.slug': 'usedcar',
      'dataset.tables': [...records.tables.keys()],
    };
    for (const table of records.tables.values()) {
      for (const [name, field] of Object.entries(table.fields)) {
        if (field.kind !== 'choice') continue;
        const choices = Object.entries(field.choices).map(([key, caption]) => ({ key, name: caption }));
        // The field state of the table car_order gives "dataset.table.choices.car_order.state".
        object[`dataset.table.choices.${table.name}.${name}`] = choices;
        object[`dataset.table.choices_map.${table.name}.${name}`] = field.choices;
      }
    }
    return { status: 'success', object };
  },
};
