/*
 * Checks the text of a date range, on one line and as blocks, and then the single label that the
 * blocks have for screen readers.
 */
import { render, screen } from '@testing-library/react-native';
import type { DateRangeProps } from './DateRange';
import { DateRange } from './DateRange';

const march = { from: '2024-03-05', to: '2024-03-12' };

// The first year is left out only where both years are equal and `forceYear` isn't set. With one
// date missing, the joiner goes too.
test.each<[string, DateRangeProps]>([
  ['05 Mar - 12 Mar 2024', march],
  ['05 Mar 2024 - 12 Mar 2024 +', { ...march, forceYear: true, appendedText: ' +' }],
  ['28 Dec 2023 - 04 Jan 2024', { from: '2023-12-28', to: '2024-01-04' }],
  ['12 Mar 2024', { to: '2024-03-12' }],
  ['05MAR202412MAR2024', { ...march, big: true, dayNames: false }],
  ['', { big: true }],
])('shows "%s"', async (text, props) => {
  await render(<DateRange {...props} testID="range" />);
  expect(screen.getByTestId('range')).toHaveTextContent(text);
});

test.each<[string, DateRangeProps]>([
  ['Tuesday 05 Mar 2024 - Tuesday 12 Mar 2024', march],
  ['05 Mar 2024 - 12 Mar 2024', { ...march, dayNames: false }],
  ['12 Mar 2024', { to: '2024-03-12', dayNames: false }],
])('the blocks have the label "%s" for screen readers', async (name, props) => {
  await render(<DateRange big {...props} />);
  expect(screen.getByLabelText(name)).toBeOnTheScreen();
});
