import { generateApiActions, unsent } from '../generateApiAction';

export const plans = generateApiActions({
  load: ['PLANS', 'LOAD', 'plans/', { answers: 'bare list', answerFills: 'plans' }],

  ...unsent({
    loadSwitchDetails: ['PLANS_SWITCH_DETAILS', 'LOAD', 'plans/switch-details/', { answers: 'bare list' }],
  }),
});
