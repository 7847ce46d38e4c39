import { Component, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { actions } from '../../actions/actions';
import { reportError } from '../../actions/requests/reportError';
import { Body } from '../../design/Body';
import { Button } from '../../design/Button';
import { Palette, Size } from '../../design/tokens';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useAppSelector } from '../../hooks/useAppSelector';
import { getActiveFlowRoot, type SceneRoute } from '../../model/navigation/navigationState';
import { selectors } from '../../selectors/selectors';
import { texts } from '../../texts/texts';

type SceneFailedProps = { route: SceneRoute; message?: string; onRetry(): void };

export function SceneFailed({ route, message = texts.error.scene, onRetry }: SceneFailedProps) {
  const dispatch = useAppDispatch();
  const { flowRootScene } = getActiveFlowRoot(useAppSelector(selectors.app.getNavigation));
  return (
    <View style={styles.screen} testID="SceneFailed">
      <Body darkGrey center>
        {message}
      </Body>
      <Button secondary primaryTextColor text={texts.button.tryAgain} onPress={onRetry} />
      {route.key !== flowRootScene.key && (
        <Button
          secondary
          primaryTextColor
          text={texts.button.back}
          onPress={() => dispatch(actions.app.navigation.back(route.key))}
        />
      )}
    </View>
  );
}

/**
 * Keeps the rest of the app standing when a scene throws; only a class can catch that. Journeys fail on the
 * report's first words.
 */
export class SceneBoundary extends Component<{ route: SceneRoute; children: ReactNode }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(cause: unknown) {
    reportError(new Error(`The scene ${this.props.route.routeName} failed: ${cause}`, { cause }));
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    return <SceneFailed route={this.props.route} onRetry={() => this.setState({ hasFailed: false })} />;
  }
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    justifyContent: 'center',
    gap: Size.Padding[3],
    padding: Size.Padding[3],
    backgroundColor: Palette.Utility.White.color(),
  },
});
