import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { actions } from '../actions/actions';
import { Body } from '../design/Body';
import { Button } from '../design/Button';
import { Icon } from '../design/Icon';
import { Screen } from '../design/Screen';
import { Title } from '../design/Title';
import { Palette, Size } from '../design/tokens';
import { useRoute } from '../hooks/useRoute';
import { getActiveFlowRoot } from '../model/navigation/navigationState';
import { selectors } from '../selectors/selectors';
import { NavigationHeaderView } from '../widgets/NavigationHeader';

/** Shown for a scene that is still to be built; it goes when the last of them is there. */
export function NotHereYetScene() {
  const dispatch = useDispatch();
  const { key, routeName } = useRoute();
  const { flowRootScene } = getActiveFlowRoot(useSelector(selectors.app.getNavigation));
  return (
    <Screen testID={`NotHereYet.${routeName}`}>
      <NavigationHeaderView darkGrey />
      <View style={styles.content}>
        <Icon name="dog" size={Size.Avatar.Base} color={Palette.Primary.color()} />
        <Title darkGrey center style={styles.name}>
          {routeName.replace(/(?<=[a-z])(?=[A-Z])/g, ' ')}
        </Title>
        <Body darkGrey>This screen is not here yet.</Body>
        {key !== flowRootScene.key && (
          <Button
            secondary
            primaryTextColor
            text="Go back"
            style={styles.button}
            onPress={() => dispatch(actions.app.navigation.back())}
          />
        )}
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, justifyContent: 'center', alignItems: 'center', padding: Size.Padding[3] },
  name: { marginTop: Size.Padding[2] },
  button: { marginTop: Size.Padding[3] },
});
