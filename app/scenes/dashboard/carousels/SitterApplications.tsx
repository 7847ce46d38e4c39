/*
 * Shows the sitter's applications in a row that grows page by page. `usePages` watches the list's
 * state and loads more when the row reports that its end was reached. While a page is loading,
 * nulls follow the applications and are drawn as placeholders, until the new records arrive
 * through the selector.
 */
import { View } from 'react-native';
import { Spacer } from '../../../design/Spacer';
import { Title } from '../../../design/Title';
import { Size } from '../../../design/tokens';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { usePages } from '../../../hooks/usePages';
import { lists } from '../../../selectors/lists';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { Carousel } from '../../../widgets/Carousel';
import { loadApplications, SITTER_APPLICATIONS_PAGE_SIZE } from '../applicationPages';
import { ApplicationCard, ApplicationPlaceholder } from './ApplicationCard';
import { SMALL_CARD_WIDTH } from './SmallCard';

/** "Your applications": those that may still lead to a sit. Scrolling to the end of the row loads the next page. */
export function SitterApplications() {
  const applications = useAppSelector(selectors.app.getSitterApplicationsActiveNotCancelledDeclinedDeleted);
  // A count that isn't known yet becomes 0, which leaves no placeholders to show.
  const count = useAppSelector(selectors.getSitterProfileApplicationsCount) ?? 0;
  const { nextPage, onScrolledToBottom } = usePages({
    list: lists.applications,
    load: loadApplications(),
    rows: applications,
  });
  // Shows as many placeholders as the next page can bring. With a count of 23 and 10 loaded, that
  // is min(13, 10) = 10; with 20 loaded, it is 3. If the count lags behind the list, the result is
  // negative, and `Array.from` then makes an empty array.
  const placeholderCount =
    nextPage === 'loading' ? Math.min(count - applications.length, SITTER_APPLICATIONS_PAGE_SIZE) : 0;

  // A placeholder has no id, so its key comes from its place in the row, such as `awaited10`. A
  // swipe that stops short of the end loads nothing.
  return (
    <View>
      <Spacer horizontal={Size.Padding.Base}>
        <Title darkGrey>{texts.title.yourApplications}</Title>
      </Spacer>
      <Carousel
        data={[...applications, ...Array.from({ length: placeholderCount }, () => null)]}
        keyExtractor={(application, place) => application?.id ?? `awaited${place}`}
        pageWidth={SMALL_CARD_WIDTH + Size.Padding.Small}
        gap={Size.Padding.Small}
        inset={Size.Padding.Base}
        scrollEnabled
        label={texts.title.yourApplications}
        onSwipeEnd={(_page, isAtEnd) => isAtEnd && onScrolledToBottom()}
        renderItem={({ item }) =>
          item ? <ApplicationCard application={item} /> : <ApplicationPlaceholder />
        }
      />
    </View>
  );
}
