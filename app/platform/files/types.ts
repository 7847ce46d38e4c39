export type FileReader = {
  /** The content of a local file, such as a picked image; fails when the file is gone. */
  readAsBase64(address: string): Promise<string>;
  /** Drops the copy that the picker has made of a picked image; the member's own stays. */
  removePicked(address: string): Promise<void>;
  open(address: string): Promise<OpenFile>;
};

/** A file that is read piece by piece. */
export type OpenFile = {
  size: number;
  read(start: number, end: number): Promise<Uint8Array>;
  close(): void;
};
