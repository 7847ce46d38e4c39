import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { decodeText } from '../../../design/base/decodeText';
import { inertProps } from '../../../design/base/inertProps';
import { Screen } from '../../../design/Screen';
import { useAnimatedLayout } from '../../../hooks/useAnimatedLayout';
import { useBackPress } from '../../../hooks/useBackPress';
import { useScene } from '../../../hooks/useScene';
import type { SceneProps } from '../../../model/navigation/params';
import type { Message } from '../../../model/records/messages';
import { texts } from '../../../texts/texts';
import type { FlatListWithHeaderView } from '../../../widgets/FlatListWithHeaderView';
import { KeyboardSpacer } from '../../../widgets/KeyboardSpacer';
import { OwnerInviteWithoutConfirmedListingModal } from '../../../widgets/WithoutConfirmedListingModal';
import { MessageBox } from './box/MessageBox';
import { ConversationHeader } from './ConversationHeader';
import { ConversationMenu } from './menu/ConversationMenu';
import { Thread } from './Thread';
import { useContact } from './useContact';
import { useConversationIds } from './useConversationIds';
import { useThread } from './useThread';

/** The chat between one owner and one sitter, as either of them sees it. */
export function Conversation({ params }: SceneProps<'Conversation'>) {
  const testID = useScene('Conversation');
  const conversation = useConversationIds(params);
  const thread = useThread(conversation, params.forceReload);
  const contact = useContact(conversation);
  const list = useRef<FlatListWithHeaderView<Message>>(null);
  const showNewest = () => list.current?.scrollToOffset({ offset: 0, animated: false });

  const [menuVisible, setMenuVisible] = useState(false);
  const closeMenu = () => setMenuVisible(false);
  useBackPress(closeMenu, menuVisible);
  useAnimatedLayout(menuVisible);

  const [isNoListingModalVisible, setNoListingModalVisible] = useState(false);
  const closeModal = () => setNoListingModalVisible(false);

  return (
    <Screen testID={testID()}>
      <ConversationHeader
        conversation={conversation}
        contact={contact}
        isLoading={thread.nextPage === 'loading'}
        menuVisible={menuVisible}
        onMenuPress={() => setMenuVisible(!menuVisible)}
      />
      {menuVisible && (
        <ConversationMenu
          conversation={conversation}
          onClose={closeMenu}
          onNoListing={() => setNoListingModalVisible(true)}
        />
      )}
      <View {...inertProps(menuVisible)} style={styles.belowMenu}>
        <Thread
          {...thread}
          ref={list}
          conversation={conversation}
          avatarPhoto={contact.avatarPhoto}
          contactName={decodeText(contact.name || texts.label.contact)}
        />
        <MessageBox conversation={conversation} onSent={showNewest} />
        <KeyboardSpacer safeArea />
      </View>
      <OwnerInviteWithoutConfirmedListingModal
        visible={isNoListingModalVisible}
        onClose={closeModal}
        onSuccess={closeModal}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({ belowMenu: { flex: 1 } });
