import { lazyScene, type SceneRoutes } from '../../scenes/lazyScene';
import { notHereYet } from '../../scenes/notHereYet';
import { Loader } from './Loader';

export const shellRoutes: SceneRoutes<'shell'> = {
  ...notHereYet('shell'),
  Loader: lazyScene(() => Loader),
  Blank: lazyScene(() => (require('./Blank') as typeof import('./Blank')).Blank),
  Maintenance: lazyScene(() => (require('./Maintenance') as typeof import('./Maintenance')).Maintenance),
  Debug: lazyScene(() => (require('./Debug/Debug') as typeof import('./Debug/Debug')).Debug),
  WebView: lazyScene(() => (require('./WebView/WebView') as typeof import('./WebView/WebView')).WebView),
  ImageGallery: lazyScene(
    () => (require('../../widgets/ImageGallery') as typeof import('../../widgets/ImageGallery')).ImageGallery,
  ),
  Upgrade: lazyScene(() => (require('./Upgrade') as typeof import('./Upgrade')).Upgrade),
};
