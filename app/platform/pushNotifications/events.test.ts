import { type Push, toEvent } from './events';

const payload = { type: 'message', userId: '7' };
const customKeys = { type: 'reminder' };

test.each<[string, 'ios' | 'android', Partial<Push>, string, object]>([
  ['pressed on iOS', 'ios', {}, 'REMOTE_NOTIFICATION', { payload, customKeys, state: 'background' }],
  [
    'local on iOS',
    'ios',
    { kind: 'local' },
    'LOCAL_NOTIFICATION',
    { payload, customKeys, state: 'background' },
  ],
  [
    'pressed on Android',
    'android',
    {},
    'NotificationClicked',
    { payload: JSON.stringify(payload), customKeys },
  ],
  [
    'arrived on Android',
    'android',
    { state: 'foreground', payload: undefined },
    'NotificationReceived',
    { payload: undefined, customKeys },
  ],
])('converts a push to the event of its platform: %s', (_, os, push, name, event) => {
  expect(toEvent(os, { payload, customKeys, state: 'background', kind: 'remote', ...push })).toEqual({
    name,
    event,
  });
});
