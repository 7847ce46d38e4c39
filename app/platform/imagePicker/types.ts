export type PickedImage = {
  uri: string;
  fileName?: string;
  fileSize?: number;
  width: number;
  height: number;
};

/** Holds either images or an error. Both are missing if the member has cancelled. */
export type PickerResult = {
  assets?: PickedImage[];
  errorCode?: string;
  errorMessage?: string;
};

export type ImagePickerOptions = {
  /** From 0 to 1. */
  quality: number;
};

export type ImagePicker = {
  openLibrary(options: ImagePickerOptions): Promise<PickerResult>;
  openCamera(options: ImagePickerOptions): Promise<PickerResult>;
};
