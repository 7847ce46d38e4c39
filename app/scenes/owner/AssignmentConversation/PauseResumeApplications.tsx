import { StyleSheet } from 'react-native';
import { actions } from '../../../actions/actions';
import { Body } from '../../../design/Body';
import { Border } from '../../../design/Border';
import { Button } from '../../../design/Button';
import { Spacer } from '../../../design/Spacer';
import { Size } from '../../../design/tokens';
import { uiConstants } from '../../../design/uiConstants';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useProgress } from '../../../hooks/useProgress';
import type { Id } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';

type Props = { assignmentId: Id; listingId: Id; pauseLimitReached: boolean };

/** The band that closes dates to new applications, and opens them again. */
export function PauseResumeApplications({ assignmentId: id, listingId, pauseLimitReached }: Props) {
  const dispatch = useAppDispatch();
  const sit = useAppSelector(selectors.app.getAssignmentForEditing, id);
  const isPaused = Boolean(sit?.isReviewing);
  const data = { ...sit, id, listingId };
  const pause = actions.api.owner.pauseOpenAssignment({ data });
  const resume = actions.api.owner.resumeOpenAssignment({ data });
  const isPausing = useProgress(pause).isRunning;
  const isResuming = useProgress(resume).isRunning;
  const isRunning = isPausing || isResuming;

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
            disabled={isRunning || !sit}
            disabledStyle={!isPaused && styles.disabledPauseButton}
            isLoading={isRunning}
            text={isPaused ? texts.button.resumeApplications : texts.button.pauseApplications}
            width={Size.ButtonWidth.Wide}
            onPress={() => dispatch(isPaused ? resume : pause)}
          />
        )}
      </Spacer>
      <Border lightestGrey />
    </>
  );
}

const styles = StyleSheet.create({ disabledPauseButton: { opacity: uiConstants.OPACITY_BIG } });
