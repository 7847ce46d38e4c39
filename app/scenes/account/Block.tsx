import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Title } from '../../design/Title';
import { Size } from '../../design/tokens';

type Props = { title?: string; testID?: string; children?: ReactNode };

/** A heading with its content, between the page's margins. */
export const Block = ({ title, testID, children }: Props) => (
  <View style={styles.block} testID={testID}>
    {title ? <Title darkGrey>{title}</Title> : null}
    {children}
  </View>
);

const styles = StyleSheet.create({
  block: { gap: Size.Padding.Small, paddingTop: Size.Padding.Base, paddingHorizontal: Size.Padding.Base },
});
