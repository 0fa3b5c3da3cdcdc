/*
 * Renders the common views inside a hand-made page context and checks what is shown, what a tap
 * does and what a screen reader is told. `draw` supplies the scaling, translation, route name and
 * insets, and each test draws its own tree, which the `screen` queries then read.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps, ContextType, ReactNode } from 'react';
import { Text } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { appConfig } from '../../../config/appConfig';
import { PageContext } from '../../../runtime/pageContext';
import { ToggleSwitch } from '../../../widgets/ToggleSwitch';
import { Amount, BottomBar, Button, Card, EmptyNotice, ListEnd, Menu, MenuRow, Page, ValueRow } from '.';

jest.mock('../../../runtime/ComNavBar', () => ({ ComNavBar: () => null }));

/**
 * With the identity `pm` below, sizes reach the tree unscaled, so a number that is unlikely as a
 * design size can be searched for in the JSON.
 */
const INSET = 23;
const bar = <BottomBar />;
const pm = (size: number) => size;

/**
 * Only `pm`, `t` and `route` are filled in and the cast hides the rest, so a view that reads
 * another tool from the context finds undefined here.
 */
function draw(views: ReactNode, { t = (text: string) => text, slug = 'app_usedcar-partner' } = {}) {
  const tools = { pm, t, route: { name: slug } } as ContextType<typeof PageContext>;
  return render(
    <SafeAreaInsetsContext value={{ top: 0, left: 0, right: 0, bottom: INSET }}>
      <PageContext value={tools}>{views}</PageContext>
    </SafeAreaInsetsContext>,
  );
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

// `hasFailed` is false, true for the general message, or a string that is shown in its place. Once
// a page is ready, a failure no longer displaces its content.
test.each([
  { isReady: false, hasFailed: false, shown: ['waiting'] },
  { isReady: false, hasFailed: true, shown: ['failure', 'retry'] },
  { isReady: false, hasFailed: '无权限', shown: ['retry', 'reason'] },
  { isReady: true, hasFailed: false, shown: ['content'] },
  { isReady: true, hasFailed: true, shown: ['content'] },
])('a page that is ready: $isReady and has failed: $hasFailed shows $shown', async ({ shown, ...state }) => {
  await draw(
    <Page {...state} onRetry={() => {}}>
      <Text>内容</Text>
    </Page>,
  );
  // The order of these keys is the order in which `shown` must list its names, hence 'retry'
  // before 'reason'.
  const parts = {
    waiting: screen.queryByLabelText('加载中...'),
    failure: screen.queryByText('加载失败'),
    retry: screen.queryByText('点击重试'),
    reason: screen.queryByText('无权限'),
    content: screen.queryByText('内容'),
  };
  expect(Object.entries(parts).flatMap(([name, part]) => (part ? [name] : []))).toEqual(shown);
});

test('a page that has failed can be tried again', async () => {
  const onRetry = jest.fn();
  await draw(<Page isReady={false} hasFailed onRetry={onRetry} />);
  await press('点击重试');
  expect(onRetry).toHaveBeenCalledTimes(1);
});

// An undefined slug falls back to the default of `draw`, which stands for a page outside the tab
// bar.
test.each([
  ['once under the content', null, undefined, 1],
  ['once under a bar', bar, undefined, 1],
  ['by the tab bar alone on a tab', bar, appConfig.tabbarPaths[0], 0],
])("the system's bottom area is kept free %s", async (_name, bottom, slug, times) => {
  await draw(<Page bottom={bottom} />, { slug });
  // Counts style keys ending in `Bottom` that hold the inset: n matches cut the text into n + 1
  // pieces.
  expect(JSON.stringify(screen.toJSON()).split(`Bottom":${INSET}`).length - 1).toBe(times);
});

// The props are spread after the button's own handler, so `onClick: undefined` removes it and the
// tap reaches the card. A disabled or busy button keeps the tap from the card as well.
test.each([
  ['a button takes its tap from the card around', {}, ['button']],
  ['a disabled button lets nothing happen', { isDisabled: true }, []],
  ['a busy button lets nothing happen', { isBusy: true }, []],
  ['a button without a handler is a part of its card', { onClick: undefined }, ['card']],
])('%s', async (_name, props, expected) => {
  const tapped: string[] = [];
  await draw(
    <Card onClick={() => tapped.push('card')}>
      <Button caption="付款" onClick={() => tapped.push('button')} {...props} />
    </Card>,
  );
  await fireEvent.press(screen.getByText('付款'));
  expect(tapped).toEqual(expected);
});

test('a screen reader hears what each row of a menu is', async () => {
  await draw(
    <Menu>
      <MenuRow caption="多语言" value="中文" onClick={() => {}} />
      <MenuRow caption="English" isChosen onClick={() => {}} />
      <MenuRow caption="接收通知">
        <ToggleSwitch value />
      </MenuRow>
    </Menu>,
  );
  // `getByRole` throws unless exactly one element matches, so this also proves that the other two
  // rows are not buttons.
  expect(screen.getByRole('button')).toHaveTextContent('多语言中文');
  expect(screen.getByRole('radio', { name: 'English' })).toBeChecked();
  expect(screen.getByRole('switch', { name: '接收通知' })).toBeChecked();
});

test('a menu whose rows are all left out leaves no empty card', async () => {
  await draw(<Menu title="账号">{[false, null]}</Menu>);
  expect(screen.queryByText('账号')).toBeNull();
});

test('every caption is translated, and a value of 0 is shown', async () => {
  await draw(
    <Card title="标题">
      <MenuRow caption="菜单" note="说明" value="已开" />
      <ValueRow caption="数量" value={0} />
      <Button caption="保存" />
      <Amount caption="合计" value={1} format="plain" unit="积分" />
      <EmptyNotice />
      <ListEnd hasEnded />
    </Card>,
    { t: (text) => `<${text}>` },
  );
  // Text that went through `t` stands in angle brackets. The amount's 1 is bare, while the 0 of
  // `ValueRow` is translated as a string.
  expect(screen.root).toHaveTextContent('<标题><菜单><说明><已开><数量><0><保存><合计>1<积分><暂无数据><已经到底了>');
});

// Without a format, or with 'int', the value is in hundredths: 12950 reads 129.50. 'cnyfloat' and
// 'plain' take it as it is. A negative value has its sign after the ¥, a prefix stands before it.
test.each<[ComponentProps<typeof Amount>, string]>([
  [{ value: 12950 }, '¥ 129.50'],
  [{ value: null }, '¥ 0.00'],
  [{ value: -500 }, '¥ -5.00'],
  [{ value: 500, prefix: '-' }, '-¥ 5.00'],
  [{ value: '12.3', format: 'cnyfloat', unit: '万元' }, '¥ 12.30万元'],
  [{ value: 250, format: 'int' }, '2.50'],
  [{ value: 2.5, format: 'plain', prefix: '¥', caption: '合计：' }, '合计：¥2.5'],
])('the amount %j reads %s', async (props, text) => {
  await draw(<Amount {...props} />);
  expect(screen.root).toHaveTextContent(text);
});
