/*
 * Renders the same day with different props and compares the joined text: an empty big label falls
 * back to the day number, whereas 0 is shown.
 */
import { render, screen } from '@testing-library/react-native';
import { DateBlock, type DateBlockProps } from './DateBlock';

test.each<[string, DateBlockProps]>([
  ['Tuesday05MAR2024', { bigLabel: '' }],
  ['DAYSLEFT12', { bigLabel: 12, topLabel: 'DAYS', bottomLabel: 'LEFT', dateOnLeft: true, dayNames: false }],
  ['0', { bigLabel: 0, noLabels: true, dayNames: false }],
])('shows "%s"', async (text, props) => {
  await render(<DateBlock date="2024-03-05" {...props} testID="date" />);
  expect(screen.getByTestId('date')).toHaveTextContent(text);
});
