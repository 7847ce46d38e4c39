import { Fragment } from 'react';
import { Body } from '../../../../design/Body';
import { Border } from '../../../../design/Border';
import { useAppSelector } from '../../../../hooks/useAppSelector';
import { writtenText } from '../../../../model/messagePreview';
import { locationName } from '../../../../model/places';
import { getProfileName } from '../../../../model/profiles';
import type { Id } from '../../../../model/records/common';
import { selectors } from '../../../../selectors/selectors';
import { texts } from '../../../../texts/texts';
import { AvatarWithVerification } from '../../../../widgets/AvatarWithVerification';
import { LinkedText } from '../../../../widgets/LinkedText';
import { AssignmentSitterApplication } from '../../shared/AssignmentSitterApplication';
import { Box, CardFrame, type CardProps, EmptyCard, Hairline, Heading } from './CardFrame';
import { useEntries, useEntriesWhere, useLoadOwnerApplications } from './entries';
import { isPendingApplication } from './rules';

type Props = CardProps & { profileId: Id; renderedApplications: readonly string[] };

/** A sitter's application as the owner sees it: who applies, the dates still to decide, and what they wrote. */
export function OwnerConversationApplications({ profileId, renderedApplications, ...card }: Props) {
  const entries = useEntries(card.message);
  useLoadOwnerApplications(entries);
  const missing = useEntriesWhere('owner', entries, ({ id }) => !id);
  const pending = useEntriesWhere('owner', entries, (application) =>
    isPendingApplication(application, renderedApplications),
  );
  const text = writtenText(card.message.body);
  const showsPending = missing.length === 0 && pending.length > 0;
  if (!showsPending && !text) return <EmptyCard {...card} />;
  return (
    <CardFrame {...card}>
      <Box hasButtons>
        {showsPending && (
          <>
            <Applicant profileId={profileId} />
            <Hairline />
            <Heading bold>{texts.title.applicationFromSitter}</Heading>
            {pending.map((entry, place) => (
              <Fragment key={entry.id}>
                {place > 0 && <Border lightGrey />}
                <AssignmentSitterApplication {...entry} />
              </Fragment>
            ))}
            {text ? <Hairline top={0} /> : null}
          </>
        )}
        {text ? <LinkedText grey>{text}</LinkedText> : null}
      </Box>
    </CardFrame>
  );
}

function Applicant({ profileId }: { profileId: Id }) {
  const profile = useAppSelector(selectors.getSearchProfile, profileId);
  return (
    <>
      <AvatarWithVerification
        big
        noFlex
        photo={profile.sitterAvatarPhoto}
        verificationLevel={profile.verificationLevel}
      />
      <Body bold center darkGrey>
        {getProfileName(profile)}
      </Body>
      <Body small center grey>
        {locationName(profile.location)}
      </Body>
    </>
  );
}
