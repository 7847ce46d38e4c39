/*
 * Draws the head of a timeline page as a centred column: score or placeholder, avatar, name,
 * subheading, dates and animals. Lines run from the avatar to the screen's edges, so that
 * neighbouring pages seem joined during a swipe. A reference has a dot in place of the avatar, and
 * a month in place of the date range. The constants at the end keep the lines level with the
 * avatar, so the heights in the styles must change together with them.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { actions } from '../../../actions/actions';
import { AppConfig } from '../../../config/AppConfig';
import { Body } from '../../../design/Body';
import { Icon } from '../../../design/Icon';
import { Palette, Size } from '../../../design/tokens';
import { uiConstants } from '../../../design/uiConstants';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useGuardedPress } from '../../../hooks/useGuardedPress';
import type { AnimalGroup } from '../../../model/records/common';
import { ANIMAL_TO_ICON } from '../../../model/search/options';
import { textFor } from '../../../texts/textFor';
import { texts } from '../../../texts/texts';
import { AvatarPhoto } from '../../../widgets/AvatarPhoto';
import { getMonthYear } from '../../../widgets/CalendarModal/calendarDates';
import { DateRange } from '../../../widgets/DateRange';
import { opinionColor, Score } from '../../../widgets/StarRating';
import type { Header } from './headers';

/**
 * The two flags come from the page's position. An only item is both first and last, and so has no
 * lines.
 */
type TimelineHeaderProps = Header & { isFirst: boolean; isLast: boolean };

/** The top of a timeline's page: the score, the other member and the dates, with lines to the neighbouring pages. */
export function TimelineHeader(props: TimelineHeaderProps) {
  const { kind, rating, animals, sceneToNavigateTo: scene, navigationParams } = props;
  const dispatch = useAppDispatch();
  // Without a scene or an id, a press does nothing. The hook must run before the early return
  // below, also for a card that cannot be pressed.
  const open = useGuardedPress(() => {
    const id = navigationParams?.id;
    if (scene && id) dispatch(actions.app.navigation.modalPush({ scene, params: { id } }));
  });

  // The lines take the colour for the page's kind, as the score does.
  const lineColor = { backgroundColor: opinionColor(kind) };
  // A missing or zero rating shows the placeholder. A reference without a date shows a space,
  // which keeps the height of that row.
  const card = (
    <View style={styles.card}>
      <View style={styles.rating}>
        {rating ? (
          <Score kind={kind} rating={rating} />
        ) : (
          <Body
            small
            grey={!props.isPlaceholderPrimary}
            darkPrimaryColor
            lines={1}
            lineHeight={RATING_HEIGHT}
          >
            {props.ratingPlaceholder}
          </Body>
        )}
      </View>
      <View style={styles.avatar}>
        {kind === 'reference' ? (
          <View style={styles.dot} testID="reference-avatar" />
        ) : (
          <AvatarPhoto small photo={props.avatarPhoto} />
        )}
      </View>
      <Body bold darkGrey small={props.smallName} lines={1}>
        {props.name}
      </Body>
      <Body small grey lines={1}>
        {props.subheading}
      </Body>
      {kind === 'reference' ? (
        <Body small grey>
          {props.sentAt ? getMonthYear(props.sentAt) : ' '}
        </Body>
      ) : (
        <DateRange small from={props.startDate} to={props.endDate} color={Palette.Utility.Grey.color()} />
      )}
      {animals?.length ? <Animals animals={animals} /> : null}
      {!props.isFirst && <View style={[styles.line, styles.leftLine, lineColor]} testID="left-line" />}
      {!props.isLast && <View style={[styles.line, styles.rightLine, lineColor]} testID="right-line" />}
    </View>
  );

  // Only a clickable header gets the button role and the feedback to touch; the card itself is the
  // same.
  if (!props.isClickable) return card;
  return (
    <TouchableOpacity accessibilityRole="button" activeOpacity={uiConstants.OPACITY} onPress={open}>
      {card}
    </TouchableOpacity>
  );
}

/**
 * The icons form one image for a screen reader, which reads the joined names and not each icon.
 * The slugs serve as keys, so they must be unique in the list.
 */
function Animals({ animals }: { animals: readonly AnimalGroup[] }) {
  // An animal without a text is read out by its slug.
  const names = animals.map(({ slug }) => textFor(texts.scene.search.pets, slug) ?? slug);
  return (
    <View accessible role="img" aria-label={names.join(', ')} style={styles.animals}>
      {animals.map(({ slug }) => (
        <View key={slug} testID={`animal-icon-${slug}`}>
          <Icon name={textFor(ANIMAL_TO_ICON, slug)} color={Palette.Utility.Grey.color()} />
        </View>
      ))}
    </View>
  );
}

const RATING_HEIGHT = Size.Icon.Small;
/**
 * The distance from the card's top to the avatar. The rating's box has this height with its top
 * padding included, which leaves room for the score and a small gap.
 */
const AVATAR_TOP = Size.Padding.Big + RATING_HEIGHT + Size.Padding.Small;
const LINE_HEIGHT = 3;
/**
 * Centres the line on the avatar. With an avatar of 48, the line starts (48 - 3) / 2 = 22.5 below
 * the avatar's top.
 */
const LINE_TOP = AVATAR_TOP + (Size.Avatar.Small - LINE_HEIGHT) / 2;
/**
 * Smaller than the avatar, but centred in a box of the avatar's height, so the lines meet the
 * dot's middle too.
 */
const DOT_SIZE = 16;

/**
 * Each line ends a small gap before the avatar. With a window of 390, an avatar of 48 and a gap of
 * 8, its width is (390 - 48) / 2 - 8 = 163. This counts on a card as wide as the window. Only the
 * ends next to the avatar are rounded, as the others touch the screen's edge.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'center', paddingHorizontal: Size.Padding.Base, paddingBottom: Size.Padding.Base },
  rating: { height: AVATAR_TOP, paddingTop: Size.Padding.Big },
  avatar: { height: Size.Avatar.Small, justifyContent: 'center', marginBottom: Size.Padding.Small },
  dot: {
    width: DOT_SIZE,
    height: DOT_SIZE,
    borderRadius: DOT_SIZE / 2,
    backgroundColor: opinionColor('reference'),
  },
  animals: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: Size.Padding[1.5],
    marginTop: Size.Padding.Tiny,
  },
  line: {
    position: 'absolute',
    top: LINE_TOP,
    width: (AppConfig.window.width - Size.Avatar.Small) / 2 - Size.Padding.Small,
    height: LINE_HEIGHT,
  },
  leftLine: { left: 0, borderTopRightRadius: LINE_HEIGHT, borderBottomRightRadius: LINE_HEIGHT },
  rightLine: { right: 0, borderTopLeftRadius: LINE_HEIGHT, borderBottomLeftRadius: LINE_HEIGHT },
});
