import { ApiConfig } from '../../config/ApiConfig';

export type Headers = Readonly<Record<string, string>>;

/** Hours east of Greenwich, such as "1", "-3" or "5.5". */
export const getTimezoneOffset = () => String(-new Date().getTimezoneOffset() / 60);

export const getBaseApiHeaders = (): Headers => ({
  'Timezone-Offset': getTimezoneOffset(),
  'Api-Key': ApiConfig.apiKey ?? '',
  'Api-Version': ApiConfig.apiVersion,
  ...ApiConfig.customHeaders,
});

/** The action's own headers replace general ones of the same name. Headers without a value aren't sent. */
export function getHeaders(url: string, token?: string | null, actionHeaders: Headers = {}): Headers {
  const headers = {
    ...getBaseApiHeaders(),
    ...(token && { [ApiConfig.jwtHeaderName]: `JWT ${token}` }),
    ...actionHeaders,
  };
  const restrictions = Object.keys(ApiConfig.allowedHeaders).filter((part) => url.includes(part));
  return Object.fromEntries(
    Object.entries(headers).filter(
      ([name, value]) =>
        value !== '' &&
        restrictions.every((part) => ApiConfig.allowedHeaders[part].includes(name.toLowerCase())),
    ),
  );
}
