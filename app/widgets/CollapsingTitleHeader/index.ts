export { CollapsingTitleHeader, titleHeaderSizes } from './CollapsingTitleHeader';
