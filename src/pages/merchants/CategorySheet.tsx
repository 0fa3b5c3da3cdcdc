/*
 * Shows the categories in a popup, top-level ones as headings with their children as tiles. A tap
 * just highlights a category in the state; the button below takes the highlighted one into the
 * form and closes the popup. Closing it otherwise leaves the form as it was, but the highlight
 * stays for the next opening.
 */
import Check from 'lucide-react-native/icons/check';
import { ScrollView, View } from 'react-native';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { ZorbelcView } from '../../runtime/views';
import { Button, Line, Sheet } from '../common/views';
import type { ApplicationProps, Category } from './application.store';

export function CategorySheet({ state, on, pm }: ApplicationProps) {
  const styles = stylesFor(pm);
  // Compares uuids and not objects, since after loading a saved store the state holds a bare `{
  // uuid }`. With nothing selected the right side is undefined and no category matches.
  const isChosen = ({ uuid }: Category) => uuid === state.selectCategory?.uuid;
  const colorOf = (category: Category) => (isChosen(category) ? colors.red : colors.textStrong);
  // Shared by headings and tiles, so a top-level category can be chosen as well as a child. `as
  // const` keeps `'radio'` a literal, as the role's type requires.
  const choice = (category: Category) =>
    ({
      accessibilityRole: 'radio',
      'aria-checked': isChosen(category),
      onClick: on('Category:onClick:clickCategory:', { eventData: category }),
    }) as const;

  // The button stands outside the `ScrollView`, so it stays in place while a long list scrolls.
  // Its action `selectCategory` has the same name as the state field that holds the highlight.
  return (
    <Sheet isOpen={state.showPop} title="选择主营类目" hasCloseIcon={false} onClose={on('Popup:onClose:closePop:')}>
      <ScrollView style={styles.list}>
        {state.categoryItems.map((category) => (
          <View key={category.uuid}>
            <ZorbelcView style={styles.heading} {...choice(category)}>
              <Line text={category.data.name} style={font.bodyBold(pm, colorOf(category))} />
              {isChosen(category) && <Check size={pm(15)} color={colors.red} />}
            </ZorbelcView>
            <View style={styles.tiles}>
              {category.nodes.map((child) => (
                <ZorbelcView
                  key={child.uuid}
                  style={[styles.tile, isChosen(child) && styles.chosen]}
                  {...choice(child)}
                >
                  <Line text={child.data.name} lines={2} style={font.caption(pm, colorOf(child))} />
                </ZorbelcView>
              ))}
            </View>
          </View>
        ))}
      </ScrollView>
      <Button caption="选好了" style={styles.button} onClick={on('Done:onClick:selectCategory:')} />
    </Sheet>
  );
}

const stylesFor = makeStyles((pm) => ({
  list: { maxHeight: pm(400), paddingHorizontal: pm(gap.lg) },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: pm(38) },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: pm(gap.sm) },
  tile: {
    width: pm(67),
    height: pm(36),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: pm(radius.small),
    borderWidth: 1,
    borderColor: colors.border,
  },
  chosen: { borderColor: colors.red },
  button: { margin: pm(gap.lg) },
}));
