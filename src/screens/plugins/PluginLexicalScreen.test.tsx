/*
 * Follows one editing from the field to the editor screen and back. Navigation and insets are
 * mocked, and WebPage is replaced by a stub that keeps its props in mockPage. The test reads the
 * address and data from there and calls onMessage as the web page would.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ZorbelcLexicalEditor } from '../../widgets/ZorbelcLexicalEditor';
import { PluginLexicalScreen } from './PluginLexicalScreen';

const mockNavigation = { navigate: jest.fn(), goBack: jest.fn(), isFocused: () => true, canGoBack: () => true };
/**
 * Holds the props of the latest WebPage render, so post always calls the current onMessage.
 */
let mockPage: { url: string; data?: object; onMessage?: (text: string) => void };

// Jest lifts these calls above the imports; their factories may use outer variables only when the
// names begin with "mock".
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => mockNavigation,
}));
jest.mock('react-native-safe-area-context', () => ({
  ...jest.requireActual('react-native-safe-area-context'),
  useSafeAreaInsets: () => ({ top: 0, right: 0, bottom: 0, left: 0 }),
}));
jest.mock('../../runtime/WebPage', () => ({
  WebPage: (props: typeof mockPage) => {
    mockPage = props;
    return null;
  },
}));

test('a field opens the editor with its text, and takes the new one when the editing ends', async () => {
  const value = '{"children":[{"type":"paragraph"},{"type":"paragraph"}]}';
  const onValueChange = jest.fn();
  await render(<ZorbelcLexicalEditor value={value} onValueChange={onValueChange} />);
  // getByText throws when nothing matches, so this line is itself a check: two paragraphs are
  // counted as 2段.
  screen.getByText('富文本(2段)');
  await fireEvent.press(screen.getByText('点击编辑'));
  const [route, params] = mockNavigation.navigate.mock.calls[0];
  expect([route, params.mode]).toEqual(['plugin-lexical', 'edit']);

  // Uses the very params the field navigated with, so both sides must agree on the id.
  await render(<PluginLexicalScreen navigation={mockNavigation as never} route={{ params }} />);
  expect(mockPage.url).toMatch(/\/zapi\/fapp\/ilexical\?scene=darur&mode=edit$/);
  expect(mockPage.data).toEqual({ value });

  const post = (text: string) => act(async () => mockPage.onMessage?.(text));
  // No prefix, broken JSON and another type: none of these may close the editor.
  for (const text of ['{"type":"valueChange"}', 'json:{', 'json:{"type":"heightChange"}']) await post(text);
  expect(mockNavigation.goBack).not.toHaveBeenCalled();
  await post('json:{"type":"valueChange","payload":{"value":"new"}}');
  expect(onValueChange).toHaveBeenCalledWith({ detail: 'new' });
  expect(mockNavigation.goBack).toHaveBeenCalledTimes(1);
});
