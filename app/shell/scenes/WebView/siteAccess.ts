import { getTimezoneOffset } from '../../../actions/requests/headers';
import { AppConfig } from '../../../config/AppConfig';

const originOf = (address: string) => (URL.canParse(address) ? new URL(address).origin : undefined);
const getSite = () => originOf(AppConfig.environment.siteUrl);

/** Compares the whole origin, because an address that only begins with the site's name may belong to anybody. */
export function isOfSite(address: string) {
  const site = getSite();
  return site !== undefined && originOf(address) === site;
}

/** Only the marketplace's own pages get the member's token and the password of a test site. */
export function getHeaders(address: string, token: string): Record<string, string> {
  const { jwtHeaderName, customHeaders } = AppConfig.environment;
  const access = { ...(token && { [jwtHeaderName]: `JWT ${token}` }), ...customHeaders };
  const headers = { 'Timezone-Offset': getTimezoneOffset(), ...(isOfSite(address) && access) };
  return Object.fromEntries(Object.entries(headers).filter(([, value]) => value !== ''));
}

/** The text as a JavaScript literal. `<` is escaped, because `</script>` in the text would otherwise end an inline script. */
const scriptLiteral = (text = '') => JSON.stringify(text).replaceAll('<', '\\u003c');

/**
 * Creates a script for the page that adds the access token to the page's own requests to the site, because test sites need it.
 * The script does nothing on pages of other sites.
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

/** The script to run before the page loads. Undefined if the site needs no access token. */
export function getScriptBeforeContent() {
  const { debugEnvironments, env, environment } = AppConfig;
  const accessToken = environment.customHeaders?.Authorization;
  return accessToken && debugEnvironments.includes(env)
    ? buildAccessTokenInterceptorInjection({ accessToken })
    : undefined;
}
