import { addDays } from 'date-fns/addDays';
import { today, toISODate } from './dates';
import { getMembershipType, wasPaymentMadeSince } from './membership';

const day = (offset: number) => toISODate(addDays(today(), offset));
const flagsOf = (membership: Parameters<typeof getMembershipType>[0]) =>
  Object.entries(getMembershipType(membership)).flatMap(([flag, isSet]) => (isSet ? [flag] : []));

test.each([
  [
    { membershipType: 'combined', expiryDate: day(0) },
    ['isActive', 'isOwner', 'isSitter', 'isCombinedMember'],
  ],
  [{ membershipType: 'homeowner', expiryDate: day(-1) }, ['isOwner']],
  [{ membershipType: 'housesitter' }, ['isSitter', 'isPartialMember']],
  [{ membershipType: 'Homeowner', expiryDate: day(1) }, ['isActive']],
  [{}, ['isPartialMember']],
])('a membership with %j is %j', (membership, flags) => {
  expect(flagsOf(membership)).toEqual(flags);
});

const sitter = { membershipType: 'housesitter', tier: 'basic', expiryDate: day(3) } as const;
test.each([
  [{ ...sitter, expiryDate: undefined }, sitter, true],
  [{ ...sitter, expiryDate: day(-3) }, sitter, true],
  [sitter, { ...sitter, membershipType: 'combined' } as const, true],
  [sitter, sitter, false],
  [{ ...sitter, tier: undefined }, sitter, false],
  [sitter, { ...sitter, expiryDate: day(-1) }, false],
])('a payment was made between the plans %j and %j: %s', (before, plan, isPaid) => {
  expect(wasPaymentMadeSince(before, plan)).toBe(isPaid);
});
