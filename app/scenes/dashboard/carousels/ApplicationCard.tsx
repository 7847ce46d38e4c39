import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { actions } from '../../../actions/actions';
import { openConversation } from '../../../actions/everyday';
import { Button } from '../../../design/Button';
import { Loader } from '../../../design/Loader';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { withDates } from '../../../model/dates';
import { locationName } from '../../../model/places';
import type { Application } from '../../../model/records/assignments';
import { texts } from '../../../texts/texts';
import { DateRange } from '../../../widgets/DateRange';
import { SmallCard } from './SmallCard';

/** The place and the dates of an application's sit, with buttons that open the conversation and the listing. */
export const ApplicationCard = memo(function ApplicationCard({ application }: { application: Application }) {
  const dispatch = useAppDispatch();
  // The default turns an undefined listing id into an empty string, which the listing scene then
  // receives as its `id`.
  const { assignment, listingId: id = '' } = application;
  // A redacted owner's photo is withheld even if the record still has one. The buttons need an
  // active owner; without them the card ends after the dates. Their aria-labels are built from the
  // assignment too, because the visible texts are the same on every card in the row.
  return (
    <SmallCard
      photo={application.ownerIsRedacted ? null : application.listingMainPhoto}
      title={locationName(application.listingLocation, true)}
    >
      <DateRange xSmall forceYear boldDayAndMonth from={assignment?.startDate} to={assignment?.endDate} />
      {application.ownerIsActive && (
        <View style={styles.buttons}>
          <Button
            secondary
            darkGrey
            text={texts.button.conversation}
            aria-label={withDates(texts.button.conversation, assignment)}
            onPress={() => dispatch(openConversation('owner', application))}
          />
          <Button
            secondary
            darkGrey
            text={texts.button.viewListing}
            aria-label={withDates(texts.button.viewListing, assignment)}
            onPress={() =>
              dispatch(actions.app.navigation.modalNavigate({ scene: 'SitterOwnerListing', params: { id } }))
            }
          />
        </View>
      )}
    </SmallCard>
  );
});

/** Shown in place of an application that is being loaded. */
export function ApplicationPlaceholder() {
  return (
    <SmallCard>
      <View style={styles.placeholder}>
        <Loader small />
      </View>
    </SmallCard>
  );
}

/**
 * The box is as tall as two base-height buttons plus the one gap between them, so a third button
 * would need a new height here.
 */
const styles = StyleSheet.create({
  buttons: {
    height: 2 * Size.ButtonHeight.Base + Size.Padding.Tiny,
    gap: Size.Padding.Tiny,
    marginTop: Size.Padding.Base,
  },
  placeholder: { height: 214 },
});
