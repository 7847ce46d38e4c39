import { generateApiActions } from '../generateApiAction';

export const plans = generateApiActions({
  load: ['PLANS', 'LOAD', 'plans/'],
  loadSwitchDetails: ['PLANS_SWITCH_DETAILS', 'LOAD', 'plans/switch-details/'],
});
