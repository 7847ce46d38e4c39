import { StyleSheet, View } from 'react-native';
import { PureAbstractScene } from '../../design/base/AbstractScene';
import { Palette } from '../../design/tokens';
import type { SceneProps } from '../lazyScene';
import { IntroView } from './views/Intro';

/** What everybody sees who opens the app without being signed in. */
export class Intro extends PureAbstractScene<SceneProps> {
  static componentName = 'Intro';

  override render() {
    return (
      <View style={styles.page} testID={this.testID()}>
        <IntroView />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: Palette.Utility.White.color() },
});
