import { actions } from '../../../../actions/actions';
import { Body } from '../../../../design/Body';
import { useLoadOnce } from '../../../../hooks/useLoad';
import { isClosedOrDeleted } from '../../../../model/applicationGroups';
import { dateBefore } from '../../../../model/dates';
import { writtenText } from '../../../../model/messagePreview';
import type { Side } from '../../../../model/records/common';
import { texts } from '../../../../texts/texts';
import { AssignmentApplication } from '../../shared/AssignmentApplication';
import { AssignmentSitterApplication } from '../../shared/AssignmentSitterApplication';
import { type Stage, stageOf } from '../../shared/application/stageOf';
import { useRecord } from '../../shared/application/useRecord';
import { Box, CardFrame, type CardProps, EmptyCard, Heading } from './CardFrame';
import { ConversationNotification } from './ConversationNotification';
import { entryOf, getApplication } from './entries';

const { title } = texts;

const TITLES: Record<Side, Partial<Record<Stage, string>>> = {
  owner: {
    confirmed: title.confirmedSitter,
    invited: title.invitationDates,
    datesChanged: title.dateChange,
    pending: title.applicationFromSitter,
    requested: title.confirmationRequested,
  },
  sitter: {
    confirmed: title.confirmedDates,
    invited: title.invitationDates,
    datesChanged: title.dateChange,
    pending: texts.format(title.applications, 1),
    requested: title.applicationDateNewRequest,
  },
};

/** The card of a status message. It shows the current state of the application, not the one that the message reported. */
export function ConversationApplication({ side, ...card }: CardProps & { side: Side }) {
  const entry = entryOf(card.message);
  const ids = entry && { id: entry.id, assignmentId: entry.assignmentId, listingId: entry.listingId };
  const application = useRecord(getApplication[side], entry?.id ?? '');
  useLoadOnce(ids && side === 'owner' ? actions.app.owner.loadApplication({ data: ids }) : null);

  if (!ids || !application.id) return null;
  if (isClosedOrDeleted(application)) return <ConversationNotification {...card} />;

  const heading = TITLES[side][stageOf(application, dateBefore(entry.endDate, Date.now()))];
  const text = writtenText(card.message.body);
  if (!heading && (side === 'owner' || !text)) return <EmptyCard {...card} />;

  const { startDate, endDate } = application;
  return (
    <CardFrame {...card}>
      <Box hasButtons>
        {heading && <Heading bold>{heading}</Heading>}
        {side === 'owner' && <AssignmentSitterApplication {...ids} endDate={endDate} />}
        {side === 'sitter' && heading && (
          <AssignmentApplication {...ids} isLast startDate={startDate} endDate={endDate} />
        )}
        {text ? <Body grey>{text}</Body> : null}
      </Box>
    </CardFrame>
  );
}
