import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { PressShield } from '../../design/PressShield';

type Props = {
  rows: readonly { key: string }[];
  /** Where the row of that place begins, within the content. */
  topOf: (place: number) => number;
};

/**
 * When a row goes, others take its place, perhaps under a finger that is on its way down. From the first that has moved to
 * the last, all are shielded for a moment; they scroll as ever.
 */
export function MovedRowsShield({ rows, topOf }: Props) {
  const [move, setMove] = useState({ rows, area: {}, count: 0 });
  if (move.rows !== rows) {
    const hasMoved = rows.map(({ key }, place) => key !== (move.rows[place]?.key ?? key));
    const first = hasMoved.indexOf(true);
    const end = hasMoved.lastIndexOf(true) + 1;
    const isFollowed = end < Math.min(rows.length, move.rows.length);
    const area = { top: topOf(first), height: isFollowed ? topOf(end) - topOf(first) : undefined };
    setMove(end ? { rows, area, count: move.count + 1 } : { ...move, rows });
  }
  if (!move.count) return null;
  return <PressShield key={move.count} style={[StyleSheet.absoluteFill, move.area]} />;
}
