import { generateAppActions, withData } from '../generateAppAction';

export type OpenedLink = {
  url?: string;
  /** Straight from the phone, which doesn't wait for the member's flow. */
  calledFromHandler?: boolean;
};

export const linking = generateAppActions({
  linkOpened: ['LINK', 'OPENED', withData<OpenedLink>()],
});
