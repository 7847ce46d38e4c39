import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Component } from '../../design/base/Component';
import {
  BOX_SIZE,
  Caption,
  type CheckboxContent,
  type CheckboxLook,
  CheckboxRow,
} from '../../design/CheckboxRow';
import type { Form, Validator } from '../../design/form/Form';
import { Row } from '../../design/Row';
import { Spacer } from '../../design/Spacer';
import { uiConstants } from '../../design/uiConstants';
import { noop } from '../../design/utilities';
import { checkedAfterPress } from './checkedAfterPress';

export type CheckboxItem<Id extends string = string> = CheckboxContent & {
  id: Id;
  /** Validates the item's value in `form`. */
  validator?: Validator<boolean>;
  validateOnChange?: boolean;
};

export type CheckboxGroupProps<Id extends string> = CheckboxLook & {
  items?: readonly CheckboxItem<Id>[];
  checked?: readonly Id[];
  onStateChange?: (checked: Id[]) => void;
  /** Index of an item that stands for all others; see `checkedAfterPress`. */
  toggleAllItemIndex?: number;
  /** Shown dimmed and without a box. */
  disabledItemsIds?: readonly Id[];
  disabledStyle?: StyleProp<ViewStyle>;
  /** Has no effect: an unchecked box is white unless `checkboxStyle` says otherwise. */
  checkboxBackground?: string;
  /** If given, each press sets the value of the pressed item in this form, and `onStateChange` isn't called. */
  form?: Form<unknown>;
  style?: StyleProp<ViewStyle>;
};

/** A list of which the member can check any items. The parent stores the checked ids and passes them as `checked`. */
export class CheckboxGroup<Id extends string = string> extends Component<CheckboxGroupProps<Id>> {
  static componentName = 'CheckboxGroup';

  constructor(props: CheckboxGroupProps<Id>) {
    super(props);
    for (const { id, validator, validateOnChange } of props.items ?? []) {
      props.form?.register(id, null, validator, validateOnChange);
    }
  }

  private onPress(position: number) {
    const { items = [], checked = [], toggleAllItemIndex = -1, form, onStateChange = noop } = this.props;
    const ids = items.map(({ id }) => id);
    const next = checkedAfterPress(ids, checked, position, toggleAllItemIndex);
    if (form) {
      form.setValue(ids[position], next.includes(ids[position]));
    } else {
      onStateChange([...next]);
    }
  }

  override render() {
    const { items = [], checked = [], disabledItemsIds = [], style } = this.props;
    return (
      <View style={style} testID={this.testID()}>
        {items.map((item, position) =>
          disabledItemsIds.includes(item.id) ? (
            this.renderDisabledItem(item)
          ) : (
            <CheckboxRow
              key={item.id}
              look={this.props}
              content={item}
              checked={checked.includes(item.id)}
              onPress={() => this.onPress(position)}
            />
          ),
        )}
      </View>
    );
  }

  private renderDisabledItem(item: CheckboxItem<Id>) {
    const { left, disabledStyle } = this.props;
    const gap = <Spacer width={BOX_SIZE} />;
    return (
      <Row key={item.id} style={[styles.disabled, disabledStyle]}>
        {left && gap}
        <Caption look={this.props} content={item} />
        {!left && gap}
      </Row>
    );
  }
}

const styles = StyleSheet.create({ disabled: { opacity: uiConstants.OPACITY_BIG } });
