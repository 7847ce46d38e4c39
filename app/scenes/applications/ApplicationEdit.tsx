import { useState } from 'react';
import { actions } from '../../actions/actions';
import { Button } from '../../design/Button';
import { disabledStyles } from '../../design/disabledStyles';
import { Screen } from '../../design/Screen';
import { Spacer } from '../../design/Spacer';
import { Size } from '../../design/tokens';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useAppSelector } from '../../hooks/useAppSelector';
import { useLoad } from '../../hooks/useLoad';
import { useRoute } from '../../hooks/useRoute';
import { useScene } from '../../hooks/useScene';
import type { SceneProps } from '../../model/navigation/params';
import { selectors } from '../../selectors/selectors';
import { texts } from '../../texts/texts';
import { ApplicationAssignmentsList } from '../../widgets/ApplicationAssignmentsList';
import { NavigationHeaderView } from '../../widgets/NavigationHeader';
import { PINNED_FOOTER_HEIGHT, PinnedFooter } from '../../widgets/PinnedFooter';
import { ScrollViewWithHeaderView } from '../../widgets/ScrollViewWithHeaderView';
import { getTakenReason, takenAssignmentIds } from './takenAssignmentIds';

/** Lets a sitter change the dates of an application before it is sent. */
export function ApplicationEdit({ params: { listingId, ownerId } }: SceneProps<'ApplicationEdit'>) {
  const testID = useScene('SitterApplicationEdit');
  const dispatch = useAppDispatch();
  const { key } = useRoute();
  useLoad([
    actions.api.search.loadListing({ data: { id: listingId } }),
    actions.app.sitter.loadSitterOwnerApplications({ data: { id: ownerId } }),
    actions.app.sitter.loadSitterOwnerInvitations({ data: { id: ownerId } }),
  ]);
  const { publishedAssignment: openDates = [] } = useAppSelector(selectors.getSearchListing, listingId);
  const draft = useAppSelector(selectors.app.getApplication, listingId);
  const applications = useAppSelector(selectors.app.getSitterOwnerApplicationsByCategories, ownerId);
  const [allTicked, setTicked] = useState(() => draft?.assignments.map(String));
  const taken = takenAssignmentIds(applications);
  // Dates that were ticked earlier may have been withdrawn or taken since.
  const ticked = allTicked?.filter((id) => !taken.includes(id) && openDates.some((sit) => sit.id === id));

  function save(assignments: string[]) {
    dispatch(actions.app.sitter.updateApplication({ data: { listingId, assignments } }));
    dispatch(actions.app.navigation.back(key));
  }

  return (
    <Screen testID={testID()}>
      <ScrollViewWithHeaderView middle footerSize={PINNED_FOOTER_HEIGHT}>
        <NavigationHeaderView grey title={texts.title.myApplication} />
        {ticked && (
          <Spacer padding={Size.Padding.Base} bottom={Size.ButtonHeight.Base}>
            <ApplicationAssignmentsList
              assignments={openDates}
              selectedAssignments={ticked}
              onStateChange={setTicked}
              disabledAssignments={taken}
              disabledAssignmentText={({ id }) => getTakenReason(id, applications)}
            />
          </Spacer>
        )}
      </ScrollViewWithHeaderView>
      {ticked && (
        <PinnedFooter>
          <Button
            darkPrimaryColor
            text={texts.button.saveAndContinue}
            disabled={ticked.length === 0}
            disabledStyle={disabledStyles.faint}
            onPress={() => save(ticked)}
          />
        </PinnedFooter>
      )}
    </Screen>
  );
}
