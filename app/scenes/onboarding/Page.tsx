import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { KeyboardScreen } from '../../design/KeyboardScreen';
import { Size } from '../../design/tokens';
import { NavigationHeaderView } from '../../widgets/NavigationHeader';
import { Logo } from './Logo';

type PageProps = {
  /** Centres the content on the screen instead of the room below the header. */
  onScreenCentre?: boolean;
  testID?: string;
  children: ReactNode;
};

/** The frame of the scenes for signing in and registering. All content stays reachable while the keyboard is open. */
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
