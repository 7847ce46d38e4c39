/*
 * Checks how the parts of a request are built: its URL, headers and cookie setting, the debug line
 * and the key of its status. The functions are called directly, without a store or server. The URL
 * cases use the app's real action settings, so a changed endpoint or field name there also shows
 * up here.
 */
import { ApiConfig } from '../../config/ApiConfig';
import { actionsSettings } from '../actions';
import { debugLine } from './debugLine';
import { getHeaders } from './headers';
import { buildRequestConfig } from './http';
import { generateRequestedFieldsSymbol, generateStatusKey } from './status';
import { constructUrl } from './url';

const { loadPlaces } = actionsSettings.api.search;
const { loadOpenAssignments, updateListingGuideMedia } = actionsSettings.api.owner;
const open = '/api/v3/owner/assignments/open/';

// The expected URLs begin with the path, which holds only while `ApiConfig.siteUrl` adds nothing.
// A missing id or ".." leaves an empty segment, so the rest of the path keeps its place. An empty
// `fields` list still gives `fields=`, whereas without `fields` the parameter is absent.
it.each([
  [
    'path parameters',
    updateListingGuideMedia,
    { data: { listingId: 12, id: 7 } },
    '/api/v3/owner/listings/12/guide/medias/7/',
  ],
  [
    'a missing parameter',
    updateListingGuideMedia,
    { data: { id: 7 } },
    '/api/v3/owner/listings//guide/medias/7/',
  ],
  [
    'values that would change the path',
    updateListingGuideMedia,
    { data: { listingId: '..', id: 'a/b?c' } },
    '/api/v3/owner/listings//guide/medias/a%2Fb%3Fc/',
  ],
  [
    'an array that would change the path',
    updateListingGuideMedia,
    { data: { listingId: JSON.parse('[".."]'), id: 7 } },
    '/api/v3/owner/listings//guide/medias/7/',
  ],
  [
    'the cursor',
    loadOpenAssignments,
    { data: {}, filters: { startingAfter: 42, limit: 25 } },
    `${open}?starting_after=42&limit=25`,
  ],
  [
    'lists and filters without a value',
    loadOpenAssignments,
    { data: {}, filters: { 'tiers[]': ['a', 'b&c'], promo_code: undefined } },
    `${open}?tiers=a&tiers=b%26c`,
  ],
  [
    'optional fields',
    loadOpenAssignments,
    { data: {}, filters: { limit: 1 }, fields: [1, 4] },
    `${open}?limit=1&fields=startDate,profileId`,
  ],
  ['an empty list of optional fields', loadOpenAssignments, { data: {}, fields: [] }, `${open}?fields=`],
  ['the place service', loadPlaces, { data: {} }, '/locis/v1/predictions'],
])('builds the URL with %s', (_name, settings, action, url) => {
  expect(constructUrl(settings, action)).toBe(url);
});

it('sends the token in its own header beside basic auth, and no header without a value', () => {
  // Basic auth occupies `Authorization` here, so the token needs another header name.
  jest.replaceProperty(ApiConfig, 'jwtHeaderName', 'Authorization-X');
  jest.replaceProperty(ApiConfig, 'customHeaders', { Authorization: 'Basic abc' });
  const headers = getHeaders('/api/v3/', 'token', { 'Api-Version': 'own' });
  expect(headers).toMatchObject({
    Authorization: 'Basic abc',
    'Authorization-X': 'JWT token',
    'Api-Version': 'own',
    // The tests run in Los Angeles or New York.
    'Timezone-Offset': expect.stringMatching(/^-[4578]$/),
  });
  // `toMatchObject` ignores additional headers, so the absence needs a check of its own.
  expect(headers).not.toHaveProperty('Api-Key');
  // After a flight to Tokyo.
  jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(-540);
  // The offset counts minutes from local time to UTC, so -540 becomes 9 hours, without a plus
  // sign. It must be computed on each call, as the time zone can change while the app runs.
  expect(getHeaders('/api/v3/')).toHaveProperty('Timezone-Offset', '9');
  // Also puts back the two replaced `ApiConfig` properties.
  jest.restoreAllMocks();
});

it.each([
  ['/api/v3/account/', true],
  ['/locis/v1/nearest', true],
  ['/api/v2/media/token/', false],
  ['/api-token-auth/', false],
])("sends the site's cookies to %s: %s", (url, withCredentials) => {
  expect(buildRequestConfig({ url })).toEqual({ url, withCredentials });
});

it('writes no secret to the console', () => {
  // Each secret is an S with a number, so one pattern finds any that slips through, including the
  // nested one.
  const line = debugLine(
    'Post',
    '/api-token-auth/',
    { 'Api-Key': 'S1', Authorization: 'S2', 'Authorization-X': 'S3', 'X-Media-Upload-Token': 'S4' },
    {
      username: 'ann',
      password: 'S5',
      settings: { newPassword: 'S6' },
      accessToken: 'S7',
      identityToken: 'S8',
      authorizationCode: 'S9',
      credential: 'S10',
      token: 'S11',
    },
  );
  // Shows that the data is really printed; an empty line would pass the next check.
  expect(line).toContain('"username":"ann"');
  expect(line).not.toMatch(/S\d/);
});

it('builds status keys', () => {
  expect(generateStatusKey('ACCOUNT_DETAILS')).toBe('ACCOUNT_DETAILS::0');
  // A key of 0 counts as no key; the 3 is the sum of the fields.
  expect(generateStatusKey('ACCOUNT_DETAILS', 0, 3)).toBe('ACCOUNT_DETAILS::3');
  expect(generateRequestedFieldsSymbol({ fields: [1, 4] })).toBe(5);
});
