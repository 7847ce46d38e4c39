import { View } from 'react-native';
import { Loader as LoadingPaw } from '../../design/Loader';
import { styles } from './Blank';

/** The first thing that anybody sees, until the app knows who is there. */
export const Loader = () => (
  <View style={styles.container}>
    <LoadingPaw />
  </View>
);
