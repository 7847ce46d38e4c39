import { generateApiActions, unusedRows } from '../generateApiAction';

export const plans = generateApiActions({
  load: ['PLANS', 'LOAD', 'plans/', { replyKind: 'bare list', fillsList: 'plans' }],

  ...unusedRows({
    loadSwitchDetails: ['PLANS_SWITCH_DETAILS', 'LOAD', 'plans/switch-details/', { replyKind: 'bare list' }],
  }),
});
