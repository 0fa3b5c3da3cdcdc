/*
 * Checks which open question ComNavBar closes when its page gains focus. A bare navigator draws
 * the routes of a stack router, and one of its pages asks a question while it is first drawn. The
 * variable answer is shared by the whole test: ask resets it, and it is filled once the question
 * ends.
 */
import {
  createNavigationContainerRef,
  createNavigatorFactory,
  NavigationContainer,
  StackActions,
  StackRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import { Fragment, type ReactNode } from 'react';
import { ComNavBar } from './ComNavBar';
import { askCustomModal, type ModalAnswer } from './customModal';
import { definePage } from './definePage';
import { defineStore } from './store';

/**
 * Draws every route in the stack, not just the top one, so the page underneath keeps its bar and
 * its focus listeners.
 */
const Stack = createNavigatorFactory(function Navigator({ children }: { children: ReactNode }) {
  const { state, descriptors, NavigationContent } = useNavigationBuilder(StackRouter, { children });
  return (
    <NavigationContent>
      {state.routes.map(({ key }) => (
        <Fragment key={key}>{descriptors[key].render()}</Fragment>
      ))}
    </NavigationContent>
  );
})();

const Page = () => <ComNavBar title="页面" />;

let answer: ModalAnswer | undefined;
const ask = () => {
  answer = undefined;
  askCustomModal({ content: '使用位置？' }).then((given) => (answer = given));
};

/** Asks at once, as a page that needs the position does while it is being drawn for the first time. */
const AskingPage = definePage({
  slug: 'app_usedcar-asking',
  workflowStoreOptionsFactory: () => defineStore({}, { onLoad: ask }),
  Layout: Page,
});

const wait = (milliseconds: number) => act(() => new Promise((done) => setTimeout(done, milliseconds)));

test('a page that comes into focus closes what another page left open, but not its own question', async () => {
  const navigation = createNavigationContainerRef();
  await render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="first" component={Page} />
        <Stack.Screen name="asking" component={AskingPage} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await wait(250);

  await act(async () => navigation.dispatch(StackActions.push('asking')));
  // The bar repeats its step 200 ms after mounting, so 250 ms covers that second look, which the
  // page's own question must survive too.
  await wait(250);
  expect(answer).toBeUndefined();

  await act(async () => navigation.goBack());
  expect(answer).toBe('closed');

  // This question is open before the next page mounts, so the new bar counts it as an older one
  // and closes it.
  ask();
  await act(async () => navigation.dispatch(StackActions.push('first')));
  expect(answer).toBe('closed');
});
