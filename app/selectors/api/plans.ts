/*
 * Reads the plans from the store and finds one by membership type and length.
 */
import type { MembershipType } from '../../model/enums';
import type { Plan } from '../../model/records/account';
import type { RootState } from '../../store/types';
import { noFields } from '../empty';

const noPlan: Partial<Plan> = noFields;

/** The plans on offer. */
export const getPlans = (state: RootState) => state.api.plans;

/**
 * Without `months`, looks for the 12-month plan. If none matches, callers get the empty `noPlan`,
 * so they can read fields without a null check.
 */
export const getPlan = (state: RootState, membershipType: MembershipType | undefined, months = 12) =>
  getPlans(state).find((plan) => plan.membershipType === membershipType && plan.months === months) ?? noPlan;
