import { useEffect, useRef } from 'react';

/** Hands on every record that is dispatched from now on, also one that says the same as the last. */
export function useNewRecord<Dispatched extends { time: number | null }>(
  record: Dispatched,
  show: (record: Dispatched) => void,
) {
  const lastTime = useRef(record.time);
  useEffect(() => {
    if (record.time === lastTime.current) return;
    lastTime.current = record.time;
    show(record);
  });
}
