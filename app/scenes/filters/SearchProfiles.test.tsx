/*
 * Opens a group of sitters with test clients, scrolls its list to the end several times and then
 * applies filters. The first page is requested by the test itself, because the scene leaves that
 * to its opener.
 */
import { act, screen, userEvent } from '@testing-library/react-native';
import { actions } from '../../actions/actions';
import { selectors } from '../../selectors/selectors';
import { clientsForTests } from '../../testing/client';
import { showScene } from '../../testing/showScene';
import { FlatListWithHeaderView } from '../../widgets/FlatListWithHeaderView';

const { search } = actions.app;
const clients = clientsForTests('crowded');

test('a group of sitters loads its next page once, and closes when filters are applied', async () => {
  const searchType = 'experiencedWithDogs';
  const renders = jest.spyOn(FlatListWithHeaderView.prototype, 'render');
  // The spy records the list instance of each render, so the last context holds the current props
  // and their handler.
  const reachEnd = () => act(() => renders.mock.contexts.at(-1)?.props.onScrolledToBottom?.());
  const app = await showScene('SearchProfiles', { searchType }, { clients, member: 'owner@example.com' });
  const stored = () => selectors.getSearchProfiles(app.state(), searchType);
  await app.dispatch(search.searchProfiles({ data: { searchType } }));
  await app.settled();

  // Two calls come before the app has settled and the third after the second page has arrived.
  // Together they may add just one request, which starts after the hundredth stored sitter (index
  // 99).
  await reachEnd();
  await reachEnd();
  await app.settled();
  await reachEnd();
  expect(app.dispatched(search.searchProfiles).slice(1)).toMatchObject([
    { data: { page: 2, startingAfter: stored()[99].id } },
  ]);
  expect(stored()).toHaveLength(selectors.getSearchProfilesTotal(app.state(), searchType));

  await userEvent.press(screen.getByText('Filter'));
  await userEvent.press(screen.getByText('Apply filters'));
  await app.settled();
  // Hidden elements are included, so a filter scene that is still mounted out of sight would fail
  // the test.
  expect(screen.queryByText('Search sitter by location', { includeHiddenElements: true })).toBeNull();
});
