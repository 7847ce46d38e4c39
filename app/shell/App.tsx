import { useEffect } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useSelector, useStore } from 'react-redux';
import { actions } from '../actions/actions';
import type { LaunchOptions } from '../config/AppConfig';
import { touchListeners } from '../design/secondTap';
import { Palette } from '../design/tokens';
import { isInMemberFlow } from '../model/navigation/navigationState';
import { selectors } from '../selectors/selectors';
import type { RootState } from '../store/types';
import { Acknowledge } from './Acknowledge';
import { BottomNavigation } from './BottomNavigation';
import type { AppStore } from './configureStore';
import { useFonts } from './fonts';
import { LazyScripts } from './LazyScripts';
import { startListening } from './listeners/startListening';
import { AppNavigator } from './navigation/AppNavigator';
import { PressShields } from './navigation/PressShields';
import { Reviews } from './Reviews';
import { Start } from './scenes/Start';
import { Toast } from './Toast';

const hasTabs = (state: RootState) => isInMemberFlow(selectors.app.getNavigation(state));
const areSettingsRead = (state: RootState) => Boolean(selectors.app.getApp(state).initializedStores.settings);
const isBarVisible = (state: RootState) => selectors.app.getApp(state).bottomNavigationVisible;

/**
 * The start's own scene stands alone and shows at once. A navigator built for it, and anew for the flow that follows,
 * would hold up what the start has to do.
 */
function Scenes() {
  const hasFonts = useFonts();
  return useSelector(selectors.app.isStarting) || !hasFonts ? <Start /> : <AppNavigator />;
}

/** Reads the store apart from the rest, so that no scene is drawn again when the bar comes or goes. */
function MembersBar() {
  const isVisible = useSelector(isBarVisible);
  return useSelector(hasTabs) ? <BottomNavigation hidden={!isVisible} /> : null;
}

/** Lies over the bar too, which may slide in where the closing scene had a button. */
const Shields = () => <PressShields hasTabs={useSelector(hasTabs)} />;

/** The rule for it reads stored settings. A logout ends it until the next start of the app. */
const AppReviewPrompt = () => (useSelector(areSettingsRead) ? <Reviews /> : null);

/** Stands between the phone and the store, and draws what every scene shares. */
export function App({ initialProps }: { initialProps: LaunchOptions }) {
  const store = useStore() as unknown as AppStore;
  useEffect(() => {
    store.dispatch(actions.app.init({ data: initialProps.data }));
    return startListening(store);
  }, [store, initialProps]);

  return (
    <View {...touchListeners} style={styles.container}>
      <Toast>
        <Scenes />
        <Acknowledge />
      </Toast>
      <AppReviewPrompt />
      <StatusBar animated barStyle="dark-content" backgroundColor="rgba(0, 0, 0, 0)" translucent />
      <MembersBar />
      <Shields />
      <LazyScripts />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1, backgroundColor: Palette.Utility.White.color() },
});
