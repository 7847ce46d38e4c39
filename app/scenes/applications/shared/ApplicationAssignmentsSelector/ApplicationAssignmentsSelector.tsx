import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, ScrollView, StyleSheet } from 'react-native';
import { actions } from '../../../../actions/actions';
import { AppConfig } from '../../../../config/AppConfig';
import { useNativeDriver } from '../../../../design/animation/animatable';
import { Backdrop } from '../../../../design/Backdrop';
import { Body } from '../../../../design/Body';
import { Button } from '../../../../design/Button';
import { Icon } from '../../../../design/Icon';
import { Row } from '../../../../design/Row';
import { Palette, Size } from '../../../../design/tokens';
import { useAppDispatch } from '../../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../../hooks/useAppSelector';
import { useLoad } from '../../../../hooks/useLoad';
import { useMembership } from '../../../../hooks/useMembership';
import { selectors } from '../../../../selectors/selectors';
import { texts } from '../../../../texts/texts';
import { ApplicationAssignmentsList } from '../../../../widgets/ApplicationAssignmentsList';
import { Dialog } from '../../../../widgets/Dialog';
import { PinnedFooter } from '../../../../widgets/PinnedFooter';
import { getTakenReason, takenAssignmentIds } from '../../takenAssignmentIds';
import { refreshApplications } from '../useApplicationAction';
import { ApplyButton } from './ApplyButton';
import { MembershipButton } from './MembershipButton';

type Props = { listingId: string; ownerId: string };

/** The bar at the bottom of a listing. It shows whether there are dates, and opens a list of them to apply for. */
export function ApplicationAssignmentsSelector({ listingId, ownerId }: Props) {
  const { isActive } = useMembership();
  const dispatch = useAppDispatch();
  const listing = useAppSelector(selectors.getSearchListing, listingId);
  const applications = useAppSelector(selectors.app.getSitterOwnerApplicationsByCategories, ownerId);
  useLoad(actions.app.sitter.loadSitterOwnerApplications({ data: { id: ownerId } }));
  useLoad(actions.app.sitter.loadSitterOwnerInvitations({ data: { id: ownerId } }));
  const [isOpen, setOpen] = useState(false);
  const [ticked, setTicked] = useState<string[]>([]);

  const dates = listing.publishedAssignment ?? [];
  if (dates.length === 0) {
    // Otherwise the sheet would open by itself as soon as there are dates again.
    if (isOpen) setOpen(false);
    const otherDates = listing.openAssignments ?? [];
    return (
      <NoDates
        isReviewing={otherDates.some((sit) => sit.isReviewing)}
        // The listing doesn't offer private dates, but an invited sitter can apply for them in the conversation.
        takenReason={otherDates.map(({ id }) => getTakenReason(id, applications)).find(Boolean)}
      />
    );
  }

  const taken = isActive ? takenAssignmentIds(applications) : [];
  // A ticked date may become unavailable when the sitter's applications or a newer listing arrive.
  const selected = ticked.filter((id) => !taken.includes(id) && dates.some((sit) => sit.id === id));
  const viewDates = texts.format(texts.button.viewDates, dates.length);
  const close = () => setOpen(false);

  function open() {
    // The sitter may have read the page for a long time, and others may have taken the dates since.
    dispatch(actions.api.search.loadListing({ shadowUpdate: true, data: { id: listingId } }));
    dispatch(refreshApplications(ownerId));
    setTicked(dates.length === 1 ? [dates[0].id] : []);
    setOpen(true);
  }

  function nextStep() {
    if (!isActive) return <MembershipButton closeSelector={close} />;
    if (selected.length === 0) return <Body grey>{texts.text.selectDatesToApply}</Body>;
    return <ApplyButton listingId={listingId} selectedAssignments={selected} closeSelector={close} />;
  }

  return (
    <>
      <PinnedFooter edge="line">
        <Button primaryColor text={viewDates} onPress={open} />
      </PinnedFooter>
      <Sheet isOpen={isOpen} label={viewDates} onClose={close}>
        <ScrollView style={styles.list} contentContainerStyle={styles.dates}>
          <ApplicationAssignmentsList
            assignments={dates}
            selectingEnabled={isActive}
            showNumberOfApplicants={isActive}
            selectedAssignments={selected}
            onStateChange={setTicked}
            disabledAssignments={taken}
            disabledAssignmentText={({ id }) => getTakenReason(id, applications)}
          />
        </ScrollView>
        <Row center middle style={styles.nextStep}>
          {nextStep()}
        </Row>
      </Sheet>
    </>
  );
}

type SheetProps = { isOpen: boolean; label: string; onClose: () => void; children: ReactNode };

/** Slides up over a dark backdrop, and down again. */
function Sheet({ isOpen, label, onClose, children }: SheetProps) {
  const [progress] = useState(() => new Animated.Value(0));
  const [height, setHeight] = useState(AppConfig.window.height);
  const [isMounted, setMounted] = useState(false);
  if (isOpen && !isMounted) setMounted(true);
  useEffect(() => {
    if (!isMounted) return;
    const [toValue, duration] = isOpen ? [1, 300] : [0, 200];
    const easing = Easing.out(Easing.cubic);
    Animated.timing(progress, { toValue, duration, easing, useNativeDriver }).start();
    if (isOpen) return;
    // The sheet unmounts after a timer, and not in the animation's callback. If closing also opens another scene, that scene
    // hides the dialog, and the animation never ends.
    const timer = setTimeout(() => {
      progress.setValue(0);
      setMounted(false);
    }, duration);
    return () => clearTimeout(timer);
  }, [progress, isOpen, isMounted]);
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });

  return (
    <Dialog
      animatesItself
      transparent
      statusBarTranslucent
      visible={isMounted}
      label={label}
      onRequestClose={onClose}
    >
      <Animated.View style={[StyleSheet.absoluteFill, { opacity: progress }]}>
        <Backdrop label={texts.button.close} onPress={onClose} />
      </Animated.View>
      <Animated.View
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        style={[styles.sheet, { transform: [{ translateY }], pointerEvents: isOpen ? 'auto' : 'none' }]}
      >
        {children}
      </Animated.View>
    </Dialog>
  );
}

const NoDates = ({ isReviewing, takenReason }: { isReviewing: boolean; takenReason?: string }) => (
  <PinnedFooter edge="line" style={styles.status}>
    {isReviewing && <Icon name="in-progress" color={Palette.Quaternary.color()} />}
    <Body darkGrey>
      {isReviewing ? texts.text.reviewingApplications : (takenReason ?? texts.text.noAvailableDates)}
    </Body>
  </PinnedFooter>
);

const { Padding, TopNavigation, ButtonHeight } = Size;

const styles = StyleSheet.create({
  status: { height: TopNavigation.TotalHeight, gap: Padding.Tiny, paddingHorizontal: Padding.Small },
  sheet: {
    marginTop: 'auto',
    paddingBottom: Size.SafeArea.Bottom,
    backgroundColor: Palette.Utility.White.color(),
  },
  list: { maxHeight: AppConfig.window.height - (2 * TopNavigation.TotalHeight + ButtonHeight.Base) },
  dates: { padding: Padding.Base, paddingBottom: Padding.Small },
  nextStep: { height: ButtonHeight.Base, marginHorizontal: Padding.Base, marginVertical: Padding.Tiny },
});
