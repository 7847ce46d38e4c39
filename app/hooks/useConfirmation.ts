import { useCallback, useState } from 'react';

/**
 * Opens and closes a confirmation popup. It closes before `act` runs, so a double press sends once.
 * `act` gets what `ask` was given, and `ask` stays the same function, so rows of a list can hold it.
 *
 *     const archiving = useConfirmation((id: Id) => dispatch(archive(id)));
 *     <Row onLongPress={archiving.ask} /> <ArchivePopup {...archiving.popup} />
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
