export {
  type HeaderRightIcon,
  NavigationHeader,
  type NavigationHeaderOwnProps,
  type NavigationHeaderProps,
} from './NavigationHeader';
export { NavigationHeaderView } from './NavigationHeaderView';
