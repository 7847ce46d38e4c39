import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { openConversation } from '../../actions/everyday';
import { Button } from '../../design/Button';
import { Palette, Size } from '../../design/tokens';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useAppSelector } from '../../hooks/useAppSelector';
import { getRouteInActiveFlowScene } from '../../model/navigation/navigationState';
import type { Assignment } from '../../model/records/assignments';
import type { Side } from '../../model/records/common';
import { selectors } from '../../selectors/selectors';
import { texts } from '../../texts/texts';
import { AvatarPhoto } from '../AvatarPhoto';

type Props = {
  /** Whether the other member is the owner or the sitter. */
  contactType: Side;
  sit: Partial<Assignment> | null;
  testID?: string;
};

const contactOf = ({ contactType, sit }: Props) =>
  contactType === 'owner'
    ? { isActive: sit?.ownerIsActive, name: sit?.ownerName, photo: sit?.ownerAvatarPhoto }
    : { isActive: sit?.sitterIsActive, name: sit?.profileName, photo: sit?.sitterAvatarPhoto };

/** The `footerSize` of a page that has the bar. */
export const getChatBarHeight = (isContactActive?: boolean) => (isContactActive ? 100 : 0);

/**
 * A button at the bottom of a sit's page that opens the conversation, if the other member is active. It is hidden on a
 * page that was opened from a conversation, because going back leads there. This is decided when the bar mounts, so
 * render it from the start, even before the sit has loaded.
 */
export function ChatBar(props: Props) {
  const { contactType, sit, testID } = props;
  const dispatch = useAppDispatch();
  const isChatOpen = useAppSelector((state) =>
    Boolean(getRouteInActiveFlowScene(selectors.app.getNavigation(state), 'Conversation')),
  );
  const [cameFromChat] = useState(isChatOpen);
  const { isActive, name, photo } = contactOf(props);
  if (!sit || !isActive || cameFromChat) return null;

  return (
    <View style={styles.bar}>
      <Button
        bigger
        left
        square
        primaryColor
        buttonTextStyle={styles.label}
        icon="chevron-right"
        lines={1}
        text={texts.format(texts.button.toConversationWith, name)}
        onPress={() => dispatch(openConversation(contactType, sit))}
        testID={testID}
      >
        <AvatarPhoto smaller photo={photo} />
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    zIndex: 10,
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    paddingBottom: Size.SafeArea.Bottom,
    backgroundColor: Palette.Primary.color(),
  },
  label: { flex: 1, marginHorizontal: Size.Padding.Small },
});
