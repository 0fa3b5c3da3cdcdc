/*
 * Draws `PagedList` in several list states, each with and without a header, and compares which of
 * the known texts appear. For failed states it also presses the retry button.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import { Text } from 'react-native';
import { PageContext } from '../../../runtime/pageContext';
import { pagedState, type PagedState } from '../behaviours';
import { PagedList } from './PagedList';

type Row = { id: number };

/**
 * Sizes and texts pass through unchanged, so the tests can look for the source texts.
 */
const page = { pm: (size: number) => size, t: (text: string) => text } as React.ContextType<typeof PageContext>;
const rows = { items: [{ id: 1 }], isWaiting: false };
/**
 * A case lists just the texts it expects; the others must be absent. Matches come out in this
 * order, so expected texts must follow it too.
 */
const TEXTS = ['row 1', '暂无订单', '已经到底了', '无权限', '加载失败', '加载失败，点击重试'];

async function draw(state: Partial<PagedState<Row>>, header?: React.ReactElement) {
  const onRetry = jest.fn();
  await render(
    <PageContext value={page}>
      <PagedList
        list={{ ...pagedState<Row>(10), ...state }}
        renderItem={({ item }) => <Text>{`row ${item.id}`}</Text>}
        rowHeight={50}
        header={header}
        empty="暂无订单"
        onEnd={() => {}}
        onRetry={onRetry}
      />
    </PageContext>,
  );
  return onRetry;
}

// Without rows the two differ: with no header the notice is returned alone, otherwise it goes into
// the grid under the header.
describe.each([undefined, <Text key="header">header</Text>])('with and without a header (%#)', (header) => {
  test.each<[string, Partial<PagedState<Row>>, string[]]>([
    ['another tab on its way', { ready: true }, []],
    ['no rows', { isWaiting: false, reachBottom: true }, ['暂无订单']],
    ['a failed first load', { isWaiting: false, hasFailed: true }, ['加载失败']],
    ['a refused first load', { isWaiting: false, hasFailed: '无权限' }, ['无权限']],
    ['rows', rows, ['row 1']],
    ['all rows', { ...rows, reachBottom: true }, ['row 1', '已经到底了']],
    ['a failed further page', { ...rows, hasFailed: true }, ['row 1', '加载失败，点击重试']],
  ])('%s', async (_, state, texts) => {
    const onRetry = await draw(state, header);
    expect(TEXTS.filter((text) => screen.queryByText(text))).toEqual(texts);
    expect(screen.queryByText('header') !== null).toBe(Boolean(header));
    // Only failed states offer a retry. The pattern below fits both captions, the short one and
    // the longer one under rows.
    if (!state.hasFailed) return;
    await userEvent.press(screen.getByText(/点击重试/));
    expect(onRetry).toHaveBeenCalledTimes(1);
  });
});
