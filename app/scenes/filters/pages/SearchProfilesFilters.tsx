/*
 * Keeps one local object with all the choices of the page, filled once from the stored filters of
 * the given search type. The controls replace single fields of it through `change`, and lists are
 * toggled item by item. Applying dispatches the object as it is, without the conversion that the
 * pets need on the page for sits. Clearing builds the object anew from empty filters and leaves
 * the store alone.
 */
import { Fragment, useState } from 'react';
import { StyleSheet } from 'react-native';
import { actions } from '../../../actions/actions';
import { Border } from '../../../design/Border';
import { Spacer } from '../../../design/Spacer';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useScene } from '../../../hooks/useScene';
import { addRemoveListItem } from '../../../model/lists';
import type { SceneProps } from '../../../model/navigation/params';
import { PETS, PROFILE_FILTERS, TRUST_AND_SAFETIES } from '../../../model/search/options';
import { DEFAULT_SEARCH_TYPE } from '../../../model/search/searchTypes';
import type { ProfilesFilters } from '../../../model/search/storedFilters';
import { capitalize } from '../../../model/strings';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { CheckboxGroup } from '../../../widgets/CheckboxGroup';
import { AgeFilter } from './AgeFilter';
import { Choice, Choices } from './Choices';
import { DatesFilter, NO_DATES } from './DatesFilter';
import { FilterSection } from './FilterSection';
import { FiltersPage } from './FiltersPage';
import { SwitchRow } from './SwitchRow';

/**
 * Gives every field a value, so the same function serves for opening the page and for clearing it.
 * The ages use `||` where the other fields use `??`, because a stored bound can be an empty
 * string, which has to become null like a missing one.
 */
const choicesOf = (stored: ProfilesFilters) => ({
  availability: stored.availability ?? NO_DATES,
  age: { minimum: stored.age?.minimum || null, maximum: stored.age?.maximum || null },
  animalExperience: stored.animalExperience ?? [],
  trustAndSafeties: stored.trustAndSafeties ?? [],
  profileFilters: stored.profileFilters ?? [],
});

/** Lets an owner filter the search for sitters. The page edits a copy: nothing is stored before "Apply filters". */
export function SearchProfilesFilters({ params }: SceneProps<'SearchProfilesFilters'>) {
  const { searchType, callerScene } = params;
  const testID = useScene('SearchProfilesFilters');
  const dispatch = useAppDispatch();
  const stored = useAppSelector(selectors.app.getSearchProfilesFilters, searchType);
  // Runs on the first render only, so the edits survive later changes of the stored filters.
  const [filters, setFilters] = useState(() => choicesOf(stored));
  // An empty `animalExperience` means any pet. Removing the last chosen kind thus selects "any
  // pet" again, unlike on the page for sits, where an empty list stands for no pets.
  const { animalExperience, profileFilters } = filters;
  const labels = texts.scene.search;

  // The merge is shallow: `age` and `availability` are replaced as a whole, so their controls must
  // pass both bounds each time and not just the changed one.
  const change = (fields: Partial<typeof filters>) => setFilters((current) => ({ ...current, ...fields }));

  function apply() {
    // The edited search is named by `initialSearchType`, while the result is stored under the
    // default type.
    const data = { filters, initialSearchType: searchType, searchType: DEFAULT_SEARCH_TYPE };
    dispatch(actions.app.search.updateSearchProfilesFilters({ callerScene, data }));
  }

  // The switches at the end ignore the new value that `SwitchRow` passes and toggle their type in
  // `profileFilters` instead. This works as long as a switch reports a press only when its state
  // changes. The separator sits in a keyed fragment with its switch, so that each switch brings
  // its own line.
  return (
    <FiltersPage ruled onApply={apply} onClear={() => setFilters(choicesOf({}))} testID={testID()}>
      <DatesFilter dates={filters.availability} onChange={(availability) => change({ availability })} />
      <Spacer top={Size.Padding[8]} />
      <FilterSection title={texts.title.myPets}>
        <Choice
          isChosen={animalExperience.length === 0}
          look="filled"
          onPress={() => change({ animalExperience: [] })}
          testID={testID('AnyPet', 'Button')}
          text={texts.button.anyPet}
        />
        <Choices>
          {PETS.map(({ type, icon }) => (
            <Choice
              key={type}
              icon={icon}
              isChosen={animalExperience.includes(type)}
              look="filled"
              onPress={() => change({ animalExperience: addRemoveListItem(animalExperience, type) })}
              testID={testID(`PetButton${capitalize(type)}`, 'Button')}
              text={labels.pets[type]}
            />
          ))}
        </Choices>
      </FilterSection>
      <Separator />
      <FilterSection title={texts.title.experienceSelection}>
        <CheckboxGroup
          greyText
          primaryColor
          checked={filters.trustAndSafeties}
          items={TRUST_AND_SAFETIES.map(({ type }) => ({ id: type, text: labels.trustAndSafeties[type] }))}
          onStateChange={(trustAndSafeties) => change({ trustAndSafeties })}
          style={styles.boxes}
        />
      </FilterSection>
      <Separator />
      <AgeFilter age={filters.age} onChange={(age) => change({ age })} />
      {PROFILE_FILTERS.map(({ type }) => (
        <Fragment key={type}>
          <Separator />
          <SwitchRow
            isOn={profileFilters.includes(type)}
            onChange={() => change({ profileFilters: addRemoveListItem(profileFilters, type) })}
            text={labels.profileFilters[type]}
          />
        </Fragment>
      ))}
    </FiltersPage>
  );
}

/**
 * Has the margin on both sides, so sections next to it need no spacing of their own.
 */
const Separator = () => <Border lightGrey style={styles.separator} />;

const styles = StyleSheet.create({
  separator: { marginVertical: Size.Padding.Big },
  boxes: { gap: Size.Padding.Base },
});
