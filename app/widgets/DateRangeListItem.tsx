import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Button, type ButtonProps } from '../design/Button';
import { Component } from '../design/base/Component';
import type { IconName } from '../design/Icon';
import { IconButton, type IconButtonProps } from '../design/IconButton';
import { Link, type LinkProps } from '../design/Link';
import { Row } from '../design/Row';
import { DateRange, type DateRangeProps } from './DateRange';

/** A given object prop replaces its default; the two aren't merged. */
export type DateRangeListItemProps = {
  /** "YYYY-MM-DD". */
  startDate?: string;
  endDate?: string;
  withDateNames?: boolean;
  dateRangeProps?: DateRangeProps;
  buttonText?: string;
  buttonStyle?: Partial<ButtonProps>;
  /** Props of the button, where they override `buttonStyle`, and of the icon button. */
  buttonProps?: Partial<ButtonProps>;
  onButtonPress?: () => void;
  buttonIcon?: IconName;
  /** Overrides `buttonProps` on the icon button. */
  iconButtonStyle?: Partial<IconButtonProps>;
  linkText?: string;
  linkProps?: LinkProps;
  onLinkPress?: () => void;
  flex?: boolean;
  /** Rendered below the row. */
  footer?: ReactNode;
};

/** A row in a list of dates: a big date range, and buttons or a link for it. */
export class DateRangeListItem extends Component<DateRangeListItemProps> {
  static componentName = 'DateRangeListItem';

  override render() {
    const { footer } = this.props;
    const row = this.renderRow();
    return footer ? (
      <View>
        {row}
        {footer}
      </View>
    ) : (
      row
    );
  }

  private renderRow() {
    const { props } = this;
    const {
      buttonText,
      buttonIcon,
      linkText,
      buttonStyle = GREY_TEXT,
      buttonProps = GREY,
      linkProps = GREY,
    } = props;
    const onButtonPress = () => (props.onButtonPress ?? buttonProps.onPress)?.();
    return (
      <Row middle space flex={props.flex} testID={this.testID()}>
        <DateRange
          big
          dayNames={props.withDateNames ?? false}
          from={props.startDate}
          to={props.endDate}
          {...props.dateRangeProps}
        />
        {buttonText ? (
          <Button {...buttonStyle} {...buttonProps} onPress={onButtonPress} text={buttonText} />
        ) : null}
        {buttonIcon && (
          <IconButton
            right
            square
            secondary
            noBorder
            icon={buttonIcon}
            {...buttonProps}
            onPress={onButtonPress}
            {...props.iconButtonStyle}
          />
        )}
        {linkText ? (
          <Link {...linkProps} onPress={props.onLinkPress ?? linkProps.onPress}>
            {linkText}
          </Link>
        ) : null}
      </Row>
    );
  }
}

const GREY: { grey: true; onPress?: () => void } = { grey: true };
const GREY_TEXT = { greyText: true };
