import { useCallback, useState } from 'react';

/**
 * Opens and closes a confirmation popup. The popup closes before `onConfirmed` runs, so the button that opened it shows the
 * progress of the change. `onConfirmed` gets the arguments of `ask`. `ask` is a stable function, so memoised rows can take it
 * as a prop.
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
