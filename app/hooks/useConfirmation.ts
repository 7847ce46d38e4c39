import { useCallback, useState } from 'react';

/**
 * Opens and closes a confirmation popup. It closes before `onConfirmed` runs, so nobody waits in it: the button that asked shows
 * that its change is under way. `onConfirmed` gets what `ask` was given, and `ask` stays the same function, so rows of a list
 * can hold it.
 *
 *     const { onPress: remove, isLoading } = useSend((id: Id) => removePhoto({ data: { id } }));
 *     const removing = useConfirmation(remove);
 *     <Button text="Remove" isLoading={isLoading} onPress={() => removing.ask(photo.id)} />
 *     <RemovePhotoPopup {...removing.popup} />
 */
export function useConfirmation<Args extends unknown[] = []>(onConfirmed: (...args: Args) => void) {
  const [args, setArgs] = useState<Args | null>(null);
  const ask = useCallback((...newArgs: Args) => setArgs(newArgs), []);
  const popup = {
    visible: args !== null,
    onCancel: () => setArgs(null),
    onConfirmation() {
      setArgs(null);
      if (args) onConfirmed(...args);
    },
  };
  return { ask, popup };
}
