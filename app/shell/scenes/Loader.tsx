import { View } from 'react-native';
import { Loader as LoadingPaw } from '../../design/Loader';
import { styles } from './Blank';

/**
 * The first thing on screen, until the app knows whether a member is signed in. In a browser, a scene also shows it while its
 * bundle loads.
 */
export const Loader = () => (
  <View style={styles.container}>
    <LoadingPaw />
  </View>
);
