export type FileReader = {
  /** Reads a local file, such as a picked image. Fails if the file no longer exists. */
  readAsBase64(address: string): Promise<string>;
  /** Deletes the copy that the image picker has made. The member's own photo stays. */
  removePicked(address: string): Promise<void>;
  open(address: string): Promise<OpenFile>;
};

/** A file that is read piece by piece. */
export type OpenFile = {
  size: number;
  read(start: number, end: number): Promise<Uint8Array>;
  close(): void;
};
