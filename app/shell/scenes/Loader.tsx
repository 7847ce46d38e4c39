import { View } from 'react-native';
import { Loader as LoadingPaw } from '../../design/Loader';
import { styles } from './Blank';

/** The first thing on screen, until the app knows whether a member is signed in. */
export const Loader = () => (
  <View style={styles.container}>
    <LoadingPaw />
  </View>
);
