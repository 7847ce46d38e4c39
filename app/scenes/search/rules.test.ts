import { addDays } from 'date-fns/addDays';
import { today, toISODate } from '../../model/dates';
import { getMembershipType } from '../../model/membership';
import type { SavedSearchFilter } from '../../model/search/savedSearches';
import {
  getSitsBottomSectionSubtitle,
  getSitsBottomSectionTitle,
  getSitsTopSectionTitle,
} from './results/sectionTitles';
import { getAvailableTabs } from './Search/tabs';
import { savedSearchLimit } from './saved/rules';
import { summarise } from './saved/summary';
import { findAppropriateAssignmentIfAny } from './shared/findAppropriateAssignmentIfAny';

const day = (fromToday: number) => toISODate(addDays(today(), fromToday));
const june = (date: number) => `2030-06-${String(date).padStart(2, '0')}`;

test.each<[string, [number, number][], number]>([
  [
    'the sit within these dates',
    [
      [1, 12],
      [12, 18],
      [15, 30],
    ],
    1,
  ],
  [
    'a sit within these dates before a nearer one that only overlaps',
    [
      [9, 20],
      [14, 15],
    ],
    1,
  ],
  [
    'otherwise the nearest one that overlaps',
    [
      [1, 12],
      [15, 30],
    ],
    1,
  ],
  [
    'a sit that ends on the first day',
    [
      [21, 25],
      [1, 10],
    ],
    1,
  ],
  [
    'the earlier of two equally near sits',
    [
      [1, 2],
      [12, 20],
      [10, 18],
    ],
    1,
  ],
  [
    'the first if none overlaps',
    [
      [21, 25],
      [1, 9],
    ],
    0,
  ],
])('searched from 10 to 20 June, a card shows %s', (_rule, dates, shown) => {
  const sits = dates.map(([from, to]) => ({ startDate: june(from), endDate: june(to) }));
  expect(findAppropriateAssignmentIfAny(sits, { dateFrom: june(10), dateTo: june(20) })).toBe(sits[shown]);
  expect(findAppropriateAssignmentIfAny(sits, { dateFrom: june(10) })).toBe(sits[0]);
});

test.each([
  ['homeowner', day(9), 'sitters listings', null],
  ['homeowner', null, 'sitters listings', null],
  ['housesitter', day(-9), 'listings sitters saved', 'Save any'],
  ['housesitter', null, 'listings sitters', 'Join now'],
  ['combined', day(9), 'listings sitters saved', 'Save any'],
  ['combined', null, 'listings sitters', 'Join now'],
])('%s until %s has the tabs %s', (membershipType, expiryDate, tabs, advice) => {
  const member = getMembershipType({ membershipType, expiryDate });
  expect(getAvailableTabs(member).join(' ')).toBe(tabs);
  expect(getSitsBottomSectionSubtitle(member)?.slice(0, 8) ?? null).toBe(advice);
});

test.each([
  [
    false,
    'Bath',
    true,
    '7 sits in Bath accepting applications',
    'Sits in Bath not currently accepting applications',
  ],
  [
    false,
    '',
    true,
    '7 matching sits accepting applications',
    'Matching sits not currently accepting applications',
  ],
  [
    false,
    null,
    false,
    '7 sits worldwide accepting applications',
    'Sits not currently accepting applications',
  ],
  [true, 'Bath', false, '7 sits in Bath', "Sits in Bath you've just missed"],
  [true, null, true, '7 matching sits', "Matching sits you've just missed"],
  [true, null, false, null, "Sits you've just missed"],
])('titles: partial %s, place %s, area %s', (isPartialMember, placeName, hasArea, top, bottom) => {
  const scope = { isPartialMember, placeName, hasArea };
  expect([getSitsTopSectionTitle(scope, 7), getSitsBottomSectionTitle(scope)]).toEqual([top, bottom]);
  expect(getSitsTopSectionTitle(scope, undefined)).toBeNull();
  expect(getSitsTopSectionTitle(scope, 1)).toBe(top?.replace('7', '1').replace('sits', 'sit') ?? null);
});

test.each([
  ['classic', 10],
  ['basic', 10],
  [null, 10],
  ['standard', 50],
  ['premium', 50],
] as const)('the tier %s can save %d searches, and its texts name no other limit', (tier, most) => {
  const limit = savedSearchLimit(tier);
  expect([limit.max, limit.message.includes('50'), Boolean(limit.title)]).toEqual([
    most,
    most === 50,
    most === 10,
  ]);
});

test.each<[Omit<SavedSearchFilter, 'id'>, string[]]>([
  [{}, []],
  [
    {
      place: { name: 'Nice', countryName: 'France' },
      filters: {
        assignments: {},
        pets: [{ type: 'farm animal' }, { type: 'cat', exclude: true }, { type: 'dog' }],
        homeType: ['house'],
      },
    },
    ['Location: Nice, France', 'Pets: Livestock, Dogs', '+ one other filter'],
  ],
  [
    {
      filters: {
        localAttractions: ['beach', 'mountain'],
        familyFriendly: true,
        disabledAccess: true,
        wifiAvailable: ['high speed'],
        carIncluded: true,
      },
    },
    [
      'Location, location, location: Beach, Mountains',
      'Family friendly homes: Yes',
      'Disabled access: Yes',
      '+ 2 other filters',
    ],
  ],
  [
    {
      filters: {
        pets: [{ type: 'cat', exclude: true }],
        homeType: [],
        wifiAvailable: [],
        carIncluded: false,
      },
    },
    [],
  ],
  [
    { filters: { assignments: { dateFrom: '2090-12-30', dateTo: '2091-01-02' } } },
    ['Dates: 30 Dec 2090 - 02 Jan 2091'],
  ],
  [{ filters: { assignments: { dateFrom: '2090-03-05' } } }, ['Dates: Starting after 05 Mar 2090']],
  [{ filters: { assignments: { dateTo: '2020-03-05' } } }, ['Dates: Ending before 05 Mar 2020']],
  [
    { filters: { assignments: { dateFrom: day(0), durationInDays: { minimum: 3 } } } },
    ['Sit duration: 3 days+'],
  ],
  [{ filters: { assignments: { durationInDays: { maximum: 28 } } } }, ['Sit duration: 1 day - 1 month']],
])('the summary of %j', (saved, expected) => {
  const { lines, others } = summarise({ id: 1, ...saved });
  expect([...lines.map(({ label, value }) => `${label}: ${value}`), ...(others ? [others] : [])]).toEqual(
    expected,
  );
});
