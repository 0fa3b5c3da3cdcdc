export interface Property {
  key: string;
  name: string;
  values: { key: string; value: string; image: string | null }[];
}

/** One combination of a product's properties. */
export interface Sku {
  /** `property_keys` joined with "_". They may hold "_" themselves, so a key is never split. */
  key: string;
  property_keys: string[];
  description: string;
  property_details: { name: string; value: string; image: string | null }[];
  config: { price: number; stock: number; active: boolean };
}

export interface ProductProperties {
  type: 'property';
  properties: Property[];
  sku?: Sku[];
}

interface Offered {
  is_property: boolean;
  property: ProductProperties;
}

const skusOf = ({ is_property, property }: Offered) => (is_property && property.sku) || [];

export const activeSkusOf = (product: Offered) => skusOf(product).filter(({ config }) => config.active);

export const findSku = (product: Offered, key: string | null | undefined) =>
  skusOf(product).find((sku) => sku.key === key) ?? null;

/** The properties with each SKU's price, stock or switch changed. */
export const withConfigs = (
  property: ProductProperties,
  change: (sku: Sku) => Partial<Sku['config']>,
): ProductProperties => ({
  ...property,
  sku: property.sku?.map((sku) => ({ ...sku, config: { ...sku.config, ...change(sku) } })),
});

/** Every combination of the properties; `configOf` is given the places of its values. */
export function combine(properties: Property[], configOf: (places: number[]) => Sku['config']): ProductProperties {
  const combinations = properties.reduce<number[][]>(
    (shorter, { values }) => shorter.flatMap((places) => values.map((_, place) => [...places, place])),
    [[]],
  );
  const sku = combinations.map((places) => {
    const chosen = properties.map(({ name, values }, index) => ({ name, ...values[places[index]] }));
    const property_keys = chosen.map(({ key }) => key);
    return {
      key: property_keys.join('_'),
      property_keys,
      description: chosen.map(({ name, value }) => `${name}：${value}`).join('，'),
      property_details: chosen.map(({ name, value, image }) => ({ name, value, image })),
      config: configOf(places),
    };
  });
  return { type: 'property', properties, sku };
}
