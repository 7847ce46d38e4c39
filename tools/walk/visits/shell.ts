import { actions } from '../../../app/actions/actions';
import type { Visits } from '../visit';

export const shellVisits: Visits<'shell'> = {
  Loader: [{ as: 'visitor', inFlow: 'Initializing' }],
  Blank: [{ as: 'agreements', inFlow: 'PoliciesAgreementRoot' }],
  Maintenance: [
    {
      as: 'visitor',
      given: ({ control }) => control.fail({ path: '*/version/', effect: 'refuse', status: 503 }),
      actionsBefore: [actions.app.init()],
      failing: [/^GET .*\/version\//],
    },
  ],
  Upgrade: [
    { as: 'visitor', inFlow: 'UpgradeRoot' },
    { as: 'owner', params: () => ({ fullScreen: true }) },
  ],
  WebView: [
    {
      as: 'owner',
      params: ({ url }) => ({
        pageDetails: { uri: `${url}/terms-and-conditions/`, pageTitle: 'Terms', hideAppHeader: false },
      }),
    },
  ],
  Debug: [{ as: 'owner' }],
  ImageGallery: [{ as: 'owner', params: ({ listing }) => ({ media: listing('owner').photos, index: 1 }) }],
};
