/*
 * Collects the scores of a review, one question at a time. The questions lie side by side in a row
 * that is moved sideways: `activeStep` decides which one can be answered and which links are
 * offered, while `position` follows it as an animation. The scores stay in the state of this
 * component until the last question is done. Then they are stored as a draft, and the message page
 * opens and reads its own part from the store.
 */
import { useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { actions } from '../../../actions/actions';
import { AppConfig } from '../../../config/AppConfig';
import { useNativeDriver } from '../../../design/animation/animatable';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useLoad } from '../../../hooks/useLoad';
import { useRoute } from '../../../hooks/useRoute';
import { useScene } from '../../../hooks/useScene';
import type { SceneProps } from '../../../model/navigation/params';
import type { ReviewScores } from '../../../model/records/drafts';
import { selectors } from '../../../selectors/selectors';
import { textFor } from '../../../texts/textFor';
import { texts } from '../../../texts/texts';
import { Score } from '../../../widgets/StarRating';
import { STEPS } from '../ScoreRows';
import { namesOf } from '../sitterNames';
import { Question, RatingPage } from './RatingPage';

/** Not every home has pets, so this question can be skipped. */
const SKIPPABLE_STEPS: readonly string[] = ['petCare'];

const { width } = AppConfig.window;

/** Lets an owner rate a sitter, one question after the other. */
export function ProvideReviewRating({ params }: SceneProps<'ProvideReviewRating'>) {
  const { assignmentId, listingId, profileId } = params;
  const testID = useScene('OwnerProvideReviewRating');
  const dispatch = useAppDispatch();
  // The key of this route travels through the message page to the preview, so that navigation can
  // later go back past all the pages on which the review was written.
  const { key: callerScene } = useRoute();
  // The profile id is optional in the route. Without one, null is passed in place of an action,
  // because the hook itself can't be called conditionally.
  useLoad(profileId ? actions.api.search.loadProfile({ data: { id: profileId } }) : null);
  const { count, name: fullName } = namesOf(useAppSelector(selectors.getSearchProfile, profileId ?? ''));
  const { sitterAvatarPhoto, profileName } = useAppSelector(selectors.getOwnerAssignment, assignmentId);
  // The sit also contains the sitter's name. It is used until the profile has loaded, or if that fails.
  const names = { count, name: fullName || profileName || '' };

  const draft = useAppSelector(selectors.app.getReview, assignmentId);
  // The draft only supplies the starting value. Later changes to the stored draft don't reach this
  // state.
  const [scores, setScores] = useState<ReviewScores>(draft?.review ?? {});
  const [activeStep, setActiveStep] = useState(0);
  // The initialiser function runs once, so the same animated value survives every render. The
  // slide and the fading both depend on that.
  const [position] = useState(() => new Animated.Value(0));
  const step = STEPS[activeStep];

  // The step changes at once and the row follows, so the links already belong to the new question
  // while the spring is still moving. Clamping stops the row at its target instead of letting the
  // next page peek in.
  function goTo(index: number) {
    setActiveStep(index);
    Animated.spring(position, { toValue: index, overshootClamping: true, useNativeDriver }).start();
  }

  // Serves both Skip and Continue. Before the last question it only moves on; on the last one it
  // stores the draft first and then navigates, so the pages that follow find the scores.
  function proceed() {
    if (activeStep < STEPS.length - 1) return goTo(activeStep + 1);
    // A score that was raised to 1 and lowered again is 0, not missing. The filter drops it, so `{
    // organised: 4, petCare: 0 }` is stored as `{ organised: 4 }`.
    const review = Object.fromEntries(Object.entries(scores).filter(([, score]) => score));
    dispatch(actions.app.owner.updateReview({ data: { assignmentId, review } }));
    dispatch(
      actions.app.navigation.modalNavigate({
        scene: 'ProvideReviewMessage',
        params: { callerScene, assignmentId, listingId },
      }),
    );
  }

  return (
    <RatingPage
      name={names.name}
      photo={sitterAvatarPhoto}
      hint={textFor(texts.scene.provideReview.messages, step) ?? texts.text.highAndLowStars}
      onBack={activeStep > 0 ? () => goTo(activeStep - 1) : undefined}
      onSkip={SKIPPABLE_STEPS.includes(step) ? proceed : undefined}
      onContinue={scores[step] ? proceed : undefined}
      testID={testID()}
    >
      <Animated.View
        style={[styles.pages, { transform: [{ translateX: Animated.multiply(position, -width) }] }]}
      >
        {STEPS.map((name, index) => {
          // A question is opaque when the row stands at its index and fades towards its
          // neighbours. Question 1 has opacity 1 at position 1, 0.5 at position 1.5 and 0 from
          // position 2 on. Without the clamp the value would continue below 0.
          const opacity = position.interpolate({
            inputRange: [index - 1, index, index + 1],
            outputRange: [0, 1, 0],
            extrapolate: 'clamp',
          });
          // All questions stay mounted, so the inactive ones are hidden from screen readers and
          // can't be changed.
          return (
            <Animated.View key={name} aria-hidden={name !== step} style={{ width, opacity }}>
              <Question text={texts.format(texts.scene.provideReview[name], names)}>
                <Score
                  kind="review"
                  interactive={name === step}
                  label={texts.label[name]}
                  rating={scores[name]}
                  starSize={Size.ButtonHeight.Base}
                  valueChanged={(score) => setScores((given) => ({ ...given, [name]: score }))}
                />
              </Question>
            </Animated.View>
          );
        })}
      </Animated.View>
    </RatingPage>
  );
}

/**
 * The row has one window width for each question. In a window 400 wide, position 2 moves it by
 * -800, which brings the third question into view.
 */
const styles = StyleSheet.create({
  pages: { flexDirection: 'row', alignItems: 'flex-end', width: STEPS.length * width },
});
