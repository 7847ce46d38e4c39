import { generateAppActions } from '../generateAppAction';

export const linking = generateAppActions({
  linkOpened: ['LINK', 'OPENED'],
});
