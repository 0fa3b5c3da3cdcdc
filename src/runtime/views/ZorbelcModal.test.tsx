/*
 * Draws two modals that open one after the other and checks where the overlay is found.
 * `getByText` throws on no match as well as on several, so the bare calls are checks that it is
 * there exactly once.
 */
import { render, screen, within } from '@testing-library/react-native';
import { OverlayHost, setOverlays } from './OverlayHost';
import { ZorbelcModal } from './ZorbelcModal';
import { ZorbelcText } from './ZorbelcText';

test('what is drawn above the pages is drawn once, and above the newest modal', async () => {
  setOverlays(() => <ZorbelcText>已保存</ZorbelcText>);
  const page = (...open: string[]) => (
    <>
      <OverlayHost />
      {['规格', '地址'].map((name) => (
        <ZorbelcModal key={name} value={open.includes(name)} rootStyle={{ flex: 1 }}>
          <ZorbelcText>{name}</ZorbelcText>
        </ZorbelcModal>
      ))}
    </>
  );
  const { rerender } = await render(page());
  screen.getByText('已保存');
  await rerender(page('规格'));
  await rerender(page('规格', '地址'));
  screen.getByText('已保存');
  // Two steps up from the modal's text lies a view that must also hold the overlay.
  const newest = screen.getByText('地址').parent!.parent!;
  within(newest).getByText('已保存');
  await rerender(page());
  screen.getByText('已保存');
});
