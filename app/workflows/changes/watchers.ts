import { runAfterChanges } from '../../actions/requests/handleAction';
import { showErrorReply } from './errorReplies';

export const watchErrorReplies = () => runAfterChanges(() => showErrorReply);
