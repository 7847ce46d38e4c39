/*
 * Lays out a scrolling page in which the counts are the list's header and each sit becomes a
 * centred card. The caller supplies the counts and the cards; the title goes into a collapsing
 * header whose sizes are spread into the list.
 */
import type { ReactElement, ReactNode } from 'react';
import { Screen } from '../../design/Screen';
import { Spacer } from '../../design/Spacer';
import { Size } from '../../design/tokens';
import type { Assignment } from '../../model/records/assignments';
import { CollapsingTitleHeader, titleHeaderSizes } from '../CollapsingTitleHeader';
import { FlatListWithHeaderView } from '../FlatListWithHeaderView';

type Props = {
  title: string;
  /** Stands above the cards. */
  counts: ReactNode;
  /**
   * Shown in the given order, with each `id` as the list's key, so it must be unique.
   */
  sits: readonly Assignment[];
  renderCard: (sit: Assignment) => ReactElement;
  testID?: string;
};

/** The page of a member's past sits: a title that shrinks, what they add up to, and a card for each. */
export function PastSitsList({ title, counts, sits, renderCard, testID }: Props) {
  // The counts are passed as header even if `sits` is empty. The footer adds the bottom safe area
  // to its padding, which keeps the last card clear of the screen's edge.
  return (
    <Screen testID={testID}>
      <FlatListWithHeaderView
        {...titleHeaderSizes}
        data={sits}
        footerSize={Size.Padding.Big + Size.SafeArea.Bottom}
        keyExtractor={({ id }) => id}
        ListHeaderComponent={
          <Spacer center horizontal={Size.Padding.Base} bottom={Size.Padding.Big}>
            {counts}
          </Spacer>
        }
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
