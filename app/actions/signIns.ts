import type { RegistrationMethod } from '../model/registrationMethods';
import { settings } from './actions';

/** The server action of each way to sign in. */
export const signIns = {
  email: 'create',
  facebook: 'createFacebook',
  google: 'createGoogle',
  apple: 'createApple',
} as const satisfies Record<RegistrationMethod, keyof typeof settings.session>;

export const signInSettings = Object.values(signIns).map((name) => settings.session[name]);
