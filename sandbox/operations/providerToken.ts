import type { Provider } from '../../app/model/registrationMethods';
import { emailOfToken } from '../marketplace/providers';
import { invalid } from '../server/errorReply';
import { read, text } from '../server/input';

/** For each provider: the request's field with the token, the error for a wrong token, and that for an unknown person. */
const TOKENS: Record<Provider, [field: string, wrongToken: string, unknownPerson: string]> = {
  facebook: ['accessToken', 'Invalid token.', 'User not found.'],
  google: ['credential', 'apiErrorAuthGoogleInvalidAccessToken', 'apiErrorAuthGoogleUserNotFound'],
  apple: ['identityToken', 'Invalid token.', 'User not found.'],
};

export const providers = Object.entries(TOKENS).map(([name, [, , unknownPerson]]) => ({
  name: name as Provider,
  unknownPerson,
}));

export const isProvider = (method: string): method is Provider => Object.hasOwn(TOKENS, method);

/** Returns the e-mail address from the provider's token. Throws if the request itself has a different one. */
export const readProviderEmail = (provider: Provider, body: unknown, claimed?: string): string => {
  const [field, wrongToken] = TOKENS[provider];
  const address = emailOfToken(provider, read(body, { [field]: text })[field] ?? '');
  if (!address || (claimed && claimed.toLowerCase() !== address.toLowerCase()))
    throw invalid(field, wrongToken);
  return address;
};
