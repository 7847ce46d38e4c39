import { fireEvent, render, screen } from '@testing-library/react-native';
import { ApplicationAssignmentsList } from './ApplicationAssignmentsList';
import { type DatesEntry, type RowOptions, rowOf } from './rowOf';

jest.useFakeTimers();

const march = { id: '1', startDate: '2024-03-05', endDate: '2024-03-12', isPrivate: true };
const april = { id: '2', startDate: '2024-04-01', endDate: '2024-04-03', applicationsCount: 1 };
const may = { id: '3', startDate: '2024-05-10', endDate: '2024-05-20', applicationsCount: 2 };

const disabled = { disabledAssignments: ['1'], disabledAssignmentText: 'Already applied' };
const withFooter = { ...disabled, getAssignmentListItemFooter: ({ id }: DatesEntry) => `footer ${id}` };

test.each<[string, DatesEntry, RowOptions<DatesEntry>, string[]]>([
  ['private dates without a count', march, {}, ['0 applicants']],
  ['dates with one applicant', april, {}, ['1 applicant']],
  ['private dates, counts off', march, { ...disabled, showNumberOfApplicants: false }, ['Private dates']],
  ['public dates, counts off', april, { showNumberOfApplicants: false }, []],
  [
    'disabled, approximate dates',
    march,
    { ...disabled, isApproximateDates: true },
    ['Already applied', 'Approx. dates', '0 applicants'],
  ],
  [
    'disabled dates with a reason of their own',
    march,
    { ...disabled, disabledAssignmentText: ({ id }) => `reason ${id}` },
    ['reason 1', '0 applicants'],
  ],
  ['disabled dates without a reason', march, { disabledAssignments: ['1'] }, ['0 applicants']],
  ['disabled dates with a footer', march, withFooter, ['footer 1']],
  [
    'disabled dates with an empty footer',
    march,
    { ...withFooter, getAssignmentListItemFooter: () => null },
    [],
  ],
  ['enabled dates beside disabled ones', may, withFooter, ['2 applicants']],
])('the notes under %s', (_, entry, options, expected) => {
  const { notes, footer } = rowOf(entry, options);
  expect([...notes.map(({ text }) => text), footer].filter(Boolean)).toEqual(expected);
});

test('a tap reports the checked ids, including those of rows that are disabled or gone', async () => {
  const onStateChange = jest.fn();
  await render(
    <ApplicationAssignmentsList
      {...disabled}
      assignments={[march, april, may]}
      selectedAssignments={['3', '1', 'gone']}
      onStateChange={onStateChange}
    />,
  );
  expect(screen.getAllByRole('checkbox')).toHaveLength(2);
  expect(screen.getByText('Already applied / 0 applicants')).toBeOnTheScreen();
  await fireEvent.press(screen.getByRole('checkbox', { name: '01 Apr - 03 Apr 2024, 1 applicant' }));
  await fireEvent.press(screen.getByRole('checkbox', { checked: true }));
  expect(onStateChange.mock.calls).toEqual([[['3', '1', 'gone', '2']], [['1', 'gone']]]);
});

test.each([
  [{ selectingEnabled: false, linkText: 'Cancel' }, 'Cancel', 0],
  [{ disabledAssignments: ['2'], linkText: '' }, 'Edit 2', 1],
])('a press on a link reports its entry, with %j', async (props, name, boxes) => {
  const linkOnPress = jest.fn();
  await render(
    <ApplicationAssignmentsList
      {...props}
      assignments={[april, may]}
      linkTextForApplication={({ id }) => `Edit ${id}`}
      linkOnPress={linkOnPress}
    />,
  );
  await fireEvent.press(screen.getByRole('link', { name: `${name}, 01 Apr - 03 Apr 2024` }));
  expect(linkOnPress.mock.calls).toEqual([[april]]);
  expect(screen.queryAllByRole('checkbox')).toHaveLength(boxes);
});
