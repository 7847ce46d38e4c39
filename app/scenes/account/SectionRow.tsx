import { ActionListItem, type ActionListItemProps } from '../../design/ActionListItem';
import type { TestIDProps } from '../../design/base/Component';
import { disabledStyles } from '../../design/disabledStyles';
import { noop } from '../../design/utilities';

/** A row of the account's lists. One that is `disabled`, or has no `onPress`, takes no press and says so. */
export function SectionRow({ onPress, ...props }: ActionListItemProps & TestIDProps) {
  const isInert = props.disabled || !onPress;
  return (
    <ActionListItem
      forceIcon
      // The row's own colours show it.
      buttonProps={{ disabled: isInert, disabledStyle: disabledStyles.opaque }}
      iconType="chevron-right"
      onPress={onPress ?? noop}
      {...props}
    />
  );
}
