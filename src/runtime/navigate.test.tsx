/*
 * Mounts a real stack whose first screen holds two tabs, sends links through the navigation
 * factories, and compares the screens that end up above the tabs. Each page files its navigation
 * object under its route key, and frontPage looks up that of the focused route, which needs a
 * mounted container. The handle it returns stays bound to that page, so a test can change the
 * stack and then act as a page that is covered or gone.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import {
  createNavigationContainerRef,
  NavigationContainer,
  useNavigation,
  type ParamListBase,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { useEffect } from 'react';
import { buildParamsString } from '../net/analytics';
import { goToHrefFactory, navigateBackFactory, type GoToOptions, type ScreenNavigation } from './navigate';

const Stack = createNativeStackNavigator();
const Tabs = createBottomTabNavigator();
const container = createNavigationContainerRef<ParamListBase>();
/**
 * Entries stay after their screen is removed. The route key tells two screens of the same name
 * apart, which the name could not.
 */
const navigations = new Map<string, ScreenNavigation>();

function Screen({ route }: { route: { key: string } }) {
  const navigation = useNavigation<ScreenNavigation>();
  // Without void the effect would return the Map, where React expects a cleanup function or
  // nothing.
  useEffect(() => void navigations.set(route.key, navigation), [route.key, navigation]);
  return null;
}

const Root = () => (
  <Tabs.Navigator tabBar={() => null} screenOptions={{ headerShown: false }}>
    <Tabs.Screen name="default-home" component={Screen} />
    <Tabs.Screen name="app_usedcar-page2" component={Screen} />
  </Tabs.Navigator>
);

/** The page that is in front now; it can still be asked once it no longer is. */
function frontPage() {
  // The current route is the deepest focused one, so above no other screen this is a tab's
  // navigation, not that of Root.
  const navigation = navigations.get(container.getCurrentRoute()!.key)!;
  return {
    open: (href: string, options?: GoToOptions) => act(async () => goToHrefFactory(() => navigation)(href, options)),
    back: () => act(async () => navigateBackFactory(() => navigation)()),
  };
}

/** Starts at the first tab, and follows one link after the other. */
async function follow(...hrefs: string[]) {
  await render(
    <NavigationContainer ref={container}>
      <Stack.Navigator>
        <Stack.Screen name="Root" component={Root} />
        {['product', 'store', 'picker', 'app_usedcar-list', 'login'].map((name) => (
          <Stack.Screen key={name} name={name} component={Screen} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // The front page is looked up anew for each link, so every link is opened by the page that the
  // one before it led to.
  for (const href of hrefs) await frontPage().open(href);
  return frontPage();
}

/** What lies above the tabs. */
const stack = () =>
  container
    .getRootState()!
    .routes.slice(1)
    .map(({ name, params }) => [name, buildParamsString({ ...params })].filter(Boolean).join('?'));

beforeEach(() => void jest.spyOn(console, 'log').mockImplementation(() => {}));

// In the third row the same address comes twice with another page between, and both stay. In the
// last, the picker names "other", and "app_usedcar-list" does not end in "-other", so the list is
// pushed a second time.
test.each([
  [['product?id=1', 'product?id=2']],
  [['product?id=1', 'store', 'product?id=2']],
  [['product?id=1', 'store', 'product?id=1']],
  [['app_usedcar-list', 'picker?page_name=other', 'app_usedcar-list']],
])('each page of %j stays beneath the next', async (hrefs) => {
  await follow(...hrefs);
  expect(stack()).toEqual(hrefs);
});

// With page_name=list in front, "app_usedcar-list" ends in "-list", so the existing list is
// returned to and gets brand=7. In the third row both pickers are popped on the way.
test.each([
  [['picker?page_name=list']],
  [['picker?pageName=list']],
  [['picker?page_name=list', 'picker?page_name=list&step=2']],
])('the choice made in %j goes back to the page that asked', async (pickers) => {
  await follow('store', 'app_usedcar-list', ...pickers, 'app_usedcar-list?brand=7');
  expect(stack()).toEqual(['store', 'app_usedcar-list?brand=7']);
});

test.each([[[]], [['store']]])('a second tap on a link opens nothing more, above %j', async (beneath) => {
  // This handle stays with the page that holds the link, while the later calls change what lies
  // above it.
  const page = await follow(...beneath);
  await page.open('product?id=1');
  await page.open('product?id=1');
  await frontPage().open('login');
  // Now two screens cover the page, and its link still has to add nothing.
  await page.open('product?id=1');
  expect(stack()).toEqual([...beneath, 'product?id=1', 'login']);
});

// The second row shows that redirectTo makes no difference for a tab. Root names no tab, so the
// one selected at the start, default-home, is seen again.
test.each([
  ['app_usedcar-page2', false, 'app_usedcar-page2'],
  ['app_usedcar-page2', true, 'app_usedcar-page2'],
  ['Root', false, 'default-home'],
])('%s is gone back to, with redirectTo %s', async (href, redirectTo, tab) => {
  const page = await follow('store', 'product');
  await page.open(href, { redirectTo });
  expect(stack()).toEqual([]);
  expect(container.getCurrentRoute()?.name).toBe(tab);
});

type Step = (page: ReturnType<typeof frontPage>) => Promise<void>;

// The last value is what should lie above the tabs after starting from store and product.
describe.each<[string, Step, string[]]>([
  ['a step back', (page) => page.back(), ['store']],
  ['a replacement', (page) => page.open('picker', { redirectTo: true }), ['store', 'picker']],
  ['a replacement by a tab', (page) => page.open('default-home', { redirectTo: true }), []],
  ['a next page', (page) => page.open('picker'), ['store', 'product', 'picker']],
])('%s', (_name, step, expected) => {
  test('is taken by the page in front, once', async () => {
    const page = await follow('store', 'product');
    await step(page);
    // The same handle is used again, not the new front page. After a step back, a second one that
    // counted would close store too and leave an empty stack instead of "store".
    await step(page);
    expect(stack()).toEqual(expected);
  });

  test('is not taken by a page that is covered', async () => {
    const page = await follow('store', 'product');
    await page.open('login');
    await step(page);
    expect(stack()).toEqual(['store', 'product', 'login']);
  });

  // Here store is in front when the step comes from product, so a step that counted would close,
  // replace or cover store.
  test('is not taken by a page that was left', async () => {
    const page = await follow('store', 'product');
    await page.back();
    await step(page);
    expect(stack()).toEqual(['store']);
  });
});

test('a malformed "%" in an address from the server does not break the tap', async () => {
  // A "%" without two hexadecimal digits after it makes decodeURIComponent throw, so the value is
  // expected to arrive as it was written.
  await follow('store?name=100%');
  expect(container.getCurrentRoute()?.params).toEqual({ name: '100%' });
});
