import { useCallback, useState } from 'react';

/**
 * Opens and closes a confirmation popup. It closes before `act` runs, so nobody waits in it: the button that asked shows
 * that its change is under way. `act` gets what `ask` was given, and `ask` stays the same function, so rows of a list
 * can hold it.
 *
 *     const { onPress: remove, isLoading } = useSend((id: Id) => removePhoto({ data: { id } }));
 *     const removing = useConfirmation(remove);
 *     <Button text="Remove" isLoading={isLoading} onPress={() => removing.ask(photo.id)} />
 *     <RemovePhotoPopup {...removing.popup} />
 */
export function useConfirmation<Subject extends unknown[] = []>(act: (...subject: Subject) => void) {
  const [subject, setSubject] = useState<Subject | null>(null);
  const ask = useCallback((...asked: Subject) => setSubject(asked), []);
  const popup = {
    visible: subject !== null,
    onCancel: () => setSubject(null),
    onConfirmation() {
      setSubject(null);
      if (subject) act(...subject);
    },
  };
  return { ask, popup };
}
