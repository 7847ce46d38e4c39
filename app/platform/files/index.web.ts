import type { FileReader as Files } from './types';

const load = async (address: string) => (await fetch(address)).blob();

export const files: Files = {
  async readAsBase64(address) {
    const content = await load(address);
    return new Promise((resolve, reject) => {
      const reader = new FileReader();
      reader.onload = () => resolve(String(reader.result).replace(/^[^,]*,/, ''));
      reader.onerror = () => reject(reader.error);
      reader.readAsDataURL(content);
    });
  },

  async removePicked(address) {
    URL.revokeObjectURL(address);
  },

  async open(address) {
    const content = await load(address);
    return {
      size: content.size,
      read: async (start, end) => new Uint8Array(await content.slice(start, end).arrayBuffer()),
      close: () => undefined,
    };
  },
};
