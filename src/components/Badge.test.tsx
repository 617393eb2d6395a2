import { render, screen } from '@testing-library/react-native';
import { Badge } from './Badge';

it.each([
  [-3, null],
  [0, null],
  [1, '1'],
  [99, '99'],
  [100, '99+'],
])('shows a count of %i as %s', (count, text) => {
  render(<Badge count={count} />);
  if (text) expect(screen.getByText(text)).toBeVisible();
  else expect(screen.toJSON()).toBeNull();
});
