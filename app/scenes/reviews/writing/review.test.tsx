/*
 * Walks through the writing of a review as an owner would, from the first question to the request
 * that is sent. Scores are set through accessibility actions, which also proves that the stars can
 * be used without touch. The other tests cover going back between questions and resuming from a
 * stored draft.
 */
import { act, fireEvent, screen, userEvent } from '@testing-library/react-native';
import { actions } from '../../../actions/actions';
import { backButton } from '../../../platform/backButton';
import { showScene } from '../../../testing/showScene';

const ids = { assignmentId: '7', listingId: '3' };

/**
 * Each action changes the score by one, so four increments of an unrated question give 4. They are
 * awaited one by one because each has to start from the score that the previous one rendered.
 */
async function change(step: string, actionName: 'increment' | 'decrement', times = 1) {
  for (let done = 0; done < times; done += 1) {
    await fireEvent(screen.getByRole('adjustable', { name: step }), 'accessibilityAction', {
      nativeEvent: { actionName },
    });
  }
}

test('each question of a review needs a score or is skipped, and a skipped score is not sent', async () => {
  const app = await showScene('ProvideReviewRating', ids);
  // The keys are the labels on the screen and must be in the order of the questions, since the
  // loop presses Continue after each.
  const scores = { Organised: 4, Reliable: 5, 'Self-sufficient': 4, 'Clean & tidy': 5 };
  for (const [step, score] of Object.entries(scores)) {
    // Before a score is given, these questions offer neither link, so there is no way past them.
    expect(screen.queryByText(/^(Continue|Skip)$/)).toBeNull();
    await change(step, 'increment', score);
    await userEvent.press(screen.getByText('Continue'));
  }
  // Up and down again leaves a score of 0 and not a missing one. That is the case in which an
  // empty score could slip into the request.
  await change('Happy pets', 'increment');
  await change('Happy pets', 'decrement');
  await userEvent.press(screen.getByText('Skip'));
  const { callerScene } = app.params();

  await userEvent.paste(screen.getByPlaceholderText('Write your review message here'), 'Splendid');
  await userEvent.press(screen.getByText('Continue'));
  // The mean of 4, 5, 4 and 5 is 4.5, which the label gives as 5. The skipped question doesn't
  // lower it.
  expect(screen.getByLabelText('Rating, 5 / 5')).toBeOnTheScreen();
  await userEvent.press(screen.getByText('Submit review'));
  await userEvent.press(await screen.findByText('Submit'));

  const sent = app.dispatched(actions.api.owner.createPastAssignmentReview);
  expect(sent.map(({ data }) => data)).toEqual([
    { ...ids, description: 'Splendid', organised: 4, reliable: 5, selfSufficient: 4, tidy: 5 },
  ]);
  // Going back to the key of the rating page must remove that page too, along with the two above
  // it.
  await app.dispatch(actions.app.navigation.back(String(callerScene)));
  expect(app.stack().filter((scene) => scene.startsWith('Provide'))).toEqual([]);
});

test('the back button returns to the previous question, which keeps its score', async () => {
  const listen = jest.spyOn(backButton, 'listen');
  const app = await showScene('ProvideReviewRating', ids);
  const stack = app.stack();
  await change('Organised', 'increment', 4);
  expect(listen).not.toHaveBeenCalled();
  await userEvent.press(screen.getByText('Continue'));
  // Calls the listener that was registered last, as a press of the device's back button would.
  await act(() => void listen.mock.lastCall?.[0]());
  expect(screen.getByRole('adjustable')).toHaveAccessibilityValue({ text: '4 / 5' });
  // No Back link means that the first question is showing, and the unchanged stack means that no
  // scene was closed.
  expect([screen.queryByText('Back'), app.stack()]).toEqual([null, stack]);
});

test('a half-written review that is opened again still has its scores', async () => {
  const draft = { assignmentId: ids.assignmentId, review: { organised: 4 } };
  await showScene('ProvideReviewRating', ids, { after: [actions.app.owner.updateReview({ data: draft })] });
  // `getByRole` fails if it finds several elements, so this also shows that the other questions
  // are hidden from accessibility.
  expect(screen.getByRole('adjustable')).toHaveAccessibilityValue({ text: '4 / 5' });
});
