import { generateApiActions } from '../generateApiAction';

export const plans = generateApiActions({
  load: ['PLANS', 'LOAD', 'plans/', { answers: 'bare list', answerFills: 'plans' }],
  loadSwitchDetails: ['PLANS_SWITCH_DETAILS', 'LOAD', 'plans/switch-details/', { answers: 'bare list' }],
});
