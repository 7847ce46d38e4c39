import { StyleSheet, View, type ViewProps } from 'react-native';
import { Palette } from './tokens';

/** What a scene stands in: it fills the room, in white. `<Screen testID={testID()}>…</Screen>` */
export const Screen = ({ style, ...props }: ViewProps) => <View {...props} style={[styles.screen, style]} />;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Palette.Utility.White.color() },
});
