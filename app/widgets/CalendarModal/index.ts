export { announceButton } from './announceButton';
export { CalendarModal } from './CalendarModal';
export type { CalendarSelection } from './selection';
