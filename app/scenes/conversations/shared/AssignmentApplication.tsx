import { memo, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { shallowEqual } from 'react-redux';
import { actions } from '../../../actions/actions';
import { AppConfig } from '../../../config/AppConfig';
import { Border } from '../../../design/Border';
import { Button } from '../../../design/Button';
import { Loader } from '../../../design/Loader';
import { Row } from '../../../design/Row';
import { Spacer } from '../../../design/Spacer';
import { Size } from '../../../design/tokens';
import { useAnimatedLayout } from '../../../hooks/useAnimatedLayout';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useEditProfile } from '../../../hooks/useEditProfile';
import { useLoad, useLoadOnce } from '../../../hooks/useLoad';
import { useMustCompleteProfile } from '../../../hooks/useMustCompleteProfile';
import { useProgress } from '../../../hooks/useProgress';
import { dateBefore, today, withDates } from '../../../model/dates';
import type { DateRange, Id } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { DateRangeListItem } from '../../../widgets/DateRangeListItem';
import { Loaded } from '../../../widgets/Loaded';
import { ApplicationDateChange } from './application/ApplicationDateChange';
import { ApplicationInvitation } from './application/ApplicationInvitation';
import { ApplicationSitConfirmation } from './application/ApplicationSitConfirmation';
import { SitRow } from './application/SitRow';
import { stageOf } from './application/stageOf';
import { useRecord } from './application/useRecord';

/**
 * `startDate` and `endDate` are the dates that the caller knows, for example from an old message. If the owner has changed the
 * dates since, the card asks about the new dates, and names `startDate` and `endDate` as those for which the sitter applied.
 */
export type AssignmentApplicationProps = DateRange & {
  id: Id;
  assignmentId: Id;
  listingId: Id;
  /**
   * The caller loads the application, alone or in a list. The card then loads it only to ask about changed dates or for a
   * confirmation.
   */
  noDataLoad?: boolean;
  /** The last card of a list has no divider below it. */
  isLast?: boolean;
};

const { api, app } = actions;

/**
 * The sitter's card of one application or invitation: its current state, with the buttons to answer it. The card loads
 * its data. It has room above and below itself; the caller sets the margins at its sides.
 *
 * Without `shallowEqual`, React 19.2 would never update the loads of this memoised component.
 */
export const AssignmentApplication = memo(function AssignmentApplication(props: AssignmentApplicationProps) {
  const { id, assignmentId, listingId, startDate, endDate, isLast, noDataLoad } = props;
  const dispatch = useAppDispatch();
  const editProfile = useEditProfile();
  const application = useRecord(selectors.getSitterApplication, id);
  const load = noDataLoad ? null : app.sitter.loadApplication({ data: { id } });
  const loadState = useLoadOnce(load, application);
  useLoad(api.sitter.loadConfirmedAssignments());
  useAnimatedLayout(loadState);
  const { isRunning: isCancelling } = useProgress(api.sitter.cancelApplication({ data: { id } }));

  const givenDates = { startDate, endDate };
  const isPast = dateBefore(application.endDate ?? endDate, today());
  const stage = stageOf(application, isPast);
  const isProfileIncomplete = useMustCompleteProfile() && stage === 'invited';
  if (loadState === 'failed') {
    return (
      <Part>
        <Loaded small loadState={loadState} />
      </Part>
    );
  }
  if (loadState === 'loading' && !isProfileIncomplete) {
    return (
      <Part>
        <Row middle space>
          <SitRow {...givenDates} />
          <Spacer width={Size.ButtonHeight.Base}>
            <Loader small style={styles.loader} />
          </Spacer>
        </Row>
      </Part>
    );
  }

  const storedDates = { startDate: application.startDate, endDate: application.endDate };
  const ids = { applicationId: id, assignmentId, listingId };

  const openSit = () =>
    dispatch(
      app.navigation.modalNavigate({ scene: 'SitterAssignment', params: { assignmentId, listingId } }),
    );
  const cancel = () => dispatch(app.navigation.modal({ scene: 'ApplicationCancel', params: ids }));

  switch (stage) {
    case 'lapsed':
      return null;
    case 'closed':
      return (
        <Part>
          <SitRow {...givenDates} isGreyed />
        </Part>
      );
    case 'confirmed':
      return (
        <Part>
          <SitRow {...givenDates} isGreyed={isPast} onOpen={openSit} />
        </Part>
      );
    case 'invited':
      return isProfileIncomplete ? (
        <Part>
          <Row>
            <Button big primaryColor text={texts.button.completeProfileToRespond} onPress={editProfile} />
          </Row>
        </Part>
      ) : (
        <Part hasDivider={!isLast}>
          <ApplicationInvitation ids={ids} dates={storedDates.startDate ? storedDates : givenDates} />
        </Part>
      );
    case 'datesChanged':
      return (
        <Part hasDivider={!isLast}>
          <ApplicationDateChange ids={ids} dates={storedDates} oldDates={givenDates} />
        </Part>
      );
    case 'requested':
      return (
        <Part>
          <ApplicationSitConfirmation ids={ids} dates={storedDates} />
        </Part>
      );
    case 'pending':
      return (
        <Part>
          <DateRangeListItem
            {...storedDates}
            buttonText={texts.button.cancel}
            buttonStyle={{ secondary: true, noBorder: true, right: true, style: styles.cancel }}
            buttonProps={{
              darkGrey: true,
              smallText: AppConfig.isNarrow,
              isLoading: isCancelling,
              'aria-label': withDates(texts.button.cancel, storedDates),
            }}
            onButtonPress={cancel}
          />
        </Part>
      );
  }
}, shallowEqual);

function Part({ hasDivider, children }: { hasDivider?: boolean; children: ReactNode }) {
  return (
    <>
      <Spacer white vertical={Size.Padding.Small}>
        {children}
      </Spacer>
      {hasDivider && <Border lightGrey />}
    </>
  );
}

const styles = StyleSheet.create({
  /** The small loader is twice as wide as its room, so it is scaled down. */
  loader: { flex: 0, flexBasis: 'auto', transform: [{ scale: 0.5 }] },
  cancel: { paddingHorizontal: 0 },
});
