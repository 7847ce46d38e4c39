import { Spacer } from '../../../design/Spacer';
import { Size } from '../../../design/tokens';
import { useMembership } from '../../../hooks/useMembership';
import { DEFAULT_SEARCH_TYPE } from '../../../model/search/searchTypes';
import { FlatListWithHeaderView } from '../../../widgets/FlatListWithHeaderView';
import { MainSearchButtons } from '../results/MainSearchButtons';
import { SitsCount } from '../results/SitsCount';
import { aboveFooter, FOOTER_SIZE, listingSections, NoResults } from '../results/sections';
import { useListingResults } from '../results/useListingResults';
import { JOIN_CARD, JoinCard, withJoinCard } from './JoinCard';

export function ListingsTab({ hasRequested }: { hasRequested: boolean }) {
  const { isSitter, isPartialMember } = useMembership();
  const { listings, filters, paging, renderListing } = useListingResults(DEFAULT_SEARCH_TYPE, hasRequested);
  const sections = listingSections(listings, activeHeader);
  if (isPartialMember && isSitter && sections[0]) sections[0].data = withJoinCard(sections[0].data);

  return (
    <>
      <FlatListWithHeaderView
        // Begins at the top after the map has limited the search to another area.
        key={JSON.stringify(filters.geoBounds)}
        {...paging}
        bottomLoaderStyle={aboveFooter}
        footerSize={FOOTER_SIZE}
        headerMaxSize={0}
        keyExtractor={String}
        noData={<NoResults />}
        renderItem={({ item }) => (item === JOIN_CARD ? <JoinCard /> : renderListing(item))}
        sections={sections}
      />
      <MainSearchButtons />
    </>
  );
}

const activeHeader = (
  <Spacer top={Size.Padding.Small} horizontal={Size.Padding.Base}>
    <SitsCount />
  </Spacer>
);
