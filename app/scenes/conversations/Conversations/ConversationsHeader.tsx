import { Animated, StyleSheet } from 'react-native';
import { interpolateOffset } from '../../../design/scrolling/scrolling';
import { Title } from '../../../design/Title';
import { Palette, Size } from '../../../design/tokens';
import { useScrolledTo } from '../../../hooks/useCollapse';
import { texts } from '../../../texts/texts';
import { NavigationHeaderView, TEXT_BUTTON } from '../../../widgets/NavigationHeader';
import { INBOX_TITLE_HEIGHT, ARCHIVED_MESSAGES_BUTTON_HEIGHT as RESTING_OFFSET } from './rules';
import type { Section } from './sections';

const BAR_FADES_IN = [RESTING_OFFSET + 20, RESTING_OFFSET + INBOX_TITLE_HEIGHT] as const;
const TITLE_HIDDEN_OFFSET = RESTING_OFFSET + 40;
const PLAIN_BUTTON = { ...TEXT_BUTTON, bold: false };

type Props = { section: Section; scrollY: Animated.Value; button?: string; onButtonPress: () => void };

export function ConversationsHeader({ section, scrollY, button, onButtonPress }: Props) {
  const bar = { scrollY, rightText: button, rightAction: onButtonPress, rightButtonProps: PLAIN_BUTTON };
  if (section === 'archive') {
    return (
      <NavigationHeaderView grey {...bar} title={texts.conversations.archivedMessages} borderOpacity={1} />
    );
  }
  return (
    <>
      <NavigationHeaderView
        {...bar}
        leftIconDisabled
        title={texts.conversations.inbox}
        titleThreshold={BAR_FADES_IN}
        borderThreshold={BAR_FADES_IN}
      />
      <InboxTitle scrollY={scrollY} />
    </>
  );
}

/**
 * While it is visible, the title takes the touches. Otherwise they would hit the row "Archived messages", which is hidden
 * beneath it.
 */
function InboxTitle({ scrollY }: Pick<Props, 'scrollY'>) {
  const isTitleHidden = useScrolledTo(scrollY, TITLE_HIDDEN_OFFSET);
  const leaving = {
    opacity: interpolateOffset(scrollY, [RESTING_OFFSET, TITLE_HIDDEN_OFFSET], [1, 0]),
    transform: [{ translateY: interpolateOffset(scrollY, [RESTING_OFFSET, RESTING_OFFSET + 2], [0, -1]) }],
  };
  return (
    <Animated.View aria-hidden style={[styles.title, isTitleHidden && styles.gone, leaving]}>
      <Title standard darkPrimaryColor>
        {texts.conversations.inbox.toUpperCase()}
      </Title>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  title: {
    height: INBOX_TITLE_HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: Size.Padding.Base,
    backgroundColor: Palette.Utility.White.color(),
  },
  gone: { pointerEvents: 'none' },
});
