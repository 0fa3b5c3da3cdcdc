/*
 * Drives the hook without a real list, calling its layout, content-size and scroll handlers with
 * made-up sizes and counting the calls of onEnd. Content height and row count change separately,
 * because the hook looks at both.
 */
import { renderHook } from '@testing-library/react-native';
import { useEndReached } from './useEndReached';

const VIEW = 800;

async function listOf(rowCount: number, content: number) {
  const onEnd = jest.fn();
  const { result, rerender } = await renderHook(
    ({ rows }: { rows: number }) => useEndReached(onEnd, { rowCount: rows }),
    {
      initialProps: { rows: rowCount },
    },
  );
  const layOut = (height: number) => result.current.onContentSizeChange(390, height);
  result.current.onLayout({ nativeEvent: { layout: { x: 0, y: 0, width: 390, height: VIEW } } } as never);
  layOut(content);
  const scrollTo = (y: number, height = content) =>
    result.current.onScroll({
      nativeEvent: {
        contentOffset: { x: 0, y },
        contentSize: { width: 390, height },
        layoutMeasurement: { width: 390, height: VIEW },
      },
    } as never);
  return { onEnd, rerender, layOut, scrollTo };
}

test('the end is told once for each time that it is reached', async () => {
  const { onEnd, rerender, layOut, scrollTo } = await listOf(16, 2000);
  expect(onEnd).not.toHaveBeenCalled();
  // With 2000 of content and a view of 800, less than 50 remains once the offset passes 1150: 1170
  // tells, while 1190 and 1200 are still the same stay at the end.
  for (const y of [600, 1170, 1190, 1200]) scrollTo(y);
  expect(onEnd).toHaveBeenCalledTimes(1);

  await rerender({ rows: 32 });
  layOut(4000);
  expect(onEnd).toHaveBeenCalledTimes(1);
  for (const y of [3200, 3180, 3000, 3200]) scrollTo(y, 4000);
  expect(onEnd).toHaveBeenCalledTimes(3);
});

test('a list too short to be scrolled asks for more once, and again after more has come', async () => {
  const { onEnd, rerender, layOut } = await listOf(3, 360);
  // The content is shorter than the view and the offset stays 0, so only a row count that was not
  // told yet can trigger this call. Growing to 400 with the same 3 rows therefore stays silent.
  expect(onEnd).toHaveBeenCalledTimes(1);
  layOut(400);
  expect(onEnd).toHaveBeenCalledTimes(1);
  await rerender({ rows: 5 });
  layOut(600);
  expect(onEnd).toHaveBeenCalledTimes(2);
});
