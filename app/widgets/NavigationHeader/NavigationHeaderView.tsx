/*
 * Connects the header to the app: the route comes from `RouteContext`, the stack and the
 * notifications come from the store, and presses are dispatched to it.
 */
import { useContext, useMemo } from 'react';
import { bindActionCreators } from 'redux';
import { actions } from '../../actions/actions';
import { useViewTestID } from '../../design/base/useTestID';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useAppSelector } from '../../hooks/useAppSelector';
import { RouteContext } from '../../hooks/useRoute';
import { selectors } from '../../selectors/selectors';
import { NavigationHeader, type NavigationHeaderOwnProps } from './NavigationHeader';

const { navigateTo, back } = actions.app.navigation;

/** The header for scenes: a `NavigationHeader` that gets its route from the scene around it, and the rest from the store. */
export function NavigationHeaderView(props: NavigationHeaderOwnProps & { testID?: string }) {
  const dispatch = useAppDispatch();
  const testID = useViewTestID('Navigation', props.testID);
  const route = useContext(RouteContext);
  const navigator = useAppSelector(selectors.app.getNavigation);
  const notifications = useAppSelector(selectors.getNotifications);
  // `NavigationHeader` is a `PureComponent`, so functions made anew on each render would defeat
  // its comparison of props.
  const boundActions = useMemo(() => bindActionCreators({ navigateTo, back }, dispatch), [dispatch]);
  // `props` follows the connected values, so a caller can replace them: `route={null}` selects the
  // first route of the stack. `testID` comes last because `props.testID` has already gone into it.
  return (
    <NavigationHeader
      route={route}
      navigator={navigator}
      notifications={notifications}
      {...boundActions}
      {...props}
      testID={testID()}
    />
  );
}
