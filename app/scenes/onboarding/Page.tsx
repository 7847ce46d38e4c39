import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { KeyboardScreen } from '../../design/KeyboardScreen';
import { Size } from '../../design/tokens';
import { NavigationHeaderView } from '../../widgets/NavigationHeader';
import { Logo } from './Logo';

type PageProps = {
  /** The content stands in the middle of the screen instead of the room below the header. */
  onScreenCentre?: boolean;
  testID?: string;
  children: ReactNode;
};

/** What the scenes of signing in and registering have in common; while the keyboard is open, all stays in reach. */
export const Page = ({ onScreenCentre, testID, children }: PageProps) => (
  <KeyboardScreen testID={testID}>
    <NavigationHeaderView grey borderOpacity={0} />
    <ScrollView
      contentContainerStyle={[styles.content, onScreenCentre && styles.onScreenCentre]}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      style={styles.scroll}
    >
      {children}
    </ScrollView>
    <Logo />
  </KeyboardScreen>
);

const styles = StyleSheet.create({
  scroll: { flex: 1 },
  content: {
    flexGrow: 1,
    justifyContent: 'center',
    paddingHorizontal: Size.Padding.Base,
    paddingVertical: Size.Padding.Big,
  },
  onScreenCentre: { paddingTop: 0, paddingBottom: Size.TopNavigation.TotalHeight },
});
