import { actions } from '../../../../actions/actions';
import { Spacer } from '../../../../design/Spacer';
import { Size } from '../../../../design/tokens';
import { useAppSelector } from '../../../../hooks/useAppSelector';
import { useLoad, useLoadOnce } from '../../../../hooks/useLoad';
import { selectors } from '../../../../selectors/selectors';
import { texts } from '../../../../texts/texts';
import { Loaded } from '../../../../widgets/Loaded';
import { AssignmentApplication } from '../../shared/AssignmentApplication';
import { Box, CardFrame, type CardProps, Heading, Upright } from './CardFrame';
import { entryOf } from './entries';
import { awaitsDateChangeAnswer } from './rules';

/** Asks the sitter whether the dates that the owner has changed still suit. Disappears once the sitter has answered. */
export function ConversationDateChange(card: CardProps) {
  const entry = entryOf(card.message);
  const id = entry?.id ?? '';
  const application = useAppSelector(selectors.getSitterApplication, id);
  const loadState = useLoadOnce(
    entry ? actions.app.sitter.loadApplication({ data: { id } }) : null,
    application,
  );
  useLoad(actions.api.sitter.loadConfirmedAssignments());

  if (entry && (loadState === 'loading' || loadState === 'failed')) {
    return (
      <Upright>
        <Spacer white minHeight={Size.ButtonHeight.Base}>
          <Loaded small loadState={loadState} />
        </Spacer>
      </Upright>
    );
  }
  if (!entry || !awaitsDateChangeAnswer(application)) return null;
  return (
    <CardFrame {...card}>
      <Box hasButtons hasBorder>
        <Heading>{texts.title.applicationDateNewRequest}</Heading>
        <AssignmentApplication
          isLast
          id={id}
          assignmentId={entry.assignmentId}
          listingId={entry.listingId}
          {...entry.oldDates}
        />
      </Box>
    </CardFrame>
  );
}
