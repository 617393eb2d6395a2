import { render, screen, waitFor } from '@testing-library/react-native';
import { drag } from '@tests/drag';
import { press } from '@tests/screen';
import { StyleSheet, Text } from 'react-native';
import { moderateScale, ThemeProvider } from '@/theme';
import { SwipeToDelete } from './SwipeToDelete';

// The phone's drawing thread is not here to move anything.
jest.mock('@/platform/nativeDriver', () => ({ hasNativeDriver: false }));

const untilRowRestsAt = (offset: number) =>
  waitFor(() => {
    const { transform } = StyleSheet.flatten(screen.getByText('Map').parent?.parent?.props.style);
    expect(transform[0].translateX).toBeCloseTo(offset, 9);
  });

it('stays open when it is pulled out far enough, and closes with its button', async () => {
  const remove = jest.fn();
  render(
    <SwipeToDelete label="Delete" rowName="Map" onDelete={remove}>
      <Text>Map</Text>
    </SwipeToDelete>,
    { wrapper: ThemeProvider },
  );
  await screen.findByText('Map');
  drag({ x: -80 });
  await untilRowRestsAt(0);
  drag({ x: -82 });
  await untilRowRestsAt(-moderateScale(80));
  press('Delete');
  expect(remove).toHaveBeenCalledTimes(1);
  await untilRowRestsAt(0);
});
