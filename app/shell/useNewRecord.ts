import { useEffect, useEffectEvent } from 'react';
import { useStore } from 'react-redux';
import type { RootState } from '../store/types';

/**
 * For toasts and popups: calls `show` for every newly dispatched one, even if its text equals that of the last one. Subscribes
 * to the store itself, because a logout right after the message would empty its record before the component re-renders.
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
