import { useEffect, useEffectEvent, useRef } from 'react';

/** Calls `react` whenever `value` has changed, but not when the component mounts. */
export function useOnChange(value: unknown, react: () => void) {
  const known = useRef(value);
  const onChange = useEffectEvent(react);
  useEffect(() => {
    if (value !== known.current) onChange();
    known.current = value;
  }, [value]);
}
