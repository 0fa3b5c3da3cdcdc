/*
 * Draws a heading with a wrapping row of city chips below it, for the pages that let the user pick
 * a city. The component keeps no state: the caller passes the chosen code in and receives taps
 * through `onCity`.
 */
import { View } from 'react-native';
import { colors, font, gap, makeStyles, rowTile, tileRow } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { ZorbelcView } from '../../runtime/views';
import type { City } from '../common/places/city';
import { Line } from '../common/views';

/**
 * Exported on its own so that a section without chips can carry the same heading.
 */
export function ChipsHeading({ text }: { text: string }) {
  return <Line text={text} style={stylesFor(usePage().pm).heading} />;
}

interface CityChipsProps {
  heading: string;
  cities?: City[];
  /** Of one chip, in design pixels. */
  width: number;
  /** The code of the city that stands out. */
  chosen?: string;
  /**
   * Called for each chip while rendering, so it must return the tap handler and not act itself.
   */
  onCity: (city: City) => () => void;
}

/**
 * The code serves as the key, so it must be unique within one list. Without `cities` only the
 * heading appears, and without `chosen` no chip stands out.
 */
export function CityChips({ heading, cities, width, chosen, onCity }: CityChipsProps) {
  const { pm } = usePage();
  const styles = stylesFor(pm);
  return (
    <View>
      <ChipsHeading text={heading} />
      <View style={styles.cities}>
        {cities?.map((city) => (
          <ZorbelcView key={city.code} viewStyle={[styles.city, { width: pm(width) }]} onClick={onCity(city)}>
            <Line text={city.name} lines={2} style={[styles.name, city.code === chosen && styles.chosen]} />
          </ZorbelcView>
        ))}
      </View>
    </View>
  );
}

/**
 * A name may take two lines: 2 × 15 = 30 design pixels, which fits the chip's height of 36.
 */
const stylesFor = makeStyles((pm) => ({
  heading: { ...font.largeBold(pm), marginTop: pm(16), marginBottom: pm(gap.sm), paddingHorizontal: pm(gap.md) },
  cities: { ...tileRow(pm(gap.sm)), rowGap: pm(gap.sm), paddingHorizontal: pm(gap.md) },
  city: {
    ...rowTile,
    height: pm(36),
    paddingHorizontal: pm(4),
    borderRadius: pm(6),
    backgroundColor: colors.pageLight,
    alignItems: 'center',
    justifyContent: 'center',
  },
  name: { ...font.small(pm, colors.textStrong), lineHeight: pm(15), textAlign: 'center' },
  chosen: { color: colors.blue, fontWeight: 'bold' },
}));
