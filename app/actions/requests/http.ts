import axios, { type AxiosRequestConfig, type AxiosResponse, isAxiosError } from 'axios';
import { ApiConfig } from '../../config/ApiConfig';
import type { texts } from '../../texts/texts';
import type { Headers } from './headers';
import { mayHaveTakenEffect } from './statusCodes';

export interface Reply {
  data: unknown;
  status: number;
  /** Of a change: an earlier one may stand there, in other words. */
  mayBeEarlierChange?: boolean;
}

interface Failure {
  message: string;
  response?: Reply;
  /** Of a change: the server has done nothing about it. */
  hasNoEffect?: true;
}

/** A reply from 200 to 299, or the failure: with the server's reply, or with only a message when none came. */
export type RequestResult = { response: Reply; error?: undefined } | { error: Failure; response?: undefined };

/** The failure text of a request that was given up, however long it was waited for. */
export const NO_REPLY_ERROR = 'timeout of 15000ms exceeded' satisfies keyof typeof texts.error.api;

export const withoutEffect = (message: string): RequestResult => ({ error: { message, hasNoEffect: true } });

/** Of a change: the server may have carried it out, and nobody has heard of that. */
export const isInDoubt = ({ error }: RequestResult) =>
  Boolean(error && !error.hasNoEffect && mayHaveTakenEffect({ statusCode: error.response?.status }));

export function buildRequestConfig(request: AxiosRequestConfig & { url: string }): AxiosRequestConfig {
  const part = Object.keys(ApiConfig.withCredentials).find((key) => request.url.includes(key));
  // Phones send the site's cookies unless told not to.
  return { ...request, withCredentials: part ? ApiConfig.withCredentials[part] : false };
}

/** Keeps only what callers read: the client's own records also hold the request's secrets. */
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
  // The marketplace has no such cookie, and in a browser every request would first wait for the search for it.
  return responseHandler(axios.request(buildRequestConfig({ ...request, withXSRFToken: false })));
}

export const Get = (url: string, headers: Headers = {}) => send('get', url, headers);
export const Post = (url: string, headers: Headers, body: unknown) => send('post', url, headers, body);
export const Put = (url: string, headers: Headers, body: unknown) => send('put', url, headers, body);
export const Delete = (url: string, headers: Headers) => send('delete', url, headers);
