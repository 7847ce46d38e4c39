import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { PressShield } from '../../design/PressShield';

type Props = {
  rows: readonly { key: string }[];
  /** The offset of the row at that index from the top of the content. */
  topOf: (index: number) => number;
};

/**
 * Ignores presses on rows that have just moved, from the first to the last of them. When a row is removed, the next one
 * takes its place, perhaps under a finger that is about to press. Scrolling isn't affected.
 */
export function MovedRowsShield({ rows, topOf }: Props) {
  const [move, setMove] = useState({ rows, area: {}, count: 0 });
  if (move.rows !== rows) {
    const hasMoved = rows.map(({ key }, index) => key !== (move.rows[index]?.key ?? key));
    const first = hasMoved.indexOf(true);
    const end = hasMoved.lastIndexOf(true) + 1;
    const isFollowed = end < Math.min(rows.length, move.rows.length);
    const area = { top: topOf(first), height: isFollowed ? topOf(end) - topOf(first) : undefined };
    setMove(end ? { rows, area, count: move.count + 1 } : { ...move, rows });
  }
  if (!move.count) return null;
  return <PressShield key={move.count} style={[StyleSheet.absoluteFill, move.area]} />;
}
