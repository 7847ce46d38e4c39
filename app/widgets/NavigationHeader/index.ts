export {
  NavigationHeader,
  type NavigationHeaderOwnProps,
  type NavigationHeaderProps,
  type SceneNavigation,
} from './NavigationHeader';
export { NavigationHeaderView } from './NavigationHeaderView';
