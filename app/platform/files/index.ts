import type { FileReader } from './types';

export const files: FileReader = {
  async readAsBase64(address) {
    const { File } = await import('expo-file-system');
    return new File(address).base64();
  },

  async removePicked(address) {
    const { File, Paths } = await import('expo-file-system');
    if (address.startsWith(Paths.cache.uri)) new File(address).delete();
  },

  async open(address) {
    const { File } = await import('expo-file-system');
    const file = new File(address);
    const handle = file.open();
    return {
      size: file.size,
      async read(start, end) {
        handle.offset = start;
        return handle.readBytes(end - start);
      },
      close: () => handle.close(),
    };
  },
};
