import { clipboard } from '../clipboard';
import { SHARE_DISMISSED, type ShareSheet } from './types';

export const shareSheet: ShareSheet = {
  async open({ subject, message, url }) {
    clipboard.prepare();
    const { showPhoneSheet } = await import('../phoneSheet');
    const app = await showPhoneSheet(subject, [
      { name: 'copy', label: 'Copy link', hint: url },
      { name: 'mail', label: 'Mail' },
    ]);
    if (!app) throw new Error(SHARE_DISMISSED);
    if (app === 'copy') await clipboard.setString(url);
    else {
      const query = `subject=${encodeURIComponent(subject)}&body=${encodeURIComponent(`${message} ${url}`)}`;
      window.open(`mailto:?${query}`, '_blank');
    }
    return app;
  },
};
