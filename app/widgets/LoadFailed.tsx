import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Body } from '../design/Body';
import { Button } from '../design/Button';
import { Size } from '../design/tokens';
import { useRetry } from '../hooks/useLoad';
import { texts } from '../texts/texts';

type Props = {
  /** For a part of a scene, such as a card or a list's further page. */
  small?: boolean;
  message?: string;
  /** Called by "Try again". By default it repeats the loads that the scene has requested with `useLoad`. */
  onRetry?: () => void;
  /** Rendered below the button. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** Replaces the loader after a load has failed. */
export function LoadFailed({ small, message, onRetry, children, style, testID = 'LoadFailed' }: Props) {
  const retryLoads = useRetry();
  return (
    <View style={[small ? styles.part : styles.page, style]} testID={testID}>
      <Body darkGrey center small={small}>
        {message ?? (small ? texts.error.notLoaded : texts.error.sceneNotLoaded)}
      </Body>
      <Button secondary primaryColor text={texts.button.tryAgain} onPress={() => (onRetry ?? retryLoads)()} />
      {children}
    </View>
  );
}

/** Shown when the server doesn't return a record, or no longer does. There is no "Try again", because it wouldn't help. */
export const ContentUnavailable = ({ small, style }: Pick<Props, 'small' | 'style'>) => (
  <View style={[small ? styles.part : styles.page, style]}>
    <Body darkGrey center small={small}>
      {texts.error.notAvailable}
    </Body>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', gap: Size.Padding[3], padding: Size.Padding[3] },
  part: { gap: Size.Padding.Small, padding: Size.Padding.Base },
});
