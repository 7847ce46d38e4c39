import { generateApiActions } from '../generateApiAction';

export const session = generateApiActions({
  create: [
    'SESSION',
    'CREATE',
    '/api-token-auth/',
    {
      answerHolds: 'token',
      toldBy: 'the sign-in',
      shownBy: 'Nothing: each try begins a session of its own.',
    },
  ],
  logout: ['SESSION', 'REMOVE', 'auth/'],
  createApple: [
    'SESSION',
    'CREATE_APPLE',
    'auth/apple/',
    {
      verb: 'POST',
      answerHolds: 'token',
      toldBy: 'the sign-in',
      shownBy: 'Nothing: each try begins a session of its own.',
    },
  ],
  createFacebook: [
    'SESSION',
    'CREATE_FACEBOOK',
    'auth/facebook/',
    {
      verb: 'POST',
      answerHolds: 'token',
      toldBy: 'the sign-in',
      shownBy: 'Nothing: each try begins a session of its own.',
    },
  ],
  createGoogle: [
    'SESSION',
    'CREATE_GOOGLE',
    'auth/google/',
    {
      verb: 'POST',
      answerHolds: 'token',
      toldBy: 'the sign-in',
      shownBy: 'Nothing: each try begins a session of its own.',
    },
  ],
  createSso: ['SESSION', 'CREATE_SSO', 'auth/sso/', { verb: 'POST' }],
  createSsoFacebook: ['SESSION', 'CREATE_SSO_FACEBOOK', 'auth/sso/facebook/', { verb: 'POST' }],
  createSsoToken: ['SESSION', 'CREATE_SSO_TOKEN', 'auth/sso/token/', { verb: 'POST' }],
  validate: [
    'SESSION',
    'VALIDATE',
    '/api-token-refresh/',
    {
      verb: 'POST',
      answerHolds: 'token',
      dataValidTime: { hours: 1 },
      silent: 'The start tells of it in its own words, and without an answer a renewal changes nothing.',
    },
  ],
  createCustomer: [
    'SESSION',
    'CREATE_CUSTOMER',
    'auth/customer/',
    {
      verb: 'POST',
      answerHolds: 'token',
      toldBy: 'the sign-in',
      shownBy: 'Nothing: each try begins a session of its own.',
    },
  ],
});
