import type { ActionSheet } from './types';

export const actionSheet: ActionSheet = {
  async confirm({ title, message, button }) {
    const { showPhoneSheet } = await import('../phoneSheet');
    return (
      (await showPhoneSheet(title, [{ name: 'yes', label: button, isDestructive: true }], message)) !== null
    );
  },
};
