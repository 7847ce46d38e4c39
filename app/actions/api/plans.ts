import { generateApiActions } from '../generateApiAction';

export const plans = generateApiActions({
  load: ['PLANS', 'LOAD', 'plans/', { answers: 'bare list', answerFills: 'plans' }],

  // The server offers these, and nothing sends them.
  loadSwitchDetails: ['PLANS_SWITCH_DETAILS', 'LOAD', 'plans/switch-details/', { answers: 'bare list' }],
});
