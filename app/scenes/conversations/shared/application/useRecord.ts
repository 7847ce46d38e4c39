import { shallowEqual, useSelector } from 'react-redux';
import type { Id } from '../../../../model/records/common';
import type { RootState } from '../../../../store/types';

const WITHOUT_MESSAGES = { lastMessage: null, newMessagesCount: 0 };

const isEqualExceptMessages = (one: object, other: object) =>
  one === other || shallowEqual({ ...one, ...WITHOUT_MESSAGES }, { ...other, ...WITHOUT_MESSAGES });

/** An application or a sit. Each carries the latest message of its two members, which is not to redraw every card. */
export const useRecord = <Entity extends object>(selector: (state: RootState, id: Id) => Entity, id: Id) =>
  useSelector((state: RootState) => selector(state, id), isEqualExceptMessages);
