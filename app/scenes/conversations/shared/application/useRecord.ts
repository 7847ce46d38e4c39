import { shallowEqual, useSelector } from 'react-redux';
import type { Id } from '../../../../model/records/common';
import type { RootState } from '../../../../store/types';

const WITHOUT_MESSAGES = { lastMessage: null, newMessagesCount: 0 };

const isEqualExceptMessages = (one: object, other: object) =>
  one === other || shallowEqual({ ...one, ...WITHOUT_MESSAGES }, { ...other, ...WITHOUT_MESSAGES });

/**
 * Reads an application or a sit from the store, and ignores changes of the latest message, which each of these records
 * includes. Otherwise every new message would re-render all cards.
 */
export const useRecord = <Entity extends object>(selector: (state: RootState, id: Id) => Entity, id: Id) =>
  useSelector((state: RootState) => selector(state, id), isEqualExceptMessages);
