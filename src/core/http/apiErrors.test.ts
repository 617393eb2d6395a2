import { extractApiErrorMessage, handleApiError, isAuthRelatedApiError } from './apiErrors';

const anError = (status?: number, data?: unknown, message = 'Request failed') =>
  Object.assign(new Error(message), { request: {}, response: status ? { status, data } : undefined });

it.each([
  ['what the server says', anError(422, { message: 'Closed' }), 'Closed', false, 'Closed'],
  [
    'a text as body',
    anError(500, 'UNAUTHENTICATED.'),
    'UNAUTHENTICATED.',
    true,
    'Server error. Please try again later.',
  ],
  ['a body without a text', anError(400, { message: 5 }), 'Request failed', false, 'Invalid request'],
  ['a refused token', anError(401, {}), 'Request failed', true, 'Unauthorized. Please login again.'],
  ['no answer', anError(), 'Request failed', false, 'No response from server. Check your internet connection.'],
  ['nothing at all', undefined, '', false, 'An error occurred'],
])('explains a failure by %s', (_what, error, message, isAuthRelated, text) => {
  expect([extractApiErrorMessage(error), isAuthRelatedApiError(error), handleApiError(error)]).toEqual([
    message,
    isAuthRelated,
    text,
  ]);
});
