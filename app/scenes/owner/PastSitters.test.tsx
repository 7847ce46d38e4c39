/*
 * Checks the two counts at the top of the past sitters page when one sitter has come more than
 * once.
 */
import { screen } from '@testing-library/react-native';
import { marketplaceForTests } from '../../testing/marketplace';
import { showScene } from '../../testing/showScene';

const clients = marketplaceForTests();

// The sits run from day -9 to -5, -19 to -15 and -29 to -25, so none overlap.
test('a sitter who came twice counts once', async () => {
  const { make, owner, home, sitter, newSitter } = clients.createOwnerAndSitter();
  [sitter, newSitter('Ivy Lowe'), sitter].forEach((one, index) => {
    make.sit(home, { from: -10 * index - 9, to: -10 * index - 5, sitter: one });
  });
  // The sitters' count is rendered before the sits' count, hence 02, then 03.
  await (await showScene('PastSitters', {}, { clients, member: owner.settings.email })).settled();
  const counts = screen.getAllByText(/^\d\d$/).slice(0, 2);
  expect(counts.map(({ props }) => props.children)).toEqual(['02', '03']);
});
