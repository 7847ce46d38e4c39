import { writtenText } from '../../../../model/messagePreview';
import { selectors } from '../../../../selectors/selectors';
import { texts } from '../../../../texts/texts';
import { LinkedText } from '../../../../widgets/LinkedText';
import { AssignmentApplication } from '../../shared/AssignmentApplication';
import { useRecord } from '../../shared/application/useRecord';
import { Box, CardFrame, type CardProps, EmptyCard, Hairline, Heading } from './CardFrame';
import { type Entry, useEntries, useEntriesWhere } from './entries';
import { isActiveApplication } from './rules';

type Props = CardProps & { renderedApplications: readonly string[] };

/** The sitter's own application, with the dates that the owner has yet to answer. */
export function SitterConversationApplications({ renderedApplications, ...card }: Props) {
  const entries = useEntries(card.message);
  const active = useEntriesWhere('sitter', entries, (application) =>
    isActiveApplication(application, renderedApplications),
  );
  const text = writtenText(card.message.body);
  if (!active.length && !text) return <EmptyCard {...card} />;
  return (
    <CardFrame {...card}>
      <Box hasButtons hasBorder>
        {active.length > 0 && (
          <>
            <Heading>{texts.title.myApplication}</Heading>
            {active.map((entry) => (
              <ApplicationWithCurrentDates key={entry.id} entry={entry} isLast={entry === active.at(-1)} />
            ))}
            {text ? <Hairline top={0} /> : null}
          </>
        )}
        {text ? <LinkedText darkGrey>{text}</LinkedText> : null}
      </Box>
    </CardFrame>
  );
}

function ApplicationWithCurrentDates({ entry, isLast }: { entry: Entry; isLast: boolean }) {
  const { startDate, endDate } = useRecord(selectors.getSitterApplication, entry.id);
  return <AssignmentApplication {...entry} startDate={startDate} endDate={endDate} isLast={isLast} />;
}
