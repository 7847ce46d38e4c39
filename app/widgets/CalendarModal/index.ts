export { default } from './CalendarModal';
export { styles } from './styles';
