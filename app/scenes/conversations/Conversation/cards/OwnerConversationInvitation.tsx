import { actions } from '../../../../actions/actions';
import { Body } from '../../../../design/Body';
import { useAppDispatch } from '../../../../hooks/useAppDispatch';
import { writtenText } from '../../../../model/messagePreview';
import { texts } from '../../../../texts/texts';
import { ApplicationAssignmentsList } from '../../../../widgets/ApplicationAssignmentsList';
import { Box, CardFrame, type CardProps, Hairline, Heading } from './CardFrame';
import { type Entry, useEntries, useEntriesWhere, useLoadOwnerApplications } from './entries';
import { isCancellableInvitation } from './rules';

/** The owner's own invitation, with the dates that the sitter has yet to answer. */
export function OwnerConversationInvitation(card: CardProps) {
  const dispatch = useAppDispatch();
  const entries = useEntries(card.message);
  useLoadOwnerApplications(entries);
  const open = useEntriesWhere('owner', entries, isCancellableInvitation);
  const text = writtenText(card.message.body);
  if (!open.length && !text) return null;

  const cancel = ({ id: applicationId, assignmentId, listingId }: Entry) =>
    dispatch(
      actions.app.navigation.modal({
        scene: 'InvitationCancel',
        params: { applicationId, assignmentId, listingId },
      }),
    );

  return (
    <CardFrame {...card}>
      <Box>
        {open.length > 0 && (
          <>
            <Heading>{texts.title.myInvitation}</Heading>
            <Hairline />
            <ApplicationAssignmentsList
              assignments={open}
              selectingEnabled={false}
              showNumberOfApplicants={false}
              linkText={texts.button.cancel}
              linkOnPress={cancel}
            />
            {text ? <Hairline /> : null}
          </>
        )}
        {text ? <Body grey>{text}</Body> : null}
      </Box>
    </CardFrame>
  );
}
