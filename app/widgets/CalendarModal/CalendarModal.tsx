import { addMonths } from 'date-fns/addMonths';
import { PureComponent, type ReactNode } from 'react';
import { LayoutAnimation, View } from 'react-native';
import { Spring } from '../../design/animation/layoutAnimations';
import { Body } from '../../design/Body';
import { Border } from '../../design/Border';
import { labelledGroupProps } from '../../design/base/labelledGroupProps';
import { Row } from '../../design/Row';
import { Spacer } from '../../design/Spacer';
import { Palette } from '../../design/tokens';
import type { CalendarDateRange } from '../../model/availability';
import { texts } from '../../texts/texts';
import { Dialog } from '../Dialog/Dialog';
import type { NavigationHeaderOwnProps } from '../NavigationHeader';
import { NavigationHeaderView, TEXT_BUTTON } from '../NavigationHeader';
import type { CalendarDayCell } from './CalendarCard';
import { type CalendarDateValue, getDaysOfTheWeek, parseDate } from './calendarDates';
import { type Month, Months } from './Months';
import { type CalendarSelection, selectDay } from './selection';
import { styles } from './styles';

export type CalendarModalProps = {
  visible: boolean;
  /** Called by the close icon and by the system's back button. The dialog stays open until the parent hides it. */
  onClose: () => void;
  title?: string;
  dateRanges?: readonly CalendarDateRange[];
  selection?: CalendarSelection | null;
  /** Receives every change of the selection. The parent stores it and passes it back as `selection`. */
  onSelectedDatesChange?: (selection: CalendarSelection) => void;
  /** If false, presses on days have no effect. True by default. */
  isSelectable?: boolean;
  numberOfMonths?: number;
  /** The list of months starts with the month of this date, or else with the current one. */
  startDate?: CalendarDateValue;
  selectedColour?: string;
  disableTodaysDate?: boolean;
  rightButtonDisabled?: boolean;
  rightButtonText?: string;
  /** Called in place of clearing the selection. */
  rightButtonAction?: () => void;
  headerProps?: NavigationHeaderOwnProps;
  /** Rendered above the initials of the weekdays. */
  header?: ReactNode;
  footer?: ReactNode;
  footerVisible?: boolean;
};

type State = { isOpen: boolean; months: Month[] };

function monthsFrom(startDate: CalendarDateValue | undefined, count: number): Month[] {
  const first = parseDate(startDate);
  first.setDate(1);
  return Array.from({ length: count }, (_, index) => {
    const date = addMonths(first, index);
    return { year: date.getFullYear(), month: date.getMonth() };
  });
}

/** A calendar of several months, one below the other, for viewing dates or selecting a range. */
export class CalendarModal extends PureComponent<CalendarModalProps, State> {
  static componentName = 'CalendarModal';

  override state: State = { isOpen: false, months: [] };

  private readonly weekdays = getDaysOfTheWeek();

  /** Computes the months each time the calendar opens, which may be days after the last time. */
  static getDerivedStateFromProps(props: CalendarModalProps, { isOpen, months }: State): State | null {
    const { visible, startDate, numberOfMonths = 13 } = props;
    return visible === isOpen
      ? null
      : { isOpen: visible, months: visible ? monthsFrom(startDate, numberOfMonths) : months };
  }

  private onDatePress = ({ year, month, day }: CalendarDayCell) => {
    const { selection, dateRanges = [], onSelectedDatesChange, isSelectable = true } = this.props;
    if (isSelectable) {
      LayoutAnimation.configureNext(Spring);
      onSelectedDatesChange?.(selectDay(selection, new Date(year, month, day), dateRanges));
    }
  };

  private onRightButtonPress = () => {
    const { selection, onSelectedDatesChange, rightButtonAction } = this.props;
    if (rightButtonAction) {
      rightButtonAction();
    } else {
      onSelectedDatesChange?.({ ...selection, startDate: null, endDate: null });
    }
  };

  private close = () => this.props.onClose();

  override render() {
    const { props } = this;
    return (
      <Dialog
        statusBarTranslucent
        label={props.title || texts.label.calendar}
        onRequestClose={this.close}
        visible={props.visible}
      >
        <View style={styles.container}>
          {/* The header must not overlap the list: on iOS the screen reader presses whatever covers the middle of a day. */}
          {this.renderHeader()}
          <Months
            dateRanges={props.dateRanges}
            disableTodaysDate={props.disableTodaysDate}
            months={this.state.months}
            onDatePress={this.onDatePress}
            selectedColour={props.selectedColour}
            selection={props.selection}
          />
          {props.footerVisible && props.footer}
        </View>
      </Dialog>
    );
  }

  private renderHeader() {
    const { title, header, headerProps, rightButtonDisabled, rightButtonText } = this.props;
    const rightButton = !rightButtonDisabled && {
      rightAction: this.onRightButtonPress,
      rightButtonProps: TEXT_BUTTON,
      rightText: rightButtonText ?? texts.button.clear,
    };
    return (
      <NavigationHeaderView
        grey
        borderOpacity={0}
        leftAction={this.close}
        leftIcon="close"
        route={null}
        style={styles.header}
        title={title}
        {...headerProps}
        {...rightButton}
      >
        {header}
        <Spacer top={header ? 0 : 96}>
          <Row center>
            {this.weekdays.map(({ short, full }) => (
              <View key={full} {...labelledGroupProps(full)} style={styles.weekday}>
                <Body center grey small>
                  {short}
                </Body>
              </View>
            ))}
          </Row>
        </Spacer>
        <Border color={Palette.Utility.Grey.color(200)} />
      </NavigationHeaderView>
    );
  }
}
