export type PickedImage = {
  uri: string;
  fileName?: string;
  fileSize?: number;
  width: number;
  height: number;
};

/** One of three: a picked image, a failure, or neither when the member cancelled. */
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
