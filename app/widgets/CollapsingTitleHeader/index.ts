export { CollapsingTitleHeader, TITLE_HEADER_HEIGHT } from './CollapsingTitleHeader';
