/*
 * Opens modals through `showCustomShowModal` while the real `Overlays` are rendered, then checks
 * the drawn text and the answer that each call resolves to. An answer comes from a pressed button,
 * from a newer modal taking the place, or from a page clearing up. Opening, closing and pressing
 * are wrapped in `act` or awaited, so the screen is up to date before it is read.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { closeCustomModalOpenedWithin, getCustomModalCount, showCustomShowModal } from '../runtime/customModal';
import { hideLoadingSibling, showLoadingSibling } from '../runtime/overlayRequests';
import { Overlays } from './Overlays';

const confirmed = { errMsg: 'showModal:ok', confirm: true, cancel: false };
const cancelled = { errMsg: 'showModal:ok', confirm: false, cancel: true };

/**
 * The promise is handed back inside an object. Returned bare from an async function it would be
 * awaited too, and `ask` would hang until the modal is answered.
 */
const ask = async (...request: Parameters<typeof showCustomShowModal>) => {
  let answer!: ReturnType<typeof showCustomShowModal>;
  await act(async () => {
    answer = showCustomShowModal(...request);
  });
  return { answer };
};

beforeEach(async () => {
  await render(<Overlays />);
});
// Closes a modal that a test left open, so that it does not reach the next one.
afterEach(() => act(async () => void showCustomShowModal(false)));

test('each question gets the answer of its own modal', async () => {
  const first = await ask(true, { title: '第一个' });
  const second = await ask(true, { content: '第二个' });
  expect(await first.answer).toEqual(cancelled);
  expect(screen.queryByText('第一个')).toBeNull();

  await fireEvent.press(screen.getByText('确认'));
  expect(await second.answer).toEqual(confirmed);
  expect(screen.queryByText('第二个')).toBeNull();

  const third = await ask(true, { content: '第三个', cancelText: '不要' });
  await fireEvent.press(screen.getByText('不要'));
  expect(await third.answer).toEqual(cancelled);
});

test('a page clears away the modal that was there before it, but not its own', async () => {
  const old = await ask(true, { content: '旧的' });
  // Taken between the two openings: closing with this count spares the modal opened after it,
  // while the count read later includes that one and closes it.
  const countBeforePage = getCustomModalCount();
  const own = await ask(true, { content: '新的' });
  await act(async () => closeCustomModalOpenedWithin(countBeforePage));
  screen.getByText('新的');
  expect(await old.answer).toEqual(cancelled);

  await act(async () => closeCustomModalOpenedWithin(getCustomModalCount()));
  expect(screen.queryByText('新的')).toBeNull();
  expect(await own.answer).toEqual(cancelled);
});

test('an option changes the buttons, whole entries of the theme, or the whole body', async () => {
  await ask(true, { showCancel: false, styleTheme: 'dark', styleThemeStyles: { confirmText: { color: 'red' } } });
  expect(screen.queryByText('取消')).toBeNull();
  // Exact equality shows that the given entry replaces the theme's `confirmText` whole, with no
  // font size or the like merged in.
  expect(StyleSheet.flatten(screen.getByText('确认').props.style)).toEqual({ color: 'red' });

  const drawn = await ask(true, {
    title: '自己画',
    render: ({ Text, showModalOption, handleConfirm }) => <Text onPress={handleConfirm}>{showModalOption.title}</Text>,
  });
  expect(screen.queryByText('确认')).toBeNull();
  await fireEvent.press(screen.getByText('自己画'));
  expect(await drawn.answer).toEqual(confirmed);
});

test('of two overlays the one opened last is on top', async () => {
  // Climbs from the text to the nearest ancestor with a zIndex, which is the layer its overlay was
  // given.
  const layerOf = (text: string) => {
    let view = screen.getByText(text).parent;
    while (view && StyleSheet.flatten(view.props.style)?.zIndex === undefined) view = view.parent;
    return StyleSheet.flatten(view!.props.style).zIndex;
  };
  await ask(true, { content: '问题' });
  await act(async () => showLoadingSibling('上传中'));
  expect(layerOf('上传中')).toBeGreaterThan(layerOf('问题'));

  // Closing and asking again gives the modal a new layer, above the loading box that had covered
  // it.
  await ask(false);
  await ask(true, { content: '再问' });
  expect(layerOf('再问')).toBeGreaterThan(layerOf('上传中'));
  await act(async () => hideLoadingSibling());
  expect(screen.queryByText('上传中')).toBeNull();
});
