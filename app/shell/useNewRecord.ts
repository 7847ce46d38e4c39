import { useEffect, useEffectEvent } from 'react';
import { useStore } from 'react-redux';
import type { RootState } from '../store/types';

/**
 * Hands on every record that is dispatched from now on, also one that says the same as the last. It listens to the
 * store itself: a logout right after the message would empty the record before anything is drawn.
 */
export function useNewRecord<Dispatched extends { time: number | null }>(
  select: (state: RootState) => Dispatched,
  show: (record: Dispatched) => void,
) {
  const store = useStore<RootState>();
  const onNew = useEffectEvent(show);
  useEffect(() => {
    let lastTime = select(store.getState()).time;
    return store.subscribe(() => {
      const record = select(store.getState());
      if (record.time === lastTime) return;
      lastTime = record.time;
      onNew(record);
    });
  }, [store, select]);
}
