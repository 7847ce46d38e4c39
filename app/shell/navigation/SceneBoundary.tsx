import { Component, type ReactNode } from 'react';
import { actions } from '../../actions/actions';
import { reportError } from '../../actions/requests/reportError';
import { Button } from '../../design/Button';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useAppSelector } from '../../hooks/useAppSelector';
import { getActiveFlowRoot, type SceneRoute } from '../../model/navigation/navigationState';
import { selectors } from '../../selectors/selectors';
import { texts } from '../../texts/texts';
import { LoadFailed } from '../../widgets/LoadFailed';

type SceneFailedProps = { route: SceneRoute; message?: string; onRetry(): void };

export function SceneFailed({ route, message = texts.error.scene, onRetry }: SceneFailedProps) {
  const dispatch = useAppDispatch();
  const { flowRootScene } = getActiveFlowRoot(useAppSelector(selectors.app.getNavigation));
  return (
    <LoadFailed message={message} onRetry={onRetry} testID="SceneFailed">
      {route.key !== flowRootScene.key && (
        <Button
          secondary
          primaryColor
          text={texts.button.back}
          onPress={() => dispatch(actions.app.navigation.back(route.key))}
        />
      )}
    </LoadFailed>
  );
}

/** Reloads all records on "Try again", because the scene would fail again on the record that has broken it. */
function SceneBroken({ route }: { route: SceneRoute }) {
  const dispatch = useAppDispatch();
  return <SceneFailed route={route} onRetry={() => dispatch(actions.app.reloadRecords())} />;
}

/**
 * The error boundary around each scene, so that the rest of the app keeps working. The browser tests search the console for
 * "The scene … failed", so keep these words.
 */
export class SceneBoundary extends Component<{ route: SceneRoute; children: ReactNode }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(cause: unknown) {
    reportError(new Error(`The scene ${this.props.route.routeName} failed: ${cause}`, { cause }));
  }

  override render() {
    return this.state.hasFailed ? <SceneBroken route={this.props.route} /> : this.props.children;
  }
}
