import { type AxiosRequestConfig, type AxiosResponse, isAxiosError } from 'axios';
import { flagOf, type Reader } from '../reading/readers';
import type { ApiResponse } from '../session/types';
import { ExplainedError, isWebPage, NoAnswer, Unreadable } from './apiErrors';
import { client, mainClient } from './client';
import { confirm } from './confirm';

/** The page of a network, or of a server that is being set up, does not speak for the school. */
const isMissing = (error: unknown) =>
  isAxiosError(error) && error.response?.status === 404 && !isWebPage(error.response.data);

type Question<Value> = Pick<
  AxiosRequestConfig,
  'params' | 'timeout' | 'adapter' | 'transformResponse' | 'keepsMembership'
> & {
  /** What a reply without data means; otherwise that is a failure. */
  none?: Value;
  /** Some servers answer with 404 where there is nothing yet. */
  isNoneAt404?: boolean;
  /** Some servers deny success and send the data all the same. */
  sendsDeniedData?: boolean;
};

/** For `ask`, where a server may answer with 404 in place of this. */
export const noneAt404 = <Value>(none: Value) => ({ none, isNoneAt404: true });

/** Asks the school and reads what it says. Fails with the server's own words. */
export async function ask<Value>(
  path: string,
  read: Reader<Value>,
  { none, isNoneAt404, sendsDeniedData, ...config }: Question<Value> = {},
): Promise<Value> {
  try {
    const { data: reply } = await client.get(path, config);
    if (typeof reply === 'string') throw new Unreadable();
    const data = reply?.data ?? null;
    // Some servers say nothing of success where they send what was asked for.
    const isDenied = flagOf(reply?.success) === false && !sendsDeniedData;
    if (data === null || isDenied) await confirm(reply);
    if (data !== null) return read(data);
  } catch (error) {
    if (!isNoneAt404 || !isMissing(error)) throw error;
  }
  if (none === undefined) throw new ExplainedError();
  return none;
}

/** Nothing says how it went in an answer that broke off, or in the page of a network that wants a sign-in of its own. */
const answerOf = ({ status, data }: AxiosResponse): ApiResponse => {
  // "No content": all went well, and there is nothing to say.
  if (status === 204) return { success: true };
  if (flagOf(data?.success) === undefined) throw new NoAnswer('', { cause: data });
  return data;
};

// What changes something at the school. All fail with the server's own words unless it says that all went well.

type Body = FormData | Record<string, unknown> | (() => Promise<FormData>);

/**
 * Give a form as the function that builds it, since it can be read only once: where the server refuses it because another
 * membership was active, the client has switched by the time that it fails, and the form goes out anew.
 */
export function post(path: string, body?: Body, config?: AxiosRequestConfig): Promise<ApiResponse> {
  if (typeof body !== 'function') return confirm(client.post(path, body, config).then(answerOf));
  const send = async () => answerOf(await client.post(path, await body(), config));
  return confirm(
    send().catch((error) => {
      if (error.contextSwitched) return send();
      throw error;
    }),
  );
}

/** The same at the control plane, which knows the accounts of all schools. */
export const postToControlPlane = (path: string, body: object, config?: AxiosRequestConfig) =>
  confirm(mainClient.post(path, body, config).then(answerOf));

export const put = (path: string, body?: FormData | Record<string, unknown>) =>
  confirm(client.put(path, body).then(answerOf));

export const patch = (path: string, body: Record<string, unknown>, config?: AxiosRequestConfig) =>
  confirm(client.patch(path, body, config).then(answerOf));

/** What a repeated request no longer finds was removed by the first one, whose answer was lost. */
export const remove = (path: string) =>
  confirm(
    client.delete(path).then(answerOf, (error) => {
      if (isMissing(error) && error.config?.retryCount) return { success: true };
      throw error;
    }),
  );
