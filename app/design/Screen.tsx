import { StyleSheet, View, type ViewProps } from 'react-native';
import { Palette } from './tokens';

/** The outermost view of a scene: white, and as large as the space allows. `<Screen testID={testID()}>…</Screen>` */
export const Screen = ({ style, ...props }: ViewProps) => <View {...props} style={[styles.screen, style]} />;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Palette.Utility.White.color() },
});
