import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Size } from '../../../design/tokens';
import { idsOf, uniqueArray } from '../../../model/lists';
import type { Id } from '../../../model/records/common';
import { type ProfileCardCallbacks, ProfileCardView } from './ProfileCardView';

export type ProfilePair = readonly [first: Id, second?: Id];

/**
 * The rows of a list of sitters, two in each. A sitter whom the server returned on two pages appears only once. Lists can
 * use `String` as their `keyExtractor`, which joins the two ids of a row.
 */
export function inPairs(profiles: readonly { id: Id }[]) {
  const ids = uniqueArray(idsOf(profiles));
  return ids.flatMap((id, index): ProfilePair[] => (index % 2 ? [] : [[id, ids[index + 1]]]));
}

type Props = ProfileCardCallbacks & { pair: ProfilePair; style?: StyleProp<ViewStyle>; testID?: string };

/** Two sitters side by side; a single one is on the left. `style` sets the room above and below. */
export const ProfileRow = ({ pair: [first, second], style, testID, ...callbacks }: Props) => (
  <View style={[styles.row, style]} testID={testID}>
    <ProfileCardView id={first} {...callbacks} />
    {second !== undefined && <ProfileCardView id={second} {...callbacks} />}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: Size.Padding.Base },
});
