/*
 * Lets the owner stop and restart applications with a single button, whose meaning follows the
 * stored sit. The component reads `isReviewing` from the store, prepares a request for either
 * direction and connects the one that fits to the button. When the pause limit is reached, a text
 * takes the button's place.
 */
import { StyleSheet } from 'react-native';
import { actions } from '../../../actions/actions';
import { Body } from '../../../design/Body';
import { Border } from '../../../design/Border';
import { Button } from '../../../design/Button';
import { Spacer } from '../../../design/Spacer';
import { Size } from '../../../design/tokens';
import { uiConstants } from '../../../design/uiConstants';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useSend } from '../../../hooks/useSend';
import type { Id } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';

type Props = { assignmentId: Id; listingId: Id; pauseLimitReached: boolean };

/** The band with the button that pauses and resumes applications for the dates. */
export function PauseResumeApplications({ assignmentId: id, listingId, pauseLimitReached }: Props) {
  // Read from the store and not kept as local state, so text, colour and action of the button
  // change together when the stored sit changes.
  const isPaused = Boolean(useAppSelector(selectors.getOwnerAssignment, id).isReviewing);
  const data = { id, listingId };
  // Both hooks run on each render, although the button uses one of them at a time. Choosing
  // between the hooks instead of between their results would break React's rules.
  const pausing = useSend(actions.api.owner.pauseOpenAssignment({ data }));
  const resuming = useSend(actions.api.owner.resumeOpenAssignment({ data }));
  // Either request blocks the button, so a pause and a resume can't overlap from here. The fading
  // while disabled applies just to the pause button.
  const isLoading = pausing.isLoading || resuming.isLoading;

  return (
    <>
      <Spacer center primaryColor={isPaused} horizontal={Size.Padding.Base} vertical={Size.Padding.Small}>
        {pauseLimitReached ? (
          <Body center small>
            {texts.text.declineBeforeReopening}
          </Body>
        ) : (
          <Button
            small
            secondary
            primaryColor
            disabled={isLoading}
            disabledStyle={!isPaused && styles.disabledPauseButton}
            isLoading={isLoading}
            text={isPaused ? texts.button.resumeApplications : texts.button.pauseApplications}
            width={Size.ButtonWidth.Wide}
            onPress={isPaused ? resuming.onPress : pausing.onPress}
          />
        )}
      </Spacer>
      <Border lightestGrey />
    </>
  );
}

const styles = StyleSheet.create({ disabledPauseButton: { opacity: uiConstants.OPACITY_BIG } });
