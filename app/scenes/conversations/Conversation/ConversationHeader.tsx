import { StyleSheet, View } from 'react-native';
import { actions } from '../../../actions/actions';
import { Body } from '../../../design/Body';
import { Button } from '../../../design/Button';
import { inertProps } from '../../../design/base/inertProps';
import { Row } from '../../../design/Row';
import { Touchable } from '../../../design/Touchable';
import { Palette, Size } from '../../../design/tokens';
import { uiConstants } from '../../../design/uiConstants';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { shortPlace } from '../../../model/places';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { AvatarPhoto } from '../../../widgets/AvatarPhoto';
import { NavigationHeaderView } from '../../../widgets/NavigationHeader';
import { DATES_BAR_HEIGHT, HEADER_MAX_SIZE } from './constants';
import { type ConversationIds, contactPage, isOwnerIn } from './conversationIds';
import { ownersDatesBar, sittersDatesBar } from './datesBar';
import type { Contact } from './useContact';

type Props = {
  conversation: ConversationIds;
  contact: Contact;
  isLoading: boolean;
  menuVisible: boolean;
  onMenuPress: () => void;
};

const { app } = actions;
const { Grey, White } = Palette.Utility;

/** Shows the contact, with buttons that open the contact's page, the dates between the two members, and the menu. */
export function ConversationHeader({ conversation, contact, isLoading, menuVisible, onMenuPress }: Props) {
  const dispatch = useAppDispatch();
  const { ownerId, sitterId, profileId, listingId } = conversation;
  const isOwner = isOwnerIn(conversation);
  const bar = useAppSelector((state) =>
    isOwner
      ? ownersDatesBar(selectors.app.getOwnerSitterApplicationsByCategories(state, profileId))
      : sittersDatesBar(selectors.app.getSitterOwnerApplicationsByCategories(state, ownerId)),
  );

  const openDates = () =>
    dispatch(
      app.navigation.modal({
        scene: isOwner ? 'AssignmentSitterDates' : 'AssignmentMyDates',
        params: { ownerId, sitterId, profileId, listingId },
      }),
    );
  const activeText = isOwner ? texts.button.applicationsAndInvites : texts.button.allDatesAndUpdates;
  const barButton = {
    square: true,
    left: true,
    icon: 'chevron-right',
    style: styles.bar,
    onPress: openDates,
  };

  return (
    <NavigationHeaderView
      grey
      style={{ height: HEADER_MAX_SIZE + (bar === 'none' ? 0 : DATES_BAR_HEIGHT) }}
      navigationStyle={styles.navigation}
      borderOpacity={isLoading ? 0 : 1}
      rightIcons={[{ name: menuVisible ? 'close' : 'more', style: styles.icon, action: onMenuPress }]}
      rightButtonProps={{ testLabel: menuVisible ? texts.label.closeMenu : texts.label.menu }}
    >
      <Touchable
        accessibilityRole="button"
        aria-label={
          contact.name
            ? undefined
            : isOwner
              ? texts.button.viewProfile
              : texts.scene.conversation.menu.viewListing
        }
        activeOpacity={uiConstants.OPACITY}
        style={styles.contact}
        onPress={() => dispatch(app.navigation.modalNavigate(contactPage(conversation)))}
      >
        <AvatarPhoto small photo={contact.avatarPhoto} />
        <View style={styles.names}>
          <Body bold darkGrey lines={1}>
            {contact.name}
          </Body>
          <Body small grey lines={1} ellipsize="tail">
            {shortPlace(contact.place)}
          </Body>
        </View>
      </Touchable>
      <View {...inertProps(menuVisible)}>
        <Row>
          {bar === 'active' && (
            <Button {...barButton} small primaryColor text={activeText} iconColor={White.color()} />
          )}
          {bar === 'past' && (
            <Button
              {...barButton}
              small
              whiteOff
              text={texts.button.dates}
              color={Grey.color(isOwner ? 500 : 900)}
              iconColor={Grey.color()}
            />
          )}
        </Row>
      </View>
    </NavigationHeaderView>
  );
}

const CONTACT_HEIGHT = HEADER_MAX_SIZE - Size.SafeArea.Top;

const styles = StyleSheet.create({
  /** As high as the contact's row, so that the icon buttons are aligned with it. */
  navigation: { height: CONTACT_HEIGHT },
  icon: { color: Grey.color() },
  contact: {
    height: CONTACT_HEIGHT,
    marginTop: Size.SafeArea.Top,
    marginHorizontal: 65,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Size.Padding.Small,
  },
  names: { flex: 1 },
  bar: { paddingHorizontal: Size.Padding.Base },
});
