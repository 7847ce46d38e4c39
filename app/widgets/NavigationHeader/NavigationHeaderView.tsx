import { connect } from 'react-redux';
import { actions } from '../../actions/actions';
import { PureViewComponent } from '../../design/base/ViewComponent';
import { selectors } from '../../selectors/selectors';
import { NavigationHeader, type NavigationHeaderProps } from './NavigationHeader';

/** The header as scenes use it: it knows where the scene stands in the navigation. */
class PlacedHeader extends PureViewComponent<NavigationHeaderProps> {
  static componentName = 'Navigation';

  override render() {
    return <NavigationHeader {...this.props} testID={this.testID()} />;
  }
}

type RootState = Parameters<typeof selectors.app.getNavigation>[0];

export const NavigationHeaderView = connect(
  (state: RootState) => ({
    navigator: selectors.app.getNavigation(state),
    notifications: selectors.getNotifications(state),
  }),
  { navigateTo: actions.app.navigation.navigateTo, back: () => actions.app.navigation.back() },
)(PlacedHeader);
