/*
 * Two menu pages share one component, and `name` picks both the list of rows and the scene given
 * to `useScene`. Pressing a row dispatches a modal navigation to that row's scene, so nothing is
 * loaded or kept here. `satisfies` checks that the targets are plain scenes, yet leaves the two
 * keys exact, so that `name` accepts no others.
 */
import { actions } from '../../actions/actions';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useScene } from '../../hooks/useScene';
import type { PlainScene } from '../../model/navigation/params';
import { texts } from '../../texts/texts';
import { Page } from './Page';
import { SectionRow } from './SectionRow';

const { reviews, feedback } = texts.scene.account;

/** First what others wrote about the member, then what the member wrote. */
const SECTIONS = {
  AccountReviews: [
    { label: reviews.myReviews, scene: 'SitterProfileReviews' },
    { label: reviews.reviewsIProvided, scene: 'OwnerListingReviews' },
  ],
  AccountFeedbacks: [
    { label: feedback.myFeedback, scene: 'OwnerListingFeedbacks' },
    { label: feedback.feedbackIProvided, scene: 'SitterProfileFeedbacks' },
  ],
} satisfies Record<string, { label: string; scene: PlainScene }[]>;

/** A combined member has reviews and feedback on both sides. On this page they choose one. */
function SidesHub({ name }: { name: keyof typeof SECTIONS }) {
  const testID = useScene(name);
  const dispatch = useAppDispatch();
  // A scene serves as the row's key and must be unique in its section. The last row has no border:
  // of two rows, index 1 equals 2 - 1.
  return (
    <Page testID={testID()}>
      {SECTIONS[name].map(({ label, scene }, index, all) => (
        <SectionRow
          key={scene}
          label={label}
          noBorder={index === all.length - 1}
          onPress={() => dispatch(actions.app.navigation.modalNavigate({ scene }))}
        />
      ))}
    </Page>
  );
}

export const AccountReviews = () => <SidesHub name="AccountReviews" />;
export const AccountFeedbacks = () => <SidesHub name="AccountFeedbacks" />;
