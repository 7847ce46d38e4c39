/** How a member signs in or registers; the values travel to the server. */
export const REGISTRATION_METHODS = {
  facebook: 'facebook',
  apple: 'apple',
  email: 'email',
  google: 'google',
} as const;

export type RegistrationMethod = keyof typeof REGISTRATION_METHODS;
