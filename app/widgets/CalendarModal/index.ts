export { CalendarModal } from './CalendarModal';
export { styles } from './styles';
