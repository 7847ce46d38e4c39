import type { SceneRoutes } from '../../scenes/sceneRoutes';
import { ImageGallery } from '../../widgets/ImageGallery';
import { Blank } from './Blank';
import { Debug } from './Debug/Debug';
import { Loader } from './Loader';
import { Maintenance } from './Maintenance';
import { Upgrade } from './Upgrade';
import { WebView } from './WebView/WebView';

export const shellRoutes: SceneRoutes<'shell'> = {
  Loader: () => Loader,
  Blank: () => Blank,
  Maintenance: () => Maintenance,
  Debug: () => Debug,
  WebView: () => WebView,
  ImageGallery: () => ImageGallery,
  Upgrade: () => Upgrade,
};
