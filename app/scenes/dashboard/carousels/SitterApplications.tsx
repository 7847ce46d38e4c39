import { View } from 'react-native';
import { furtherPage } from '../../../actions/requests/furtherPage';
import { Spacer } from '../../../design/Spacer';
import { Title } from '../../../design/Title';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useProgress } from '../../../hooks/useProgress';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { Carousel } from '../../../widgets/Carousel';
import { loadApplications, SITTER_APPLICATIONS_PAGE_SIZE } from '../applicationPages';
import { ApplicationCard, ApplicationPlaceholder } from './ApplicationCard';
import { SMALL_CARD_WIDTH } from './SmallCard';

/** "Your applications": those that may still lead to a sit. The end of the row asks for the next page. */
export function SitterApplications() {
  const dispatch = useAppDispatch();
  const applications = useAppSelector(selectors.app.getSitterApplicationsActiveNotCancelledDeclinedDeleted);
  const count = useAppSelector(selectors.getSitterProfileApplicationsCount) ?? 0;
  const hasMore = useAppSelector(selectors.getHasMoreSitterProfileApplications) !== false;
  const cursor = useAppSelector(selectors.getSitterApplicationsCursor);
  const { isRunning } = useProgress(loadApplications());

  const awaited = isRunning ? Math.min(count - applications.length, SITTER_APPLICATIONS_PAGE_SIZE) : 0;

  function loadMoreAtEnd(_page: number, isAtEnd: boolean) {
    if (isAtEnd && hasMore && !isRunning && cursor) dispatch(furtherPage(loadApplications(), cursor));
  }

  return (
    <View>
      <Spacer horizontal={Size.Padding.Base}>
        <Title darkGrey>{texts.title.yourApplications}</Title>
      </Spacer>
      <Carousel
        data={[...applications, ...Array.from({ length: awaited }, () => null)]}
        keyExtractor={(application, place) => application?.id ?? `awaited${place}`}
        pageWidth={SMALL_CARD_WIDTH + Size.Padding.Small}
        gap={Size.Padding.Small}
        inset={Size.Padding.Base}
        scrollEnabled
        label={texts.title.yourApplications}
        onRest={loadMoreAtEnd}
        renderItem={({ item }) =>
          item ? <ApplicationCard application={item} /> : <ApplicationPlaceholder />
        }
      />
    </View>
  );
}
