export {
  EARLY_BORDER,
  type HeaderRightIcon,
  NavigationHeader,
  type NavigationHeaderOwnProps,
  type NavigationHeaderProps,
  TEXT_BUTTON,
} from './NavigationHeader';
export { NavigationHeaderView } from './NavigationHeaderView';
