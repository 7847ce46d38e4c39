/*
 * Builds the filter page for sits on local state that is filled once from the stored filters of
 * one search type. The pets are kept apart from the other choices, because the page handles them
 * as "all" or a list of wanted kinds, while the store has an entry with an `exclude` flag for each
 * kind. The controls write to this state through `change`, `changeSits` or `setPets`. `apply`
 * joins both parts again and dispatches them in one action, whereas `clear` resets the state and
 * dispatches nothing.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { actions } from '../../../actions/actions';
import { Body } from '../../../design/Body';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useScene } from '../../../hooks/useScene';
import { OPTIMIZELY_FEATURE_NAMES } from '../../../model/featureFlags';
import { addRemoveListItem } from '../../../model/lists';
import type { SceneProps } from '../../../model/navigation/params';
import { type Duration, rangeLabel, stopsOf } from '../../../model/search/duration';
import { LENGTH_FACET } from '../../../model/search/listingsQuery';
import {
  DATE_OPTIONS,
  HOME_FILTERS,
  HOME_TYPES,
  LOCAL_ATTRACTIONS,
  PETS,
} from '../../../model/search/options';
import { DEFAULT_SEARCH_TYPE, DURATION_SEARCH_TYPE_SUFFIX } from '../../../model/search/searchTypes';
import type { SitFilters } from '../../../model/search/storedFilters';
import { experiments } from '../../../platform/experiments';
import { selectors } from '../../../selectors/selectors';
import { textFor } from '../../../texts/textFor';
import { texts } from '../../../texts/texts';
import { CheckboxGroup } from '../../../widgets/CheckboxGroup';
import { Choice, Choices } from './Choices';
import { DatesFilter, NO_DATES } from './DatesFilter';
import { barHeights, durationAt } from './duration';
import { FilterSection } from './FilterSection';
import { FiltersPage } from './FiltersPage';
import {
  choicesOf,
  christmasDates,
  hasFeature,
  type ListingChoices,
  type PetChoice,
  petChoiceOf,
  petsOf,
  withFeature,
} from './listingChoices';
import { RangeSlider } from './RangeSlider';
import { SwitchRow } from './SwitchRow';

/** Lets a sitter filter the search for sits. The page edits a copy: nothing is stored before "Apply filters". */
export function SearchListingsFilters({ params }: SceneProps<'SearchListingsFilters'>) {
  const { searchType, callerScene } = params;
  const testID = useScene('SearchListingsFilters');
  const dispatch = useAppDispatch();
  const stored = useAppSelector(selectors.app.getSearchListingsFilters, searchType);
  // The initializer runs on the first render only, so a later change in the store doesn't
  // overwrite what the member is editing. `choicesOf` fills absent fields with empty values, which
  // is why the controls below need no null checks for lists and switches.
  const [choices, setChoices] = useState(() => choicesOf(stored));
  const [pets, setPets] = useState(() => petChoiceOf(stored));
  // Asked once per mount, so the Christmas switch can't appear or vanish while the page is open.
  const [offersChristmas] = useState(() =>
    experiments.isFeatureEnabled(OPTIMIZELY_FEATURE_NAMES.MX_FEATURE_CHRISTMAS_SITS),
  );
  const { assignments, christmasFilter } = choices;
  const labels = texts.scene.search;

  // Updates from `current` and not from the rendered `choices`, so that several calls in one
  // handler add up. `switchChristmas` relies on this.
  const change = (fields: Partial<ListingChoices>) => setChoices((current) => ({ ...current, ...fields }));
  // Merges one level deeper than `change`. The dates, the date options and the duration share
  // `assignments`, so passing `{ durationInDays }` to `change` as the new `assignments` would lose
  // the dates. An explicit `undefined` overwrites too, which is how the duration filter is
  // removed.
  const changeSits = (fields: SitFilters) =>
    setChoices((current) => ({ ...current, assignments: { ...current.assignments, ...fields } }));

  // Turning the switch on overwrites the dates that were picked, and they aren't remembered:
  // turning it off leaves `NO_DATES`. In 2040 the range would be 2040-12-17 to 2041-01-04. The
  // duration is kept when the switch is turned on, because `christmasDates` returns nothing but
  // the two dates.
  function switchChristmas(isOn: boolean) {
    change({ christmasFilter: isOn });
    changeSits(isOn ? christmasDates() : NO_DATES);
  }

  // The pets need their own reset because they aren't part of `choices`.
  function clear() {
    setChoices(choicesOf({}));
    setPets('all');
  }

  function apply() {
    const filters = { ...choices, pets: petsOf(pets) };
    // `initialSearchType` names the search that was edited, `searchType` the one that receives the
    // result. The page has no field for the place, so the place has to come from the edited
    // search.
    const data = { filters, initialSearchType: searchType, searchType: DEFAULT_SEARCH_TYPE };
    dispatch(actions.app.search.updateSearchListingFilters({ callerScene, data }));
  }

  // A press toggles `type` in the list of the given field. The same string serves as key, icon
  // name and list item, so the types in the options must also be icon names.
  const wideChoice = (field: 'localAttractions' | 'homeType', type: string, text: string) => (
    <Choice
      key={type}
      wide
      icon={type}
      isChosen={choices[field].includes(type)}
      onPress={() => change({ [field]: addRemoveListItem(choices[field], type) })}
      text={text}
    />
  );

  // While the Christmas filter is on, the dates are disabled and the date options hidden, because
  // the switch decides the dates. The switches for the home go through `hasFeature` and
  // `withFeature`, since wifi is stored as a list and the others as booleans.
  return (
    <FiltersPage onApply={apply} onClear={clear} testID={testID()}>
      <View style={styles.sections}>
        <FilterSection disabled={christmasFilter} title={texts.title.dates}>
          <DatesFilter dates={assignments} disabled={christmasFilter} onChange={changeSits} testID={testID} />
          {DATE_OPTIONS.length > 0 && !christmasFilter && (
            <CheckboxGroup
              greyText
              primaryColor
              checked={assignments.dateOptions}
              items={DATE_OPTIONS.map(({ type }) => ({ id: type, text: textFor(labels.dates, type) }))}
              onStateChange={(dateOptions) => changeSits({ dateOptions })}
            />
          )}
        </FilterSection>
        {offersChristmas && (
          <SwitchRow
            icon="christmas"
            isOn={christmasFilter}
            onChange={switchChristmas}
            testID={testID('christmas-filter')}
            text={labels.christmasFilter}
          />
        )}
        <PetsFilter choice={pets} onChange={setPets} />
        <DurationFilter
          duration={assignments.durationInDays}
          onChange={(durationInDays) => changeSits({ durationInDays })}
          searchType={searchType}
        />
        <FilterSection title={texts.title.localAttractions}>
          {LOCAL_ATTRACTIONS.map(({ type }) =>
            wideChoice('localAttractions', type, labels.localAttractions[type]),
          )}
        </FilterSection>
        <FilterSection title={texts.title.homeType}>
          {HOME_TYPES.map(({ type }) => wideChoice('homeType', type, labels.homeTypes[type]))}
        </FilterSection>
        {HOME_FILTERS.map(({ type }) => (
          <SwitchRow
            key={type}
            isOn={hasFeature(choices, type)}
            onChange={(isOn) => change(withFeature(type, isOn))}
            text={labels.homeFilters[type]}
          />
        ))}
      </View>
    </FiltersPage>
  );
}

