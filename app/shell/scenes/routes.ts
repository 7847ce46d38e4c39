import type { SceneRoutes } from '../../scenes/sceneRoutes';
import { Blank } from './Blank';
import { Maintenance } from './Maintenance';
import { Start } from './Start';
import { Upgrade } from './Upgrade';
import { WebView } from './WebView/WebView';

/** `Debug` and `ImageGallery` are in `navigation/memberScenes.ts`, because only members open them. */
export const shellRoutes: Omit<SceneRoutes<'shell'>, 'Debug' | 'ImageGallery'> = {
  Loader: () => Start,
  Blank: () => Blank,
  Maintenance: () => Maintenance,
  WebView: () => WebView,
  Upgrade: () => Upgrade,
};
