import { StyleSheet } from 'react-native';
import { Screen } from '../../design/Screen';
import { useScene } from '../../hooks/useScene';
import { IntroView } from './IntroView';

/** The first scene for everybody who isn't signed in. */
export function Intro() {
  const testID = useScene('Intro');
  return (
    <Screen style={styles.page} testID={testID()}>
      <IntroView />
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { overflow: 'hidden' },
});
