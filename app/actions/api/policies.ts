import { generateApiActions } from '../generateApiAction';

export const policies = generateApiActions({
  // The server offers these, and nothing sends them.
  loadPrivacyPolicy: ['PRIVACY_POLICY', 'LOAD', 'privacy-policy/'],
  loadTerms: ['TERMS', 'LOAD', 'terms-and-conditions/', { answers: 'record' }],
});
