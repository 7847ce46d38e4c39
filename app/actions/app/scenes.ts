/*
 * Declares the load action of the scene for all membership plans, which has no data type.
 */
import { generateAppActions } from '../generateAppAction';

export const accountAllMembershipPlans = generateAppActions({
  load: ['ACCOUNT_ALL_MEMBERSHIP_PLANS_SCENE', 'LOAD'],
});
