import { StyleSheet } from 'react-native';
import { ActionListItem, type ActionListItemProps } from '../../design/ActionListItem';
import type { TestIDProps } from '../../design/base/Component';
import { noop } from '../../design/utilities';

/** A row of the account's lists. One that is `disabled`, or has no `onPress`, takes no press and says so. */
export function SectionRow({ onPress, ...props }: ActionListItemProps & TestIDProps) {
  const isInert = props.disabled || !onPress;
  return (
    <ActionListItem
      forceIcon
      buttonProps={{ disabled: isInert, disabledStyle: styles.inert }}
      iconType="chevron-right"
      onPress={onPress ?? noop}
      {...props}
    />
  );
}

// The row's own colours show it.
const styles = StyleSheet.create({ inert: { opacity: 1 } });
