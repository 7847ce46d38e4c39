import type { ReactNode } from 'react';
import { ScrollView, StatusBar, StyleSheet } from 'react-native';
import type { ButtonProps } from '../../design/Button';
import { IconButton } from '../../design/IconButton';
import { Spacer } from '../../design/Spacer';
import { Palette, Size } from '../../design/tokens';
import { Dialog } from './Dialog';

export type FullScreenDialogProps = {
  visible: boolean;
  /** The name for screen readers. */
  label?: string;
  onClose: () => void;
  /** Distance of the close icon from the left edge. */
  closeIndent: number;
  /** Centres the content on the vertical axis. */
  middle?: boolean;
  children: ReactNode;
  testID?: string;
};

/** A message that fills the screen, with a close icon in the corner. */
export function FullScreenDialog(props: FullScreenDialogProps) {
  const { visible, label, onClose, closeIndent, middle, children, testID } = props;
  const close = () => onClose();
  return (
    <Dialog statusBarTranslucent label={label} onRequestClose={close} testID={testID} visible={visible}>
      <StatusBar barStyle="dark-content" />
      <Spacer top={Size.SafeArea.Top} left={closeIndent}>
        <IconButton square secondary noBorder grey style={styles.close} icon="close" onPress={close} />
      </Spacer>
      <ScrollView
        alwaysBounceVertical={false}
        contentContainerStyle={[contentStyles.content, middle ? contentStyles.middle : contentStyles.top]}
      >
        {children}
      </ScrollView>
    </Dialog>
  );
}

/** Props of the dialog's button if the caller gives no `buttonProps`. */
export const defaultButtonProps: Partial<ButtonProps> = {
  primaryTextColor: true,
  iconColor: Palette.Primary.color(),
};

const contentStyles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: Size.Padding.Base, paddingBottom: Size.SafeArea.Bottom },
  top: { paddingTop: Size.Padding.Big },
  middle: { justifyContent: 'center', paddingBottom: Size.TopNavigation.TotalHeight },
});

export const styles = StyleSheet.create({
  container: { alignItems: 'center', justifyContent: 'center' },
  logo: { width: 90 - 2 * Size.Padding.Tiny, height: 90 - 2 * Size.Padding.Tiny },
  close: { height: Size.ButtonHeight.Base },
});
