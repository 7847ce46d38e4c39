import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Body } from './Body';
import { Border } from './Border';
import { Button, type ButtonProps } from './Button';
import { Component } from './base/Component';
import { Icon, type IconName } from './Icon';
import { Spacer } from './Spacer';
import { Palette, Size, type TypeFace } from './tokens';

export type ActionListItemProps<Id = string> = {
  id?: Id;
  label?: string;
  /** Makes the row pressable. Called with the row's `id`, even if the row is `disabled`. */
  onPress?: (id: Id) => void;
  iconType?: IconName | null;
  iconSize?: number;
  iconColor?: string;
  /** Replaces the icon at the end of a row without `onPress`. */
  icon?: ReactNode;
  /** The most lines of the label in a row without `onPress`; 1 by default. */
  lines?: number;
  labelIconType?: IconName | null;
  labelIconSize?: number;
  labelIconColor?: string;
  color?: string;
  /** Only changes the look. `onPress` is still called, so callers have to check their own state. */
  disabled?: boolean;
  /** Keeps the label of a disabled row dark. */
  softer?: boolean;
  /** Keeps the icon of a disabled row that has `onPress`. */
  forceIcon?: boolean;
  bold?: TypeFace;
  textTag?: string;
  left?: boolean;
  noBorder?: boolean;
  /** Overrides the props that the row sets on its button. */
  buttonProps?: Partial<ButtonProps>;
};

const { Grey } = Palette.Utility;

/** The full-width row of settings-style lists. */
export class ActionListItem<Id = string> extends Component<ActionListItemProps<Id>> {
  static componentName = 'ActionListItem';

  override render() {
    return this.props.onPress ? this.renderPressableRow() : this.renderPlainRow();
  }

  private renderPlainRow() {
    const { props } = this;
    const { iconSize = Size.Icon.Small } = props;
    return (
      <View testID={this.testID()}>
        <View style={[styles.row, { height: rowHeight(props) }]}>
          {props.labelIconType && (
            <>
              <Icon
                name={props.labelIconType}
                size={props.labelIconSize ?? Size.Icon.Small}
                color={props.labelIconColor ?? Grey.color()}
              />
              <Spacer left={Size.Padding.Base} />
            </>
          )}
          <Body
            flex
            lines={props.lines ?? 1}
            ellipsize="tail"
            bold={props.bold}
            color={labelColor(props)}
            style={{ paddingRight: 2 * iconSize }}
          >
            {props.label}
          </Body>
          {props.icon ??
            (props.iconType && (
              <Icon name={props.iconType} size={iconSize} color={props.iconColor ?? Grey.color()} />
            ))}
        </View>
        {!props.noBorder && <Border lightestGrey />}
      </View>
    );
  }

  private renderPressableRow() {
    const { props } = this;
    const { id, disabled, iconSize = Size.Icon.Small, left = true } = props;
    return (
      <Spacer flex horizontal={Size.Padding.Base}>
        <Button
          secondary
          noBorder
          square
          left={left}
          height={rowHeight(props)}
          text={props.label}
          lines={2}
          ellipsize="tail"
          textTag={props.textTag}
          icon={disabled && !props.forceIcon ? null : props.iconType}
          iconSize={iconSize}
          iconColor={Grey.color(disabled ? 300 : 500)}
          color={labelColor(props)}
          style={styles.button}
          testID={this.testID('Select')}
          onPress={() => props.onPress?.(id as Id)}
          {...props.buttonProps}
        />
        {!props.noBorder && <Border lightestGrey />}
      </Spacer>
    );
  }
}

/** Row and separator together are as high as a row without one. */
const rowHeight = ({ noBorder }: { noBorder?: boolean }) =>
  Size.ButtonHeight.Bigger - (noBorder ? 0 : StyleSheet.hairlineWidth);

const labelColor = ({ color, disabled, softer }: { color?: string; disabled?: boolean; softer?: boolean }) =>
  color ?? Grey.color(disabled && !softer ? 300 : 900);

export const styles = StyleSheet.create({
  row: { flexGrow: 1, flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  button: { paddingLeft: 0, paddingRight: 0, paddingHorizontal: 0 },
});
