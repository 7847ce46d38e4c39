import { screen, userEvent } from '@testing-library/react-native';
import type { Side } from '../../model/records/common';
import { marketplaceForTests } from '../../testing/marketplace';
import { showScene } from '../../testing/showScene';

const clients = marketplaceForTests();

async function show(scene: 'AssignmentSitterDates' | 'AssignmentMyDates', side: Side) {
  const pair = clients.meet();
  const { make, home, sit, owner, sitter, profileId } = pair;
  make.sit(home, { from: -20, to: -13, sitter });
  make.invitation(make.sit(home, { from: 30, to: 33 }), sitter);
  make.application(sit, sitter);
  const params = { ownerId: owner.id, sitterId: sitter.id, listingId: home.id, profileId };
  const app = await showScene(scene, params, { clients, member: pair[side].settings.email });
  await app.settled();
  return app;
}

test.each([
  ['AssignmentSitterDates', 'owner', ['Application', 'Invitations', 'Past sits Gus did for you']],
  ['AssignmentMyDates', 'sitter', ['Invitations', 'Applying for', 'Past sits for Ada']],
] as const)('%s shows the groups that hold something, in its order', async (scene, side, titles) => {
  await show(scene, side);
  expect(screen.getAllByRole('header', { name: /^\D/ }).map(({ props }) => props.children)).toEqual(titles);
});

test("declining on the owner's page closes that page too", async () => {
  const app = await show('AssignmentSitterDates', 'owner');
  for (const button of ['Decline', 'No thanks! Not this time', 'OK']) {
    await userEvent.press(await screen.findByText(button));
    await app.settled();
  }
  expect(app.toasts()).toEqual(['Application declined']);
  expect(app.stack()).not.toContain('AssignmentSitterDates');
});
