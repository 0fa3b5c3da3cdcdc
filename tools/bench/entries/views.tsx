/*
 * Serves three pages to be measured, chosen by the path of the address. `/runtime` and `/plain`
 * draw the same `Fields`, one with its state in the app's runtime store and the other in
 * `useState`, so that a difference between them comes from what surrounds the fields. The
 * functions put on `globalThis` write a value into either page and tell how often `Fields` was
 * drawn. `/list` shows fetched cars in a `FlatList`.
 */
import { registerRootComponent } from 'expo';
import { useEffect, useState } from 'react';
import { FlatList, View } from 'react-native';
import { definePage, type PageProps, type Styled } from '../../../src/runtime/definePage';
import type { ScreenNavigation } from '../../../src/runtime/navigate';
import { defineStore, type StoreContext } from '../../../src/runtime/store';
import { ZorbelcText, ZorbelcView } from '../../../src/runtime/views';
import { FullCard, type PlainCar } from './plainCard';

const BINDINGS = 300;

interface State {
  values: number[];
}
type Props = PageProps<typeof benchStore> & Styled<typeof createStyles>;

const createStyles = () => ({
  page: { flexDirection: 'row', flexWrap: 'wrap' } as const,
  field: { width: 36, height: 24, backgroundColor: '#fff' },
  text: { fontSize: 12 },
});

/** How often the fields were drawn anew. */
let drawings = 0;

/** A view for each binding, as a page of the designer's has them: a value, its colour, and what a touch does. */
function Fields({ state, styles, on }: Pick<Props, 'state' | 'styles' | 'on'>) {
  // Without a list of dependencies this runs after each drawing of `Fields`, the first included. A
  // write that draws all the fields anew adds 1, not 300.
  useEffect(() => {
    drawings += 1;
  });
  return (
    <View style={styles.page}>
      {state.values.map((value, index) => (
        <Field key={index} {...{ value, styles, on }} />
      ))}
    </View>
  );
}

/**
 * The colour hangs on the value too: going from 4 to 7 changes text and colour, from 4 to 6 the
 * text alone.
 */
function Field({ value, styles, on }: { value: number } & Pick<Props, 'styles' | 'on'>) {
  return (
    <ZorbelcView viewStyle={styles.field} onClick={on('View1:onClick:touch:')}>
      <ZorbelcText style={[styles.text, { color: value % 2 ? '#ff6600' : '#333' }]}>{value}</ZorbelcText>
    </ZorbelcView>
  );
}

/**
 * Makes a new array at each call, so the two pages never share their values.
 */
const createState = (): State => ({ values: Array.from({ length: BINDINGS }, (_, index) => index) });

/**
 * Set when the runtime page loads; `writeRuntime` has nothing to write to before that.
 */
let pageStore: StoreContext<State>;

const benchStore = () => defineStore(createState(), { onLoad: (context) => void (pageStore = context), touch() {} });

const RuntimePage = definePage({
  slug: 'bench',
  workflowStoreOptionsFactory: benchStore,
  createStyles,
  Layout: Fields,
});

/**
 * Stands in for a navigator: the page always has the focus, and its listeners are never called.
 */
const navigation = { addListener: () => () => {}, isFocused: () => true } as unknown as ScreenNavigation;
const styles = createStyles();
const ignore = (() => () => {}) as Props['on'];

/**
 * Set after the first drawing of `PlainPage`, which must therefore be on the screen before
 * `writePlain` is called.
 */
let setPlainState: (change: (state: State) => State) => void;

function PlainPage() {
  const [state, setState] = useState(createState);
  useEffect(() => {
    setPlainState = setState;
  }, []);
  return <Fields state={state} styles={styles} on={ignore} />;
}

/** Called by the measurement: each writes one value into one of the two pages. */
Object.assign(globalThis, {
  drawings: () => drawings,
  writeRuntime: (index: number, value: number) => pageStore.commitAt(`state.values[${index}]`, value),
  // `with` copies the array and replaces one place. Written in place, the array would be the same
  // object as before.
  writePlain: (index: number, value: number) => setPlainState(({ values }) => ({ values: values.with(index, value) })),
});

/** The cars of the app's list, in a list of React Native's own. */
function PlainList() {
  const [cars, setCars] = useState<PlainCar[]>([]);
  useEffect(() => {
    void fetch('/cars').then(async (reply) => setCars(await reply.json()));
  }, []);
  return (
    <FlatList data={cars} keyExtractor={({ id }) => String(id)} renderItem={({ item }) => <FullCard car={item} />} />
  );
}

/**
 * Functions rather than elements, so a page is made only when its path is asked for.
 */
const pages: Record<string, () => React.ReactNode> = {
  '/runtime': () => <RuntimePage route={{ name: 'bench' }} navigation={navigation} />,
  '/plain': () => <PlainPage />,
  '/list': () => <PlainList />,
};

registerRootComponent(() => pages[location.pathname]());
