/*
 * Shows an owner the sitter and the dates of a confirmed assignment and leads on to the notice for
 * the other applicants. The application and the assignment are read from the store by id, while
 * `useLoad` is given the requests that fetch them and reports the load state to the scroll view.
 * Nothing is sent to the applicants from here: the button merely opens the next scene as a modal,
 * which loads its own data and asks for confirmation.
 */
import { StyleSheet, View } from 'react-native';
import { actions } from '../../../actions/actions';
import { Body } from '../../../design/Body';
import { Border } from '../../../design/Border';
import { Button } from '../../../design/Button';
import { Spacer } from '../../../design/Spacer';
import { Title } from '../../../design/Title';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useLoad } from '../../../hooks/useLoad';
import { useRoute } from '../../../hooks/useRoute';
import { useScene } from '../../../hooks/useScene';
import type { SceneProps } from '../../../model/navigation/params';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { AvatarPhoto } from '../../../widgets/AvatarPhoto';
import { DateRange } from '../../../widgets/DateRange';
import { EARLY_BORDER, NavigationHeaderView } from '../../../widgets/NavigationHeader';
import { ScrollViewWithHeaderView } from '../../../widgets/ScrollViewWithHeaderView';

/** Announces the sitter who has agreed, and offers to notify the other applicants. */
export function AssignmentConfirmed({
  params: { id, assignmentId, listingId },
}: SceneProps<'AssignmentConfirmed'>) {
  // This name differs from the route name `AssignmentConfirmed`, so a renamed route doesn't change
  // it.
  useScene('OwnerAssignmentConfirmed');
  const dispatch = useAppDispatch();
  const { key } = useRoute();
  // `application.id` and `sit.id` are read below without a null check, so both selectors have to
  // return an object even before anything is loaded.
  const application = useAppSelector(selectors.getOwnerApplication, id);
  const sit = useAppSelector(selectors.getOwnerAssignment, assignmentId);
  // The last argument tells whether the data is there. It is truthy only if both records have an
  // id, so an application without its assignment doesn't count as loaded, and the dates aren't
  // taken for ready too early.
  const loadState = useLoad(
    [
      actions.api.owner.loadOpenAssignmentApplication({ data: { id, assignmentId, listingId } }),
      actions.api.owner.loadAssignment({ data: { id: assignmentId, listingId } }),
    ],
    application.id && sit.id,
  );

  function openNotice() {
    // `callerScene` carries the key of this very scene instance. The notice passes it on to its
    // editor, so both know where the flow began.
    const params = { id, assignmentId, listingId, callerScene: key };
    dispatch(actions.app.navigation.modal({ scene: 'AssignmentConfirmedNotification', params }));
  }

  // The avatar, name and dates come straight from the two records, while all other texts are
  // fixed.
  return (
    <ScrollViewWithHeaderView middle loadState={loadState} footerSize={Size.SafeArea.Bottom}>
      <NavigationHeaderView grey borderThreshold={EARLY_BORDER} />
      <View style={styles.page}>
        <Spacer bottom={Size.Padding.Big}>
          <Title center darkGrey>
            {texts.title.youveFoundYourSitter}
          </Title>
        </Spacer>
        <AvatarPhoto medium photo={application.sitterAvatarPhoto} />
        <Spacer vertical={Size.Padding.Small}>
          <Title center darkGrey>
            {application.profileName}
          </Title>
        </Spacer>
        <Body center darkGrey>
          {texts.format(texts.text.agreedToSitYourHomeAndPets, 0)}
        </Body>
        <Spacer top={Size.Padding.Small} bottom={Size.Padding.Big}>
          <DateRange big dayNames={false} from={sit.startDate} to={sit.endDate} />
        </Spacer>
        <Border stretch lightestGrey />
        <Spacer vertical={Size.Padding.Big}>
          <Body small grey center>
            {texts.text.otherApplicantsNotification}
          </Body>
        </Spacer>
        <Button
          secondary
          accentColor
          width={Size.ButtonWidth.Wide}
          text={texts.button.notifyAllOtherSitters}
          onPress={openNotice}
        />
      </View>
    </ScrollViewWithHeaderView>
  );
}

/**
 * `alignItems` centres the children instead of stretching them, so the dividing line needs its own
 * `stretch`.
 */
const styles = StyleSheet.create({
  page: { alignItems: 'center', paddingVertical: Size.Padding.Big, paddingHorizontal: Size.Padding.Base },
});
