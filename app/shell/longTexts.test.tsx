import { screen, userEvent } from '@testing-library/react-native';
import { actions, settings } from '../actions/actions';
import { SCENES } from '../model/navigation/scenes';
import { clientsForTests } from '../testing/client';
import { showScene } from '../testing/showScene';
import { success } from '../testing/stateAfter';

const clients = clientsForTests('quiet');

/** Each scene on which a member writes at length is called so. */
const EDITORS = (Object.values(SCENES).flat() as string[]).filter((name) => name.endsWith('Message'));

const sit = {
  id: '5',
  startDate: '2030-01-01',
  feedback: { message: 'Lovely' },
  review: { description: 'Kind' },
};
/** Nothing is shared: each editor is about a sit and an application of its own. */
const paramsOf = (scene: string) => ({
  id: sit.id,
  applicationId: scene,
  assignmentId: scene,
  listingId: scene,
  profileId: scene,
});

/** A member with a sit to answer for, and what the field of each editor holds, after they have written into it. */
async function visitEditors(write?: (scene: string) => string) {
  const app = await showScene(
    'Account',
    {},
    {
      clients,
      member: 'combined@example.com',
      after: [
        success(settings.owner.loadAssignment, sit, sit),
        success(settings.sitter.loadAssignment, sit, sit),
      ],
    },
  );
  const held: Record<string, string> = {};
  for (const scene of EDITORS) {
    await app.dispatch(actions.app.navigation.modalPush({ scene, params: paramsOf(scene) } as never));
    const field = () => screen.getAllByDisplayValue(/^/).at(-1)!;
    if (write) {
      await userEvent.clear(field());
      await userEvent.paste(field(), write(scene));
    }
    held[scene] = field().props.value;
    await app.dispatch(actions.app.navigation.back());
  }
  return { app, held };
}

test('what is typed in any editor outlives the end of the app, and goes with a logout', async () => {
  const { held: typed } = await visitEditors((scene) => `Written on ${scene}`);
  expect(Object.keys(typed)).toHaveLength(16);
  const { app, held } = await visitEditors();
  expect(held).toEqual(typed);

  await app.dispatch(actions.app.logout());
  await app.settled();
  expect(JSON.stringify(app.state().app)).not.toContain('Written');
}, 120_000);
