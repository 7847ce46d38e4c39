/*
 * Groups the controls of one filter under a title that also names the group for screen readers;
 * `disabled` only changes the title's colour, so the caller must disable the children itself.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Title } from '../../../design/Title';
import { Size } from '../../../design/tokens';

type Props = { title: string; disabled?: boolean; children: ReactNode };

export function FilterSection({ title, disabled, children }: Props) {
  return (
    <View aria-label={title} role="group" style={styles.section}>
      <Title darkGrey={!disabled} lightGrey={disabled}>
        {title}
      </Title>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: Size.Padding.Small } });
