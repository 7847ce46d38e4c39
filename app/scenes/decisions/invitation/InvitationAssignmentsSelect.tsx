/*
 * Lets an owner tick the dates of a listing that one sitter is to be offered. `useInvitationDates`
 * supplies the dates, the ticks and the reasons why some dates can't be chosen; until it reports
 * `ready`, a loading state or the dialog about missing dates takes the place of the page.
 * "Continue" stores the ticks in the draft and opens the message, while the other buttons lead to
 * pages for further dates.
 */
import { useState } from 'react';
import { actions } from '../../../actions/actions';
import { AppConfig } from '../../../config/AppConfig';
import { Body } from '../../../design/Body';
import { Button } from '../../../design/Button';
import { disabledStyles } from '../../../design/disabledStyles';
import { Screen } from '../../../design/Screen';
import { Spacer } from '../../../design/Spacer';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useRoute } from '../../../hooks/useRoute';
import { useScene } from '../../../hooks/useScene';
import type { SceneProps } from '../../../model/navigation/params';
import { texts } from '../../../texts/texts';
import { ApplicationAssignmentsList } from '../../../widgets/ApplicationAssignmentsList';
import { InventoryLoadingState } from '../../../widgets/InventoryLoadingState';
import { PinnedFooter } from '../../../widgets/PinnedFooter';
import { ScrollViewWithHeaderView } from '../../../widgets/ScrollViewWithHeaderView';
import { TitleDescriptionHeader } from '../../../widgets/TitleDescriptionHeader';
import { FITTING_TEXT } from '../layout';
import { NoDatesInvitationModal } from './NoDatesInvitationModal';
import { useInvitationDates } from './useInvitationDates';

const { back, modalNavigate, navigateReset } = actions.app.navigation;

const BAR_BUTTON = {
  ...FITTING_TEXT,
  icon: 'chevron-right',
  iconSize: Size.Icon.Smaller,
  horizontal: Size.Padding[1.5],
  lines: 1,
};

/** The first step of an invitation: the owner chooses its dates. */
export function InvitationAssignmentsSelect({ params }: SceneProps<'InvitationAssignmentsSelect'>) {
  useScene('OwnerApplicationAssignmentSelect');
  const dispatch = useAppDispatch();
  const { key } = useRoute();
  // The height of the header is known only after its layout. It starts with the height of the
  // navigation bar and can then only grow: from 100, a report of 140 gives 140, and a later one of
  // 120 changes nothing.
  const [headerSize, setHeaderSize] = useState(Size.TopNavigation.TotalHeight);
  const { profileId, listingId, ownerId } = params;
  const { loadState, sitterId, hasConversation, dates, disabled, reasons, ticked, setTicked } =
    useInvitationDates(listingId, profileId);
  // Every page that is opened from here gets these same ids, so the draft can be found again by
  // profile and listing.
  const invitation = { profileId, listingId, ownerId, sitterId };

  // All hooks must stay above this early return, because React needs the same hooks in the same
  // order on every render.
  if (loadState !== 'ready') {
    // Closing the dialog also closes this page, since nothing is left to choose. Asking for dates
    // replaces this page by the new one, so going back from there doesn't lead to an empty choice.
    const noDates = (
      <NoDatesInvitationModal
        visible
        hasPrivateInvite={hasConversation}
        onClose={() => dispatch(back(key))}
        onRequested={(scene) => dispatch(navigateReset({ scene, params: invitation, key }))}
      />
    );
    return <InventoryLoadingState loadState={loadState} noData={noDates} />;
  }

  // The key of this page travels along as `callerScene`, which lets the later steps refer to the
  // page where the invitation began.
  const open = (scene: 'InvitationMessage' | 'DatesInvite' | 'DatesNewPublicInvitation') =>
    dispatch(modalNavigate({ scene, params: { ...invitation, callerScene: key } }));

  // The ticks are stored before the next page opens, because they aren't among its parameters: the
  // later steps read them from the draft.
  function openNextPage() {
    dispatch(actions.app.owner.updateInvitation({ data: { ...invitation, assignments: ticked } }));
    open('InvitationMessage');
  }

  // The footer has room for two buttons. With a conversation and no ticks, the offer of private
  // dates takes the place of "Continue"; the first tick swaps them. Without a conversation,
  // "Continue" stays in view, disabled until a date is ticked.
  const offersPrivateDates = hasConversation && !ticked.length;
  return (
    <Screen>
      <ScrollViewWithHeaderView
        headerMaxSize={headerSize}
        footerSize={Size.Padding[12] + Size.SafeArea.Bottom}
      >
        <TitleDescriptionHeader
          primaryColor
          title={texts.title.inviteSitter}
          description={
            hasConversation ? texts.text.pleaseSelectDatesForPrivate : texts.text.pleaseSelectDates
          }
          onHeaderLayout={({ newHeaderHeight }) => setHeaderSize((size) => Math.max(size, newHeaderHeight))}
        />
        <Spacer top={Size.Padding.Big} horizontal={Size.Padding.Base}>
          <ApplicationAssignmentsList
            assignments={dates}
            selectedAssignments={ticked}
            disabledAssignments={disabled}
            getAssignmentListItemFooter={({ id }) =>
              reasons.has(id) && (
                <Body xSmall grey>
                  {reasons.get(id)}
                </Body>
              )
            }
            onStateChange={setTicked}
          />
        </Spacer>
      </ScrollViewWithHeaderView>
      <PinnedFooter edge="line">
        {offersPrivateDates && (
          <Button
            {...BAR_BUTTON}
            accentColor
            text={AppConfig.isNarrow ? texts.button.private : texts.button.addPrivate}
            onPress={() => open('DatesInvite')}
          />
        )}
        <Button
          {...BAR_BUTTON}
          primaryColor
          text={hasConversation ? texts.button.addMore : texts.button.addDates}
          onPress={() => open('DatesNewPublicInvitation')}
        />
        {!offersPrivateDates && (
          <Button
            {...BAR_BUTTON}
            primaryColor
            text={texts.button.continue}
            disabled={!ticked.length}
            disabledStyle={disabledStyles.faded}
            onPress={openNextPage}
          />
        )}
      </PinnedFooter>
    </Screen>
  );
}
