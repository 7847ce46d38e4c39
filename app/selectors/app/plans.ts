import type { MembershipType } from '../../model/enums';
import type { RootState } from '../../store/types';
import { getAccountCurrentMembershipPlan, getAccountIncompleteMembershipPlan } from '../api/account';
import { getPlan, getPlans } from '../api/plans';

/** @public */
export const getMembershipPlanId = (state: RootState, membershipType: MembershipType, months?: number) =>
  getPlan(state, membershipType, months).id ?? null;

/**
 * The plan that the member has chosen but not paid yet, or else the current one.
 * @public
 */
export const getIncompleteCurrentMembershipPlan = (state: RootState) =>
  [getAccountIncompleteMembershipPlan(state), getAccountCurrentMembershipPlan(state)].find(({ id }) => id) ??
  null;

/**
 * The type of the plan that the member has chosen, or else of the current one. The server may send only the id of the chosen
 * plan.
 */
export const getChosenType = (state: RootState) => {
  const { membershipType, membershipPlanId } = getAccountIncompleteMembershipPlan(state);
  const named = getPlans(state).find(({ id }) => String(id) === String(membershipPlanId));
  return membershipType ?? named?.membershipType ?? getAccountCurrentMembershipPlan(state).membershipType;
};
