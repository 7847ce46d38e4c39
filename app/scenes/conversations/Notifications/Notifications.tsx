import { actions } from '../../../actions/actions';
import { trackTap } from '../../../actions/everyday';
import { furtherPage } from '../../../actions/requests/furtherPage';
import { Screen } from '../../../design/Screen';
import { Spacer } from '../../../design/Spacer';
import type { ScrollEvent } from '../../../design/scrolling/scrollCallbacks';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useGuardedPress } from '../../../hooks/useGuardedPress';
import { useLoad, useNextPage } from '../../../hooks/useProgress';
import { useScene } from '../../../hooks/useScene';
import { useSendInTurn } from '../../../hooks/useSend';
import { NOTIFICATIONS_PAGE_FILTERS as filters } from '../../../model/notifications';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { FlatListWithHeaderView } from '../../../widgets/FlatListWithHeaderView';
import { NavigationHeaderView, TEXT_BUTTON } from '../../../widgets/NavigationHeader';
import { NoData } from '../../../widgets/NoData';
import { NotificationsListItem } from './NotificationsListItem';

const { load, clearNotification } = actions.api.notifications;

const BORDER_FADES_IN = [0, 20] as const;

/** What has happened and is still unread, newest first. */
export function Notifications() {
  const testID = useScene('Notifications');
  const dispatch = useAppDispatch();
  const notifications = useAppSelector(selectors.getNotifications);
  const hasMore = useAppSelector(selectors.getHasMoreNotifications);
  const cursor = useAppSelector(selectors.getNotificationsCursor);
  const answer = useLoad(load({ filters, forceReload: true }), notifications);
  const nextPage = useNextPage(load());
  const isAtHand = notifications.length > 0 && !nextPage;

  function loadNextPage() {
    if (cursor) dispatch(furtherPage(load({ filters }), cursor));
  }

  function onRest({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }: ScrollEvent) {
    const isAtEnd = contentOffset.y + layoutMeasurement.height >= contentSize.height - 1;
    if (isAtEnd && isAtHand && hasMore !== false) loadNextPage();
  }

  const send = useSendInTurn();
  const clearAll = useGuardedPress(() => {
    if (hasMore) loadNextPage();
    dispatch(trackTap('Clear All Notifications'));
    for (const { id = '', userId } of notifications) {
      send(clearNotification({ data: { id, userId } }));
    }
  });

  return (
    <Screen testID={testID()}>
      <FlatListWithHeaderView
        data={notifications}
        keyExtractor={({ id }, index) => id ?? String(index)}
        renderItem={({ item }) => <NotificationsListItem notification={item} />}
        ListHeaderComponent={notifications.length ? <Spacer top={Size.Padding.Big} /> : null}
        noData={<NoData withHeader text={texts.text.noNotifications} />}
        answer={answer}
        nextPage={nextPage}
        footerSize={Size.SafeArea.Bottom + (hasMore ? Size.Padding.Big : 0)}
        onMomentumScrollEnd={onRest}
      >
        <NavigationHeaderView
          grey
          borderThreshold={BORDER_FADES_IN}
          rightText={isAtHand ? texts.button.clearAll : undefined}
          rightButtonProps={TEXT_BUTTON}
          rightAction={clearAll}
        />
      </FlatListWithHeaderView>
    </Screen>
  );
}
