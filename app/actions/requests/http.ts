import axios, { type AxiosRequestConfig, type AxiosResponse, isAxiosError } from 'axios';
import { ApiConfig } from '../../config/ApiConfig';
import type { texts } from '../../texts/texts';
import type { Headers } from './headers';
import { mayHaveTakenEffect } from './statusCodes';

export interface Reply {
  data: unknown;
  status: number;
  /** For a change: `data` may come from an earlier change with another text. The sender must compare the texts. */
  mayBeEarlierChange?: boolean;
}

interface Failure {
  message: string;
  response?: Reply;
  /** For a change: the server has certainly not carried it out. */
  hasNoEffect?: true;
}

/**
 * `response` is a success. If an optional record is missing, it may have the status of an error reply. `error` has the server's
 * error reply, or only a message if no reply came.
 */
export type RequestResult = { response: Reply; error?: undefined } | { error: Failure; response?: undefined };

/** The error message of every request that timed out, whatever the timeout. `texts.error.api` has the members' text for it. */
export const NO_REPLY_ERROR = 'timeout of 15000ms exceeded' satisfies keyof typeof texts.error.api;

export const errorWithoutEffect = (message: string): RequestResult => ({
  error: { message, hasNoEffect: true },
});

/** For a change: whether the server may have carried it out, although no success was reported. */
export const isInDoubt = ({ error }: RequestResult) =>
  Boolean(error && !error.hasNoEffect && mayHaveTakenEffect({ statusCode: error.response?.status }));

export function buildRequestConfig(request: AxiosRequestConfig & { url: string }): AxiosRequestConfig {
  const part = Object.keys(ApiConfig.withCredentials).find((key) => request.url.includes(key));
  // Without `withCredentials: false`, phones always send the site's cookies.
  return { ...request, withCredentials: part ? ApiConfig.withCredentials[part] : false };
}

/** Drops the rest of the HTTP client's response, which also contains the request with its token or password. */
const replyOf = ({ data, status }: AxiosResponse): Reply => ({ data, status });

export async function responseHandler(pending: Promise<AxiosResponse>): Promise<RequestResult> {
  try {
    return { response: replyOf(await pending) };
  } catch (error) {
    const message = error instanceof Error ? error.message : String(error);
    const response = isAxiosError(error) ? error.response : undefined;
    return { error: response ? { message, response: replyOf(response) } : { message } };
  }
}

function send(method: string, url: string, headers: Headers, data?: unknown): Promise<RequestResult> {
  const { timeout } = ApiConfig;
  const request = { method, url, timeout, timeoutErrorMessage: NO_REPLY_ERROR, headers, data };
  // The marketplace has no XSRF cookie, and in a browser each request would wait while axios looks for one.
  return responseHandler(axios.request(buildRequestConfig({ ...request, withXSRFToken: false })));
}

export const Get = (url: string, headers: Headers = {}) => send('get', url, headers);
export const Post = (url: string, headers: Headers, body: unknown) => send('post', url, headers, body);
export const Put = (url: string, headers: Headers, body: unknown) => send('put', url, headers, body);
export const Delete = (url: string, headers: Headers) => send('delete', url, headers);
