export { HelpAndInformationView } from './HelpAndInformationView';
