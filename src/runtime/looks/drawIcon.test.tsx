/*
 * Renders an icon of the set and one made by `drawIcon` through the same expectations, so that
 * either can stand where an `Icon` is asked for.
 */
import { render, screen } from '@testing-library/react-native';
import Check from 'lucide-react-native/icons/check';
import { processColor } from 'react-native';
import { drawIcon, type Icon } from './drawIcon';

test.each<[string, Icon]>([
  ['of the set', Check],
  ['of our own', drawIcon('M4 12h16')],
])('an icon %s is a line drawing of the given size and colour', async (_kind, Picture) => {
  await render(<Picture size={18} color="#123456" />);
  // Looks at the native path element, where a fill of "none" has become null.
  const [path] = screen.container.queryAll(({ type }) => type === 'RNSVGPath');
  expect(screen.root?.props).toMatchObject({ width: 18, height: 18, vbWidth: 24 });
  expect(path.props).toMatchObject({ fill: null, stroke: { payload: processColor('#123456') } });
});
