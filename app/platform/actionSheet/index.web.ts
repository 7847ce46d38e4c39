import type { ActionSheet } from './types';

export const actionSheet: ActionSheet = {
  async confirm({ title, message, button }) {
    const { askOnPhoneSheet } = await import('../phoneSheet');
    return (
      (await askOnPhoneSheet(title, [{ name: 'yes', label: button, isDestructive: true }], message)) !== null
    );
  },
};
