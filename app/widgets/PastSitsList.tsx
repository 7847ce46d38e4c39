/*
 * Lays out a scrolling page from a title, a summary and a list of sits, while the caller decides
 * how the counts and each card look. `loadState` goes to the list and also decides when the
 * summary may stand above the cards.
 */
import type { ReactElement, ReactNode } from 'react';
import { Screen } from '../design/Screen';
import { Spacer } from '../design/Spacer';
import { Size } from '../design/tokens';
import type { Assignment } from '../model/records/assignments';
import { CollapsingTitleHeader, TITLE_HEADER_HEIGHT } from './CollapsingTitleHeader';
import { FlatListWithHeaderView } from './FlatListWithHeaderView';
import { isContentReady, type LoadedProps } from './Loaded';

type Props = Pick<LoadedProps, 'loadState'> & {
  title: string;
  /** Rendered above the cards, or alone if there are none. */
  counts: ReactNode;
  /**
   * Each `id` serves as the list's key, so it must be unique.
   */
  sits: readonly Assignment[];
  renderCard: (sit: Assignment) => ReactElement;
  testID?: string;
};

/** The page of a member's past sits: a title that shrinks, a summary, and a card for each sit. */
export function PastSitsList({ loadState, title, counts, sits, renderCard, testID }: Props) {
  // One element for two places: the list's header and its `noData`. The counts therefore look the
  // same with and without cards.
  const summary = (
    <Spacer center horizontal={Size.Padding.Base} bottom={Size.Padding.Big}>
      {counts}
    </Spacer>
  );
  return (
    <Screen testID={testID}>
      <FlatListWithHeaderView
        headerMaxSize={TITLE_HEADER_HEIGHT}
        loadState={loadState}
        data={sits}
        footerSize={Size.Padding.Big + Size.SafeArea.Bottom}
        keyExtractor={({ id }) => id}
        ListHeaderComponent={isContentReady({ loadState }) ? summary : null}
        noData={summary}
        renderItem={({ item }) => (
          <Spacer center bottom={Size.Padding.Base}>
            {renderCard(item)}
          </Spacer>
        )}
      >
        <CollapsingTitleHeader title={title} />
      </FlatListWithHeaderView>
    </Screen>
  );
}
