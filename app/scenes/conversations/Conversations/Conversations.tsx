import { useCallback, useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { actions } from '../../../actions/actions';
import { trackTap } from '../../../actions/everyday';
import { AppConfig } from '../../../config/AppConfig';
import { Body } from '../../../design/Body';
import { Screen } from '../../../design/Screen';
import { Spacer } from '../../../design/Spacer';
import type { ScrollEvent } from '../../../design/scrolling/scrollCallbacks';
import { withNativeOffset } from '../../../design/scrolling/scrolling';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useConfirmation } from '../../../hooks/useConfirmation';
import { useRenderOnReturn } from '../../../hooks/useDay';
import { useEditMode } from '../../../hooks/useEditMode';
import { useIsFocused } from '../../../hooks/useIsFocused';
import { useSend } from '../../../hooks/useSend';
import { conversationKey } from '../../../model/conversations';
import type { SceneProps } from '../../../model/navigation/params';
import type { ConversationEntry } from '../../../model/records/messages';
import { relativeTime } from '../../../model/relativeTime';
import { texts } from '../../../texts/texts';
import { FlatListWithHeaderView } from '../../../widgets/FlatListWithHeaderView';
import { ArchivedMessagesRow } from './ArchivedMessagesRow';
import { ConversationsHeader } from './ConversationsHeader';
import { ConversationsInboxListItem } from './ConversationsInboxListItem';
import { EditBar } from './EditBar';
import { ARCHIVED_MESSAGES_BUTTON_HEIGHT, conversationOf, getSnapOffset, INBOX_TITLE_HEIGHT } from './rules';
import { SECTIONS } from './sections';
import { useConversations } from './useConversations';

/** The inbox, or the archive: the latest message of each conversation. */
export function Conversations({ params: { section = 'inbox' } }: SceneProps<'Conversations'>) {
  const { move, moveButton, MovePopup } = SECTIONS[section];
  const isInbox = section === 'inbox';
  const dispatch = useAppDispatch();
  const { rows, pages } = useConversations(section);
  useRenderOnReturn();
  const { isEditing, ...editing } = useEditMode(isInbox);
  const chosen = rows.filter((row) => editing.selected?.includes(conversationKey(row)));
  const areAllChosen = chosen.length === rows.length;
  const [movingKeys, setMovingKeys] = useState<readonly string[]>([]);
  const { onPress: send, isLoading: isMoving } = useSend((moved: ConversationEntry[]) => {
    setMovingKeys(moved.map(conversationKey));
    return move({ data: moved });
  });
  const moving = useConfirmation((row: ConversationEntry) => send([row]));

  const list = useRef<FlatListWithHeaderView<ConversationEntry>>(null);
  const [scrollY] = useState(() => withNativeOffset(new Animated.Value(0)));
  const offset = useRef(0);
  const firstOffset = isInbox ? ARCHIVED_MESSAGES_BUTTON_HEIGHT : 0;
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) list.current?.scrollToOffset({ offset: firstOffset, animated: false });
  }, [isFocused, firstOffset]);

  function snap(whileEditing: boolean) {
    const snapOffset = getSnapOffset(offset.current, whileEditing);
    if (isInbox && Math.abs(snapOffset - offset.current) >= 1)
      list.current?.scrollToOffset({ offset: snapOffset });
  }

  function trackOffset({ nativeEvent }: ScrollEvent) {
    offset.current = nativeEvent.contentOffset.y;
  }

  function beginEditing() {
    editing.begin();
    snap(true);
  }

  function moveChosen() {
    send(chosen);
    editing.end();
  }

  const open = useCallback(
    (row: ConversationEntry) => {
      dispatch(trackTap(texts.analytics.conversations[section]));
      dispatch(actions.app.navigation.modalNavigate({ scene: 'Conversation', params: conversationOf(row) }));
    },
    [dispatch, section],
  );

  return (
    <Screen>
      <FlatListWithHeaderView
        ref={list}
        {...pages}
        scrollY={scrollY}
        headerMaxSize={Size.TopNavigation.TotalHeight + (isInbox ? INBOX_TITLE_HEIGHT : 0)}
        footerSize={Size.BottomNavigation.AbsoluteHeight}
        contentMinHeight={AppConfig.window.height + firstOffset}
        data={rows}
        keyExtractor={conversationKey}
        renderItem={({ item }) => (
          <ConversationsInboxListItem
            message={item}
            time={relativeTime(item.sendDate)}
            isEditing={isEditing}
            isSelected={chosen.includes(item)}
            isBeingRemoved={isMoving && movingKeys.includes(conversationKey(item))}
            onPress={open}
            onLongPress={moving.ask}
            onEditSelect={editing.toggle}
          />
        )}
        extraData={editing.selected}
        ListHeaderComponent={
          isInbox ? (
            <ArchivedMessagesRow scrollY={scrollY} isOffered={pages.loadState !== 'loading' && !isEditing} />
          ) : null
        }
        noData={
          <Spacer center middle height={AppConfig.window.height * 0.7}>
            <Body small grey center>
              {texts.text.noMessages}
            </Body>
          </Spacer>
        }
        onScroll={trackOffset}
        onScrollEndDrag={({ nativeEvent }) => !nativeEvent.velocity?.y && snap(isEditing)}
        onMomentumScrollEnd={() => snap(isEditing)}
      >
        <ConversationsHeader
          section={section}
          scrollY={scrollY}
          button={isEditing ? texts.button.cancel : rows.length ? texts.button.edit : undefined}
          onButtonPress={isEditing ? editing.end : beginEditing}
        />
      </FlatListWithHeaderView>
      <EditBar
        isShown={isEditing}
        selectText={areAllChosen ? texts.button.deselectAll : texts.button.selectAll}
        onSelect={() => editing.select(areAllChosen ? [] : rows.map(conversationKey))}
        actionText={moveButton}
        canAct={chosen.length > 0}
        onAction={moveChosen}
      />
      <MovePopup {...moving.popup} />
    </Screen>
  );
}
