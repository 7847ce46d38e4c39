import { Body } from '../../design/Body';
import { Link } from '../../design/Link';
import { Row } from '../../design/Row';
import { withDates } from '../../model/dates';
import { DateRange } from '../DateRange';
import type { DatesEntry, DatesRowContent } from './rowOf';

type DatesRowProps = DatesRowContent & { entry: DatesEntry; onLinkPress: () => void };

const LOOKS = {
  reason: { xSmall: true, grey: true },
  approximate: { xSmall: true, darkGrey: true },
  count: { xSmall: true, primaryColor: true },
  private: { small: true, accentColor: true },
};

export function DatesRow({ entry, link, notes, footer, onLinkPress }: DatesRowProps) {
  return (
    <>
      <Row middle space>
        <DateRange big dayNames={false} from={entry.startDate} to={entry.endDate} />
        {link ? (
          <Link grey aria-label={withDates(link, entry)} onPress={onLinkPress}>
            {link}
          </Link>
        ) : null}
      </Row>
      {notes.length > 0 && (
        <Body {...LOOKS[notes[0].kind]}>
          {notes.map(({ kind, text }, position) => (
            <Body key={kind} {...LOOKS[kind]}>
              {position < notes.length - 1 ? `${text} / ` : text}
            </Body>
          ))}
        </Body>
      )}
      {footer}
    </>
  );
}
