/*
 * Lays out the last page before a review or feedback is sent: a header with an edit button, the
 * band with the member, the message, and a submit button pinned to the bottom. It holds no state
 * and sends nothing itself. The caller supplies the texts, the score and the button's props, and
 * shows NoDraft instead when there is nothing to preview.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { actions } from '../../../actions/actions';
import { Body } from '../../../design/Body';
import { Button, type ButtonProps } from '../../../design/Button';
import { Screen } from '../../../design/Screen';
import { Palette, Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { locationName } from '../../../model/places';
import type { Assignment } from '../../../model/records/assignments';
import { texts } from '../../../texts/texts';
import { DateRange } from '../../../widgets/DateRange';
import { NavigationHeaderView, TEXT_BUTTON } from '../../../widgets/NavigationHeader';
import { PINNED_FOOTER_HEIGHT, PinnedFooter } from '../../../widgets/PinnedFooter';
import { ScrollViewWithHeaderView } from '../../../widgets/ScrollViewWithHeaderView';
import { bandStyle, type Member, MemberBand } from './MemberBand';

type PreviewPageProps = Member & {
  /**
   * Partial, so a caller may pass a sit whose place or dates are not known.
   */
  sit: Partial<Assignment>;
  /** Shown above the avatar. */
  score: ReactNode;
  /** Shown between the band and the message. */
  details?: ReactNode;
  message: string;
  /**
   * Passed to the button unchanged, so the caller also controls its loading state and what a press
   * does.
   */
  submitButton: ButtonProps;
  /**
   * Given to both the screen and its header.
   */
  testID?: string;
};

/** A preview of a review or feedback, with the button that sends it. */
export function PreviewPage({
  sit,
  name,
  photo,
  score,
  details,
  message,
  submitButton,
  testID,
}: PreviewPageProps) {
  // Needed for the edit button, which just goes back one page. That returns to the writing page
  // when the preview was opened from there.
  const dispatch = useAppDispatch();
  // Built here and handed to MemberBand as its lower slot, so that the band itself needs to know
  // nothing about sits.
  const whereAndWhen = (
    <>
      <Body small grey center>
        {locationName(sit.listingLocation, true)}
      </Body>
      <DateRange small from={sit.startDate} to={sit.endDate} color={Palette.Utility.Grey.color()} />
    </>
  );
  // The scroll view reserves the height of the pinned footer, so that the end of a long message is
  // not covered by the button.
  return (
    <Screen testID={testID}>
      <ScrollViewWithHeaderView footerSize={PINNED_FOOTER_HEIGHT}>
        <NavigationHeaderView
          grey
          style={bandStyle}
          rightText={texts.button.edit}
          rightButtonProps={TEXT_BUTTON}
          rightAction={() => dispatch(actions.app.navigation.back())}
          testID={testID}
        />
        <MemberBand key="band" name={name} photo={photo} above={score} below={whereAndWhen} />
        <View key="body" style={styles.body}>
          {details}
          <Body darkGrey>{message}</Body>
        </View>
      </ScrollViewWithHeaderView>
      <PinnedFooter>
        <Button {...submitButton} />
      </PinnedFooter>
    </Screen>
  );
}

/**
 * Shown if the draft no longer exists, for example because it was sent. The header stays, so that the member can leave
 * the page.
 */
export const NoDraft = () => (
  <Screen>
    <NavigationHeaderView grey borderOpacity={0} />
  </Screen>
);

/**
 * The gap separates the details from the message. Without details there is a single child, and the
 * gap has no effect.
 */
const styles = StyleSheet.create({
  body: { gap: Size.Padding.Big, paddingVertical: Size.Padding.Big, paddingHorizontal: Size.Padding.Base },
});
