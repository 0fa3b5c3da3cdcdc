import { View } from 'react-native';
import { useCtrans } from '../net/translations';
import { qiniu } from '../runtime/filters';
import { colors, gap, makeStyles } from '../runtime/looks';
import { useResizeContext } from '../runtime/scale';
import { Image, ZorbelcText, ZorbelcView } from '../runtime/views';

interface Option {
  key: string;
  value?: string;
  /** A stored file's key. */
  image?: string | null;
}

interface Property {
  key: string;
  name?: string;
  values?: Option[];
}

/** One combination of options. What else it holds goes to the page untouched. */
export interface Sku {
  /** The `property_keys`, joined by "_". */
  key: string;
  /** One option for each property, in their order. */
  property_keys: string[];
  config?: { active?: boolean; [field: string]: unknown };
  [field: string]: unknown;
}

export interface ProductProperty {
  type?: string;
  properties?: Property[];
  sku?: Sku[];
  [field: string]: unknown;
}

const findSku = ({ sku = [] }: ProductProperty, key?: string) =>
  key ? sku.find((candidate) => candidate.key === key) : undefined;

/** The combination that differs from the given one in a single property. */
const exchange = (property: ProductProperty, keys: string[], index: number, option: string) =>
  findSku(property, keys.map((key, i) => (i === index ? option : key)).join('_'));

/** How an option looks beside the chosen combination: part of it, or leading to one that can't be had. */
export function markOption(property: ProductProperty, value: Sku | null | undefined, index: number, option: string) {
  const chosen = findSku(property, value?.key);
  if (!chosen) return { isActive: false, isDisabled: false };
  const next = exchange(property, chosen.property_keys, index, option);
  return {
    isActive: chosen.property_keys[index] === option,
    isDisabled: next !== undefined && !next.config?.active,
  };
}

/** What a tap on an option chooses: null clears the choice, and undefined leaves it as it is. */
export function chooseOption(
  property: ProductProperty,
  { value, cancel }: { value?: Sku | null; cancel?: boolean },
  index: number,
  option: string,
): Sku | null | undefined {
  const chosen = findSku(property, value?.key);
  const start = chosen ?? property.sku?.find((sku) => sku.config?.active && sku.property_keys[index] === option);
  const target = start && exchange(property, start.property_keys, index, option);
  if (cancel && chosen && target === chosen) return null;
  return target?.config?.active ? target : undefined;
}

interface SkuSelectorProps {
  property?: ProductProperty | null;
  value?: Sku | null;
  /** Lets a tap on an option of the chosen combination clear the choice. */
  cancel?: boolean;
  onChange?: (sku: Sku | null) => void;
}

/** Chooses one combination of a product's properties, such as colour and size. */
export function SkuSelector({ property, value, cancel, onChange }: SkuSelectorProps) {
  const { t } = useCtrans();
  const { pm } = useResizeContext();
  const styles = stylesFor(pm);
  if (property?.type !== 'property') return <View />;

  const select = (index: number, option: string) => {
    const sku = chooseOption(property, { value, cancel }, index, option);
    console.log('select sku:', sku?.key);
    if (sku !== undefined) onChange?.(sku);
  };
  return (
    <View>
      {property.properties?.map(({ key, name, values }, index) => (
        <View key={key} style={styles.property}>
          <ZorbelcText style={styles.name}>{t(name ?? '')}</ZorbelcText>
          <View accessibilityRole="radiogroup" accessibilityLabel={t(name ?? '')} style={styles.options}>
            {values?.map((option) => {
              const { isActive, isDisabled } = markOption(property, value, index, option.key);
              return (
                <ZorbelcView
                  key={option.key}
                  style={[styles.option, isActive && styles.active, isDisabled && styles.disabled]}
                  accessibilityRole="radio"
                  aria-checked={isActive}
                  aria-disabled={isDisabled}
                  onClick={() => select(index, option.key)}
                >
                  {option.image ? <Image src={qiniu(option.image, 'e,100,100')} style={styles.image} /> : null}
                  <ZorbelcText style={styles.text}>{option.value}</ZorbelcText>
                </ZorbelcView>
              );
            })}
          </View>
        </View>
      ))}
    </View>
  );
}

const stylesFor = makeStyles((pm) => ({
  property: { marginBottom: pm(gap.md) },
  name: { minWidth: pm(50), marginRight: pm(30), fontSize: pm(13), lineHeight: pm(30), fontWeight: 'bold' },
  options: { flexDirection: 'row', flexWrap: 'wrap' },
  option: {
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    marginRight: pm(gap.md),
    marginBottom: pm(gap.md),
    borderWidth: 1,
    borderColor: colors.disabled,
    borderRadius: pm(4),
    overflow: 'hidden',
  },
  active: { borderColor: colors.danger },
  disabled: { opacity: 0.5 },
  image: { width: pm(30), height: pm(30), borderRightWidth: 1, borderRightColor: colors.disabled },
  text: {
    flexShrink: 1,
    minHeight: pm(30),
    paddingVertical: pm(gap.xs),
    paddingHorizontal: pm(gap.md),
    fontSize: pm(12),
    lineHeight: pm(20),
  },
}));
