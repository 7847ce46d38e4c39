import { Animated, StyleSheet, View } from 'react-native';
import { actions } from '../../../actions/actions';
import { Body } from '../../../design/Body';
import { Icon } from '../../../design/Icon';
import { interpolateOffset } from '../../../design/scrolling/scrolling';
import { Touchable } from '../../../design/Touchable';
import { Palette, Size } from '../../../design/tokens';
import { uiConstants } from '../../../design/uiConstants';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { texts } from '../../../texts/texts';
import { ARCHIVED_MESSAGES_BUTTON_HEIGHT } from './rules';

const openArchive = () =>
  actions.app.navigation.modalNavigate({
    scene: 'Conversations',
    params: { section: 'archive' },
    key: 'ArchivedConversations',
  });

/** Becomes visible when the inbox is pulled down. While `isOffered` is false, its room stays empty. */
export function ArchivedMessagesRow({ scrollY, isOffered }: { scrollY: Animated.Value; isOffered: boolean }) {
  const dispatch = useAppDispatch();
  if (!isOffered) return <View style={styles.row} />;
  return (
    <Animated.View
      style={{ opacity: interpolateOffset(scrollY, [0, ARCHIVED_MESSAGES_BUTTON_HEIGHT], [1, 0]) }}
    >
      <Touchable
        accessibilityRole="button"
        activeOpacity={uiConstants.OPACITY}
        onPress={() => dispatch(openArchive())}
        style={styles.row}
      >
        <Icon name="deleteAlt" size={Size.Icon.Small} color={Palette.Primary.color()} />
        <Body bold darkGrey flex>
          {texts.conversations.archivedMessages}
        </Body>
        <Icon name="chevron-right" size={Size.Icon.Smaller} color={Palette.Utility.Grey.color()} />
      </Touchable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: {
    height: ARCHIVED_MESSAGES_BUTTON_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Size.Padding.Small,
    paddingHorizontal: Size.Padding.Base,
  },
});
