/*
 * Lets a sitter change which of a listing's open dates an application asks for. The ticks start
 * from the stored draft and live in this page until they are saved, which writes them back to the
 * draft of the same listing and closes the page. Nothing is sent to the server from here.
 */
import { useState } from 'react';
import { actions } from '../../../actions/actions';
import { Button } from '../../../design/Button';
import { Screen } from '../../../design/Screen';
import { Spacer } from '../../../design/Spacer';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useRoute } from '../../../hooks/useRoute';
import { useScene } from '../../../hooks/useScene';
import type { SceneProps } from '../../../model/navigation/params';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { ApplicationAssignmentsList } from '../../../widgets/ApplicationAssignmentsList';
import { NavigationHeaderView } from '../../../widgets/NavigationHeader';
import { PINNED_FOOTER_HEIGHT, PinnedFooter } from '../../../widgets/PinnedFooter';
import { ScrollViewWithHeaderView } from '../../../widgets/ScrollViewWithHeaderView';

/** Despite its name, this scene changes the dates in a sitter's draft of an application. */
export function InvitationEdit({ params: { listingId } }: SceneProps<'InvitationEdit'>) {
  useScene('OwnerInvitationEdit');
  const dispatch = useAppDispatch();
  const { key } = useRoute();
  const listing = useAppSelector(selectors.getSitterOwnerListing, listingId);
  const draft = useAppSelector(selectors.app.getApplication, listingId);
  // The draft is read on the first render alone, so later changes to it don't touch the ticks. Its
  // ids become strings, and without a draft nothing is ticked.
  const [ticked, setTicked] = useState(draft?.assignments?.map(String) ?? []);

  // Leaving the page in any other way keeps the draft as it was. An empty selection can be saved
  // too. The key makes sure that this page is the one to close.
  function save() {
    dispatch(actions.app.sitter.updateApplication({ data: { listingId, assignments: ticked } }));
    dispatch(actions.app.navigation.back(key));
  }

  return (
    <Screen>
      <ScrollViewWithHeaderView footerSize={PINNED_FOOTER_HEIGHT}>
        <NavigationHeaderView grey title={texts.title.myApplication} />
        <Spacer padding={Size.Padding.Base}>
          <ApplicationAssignmentsList
            assignments={listing?.openAssignments ?? []}
            selectedAssignments={ticked}
            onStateChange={setTicked}
          />
        </Spacer>
      </ScrollViewWithHeaderView>
      <PinnedFooter>
        <Button primaryColor text={texts.button.saveAndContinue} onPress={save} />
      </PinnedFooter>
    </Screen>
  );
}
