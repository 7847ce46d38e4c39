import { useState } from 'react';
import { actions } from '../../../actions/actions';
import { trackTap } from '../../../actions/everyday';
import { Screen } from '../../../design/Screen';
import { Spacer } from '../../../design/Spacer';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useRenderOnReturn } from '../../../hooks/useDay';
import { useGuardedPress } from '../../../hooks/useGuardedPress';
import { useLoad } from '../../../hooks/useLoad';
import { usePages } from '../../../hooks/usePages';
import { useScene } from '../../../hooks/useScene';
import { useQueuedSend } from '../../../hooks/useSend';
import { reloadFilters } from '../../../model/lists';
import { NOTIFICATIONS_PAGE_FILTERS as filters } from '../../../model/notifications';
import { clockOrRelativeTime } from '../../../model/relativeTime';
import { lists } from '../../../selectors/lists';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { FlatListWithHeaderView } from '../../../widgets/FlatListWithHeaderView';
import { NavigationHeaderView, TEXT_BUTTON } from '../../../widgets/NavigationHeader';
import { NoData } from '../../../widgets/NoData';
import { NotificationsListItem } from './NotificationsListItem';

const { load, clearNotification } = actions.api.notifications;

const BORDER_FADES_IN = [0, 20] as const;

/** The unread notifications, newest first. */
export function Notifications() {
  const testID = useScene('Notifications');
  const dispatch = useAppDispatch();
  const notifications = useAppSelector(selectors.getNotifications);
  const hasMore = useAppSelector(selectors.getHasMoreNotifications);
  const firstPage = load({ filters, forceReload: true });
  useRenderOnReturn();
  const [initialRequest] = useState(() => ({ ...firstPage, filters: reloadFilters(notifications, filters) }));
  const loadState = useLoad(initialRequest, notifications);
  const pages = usePages({ list: lists.notifications, load: firstPage, rows: notifications });
  const canClearAll = notifications.length > 0 && !pages.nextPage;

  const send = useQueuedSend();
  const clearAll = useGuardedPress(() => {
    pages.onScrolledToBottom();
    dispatch(trackTap('Clear All Notifications'));
    for (const { id = '', userId } of notifications) {
      send(clearNotification({ data: { id, userId } }));
    }
  });

  return (
    <Screen testID={testID()}>
      <FlatListWithHeaderView
        {...pages}
        loadState={loadState}
        // The next page is loaded only once the last row is visible, because few members read past the first ten.
        scrolledToBottomThreshold={{ index: notifications.length - 1 }}
        data={notifications}
        keyExtractor={({ id }, index) => id ?? String(index)}
        renderItem={({ item }) => (
          <NotificationsListItem notification={item} time={clockOrRelativeTime(item.sendDate)} />
        )}
        ListHeaderComponent={notifications.length ? <Spacer top={Size.Padding.Big} /> : null}
        noData={<NoData withHeader text={texts.text.noNotifications} />}
        footerSize={Size.SafeArea.Bottom + (hasMore ? Size.Padding.Big : 0)}
      >
        <NavigationHeaderView
          grey
          borderThreshold={BORDER_FADES_IN}
          rightText={canClearAll ? texts.button.clearAll : undefined}
          rightButtonProps={TEXT_BUTTON}
          rightAction={clearAll}
        />
      </FlatListWithHeaderView>
    </Screen>
  );
}
