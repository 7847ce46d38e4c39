import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { actions } from '../../../actions/actions';
import { Border } from '../../../design/Border';
import { Button } from '../../../design/Button';
import { Screen } from '../../../design/Screen';
import { Spacer } from '../../../design/Spacer';
import { Title } from '../../../design/Title';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useMountedLoads } from '../../../hooks/useLoad';
import { useRoute } from '../../../hooks/useRoute';
import { useScene } from '../../../hooks/useScene';
import { isInMemberFlow } from '../../../model/navigation/navigationState';
import { FAVOURITE_SEARCH_TYPE } from '../../../model/search/searchTypes';
import type { FavouriteChoices } from '../../../model/search/storedFilters';
import type { RootState } from '../../../store/types';
import { texts } from '../../../texts/texts';
import { CheckboxGroup } from '../../../widgets/CheckboxGroup';
import { NavigationHeaderView, TEXT_BUTTON } from '../../../widgets/NavigationHeader';
import { PINNED_FOOTER_HEIGHT, PinnedFooter } from '../../../widgets/PinnedFooter';
import { RadioGroup } from '../../../widgets/RadioGroup';
import { ScrollViewWithHeaderView } from '../../../widgets/ScrollViewWithHeaderView';
import { type FavouritesTab, FIRST_PAGE, TABS } from './tabs';

type Options = readonly { id: string; text: string }[];

type Props = {
  screenName: string;
  /** The tab whose cards are filtered. */
  tab: FavouritesTab;
  /** The first option means "all". */
  filters: Options;
  sorts?: Options;
  stored: FavouriteChoices;
  /** Stores the choices and searches again. */
  update: (typeof actions.app.search)['updateFavouriteListingFilters' | 'updateFavouriteProfilesFilters'];
  /** Undefined until the server has replied to the latest choices. */
  count?: number;
};

const { Small, Base, Big } = Size.Padding;
const LOOK = { primaryColor: true, greyText: true, viewProps: { bottom: Base } };

const Heading = ({ text }: { text: string }) => (
  <Spacer bottom={Base}>
    <Title darkGrey>{`${text}:`}</Title>
  </Spacer>
);

/**
 * Every change takes effect at once. The button at the bottom keeps the changes; leaving the page in any other way restores
 * the earlier choices.
 */
export function FiltersPage({ screenName, tab, filters, sorts, stored, update, count }: Props) {
  const testID = useScene(screenName);
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const { key } = useRoute();
  const { load, createLoad } = TABS[tab];
  useMountedLoads((isWanted) => (isWanted?.(load) ? [createLoad(FIRST_PAGE)] : []));
  const chosen = {
    selectedFilters: stored.selectedFilters ?? [],
    selectedSortBy: stored.selectedSortBy ?? null,
  };
  // Restored unless the changes are kept. `own` has the choices to which the next visit returns, if those of a
  // notification are in use. Without it, the notification's choices would replace the member's own for good.
  const [initial] = useState({ ...chosen, own: stored.own });
  const hasChanges = useRef(false);

  function choose(changes: FavouriteChoices) {
    hasChanges.current = true;
    dispatch(update({ data: { searchType: FAVOURITE_SEARCH_TYPE, filters: { ...chosen, ...changes } } }));
  }
  function restore() {
    if (hasChanges.current) choose(initial);
  }
  function leave() {
    hasChanges.current = false;
    dispatch(actions.app.navigation.back(key));
  }
  function close() {
    restore();
    leave();
  }

  // The back button and a swipe close the page without calling `close`. So does a logout, but after that nothing may be
  // restored, because the next member would get the choices.
  const onUnmount = useEffectEvent(() => {
    if (isInMemberFlow(store.getState().navigation)) restore();
  });
  useEffect(() => () => onUnmount(), []);

  return (
    <Screen testID={testID()}>
      <ScrollViewWithHeaderView footerSize={PINNED_FOOTER_HEIGHT + Small}>
        <NavigationHeaderView
          grey
          borderThreshold={[0, 20]}
          leftAction={close}
          rightAction={() => choose({ selectedFilters: [], selectedSortBy: null })}
          rightButtonProps={TEXT_BUTTON}
          rightText={texts.button.reset}
        />
        <Spacer top={Base} horizontal={Base}>
          {sorts && (
            <>
              <Heading text={texts.label.sortBy} />
              <RadioGroup
                {...LOOK}
                items={sorts}
                onStateChange={(selectedSortBy) => choose({ selectedSortBy })}
                selected={chosen.selectedSortBy}
                selectedBorderColor="primaryBorderColor"
                unSelectedBorderColor="greyBorder"
              />
              <Spacer top={Small} bottom={Big}>
                <Border lightGrey />
              </Spacer>
            </>
          )}
          <Heading text={texts.label.show} />
          <CheckboxGroup
            {...LOOK}
            greyBorder
            checked={chosen.selectedFilters}
            items={filters}
            onStateChange={(selectedFilters) => choose({ selectedFilters })}
            toggleAllItemIndex={0}
          />
        </Spacer>
      </ScrollViewWithHeaderView>
      <PinnedFooter>
        <Button
          primaryColor
          text={texts.format(texts.button.viewSortedFavourites, count ?? '…')}
          onPress={leave}
        />
      </PinnedFooter>
    </Screen>
  );
}
