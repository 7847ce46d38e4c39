import { act, screen } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { marketplaceForTests } from '../../testing/marketplace';
import { showScene } from '../../testing/showScene';

const clients = marketplaceForTests();

test.each(['Conversation', 'Conversations', 'Notifications', 'AssignmentConversation'] as const)(
  'after a night in the background, the scene %s shows the right times',
  async (scene) => {
    const { make, owner, sitter, home, sit, profileId } = clients.createOwnerAndSitter();
    make.application(sit, sitter);
    make.message(owner, sitter, { by: 'sitter', body: 'Good night', minutesAgo: 60 });
    const listen = jest.spyOn(AppState, 'addEventListener');
    const params = {
      contactType: 'sitter',
      ownerId: owner.id,
      sitterId: sitter.id,
      listingId: home.id,
      profileId,
      assignmentId: sit.id,
    } as const;
    const app = await showScene(scene, params, { clients, member: owner.settings.email });
    await app.settled();
    expect(screen.getByText(/^an hour ago$/i)).toBeOnTheScreen();

    const morning = Date.now() + 10 * 3600_000;
    jest.spyOn(Date, 'now').mockReturnValue(morning);
    await act(async () => {
      for (const [, listener] of listen.mock.calls) listener('active');
    });
    expect(screen.getByText(/^(11 hours ago|\d\d:\d\d)$/i)).toBeOnTheScreen();
  },
);
