import type { Contact } from './records/welcomeGuide';

const isFilled = (fields: object) => Object.values(fields).some(Boolean);

/** A form that was saved empty leaves a record without any text. */
export const filledContact = (contact: Contact | null | undefined) =>
  contact && isFilled(contact) ? contact : undefined;

/** Whether there is more to show than the name. */
export const hasContactDetails = ({ name: _name, ...details }: Contact) => isFilled(details);
