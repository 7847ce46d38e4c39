import { createFaultFinder, findStandstill } from './checks';
import type { PageEvent, Snapshot } from './types';

const snapshot = (own: Partial<Snapshot>): Snapshot => ({
  flow: 'AppSitterRoot',
  key: 'scene-1',
  scene: 'Conversation',
  depth: 2,
  isDialog: false,
  text: 'Annulled, 100%sure',
  hasPicture: false,
  hasLoader: false,
  hasOpenRequests: false,
  isSending: false,
  targets: [{ kind: 'button', name: 'Back', shape: '' }],
  events: [],
  ...own,
});

const change = { method: 'PUT', address: '/api/v3/sitter/applications/7/' };
const sent: PageEvent = { kind: 'sent', ...change, body: '{}' };
const replied = (status: number, at: number): PageEvent => ({ kind: 'replied', ...change, status, at });
const toast: PageEvent = { kind: 'shown', text: 'Sit confirmed', at: 9000 };

test.each<[Partial<Snapshot>, RegExp]>([
  [{}, /^$/],
  [{ events: [sent, replied(200, 8990), toast] }, /^$/],
  [{ text: 'From Invalid date' }, /Invalid date/],
  [{ events: [{ ...sent, address: '/api/v3/owner/listings/undefined/' }] }, /undefined/],
  [{ events: [sent, sent] }, /sent twice/],
  [{ events: [sent, { ...sent, body: '{"id":2}' }, sent] }, /^$/],
  [{ events: [sent, { ...sent, method: 'DELETE', address: `${change.address}7/` }, sent] }, /^$/],
  [{ events: [sent, replied(200, 10), { kind: 'tapped again' }, sent] }, /sent twice/],
  [{ events: [sent, replied(500, 10), { kind: 'tapped again' }, sent] }, /^$/],
  [{ events: [sent, replied(401, 10), sent] }, /^$/],
  [{ events: [sent, replied(401, 10), sent, sent] }, /sent twice/],
  [{ events: [replied(200, 10), replied(500, 8990), toast] }, /after a failed PUT/],
  [{ events: [replied(500, 10), { ...replied(200, 8990), method: 'GET' } as PageEvent, toast] }, /^$/],
  [
    {
      events: [
        { ...replied(500, 10), method: 'POST', address: '/api/v3/sitter/applications/' } as PageEvent,
        { ...replied(200, 20), method: 'GET', address: '/api/v3/sitter/owner/4/applications/' } as PageEvent,
        toast,
      ],
    },
    /^$/,
  ],
  [{ events: [sent, { kind: 'tapped again' }, { kind: 'tap over' }] }, /^$/],
  [{ events: [{ kind: 'tapped again' }, sent, { kind: 'tap over' }] }, /second tap sends PUT/],
  [{ text: ' ' }, /blank/],
  [{ targets: [] }, /no way out/],
  [{ hasLoader: true }, /loader/],
  [{ hasLoader: true, hasOpenRequests: true }, /^$/],
])('%j gives the findings %p', (own, finding) => {
  expect([...createFaultFinder()(snapshot(own)), findStandstill(snapshot(own))].join('')).toMatch(finding);
});
