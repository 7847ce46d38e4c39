import type { ImageSourcePropType } from 'react-native';
import type { Media } from '../../records/common';
import type { PageDetails } from '../../webPages';
import type { NoParams } from './common';

export interface ShellParams {
  Loader: NoParams;
  Blank: NoParams;
  Maintenance: NoParams;
  Upgrade: {
    /** It lies over the plans, which need the update. */
    fullScreen?: boolean;
  };
  WebView: {
    pageDetails: PageDetails;
    /** Shown in place of the page's own title. */
    title?: string;
    /** Called as the member leaves the page: the place to load again what it may have changed. */
    onBackPress?: () => void;
  };
  Debug: NoParams;
  ImageGallery: {
    media: readonly Media[];
    /** The photo shown first. */
    index?: number;
    /** Shown while a photo loads, in place of the one for listings. */
    placeholderImage?: ImageSourcePropType | null;
  };
}
