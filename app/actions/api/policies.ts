import { generateApiActions, unsent } from '../generateApiAction';

export const policies = generateApiActions({
  ...unsent({
    loadPrivacyPolicy: ['PRIVACY_POLICY', 'LOAD', 'privacy-policy/'],
    loadTerms: ['TERMS', 'LOAD', 'terms-and-conditions/', { answers: 'record' }],
  }),
});
