import type { ReactNode } from 'react';
import { TouchableOpacity } from 'react-native';
import { uiConstants } from '../../../design/uiConstants';
import { useGuardedPress } from '../../../hooks/useGuardedPress';
import type { Id } from '../../../model/records/common';

/** Must stay the same function between renders, as from `useCardPress`. A new one re-renders every card. */
export type CardPress = (card: { id: Id }) => void;

type Props = { id: Id; isEnabled: boolean; onCardPress: CardPress; testID?: string; children: ReactNode };

/** Everything on a card except its heart: screen readers couldn't reach a button inside another one. */
export function CardPressArea({ id, isEnabled, onCardPress, testID, children }: Props) {
  const press = useGuardedPress(() => onCardPress({ id }));
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={uiConstants.OPACITY}
      disabled={!isEnabled}
      onPress={press}
      testID={testID}
    >
      {children}
    </TouchableOpacity>
  );
}
