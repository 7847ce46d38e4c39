export type FileReader = {
  /** The content of a local file, such as a picked image; fails when the file is gone. */
  readAsBase64(address: string): Promise<string>;
  open(address: string): Promise<OpenFile>;
};

/** A file that is read piece by piece. */
export type OpenFile = {
  size: number;
  read(start: number, end: number): Promise<Uint8Array>;
  close(): void;
};
