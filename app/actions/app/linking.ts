import { generateAppActions, withData } from '../generateAppAction';

export type OpenedLink = {
  url?: string;
  /** The phone has just opened the link. The member's flow may not have started yet. */
  calledFromHandler?: boolean;
};

export const linking = generateAppActions({
  linkOpened: ['LINK', 'OPENED', withData<OpenedLink>()],
});
