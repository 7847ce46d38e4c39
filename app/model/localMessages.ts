import { format } from 'date-fns/format';
import type { EventBody, Message } from './records/messages';

const LOCAL_IDS = 10_000_000;

export const generateLocalId = () => String(Math.floor(Math.random() * LOCAL_IDS));

/** A message by the signed-in member that shows in the thread before the server has it. */
export const generateMessage = ({ id, sendDate, ...fields }: Partial<Message>): Message => ({
  ...fields,
  hasOwnerArchived: false,
  hasOwnerRemoved: false,
  hasSitterArchived: false,
  hasSitterRemoved: false,
  isArchived: false,
  isRead: false,
  id: id ?? generateLocalId(),
  sendDate: sendDate ?? format(new Date(), "yyyy-MM-dd'T'HH:mm:ss"),
  sentBy: 'me',
  subType: 'json',
});

/** The same for an event, whose body is a record. */
export const generateMessageJsonData = ({
  message,
  data,
  ...fields
}: Partial<Message> & { message?: string; data: EventBody }) =>
  generateMessage({ ...fields, body: { message, ...data } });
