import type { Contact } from './records/welcomeGuide';

const isFilled = (fields: object) => Object.values(fields).some(Boolean);

/** Undefined for a contact without any text, which is what the server stores for an empty form. */
export const filledContact = (contact: Contact | null | undefined) =>
  contact && isFilled(contact) ? contact : undefined;

/** Whether the contact has more to show than a name. */
export const hasContactDetails = ({ name: _name, ...details }: Contact) => isFilled(details);
