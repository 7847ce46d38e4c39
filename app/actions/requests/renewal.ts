import { ApiConfig } from '../../config/ApiConfig';
import type { ApiDone } from '../actionTypes';
import { isSuccess } from './request';

/** What a request without an answer ends with: it has a text that tells of the connection. */
export const NO_ANSWER = `timeout of ${ApiConfig.timeout}ms exceeded`;

/** By these the server asks for another try, and has judged nothing. */
const TRY_AGAIN = [408, 429];

/** Whether the server has turned down what was asked, and not merely failed to deal with it. */
export const isTurnedDown = ({ statusCode }: Pick<ApiDone, 'statusCode'>) =>
  statusCode !== null && statusCode >= 400 && statusCode < 500 && !TRY_AGAIN.includes(statusCode);

/** Whether the server is there again. */
export const isServed = (done: ApiDone) => isSuccess(done) || isTurnedDown(done);
