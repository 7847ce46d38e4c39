import { generateApiActions, unusedRows } from '../generateApiAction';

export const policies = generateApiActions({
  ...unusedRows({
    loadPrivacyPolicy: ['PRIVACY_POLICY', 'LOAD', 'privacy-policy/'],
    loadTerms: ['TERMS', 'LOAD', 'terms-and-conditions/', { replyKind: 'record' }],
  }),
});
