export { CalendarModal } from './CalendarModal';
export type { CalendarSelection } from './selection';
export { tellOfButton } from './tellOfButton';
