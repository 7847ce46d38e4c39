import { followChanges } from '../../actions/requests/serve';
import { tellRefusal } from './refusals';

export const watchRefusals = () => followChanges(() => tellRefusal);
