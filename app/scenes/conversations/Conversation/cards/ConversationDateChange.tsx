import { actions } from '../../../../actions/actions';
import { Loader } from '../../../../design/Loader';
import { Spacer } from '../../../../design/Spacer';
import { Size } from '../../../../design/tokens';
import { useAppSelector } from '../../../../hooks/useAppSelector';
import { useLoad } from '../../../../hooks/useProgress';
import { selectors } from '../../../../selectors/selectors';
import { texts } from '../../../../texts/texts';
import { AssignmentApplication } from '../../shared/AssignmentApplication';
import { Box, CardFrame, type CardProps, Heading, Upright } from './CardFrame';
import { entryOf } from './entries';
import { awaitsDateChangeAnswer } from './rules';

/** Asks the sitter about dates that the owner has changed, and goes once that is answered. */
export function ConversationDateChange(card: CardProps) {
  const entry = entryOf(card.message);
  const id = entry?.id ?? '';
  const { hasEnded } = useLoad(entry ? actions.app.sitter.loadApplication({ data: { id } }) : null);
  useLoad(actions.api.sitter.loadConfirmedAssignments());
  const isOpen = useAppSelector((state) => awaitsDateChangeAnswer(selectors.getSitterApplication(state, id)));

  if (entry && !hasEnded) {
    return (
      <Upright>
        <Spacer white height={Size.ButtonHeight.Base}>
          <Loader small />
        </Spacer>
      </Upright>
    );
  }
  if (!entry || !isOpen) return null;
  return (
    <CardFrame {...card} capitalisesTime>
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
