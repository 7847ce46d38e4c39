import type { MembershipType } from '../../model/enums';
import type { RootState } from '../../store/types';
import { getAccountCurrentMembershipPlan, getAccountIncompleteMembershipPlan } from '../api/account';
import { getPlan } from '../api/plans';

/** @public */
export const getMembershipPlanId = (state: RootState, membershipType: MembershipType, months?: number) =>
  getPlan(state, membershipType, months).id ?? null;

/**
 * The plan that the member has chosen and not paid, else the one that the member has.
 * @public
 */
export const getIncompleteCurrentMembershipPlan = (state: RootState) =>
  [getAccountIncompleteMembershipPlan(state), getAccountCurrentMembershipPlan(state)].find(({ id }) => id) ??
  null;
