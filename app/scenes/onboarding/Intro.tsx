import { StyleSheet, View } from 'react-native';
import { Palette } from '../../design/tokens';
import { useScene } from '../../hooks/useScene';
import { IntroView } from './IntroView';

/** What everybody sees who opens the app without being signed in. */
export function Intro() {
  const testID = useScene('Intro');
  return (
    <View style={styles.page} testID={testID()}>
      <IntroView />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: Palette.Utility.White.color() },
});
