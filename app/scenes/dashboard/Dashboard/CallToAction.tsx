import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Button, type ButtonProps } from '../../../design/Button';
import { Size } from '../../../design/tokens';
import { images } from '../../../texts/assets';

type CallToActionProps = { button: ButtonProps & { testID?: string }; children: ReactNode };

/** The whole home screen of a member who has nothing on it: a short text below the logo, and a button. */
export function CallToAction({ button, children }: CallToActionProps) {
  return (
    <View style={styles.page}>
      <Image source={images.logoPaw} style={styles.logo} />
      <View style={styles.words}>{children}</View>
      <Button icon="chevron-right" width={Size.ButtonWidth.Wide} horizontal={Size.Padding[1.5]} {...button} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: Size.Padding.Big },
  logo: { width: 64, height: 67.75 },
  words: { width: Size.ButtonWidth.Wide, gap: Size.Padding.Tiny },
});
