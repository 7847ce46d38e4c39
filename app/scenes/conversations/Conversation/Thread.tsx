import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spacer } from '../../../design/Spacer';
import { Palette, Size } from '../../../design/tokens';
import { useRenderOnReturn } from '../../../hooks/useDay';
import type { Media } from '../../../model/records/common';
import type { Message } from '../../../model/records/messages';
import { relativeTime } from '../../../model/relativeTime';
import { FlatListWithHeaderView } from '../../../widgets/FlatListWithHeaderView';
import { CustomRefreshControl, usePullToRefresh } from './CustomRefreshControl';
import type { ConversationIds } from './conversationIds';
import { MessageRow } from './MessageRow';
import { OutgoingTexts } from './OutgoingTexts';
import { useAnnounceNewMessages } from './useAnnounceNewMessages';
import type { useThread } from './useThread';

type Props = ReturnType<typeof useThread> & {
  conversation: ConversationIds;
  avatarPhoto: Media;
  contactName: string;
  ref: Ref<FlatListWithHeaderView<Message>>;
};

/** The next page is loaded once the fourth message from the top is visible. */
const LOOK_AHEAD = 4;
const keyOf = ({ id, localId = id }: Message) => String(localId);

/** The messages, with the newest at the bottom. */
export function Thread({
  conversation,
  avatarPhoto,
  contactName,
  messages,
  items,
  renderedApplications,
  loadState,
  nextPage,
  onRetry,
  onRefresh,
  onOldestSeen,
  ref,
}: Props) {
  useRenderOnReturn();
  const isBusy = nextPage === 'loading';
  const pull = usePullToRefresh(() => isBusy || onRefresh());
  const isEmpty = messages.length === 0;
  useAnnounceNewMessages(messages, loadState === 'ready' || loadState === 'empty', contactName, pull.offset);
  return (
    <View style={styles.area}>
      <FlatListWithHeaderView
        ref={ref}
        reversed
        {...pull.listProps}
        data={items}
        keyExtractor={keyOf}
        renderItem={({ item, index }) => (
          <MessageRow
            message={item}
            time={relativeTime(item.sendDate)}
            nextItem={items[index + 1]}
            isLastMessage={index === 0}
            conversation={conversation}
            avatarPhoto={avatarPhoto}
            contactName={contactName}
            renderedApplications={item.type === 'assignment-application' ? renderedApplications : undefined}
          />
        )}
        headerMaxSize={0}
        ListHeaderComponent={
          <>
            <OutgoingTexts conversation={conversation} />
            {!isEmpty && <Spacer height={Size.Padding.Base} />}
          </>
        }
        // An empty thread counts as loaded: it must still be possible to pull it.
        loadState={loadState === 'empty' ? undefined : loadState}
        nextPage={nextPage}
        onRetry={onRetry}
        bottomLoaderStyle={styles.upright}
        onScrolledToBottom={onOldestSeen}
        scrolledToBottomThreshold={{ index: Math.max(items.length - LOOK_AHEAD, 0) }}
      />
      <CustomRefreshControl refreshing={isBusy && !isEmpty} pulled={pull.distance} />
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, backgroundColor: Palette.Utility.Grey.color(100) },
  upright: { transform: [{ scaleY: -1 }] },
});
