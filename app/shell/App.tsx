import { useEffect } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useSelector, useStore } from 'react-redux';
import { actions } from '../actions/actions';
import type { LaunchOptions } from '../config/AppConfig';
import { touchListeners } from '../design/secondTap';
import { Palette } from '../design/tokens';
import { isInMemberFlow } from '../model/navigation/navigationState';
import { backButton } from '../platform/backButton';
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
 * The start scene is rendered without the navigator, and so at once. Mounting a navigator for it, and again for the next flow,
 * would delay the start.
 */
function Scenes() {
  const hasFonts = useFonts();
  return useSelector(selectors.app.isStarting) || !hasFonts ? <Start /> : <AppNavigator />;
}

/** A component of its own, so that showing or hiding the bar re-renders no scene. */
function MembersBar() {
  const isVisible = useSelector(isBarVisible);
  return useSelector(hasTabs) ? <BottomNavigation hidden={!isVisible} /> : null;
}

/** Blocks presses during a transition, also on the bottom bar, which may slide in where the closing scene had a button. */
const Shields = () => <PressShields hasTabs={useSelector(hasTabs)} />;

/**
 * Mounted once the stored settings have been read, because the rule for the prompt needs them. A logout unmounts it until the
 * next start.
 */
const AppReviewPrompt = () => (useSelector(areSettingsRead) ? <Reviews /> : null);

/** Starts the listeners that connect the phone with the store, and renders what all scenes share. */
export function App({ initialProps }: { initialProps: LaunchOptions }) {
  const store = useStore() as unknown as AppStore;
  useEffect(() => {
    store.dispatch(actions.app.init({ data: initialProps.data }));
    return startListening(store);
  }, [store, initialProps]);

  return (
    // On an iPhone, VoiceOver's gesture for "back" goes up from the focused element to the first view that handles it.
    <View {...touchListeners} onAccessibilityEscape={backButton.press} style={styles.container}>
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
