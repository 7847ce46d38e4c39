import { dateAfter, getFormattedDateRange } from '../../../model/dates';
import { animalMapping } from '../../../model/keywords';
import { locationName } from '../../../model/places';
import { rangeLabel, stopsOf } from '../../../model/search/duration';
import type { SavedSearchFilter } from '../../../model/search/savedSearches';
import type { SitFilters } from '../../../model/search/storedFilters';
import { textFor } from '../../../texts/textFor';
import { texts } from '../../../texts/texts';
import { formatDay } from '../../../widgets/Date/formatDay';

const MAX_LINES = 3;

const { search } = texts.scene;
type Key = keyof typeof search.saved.filters;

function datesText({ dateFrom, dateTo }: SitFilters) {
  const alone = (template: string, day: string) => texts.format(template, formatDay(day, 'dd MMM yyyy'));
  if (dateFrom && dateTo) return getFormattedDateRange(dateFrom, dateTo) ?? '';
  if (dateTo) return alone(texts.date.beforeDate, dateTo);
  return dateFrom && dateAfter(dateFrom, new Date()) ? alone(texts.date.afterDate, dateFrom) : '';
}

const joinLabels = (names: Record<string, string>, keys: readonly string[]) =>
  keys.flatMap((key) => textFor(names, key) ?? []).join(', ');

/**
 * The texts of all filters, in the order shown. A filter that isn't set has no text. One that is set but has nothing to
 * show has an empty text.
 */
function describe({ filters, place }: SavedSearchFilter): Record<Key, unknown> {
  const { assignments, pets, homeType, localAttractions, ...home } = filters ?? {};
  const welcome = pets?.filter(({ exclude }) => !exclude).map(({ type }) => animalMapping(type)) ?? [];
  const { yes } = search.homeFilters;
  return {
    location: place && locationName(place, true),
    assignments: assignments && datesText(assignments),
    duration: assignments?.durationInDays && rangeLabel(stopsOf(assignments.durationInDays)),
    pets: pets?.length && joinLabels(search.pets, welcome),
    homeType: homeType?.length && joinLabels(search.homeTypes, homeType),
    localAttractions: localAttractions?.length && joinLabels(search.localAttractions, localAttractions),
    familyFriendly: home.familyFriendly && yes,
    disabledAccess: home.disabledAccess && yes,
    wifiAvailable: home.wifiAvailable?.length && yes,
    carIncluded: home.carIncluded && yes,
  };
}

/** Describes the first filters of a saved search, and says how many more it has. */
export function summarise(savedSearch: SavedSearchFilter) {
  const set = Object.entries(describe(savedSearch)).filter(
    (entry): entry is [Key, string] => typeof entry[1] === 'string',
  );
  const others = set.length - MAX_LINES;
  return {
    lines: set
      .slice(0, MAX_LINES)
      .filter(([, value]) => value)
      .map(([key, value]) => ({ label: search.saved.filters[key], value })),
    others: others > 0 ? texts.format(search.saved.otherFilters, others) : null,
  };
}
