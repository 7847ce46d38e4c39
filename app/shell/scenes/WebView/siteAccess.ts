import { getTimezoneOffset } from '../../../actions/requests/headers';
import { AppConfig } from '../../../config/AppConfig';

const originOf = (address: string) => (URL.canParse(address) ? new URL(address).origin : undefined);
const getSite = () => originOf(AppConfig.environment.siteUrl);

/** An address that only begins like the site's may be anybody's. */
export function isOfSite(address: string) {
  const site = getSite();
  return site !== undefined && originOf(address) === site;
}

/** What opens the member's account, or a closed site, goes to the marketplace's own pages alone. */
export function getHeaders(address: string, token: string): Record<string, string> {
  const { jwtHeaderName, customHeaders } = AppConfig.environment;
  const access = { ...(token && { [jwtHeaderName]: `JWT ${token}` }), ...customHeaders };
  const headers = { 'Timezone-Offset': getTimezoneOffset(), ...(isOfSite(address) && access) };
  return Object.fromEntries(Object.entries(headers).filter(([, value]) => value !== ''));
}

/** Safe inside a script, also where that script stands in a page's markup. */
const scriptLiteral = (text = '') => JSON.stringify(text).replaceAll('<', '\\u003c');

/**
 * A script for the page: its own requests to the site then carry the access that the site's closed environments ask
 * for. On a page of another site it does nothing.
 */
export const buildAccessTokenInterceptorInjection = ({ accessToken }: { accessToken: string }) => `(() => {
  const site = ${scriptLiteral(getSite())};
  const accessToken = ${scriptLiteral(accessToken)};
  if (window.origin !== site) return;
  const isOfSite = (address) => new URL(address, document.baseURI).origin === site;

  const { open } = XMLHttpRequest.prototype;
  XMLHttpRequest.prototype.open = function (method, address, ...others) {
    open.call(this, method, address, ...others);
    if (isOfSite(address)) this.setRequestHeader('Authorization', accessToken);
  };

  const { fetch } = window;
  window.fetch = (target, options) => {
    const request = new Request(target, options);
    if (isOfSite(request.url)) request.headers.set('Authorization', accessToken);
    return fetch(request);
  };
})();
true;`;

/** Undefined where the site answers everybody. */
export function getScriptBeforeContent() {
  const { debugEnvironments, env, environment } = AppConfig;
  const accessToken = environment.customHeaders?.Authorization;
  return accessToken && debugEnvironments.includes(env)
    ? buildAccessTokenInterceptorInjection({ accessToken })
    : undefined;
}
