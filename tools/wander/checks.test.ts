import { faultFinder, standstillOf } from './checks';
import type { Happening, Snapshot } from './types';

const snapshot = (own: Partial<Snapshot>): Snapshot => ({
  flow: 'AppSitterRoot',
  key: 'scene-1',
  scene: 'Conversation',
  depth: 2,
  isDialog: false,
  text: 'Annulled, 100%sure',
  hasPicture: false,
  hasLoader: false,
  isAsking: false,
  isSending: false,
  targets: [{ kind: 'button', name: 'Back', shape: '' }],
  happenings: [],
  ...own,
});

const change = { method: 'PUT', address: '/api/v3/sitter/applications/7/' };
const sent: Happening = { kind: 'sent', ...change, body: '{}' };
const answered = (status: number, at: number): Happening => ({ kind: 'answered', ...change, status, at });
const told: Happening = { kind: 'told', text: 'Sit confirmed', at: 9000 };

test.each<[Partial<Snapshot>, RegExp]>([
  [{}, /^$/],
  [{ happenings: [sent, answered(200, 8990), told] }, /^$/],
  [{ text: 'From Invalid date' }, /Invalid date/],
  [{ happenings: [{ ...sent, address: '/api/v3/owner/listings/undefined/' }] }, /undefined/],
  [{ happenings: [sent, sent] }, /sent twice/],
  [{ happenings: [sent, { ...sent, body: '{"id":2}' }, sent] }, /^$/],
  [{ happenings: [sent, { ...sent, method: 'DELETE', address: `${change.address}7/` }, sent] }, /^$/],
  [{ happenings: [sent, answered(200, 10), { kind: 'tapped again' }, sent] }, /sent twice/],
  [{ happenings: [sent, answered(500, 10), { kind: 'tapped again' }, sent] }, /^$/],
  [{ happenings: [answered(200, 10), answered(500, 8990), told] }, /after a failed PUT/],
  [{ happenings: [answered(500, 10), { ...answered(200, 8990), method: 'GET' } as Happening, told] }, /^$/],
  [
    {
      happenings: [
        { ...answered(500, 10), method: 'POST', address: '/api/v3/sitter/applications/' } as Happening,
        { ...answered(200, 20), method: 'GET', address: '/api/v3/sitter/owner/4/applications/' } as Happening,
        told,
      ],
    },
    /^$/,
  ],
  [{ happenings: [sent, { kind: 'tapped again' }, { kind: 'tap over' }] }, /^$/],
  [{ happenings: [{ kind: 'tapped again' }, sent, { kind: 'tap over' }] }, /second tap sends PUT/],
  [{ text: ' ' }, /blank/],
  [{ targets: [] }, /no way out/],
  [{ hasLoader: true }, /loader/],
  [{ hasLoader: true, isAsking: true }, /^$/],
])('%j is found to be %p', (own, finding) => {
  expect([...faultFinder()(snapshot(own)), standstillOf(snapshot(own))].join('')).toMatch(finding);
});
