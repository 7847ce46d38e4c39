import type { ReactNode } from 'react';
import { TouchableOpacity } from 'react-native';
import { uiConstants } from '../../../design/uiConstants';
import { useGuardedPress } from '../../../hooks/useGuardedPress';
import type { Id } from '../../../model/records/common';

/** Keep it the same function, as `useCardPress` does: another one redraws every card. */
export type CardPress = (card: { id: Id }) => void;

type Props = { id: Id; isEnabled: boolean; onCardPress: CardPress; testID?: string; children: ReactNode };

/** All of a card but its heart, which screen readers couldn't reach inside another button. */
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
