import { Picker as PlatformPicker } from '@react-native-picker/picker';
import type { ComponentProps, Ref } from 'react';

export type PickerProps = Pick<
  ComponentProps<typeof PlatformPicker>,
  'accessibilityLabel' | 'prompt' | 'style' | 'testID'
> & {
  labels: readonly string[];
  /** The index of the selected label, or -1. */
  selected: number;
  onSelect: (position: number) => void;
  ref?: Ref<unknown>;
};

/** A field that opens a dialog on Android, and the browser's own list in a browser. iPhones have a `Wheel` instead. */
export function Picker({ labels, selected, onSelect, ref, ...props }: PickerProps) {
  return (
    <PlatformPicker
      {...props}
      ref={ref as Ref<PlatformPicker<number>>}
      selectedValue={selected}
      onValueChange={(_value, position) => onSelect(position)}
    >
      {labels.map((label, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two choices may read the same
        <PlatformPicker.Item key={position} label={label} value={position} />
      ))}
      {/* Without this empty item the first label would look selected, and selecting it would change nothing. */}
      {selected < 0 && <PlatformPicker.Item enabled={false} label="" value={selected} />}
    </PlatformPicker>
  );
}
