import { generateApiActions } from '../generateApiAction';

export const policies = generateApiActions({
  loadPrivacyPolicy: ['PRIVACY_POLICY', 'LOAD', 'privacy-policy/'],
  loadTerms: ['TERMS', 'LOAD', 'terms-and-conditions/', { answers: 'record' }],
});
