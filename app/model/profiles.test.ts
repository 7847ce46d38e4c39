import { getProfileAgeText, getProfileName, sortByLastMessageReceived } from './profiles';

beforeEach(() => jest.useFakeTimers({ now: new Date(2024, 4, 1, 18) }));
afterEach(() => jest.useRealTimers());

const ann = { sitterName: 'Ann', birthDate: '1990-01-01' };

test.each([
  [ann, 'Ann', '34'],
  [{ ...ann, partner: { firstName: '' } }, 'Ann', '34'],
  [{ ...ann, partner: { firstName: 'Ben' } }, 'Ann & Ben', '34'],
  [{ ...ann, partner: { firstName: 'Ben', birthDate: '1959-04-30' } }, 'Ann & Ben', 'Ann 34, Ben 65+'],
  [{ ...ann, partner: { firstName: 'Ben', birthDate: '1959-05-03' } }, 'Ann & Ben', 'Ann 34, Ben 64'],
  [{ sitterName: '', partner: { firstName: 'Ben' } }, '', ''],
])('%j is called %p and is aged %p', (profile, name, ages) => {
  expect([getProfileName(profile), getProfileAgeText(profile)]).toEqual([name, ages]);
});

test('conversations without a message come first, then the latest', () => {
  const items = [
    { id: 'old', lastMessage: { sendDate: '2024-04-01T10:00:00Z' } },
    { id: 'silent' },
    { id: 'new', lastMessage: { sendDate: '2024-04-30T10:00:00Z' } },
    { id: 'silent too' },
  ];
  expect(sortByLastMessageReceived(items)).toBe(items);
  expect(items.map(({ id }) => id)).toEqual(['silent', 'silent too', 'new', 'old']);
});
