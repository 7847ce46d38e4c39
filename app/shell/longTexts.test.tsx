import { screen, userEvent } from '@testing-library/react-native';
import { actions, settings } from '../actions/actions';
import { SCENES } from '../model/navigation/scenes';
import { clientsForTests } from '../testing/client';
import { showScene } from '../testing/showScene';
import { success } from '../testing/stateAfter';

const clients = clientsForTests('quiet');

/** The scenes for long texts all have names that end with "Message". */
const EDITORS = (Object.values(SCENES).flat() as string[]).filter((name) => name.endsWith('Message'));

const sit = {
  id: '5',
  startDate: '2030-01-01',
  feedback: { message: 'Lovely' },
  review: { description: 'Kind' },
};
/** Each editor gets its own sit and application, so that no drafts are shared. */
const paramsOf = (scene: string) => ({
  id: sit.id,
  applicationId: scene,
  assignmentId: scene,
  listingId: scene,
  profileId: scene,
});

/** Opens each editor, writes a text if `write` is given, and returns the texts in the fields. */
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
  const shownTexts: Record<string, string> = {};
  for (const scene of EDITORS) {
    await app.dispatch(actions.app.navigation.modalPush({ scene, params: paramsOf(scene) } as never));
    const field = () => screen.getAllByDisplayValue(/^/).at(-1)!;
    if (write) {
      await userEvent.clear(field());
      await userEvent.paste(field(), write(scene));
    }
    shownTexts[scene] = field().props.value;
    await app.dispatch(actions.app.navigation.back());
  }
  return { app, shownTexts };
}

test('a text in any editor survives a restart of the app, and is deleted at a logout', async () => {
  const { shownTexts: typed } = await visitEditors((scene) => `Written on ${scene}`);
  expect(Object.keys(typed)).toHaveLength(16);
  const { app, shownTexts } = await visitEditors();
  expect(shownTexts).toEqual(typed);

  await app.dispatch(actions.app.logout());
  await app.settled();
  expect(JSON.stringify(app.state().app)).not.toContain('Written');
}, 120_000);
