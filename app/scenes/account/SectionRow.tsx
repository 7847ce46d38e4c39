import { ActionListItem, type ActionListItemProps } from '../../design/ActionListItem';
import type { TestIDProps } from '../../design/base/Component';
import { disabledStyles } from '../../design/disabledStyles';
import { noop } from '../../design/utilities';

/**
 * A row of the account's lists. If it is `disabled` or has no `onPress`, it can't be pressed, and screen readers announce
 * that.
 */
export function SectionRow({ onPress, ...props }: ActionListItemProps & TestIDProps) {
  const isInert = props.disabled || !onPress;
  return (
    <ActionListItem
      forceIcon
      // The row's own colours show whether it is disabled.
      buttonProps={{ disabled: isInert, disabledStyle: disabledStyles.opaque }}
      iconType="chevron-right"
      onPress={onPress ?? noop}
      {...props}
    />
  );
}
