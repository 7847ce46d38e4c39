import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { PressShield } from '../../design/PressShield';

type Props = {
  rows: readonly { key: string }[];
  /** Where the row of that place begins, within the content. */
  topOf: (place: number) => number;
};

/**
 * When a row goes, others take its place, perhaps under a finger that is on its way down. From the first that has moved,
 * all are shielded for a moment; they scroll as ever.
 */
export function MovedRowsShield({ rows, topOf }: Props) {
  const [move, setMove] = useState({ rows, top: 0, count: 0 });
  if (move.rows !== rows) {
    const first = rows.findIndex(({ key }, place) => key !== (move.rows[place]?.key ?? key));
    setMove(first < 0 ? { ...move, rows } : { rows, top: topOf(first), count: move.count + 1 });
  }
  if (!move.count) return null;
  return <PressShield key={move.count} style={[StyleSheet.absoluteFill, { top: move.top }]} />;
}
