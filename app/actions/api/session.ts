import { generateApiActions, unusedRows } from '../generateApiAction';

const signIn = {
  verb: 'POST',
  requiredField: 'token',
  errorReplyShownBy: 'the sign-in',
  deliveryCheck: 'None: each attempt starts a new session.',
} as const;

export const session = generateApiActions({
  create: ['SESSION', 'CREATE', '/api-token-auth/', signIn],
  createApple: ['SESSION', 'CREATE_APPLE', 'auth/apple/', signIn],
  createFacebook: ['SESSION', 'CREATE_FACEBOOK', 'auth/facebook/', signIn],
  createGoogle: ['SESSION', 'CREATE_GOOGLE', 'auth/google/', signIn],
  validate: [
    'SESSION',
    'VALIDATE',
    '/api-token-refresh/',
    {
      verb: 'POST',
      dataValidTime: { hours: 1 },
      silentBecause:
        'At a start, the app shows its own message. Later, a renewal without a reply changes nothing.',
    },
  ],
  createCustomer: ['SESSION', 'CREATE_CUSTOMER', 'auth/customer/', signIn],

  ...unusedRows({
    logout: ['SESSION', 'REMOVE', 'auth/'],
    createSso: ['SESSION', 'CREATE_SSO', 'auth/sso/', { verb: 'POST' }],
    createSsoFacebook: ['SESSION', 'CREATE_SSO_FACEBOOK', 'auth/sso/facebook/', { verb: 'POST' }],
    createSsoToken: ['SESSION', 'CREATE_SSO_TOKEN', 'auth/sso/token/', { verb: 'POST' }],
  }),
});
