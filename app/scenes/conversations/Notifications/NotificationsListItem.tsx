import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { actions } from '../../../actions/actions';
import { Body } from '../../../design/Body';
import { disabledStyles } from '../../../design/disabledStyles';
import { Row } from '../../../design/Row';
import { Touchable } from '../../../design/Touchable';
import { Font, Size } from '../../../design/tokens';
import { uiConstants } from '../../../design/uiConstants';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useGuardedPress } from '../../../hooks/useGuardedPress';
import { useProgress } from '../../../hooks/useProgress';
import { NOTIFICATIONS_SCENE_STATE } from '../../../model/notifications';
import type { Notification } from '../../../model/records/notifications';
import { describeNotification } from './describeNotification';

type Props = { notification: Partial<Notification>; time: string };

export const NotificationsListItem = memo(function NotificationsListItem({ notification, time }: Props) {
  const dispatch = useAppDispatch();
  const { emoticon, title, name, message } = describeNotification(notification);
  const { id = '' } = notification;
  const isBeingRemoved = useProgress(actions.api.notifications.clearNotification({ data: { id } })).isRunning;
  const open = useGuardedPress(() => {
    const data = { ...notification, state: NOTIFICATIONS_SCENE_STATE };
    dispatch(actions.app.notifications.notificationReceived({ data }));
  });

  return (
    <Touchable
      accessibilityRole="button"
      aria-busy={isBeingRemoved}
      activeOpacity={uiConstants.OPACITY}
      onPress={open}
      style={[styles.row, isBeingRemoved && disabledStyles.faded]}
    >
      <View aria-hidden style={styles.emoticon}>
        <Body darkGrey>{emoticon}</Body>
      </View>
      <View style={styles.lines}>
        <Row middle>
          <Body bold darkGrey flex>
            {title}
          </Body>
          <Body small grey right lines={1} lineHeight={Size.Icon.Smaller} style={styles.time}>
            {time}
          </Body>
        </Row>
        {name ? (
          <Body small grey lineHeight={Font.Title.lineHeight()}>
            {name}
          </Body>
        ) : null}
        {message ? (
          <Body small grey lines={notification.type === 'message' ? 1 : 0}>
            {message}
          </Body>
        ) : null}
      </View>
    </Touchable>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: Size.Padding.Base, paddingBottom: Size.Padding.Big },
  emoticon: { width: Size.Padding.Big },
  lines: { flex: 1 },
  /** The line height is too small for descenders. Without padding they would be cut off. */
  time: { marginLeft: Size.Padding.Tiny, paddingVertical: Size.Padding[0.5] },
});
