import type { ShareSheet } from './types';

export const shareSheet: ShareSheet = {
  async open(content) {
    const { default: Share } = await import('react-native-share');
    const { message } = await Share.open(content);
    return message || undefined;
  },
};
