/*
 * Checks that a failing row doesn't take the list down: the item without a name throws on trim
 * while rendering, and its neighbours keep their own indexes, 0 and 2.
 */
import { render, screen } from '@testing-library/react-native';
import { GridView } from './GridView';
import { ZorbelcText } from './ZorbelcText';

test('a row that fails is left out, and the others stay', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const cars: { id: number; name?: string }[] = [{ id: 1, name: ' 轿车 ' }, { id: 2 }, { id: 3, name: ' 跑车 ' }];
  await render(
    <GridView data={cars} renderItem={({ item, index }) => <ZorbelcText>{index + item.name!.trim()}</ZorbelcText>} />,
  );
  expect(screen.getAllByText(/车/).map((row) => row.props.children)).toEqual(['0轿车', '2跑车']);
});