/**
 * Tells three cases apart: "all", an empty list for no pets, and a list of wanted kinds. Removing
 * the last chosen kind therefore ends at "no pets" and not at "all".
 */
function PetsFilter({ choice, onChange }: { choice: PetChoice; onChange: (choice: PetChoice) => void }) {
  // From "all", the first press starts a new list: pressing dogs gives just `['dog']`, not
  // everything except dogs.
  const chosen = choice === 'all' ? [] : choice;
  return (
    <FilterSection title={texts.title.pets}>
      <Choices>
        <Choice isChosen={choice === 'all'} onPress={() => onChange('all')} text={texts.button.allPets} />
        <Choice
          isChosen={choice !== 'all' && chosen.length === 0}
          onPress={() => onChange([])}
          text={texts.button.noPets}
        />
        {PETS.map(({ type, icon }) => (
          <Choice
            key={type}
            icon={icon}
            isChosen={chosen.includes(type)}
            onPress={() => onChange(addRemoveListItem(chosen, type))}
            text={texts.scene.search.pets[type]}
          />
        ))}
      </Choices>
    </FilterSection>
  );
}

/**
 * `duration` is undefined if there is no duration filter, and `onChange` can pass undefined to
 * remove it.
 */
type DurationProps = { searchType: string; duration: Duration; onChange: (duration: Duration) => void };

function DurationFilter({ searchType, duration, onChange }: DurationProps) {
  // The counts of sits per length are kept under a search type of their own, made from the edited
  // one and a suffix. If the facet is absent, `barHeights` falls back to a stub for each length.
  const facets = useAppSelector(selectors.getSearchListingsFacets, searchType + DURATION_SEARCH_TYPE_SUFFIX);
  // The positions are derived from the duration on each render and not stored. A minimum of 3 and
  // a maximum of 14 days give the stops 1 and 3. `durationAt` compares the moved positions with
  // these, so that a stored bound between two stops, such as 20 days, survives until its own
  // handle moves.
  const stops = stopsOf(duration);
  return (
    <FilterSection title={texts.title.sitDuration}>
      <Body grey>{rangeLabel(stops)}</Body>
      <RangeSlider
        onChange={(moved) => onChange(durationAt(moved, duration))}
        stops={stops}
        values={barHeights(facets[LENGTH_FACET])}
      />
    </FilterSection>
  );
}

const styles = StyleSheet.create({ sections: { gap: Size.Padding[5] } });
