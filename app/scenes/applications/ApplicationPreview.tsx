import { StyleSheet, View } from 'react-native';
import { actions } from '../../actions/actions';
import { Body } from '../../design/Body';
import { Border } from '../../design/Border';
import { Button } from '../../design/Button';
import { Column } from '../../design/Column';
import { disabledStyles } from '../../design/disabledStyles';
import { Link } from '../../design/Link';
import { Row } from '../../design/Row';
import { Screen } from '../../design/Screen';
import { Spacer } from '../../design/Spacer';
import { Title } from '../../design/Title';
import { Size } from '../../design/tokens';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useAppSelector } from '../../hooks/useAppSelector';
import { useLoad } from '../../hooks/useLoad';
import { useRoute } from '../../hooks/useRoute';
import { useScene } from '../../hooks/useScene';
import { useSend } from '../../hooks/useSend';
import type { SceneProps } from '../../model/navigation/params';
import { selectors } from '../../selectors/selectors';
import { texts } from '../../texts/texts';
import { ApplicationAssignmentsList } from '../../widgets/ApplicationAssignmentsList';
import { NavigationHeaderView } from '../../widgets/NavigationHeader';
import { PinnedFooter } from '../../widgets/PinnedFooter';
import { ScrollViewWithHeaderView } from '../../widgets/ScrollViewWithHeaderView';
import { useApplicationAction } from './shared/useApplicationAction';

const { api, app } = actions;
const { Padding } = Size;

/** Lets a sitter check the dates and the text of an application, and send it. */
export function ApplicationPreview({ params: { listingId, callerScene } }: SceneProps<'ApplicationPreview'>) {
  const testID = useScene('SitterApplicationPreview');
  const dispatch = useAppDispatch();
  const { key } = useRoute();
  const {
    ownerId,
    publishedAssignment: openDates = [],
    openAssignments = [],
  } = useAppSelector(selectors.getSearchListing, listingId);
  const profileId = useAppSelector(selectors.getSitterProfile)?.id;
  const draft = useAppSelector(selectors.app.getApplication, listingId);
  const loadState = useLoad(
    [api.sitter.loadProfile(), api.search.loadListing({ data: { id: listingId } })],
    ownerId && profileId,
  );

  const { assignments = [], message } = draft ?? {};
  const chosen = openDates.filter(({ id }) => assignments.includes(id));
  // The server would reject the whole application, even if only one of its dates has been withdrawn or taken.
  const mustEditDates = chosen.length < assignments.length;
  // `openAssignments` also has the dates that the owner has paused. If other dates are listed above, "Reviewing applications"
  // isn't shown, because it would seem to be about those.
  const isReviewing =
    chosen.length === 0 && openAssignments.some((sit) => sit.isReviewing && assignments.includes(sit.id));
  const sendAction = useApplicationAction(listingId)(assignments);
  const { onPress: send, isLoading } = useSend(sendAction);

  const editDates = () =>
    ownerId &&
    dispatch(app.navigation.modal({ scene: 'ApplicationEdit', params: { listingId, ownerId, callerScene } }));
  const editLink = (name: string, onPress: () => void) => (
    <Link right darkPrimaryColor aria-label={name} disabled={isLoading || !draft} onPress={onPress}>
      {texts.button.edit}
    </Link>
  );

  return (
    <Screen testID={testID()}>
      <ScrollViewWithHeaderView
        middle
        loadState={loadState}
        footerSize={2 * Padding.Big + Size.ButtonHeight.Base + Size.SafeArea.Bottom}
      >
        <NavigationHeaderView grey borderOpacity={1} />
        <Spacer horizontal={Padding.Base} top={Padding.Base} style={styles.apart}>
          <Title darkGrey>{texts.title.checkYourApplication}</Title>
          <Border lightestGrey />
          <Row top>
            <Column flex style={styles.dates}>
              <ApplicationAssignmentsList
                assignments={chosen}
                selectingEnabled={false}
                showNumberOfApplicants={false}
              />
              {mustEditDates && (
                <Body accentColor>
                  {isReviewing
                    ? texts.text.reviewingApplications
                    : texts.format(texts.text.datesNoLongerOpen, chosen.length)}
                </Body>
              )}
            </Column>
            {openDates.length > 0 && editLink(texts.label.editDates, editDates)}
          </Row>
          <Border lightestGrey />
          <View>
            <Row right>{editLink(texts.label.editMessage, () => dispatch(app.navigation.back(key)))}</Row>
            <Body darkGrey>{message}</Body>
          </View>
        </Spacer>
      </ScrollViewWithHeaderView>
      <PinnedFooter>
        <Button
          darkPrimaryColor
          text={texts.button.confirmAndSend}
          disabled={!sendAction || mustEditDates}
          disabledStyle={mustEditDates && disabledStyles.faint}
          isLoading={isLoading}
          onPress={send}
        />
      </PinnedFooter>
    </Screen>
  );
}

const styles = StyleSheet.create({ apart: { gap: Padding.Base }, dates: { gap: Padding.Small } });
