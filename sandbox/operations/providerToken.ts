import type { Provider } from '../../app/model/registrationMethods';
import { emailOfToken } from '../marketplace/providers';
import { invalid } from '../server/errorReply';
import { read, text } from '../server/input';

/** Where each provider's request carries its token, the words that refuse it, and those for who has no account. */
const TOKENS: Record<Provider, [field: string, refusal: string, stranger: string]> = {
  facebook: ['accessToken', 'Invalid token.', 'User not found.'],
  google: ['credential', 'apiErrorAuthGoogleInvalidAccessToken', 'apiErrorAuthGoogleUserNotFound'],
  apple: ['identityToken', 'Invalid token.', 'User not found.'],
};

export const providers = Object.entries(TOKENS).map(([name, [, , stranger]]) => ({
  name: name as Provider,
  stranger,
}));

export const isProvider = (method: string): method is Provider => Object.hasOwn(TOKENS, method);

/** The address that the provider vouches for, which must be the one that the request claims, if it claims one. */
export const vouchedAddress = (provider: Provider, body: unknown, claimed?: string): string => {
  const [field, refusal] = TOKENS[provider];
  const address = emailOfToken(provider, read(body, { [field]: text })[field] ?? '');
  if (!address || (claimed && claimed.toLowerCase() !== address.toLowerCase())) throw invalid(field, refusal);
  return address;
};
