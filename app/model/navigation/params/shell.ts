import type { ImageSourcePropType } from 'react-native';
import type { Media } from '../../records/common';
import type { PageDetails } from '../../webPages';
import type { NoParams } from './common';

export interface ShellParams {
  Loader: NoParams;
  Blank: NoParams;
  Maintenance: NoParams;
  Upgrade: {
    /** For plans that need a newer version of the app. Nothing in the app sets this. */
    fullScreen?: boolean;
  };
  WebView: {
    pageDetails: PageDetails;
    /** Shown in place of the page's own title. */
    title?: string;
    /** Called when the member leaves the page, for example to reopen the dialog from which they have opened it. */
    onBackPress?: () => void;
  };
  Debug: NoParams;
  ImageGallery: {
    media: readonly Media[];
    /** The photo shown first. */
    index?: number;
    /** Shown while a photo loads, instead of the placeholder for listings. */
    placeholderImage?: ImageSourcePropType | null;
  };
}
