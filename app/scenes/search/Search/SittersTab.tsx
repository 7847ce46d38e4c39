import { Size } from '../../../design/tokens';
import { useMembership } from '../../../hooks/useMembership';
import { DEFAULT_SEARCH_TYPE } from '../../../model/search/searchTypes';
import { texts } from '../../../texts/texts';
import { FlatListWithHeaderView } from '../../../widgets/FlatListWithHeaderView';
import { NoData } from '../../../widgets/NoData';
import { aboveFooter, FOOTER_SIZE } from '../results/sections';
import { FilterButton, FloatingButtons } from '../shared/FloatingButtons';
import { useProfileResults } from '../shared/useProfileResults';
import { JOIN_CARD, JoinCard, withJoinCard } from './JoinCard';

/** Leaves room for the hearts, which stand above their cards. */
const rowStyle = { paddingTop: Size.Padding.Base };

export function SittersTab({ hasAsked }: { hasAsked: boolean }) {
  const { isOwner, isPartialMember } = useMembership();
  const { pairs, paging, renderPair, filterButton } = useProfileResults(DEFAULT_SEARCH_TYPE, hasAsked);

  return (
    <>
      <FlatListWithHeaderView
        {...paging}
        bottomLoaderStyle={aboveFooter}
        data={isPartialMember && isOwner ? withJoinCard(pairs) : pairs}
        footerSize={FOOTER_SIZE}
        headerMaxSize={0}
        keyExtractor={String}
        noData={<NoData text={texts.text.noResults} />}
        renderItem={({ item }) => (item === JOIN_CARD ? <JoinCard /> : renderPair(item, rowStyle))}
      />
      <FloatingButtons aboveTabs>
        <FilterButton {...filterButton} />
      </FloatingButtons>
    </>
  );
}
