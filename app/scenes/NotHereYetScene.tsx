import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { actions } from '../config/actions';
import Body from '../design/Body';
import Button from '../design/Button';
import NavigationHeaderView from '../design/NavigationHeaderView';
import Title from '../design/Title';
import { Palette, Size } from '../design/tokens';
import type { SceneProps } from './lazyScene';

/** Shown for a scene that is still to be built; it goes when the last of them is there. */
export function NotHereYetScene({ navigation }: SceneProps) {
  const dispatch = useDispatch();
  const { routeName } = navigation.state;
  return (
    <View style={styles.screen} testID={`NotHereYet.${routeName}`}>
      <NavigationHeaderView navigation={navigation} darkGrey />
      <View style={styles.content}>
        <Title>{routeName}</Title>
        <Body>This screen is not here yet.</Body>
        <Button text="Go back" onPress={() => dispatch(actions.app.navigation.back())} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Palette.Utility.White.color() },
  content: { flex: 1, justifyContent: 'center', alignItems: 'center', padding: Size.Padding.Base },
});
