import { notify } from '../../sandbox/marketplace/conversations';
import { servePages } from '../../sandbox/pages/pages';
import { Control } from '../../sandbox/server/control';
import { buildServer } from '../../sandbox/server/server';
import { PASSWORD } from '../../sandbox/worlds/builders';
import type { Person } from './types';

/** The sandbox of all runs. */
export const control = new Control('quiet');
export const server = buildServer(control);
servePages(server, control);

/** Notifies all members of new results for their saved searches, as the marketplace does after new dates. */
export function notifyOfNewDates() {
  const { marketplace } = control;
  for (const { id: memberId, savedSearches } of marketplace.members.all())
    for (const { id } of savedSearches)
      notify(marketplace, memberId, memberId, { type: 'savedsearch-newresults', body: { id, count: 1 } });
}

/** A person without an account. Registering creates it, and with it the final id. */
export const newcomer = (name: string, side: Person['side']): Person => {
  const email = `${name.toLowerCase()}@example.com`;
  return {
    ...{ name, side, email, password: PASSWORD, hasNoContacts: true },
    get id() {
      return control.marketplace.memberByEmail(email)?.id ?? email;
    },
  };
};

/** Creates a member of staff, who may log in as any customer. */
export function createStaff(): Person {
  const { id, settings } = Object.assign(control.make.sitter({ name: 'Sue Lamb' }), { isStaff: true });
  const { firstName: name, email } = settings;
  return { id, name, email, password: PASSWORD, side: 'sitter', hasNoContacts: true, isStaff: true };
}

/** Pays for a plan, as the button on the website's payment page does. */
export async function pay(memberId: string, planId: number) {
  const pass = control.marketplace.pagePass(control.marketplace.members.get(memberId));
  const url = '/accounts/explore-plans/payment/';
  const { statusCode } = await server.inject({ method: 'POST', url, payload: { pass, planId } });
  return statusCode === 200;
}

/** Creates an owner with open dates, past sits and an upcoming one, and two sitters who know her. */
export function createWorld(): Person[] {
  control.freshWorld();
  const { make, marketplace } = control;
  const ada = make.owner({ name: 'Ada Moss' });
  const home = make.listing(ada, { pets: [make.pet('cat', 'Pixel')] });
  const sitters = ['Gus Reed', 'Max Holt'].map((name) => {
    const sitter = make.sitter({ name });
    make.profile(sitter);
    return sitter;
  });
  const neighbour = make.owner({ name: 'Cora Lind' });
  for (let count = 0; count < 11; count += 1)
    make.listing(neighbour, { pets: [make.pet(count % 3 ? 'dog' : 'cat', `Pet ${count}`)], photoCount: 1 });
  make.sit(home, { from: 10, to: 17 });
  make.sit(home, { from: 20, to: 25 });
  make.application(make.sit(home, { from: 40, to: 45 }), sitters[1], { history: ['application-confirmed'] });
  make.sit(home, { from: 30, to: 37 });
  make.application(make.sit(home, { from: 50, to: 57 }), sitters[0], { daysAgo: 1 });
  const lines = Array.from({ length: 30 }, (_, at) => [at % 2 ? 'owner' : 'sitter', `Line ${at}`] as const);
  make.talk(ada, sitters[0], lines, { daysAgo: 3 });
  make.sit(home, { from: -20, to: -13, sitter: sitters[1] });
  const former = make.sit(home, { from: -40, to: -33, sitter: sitters[0] });
  make.review(former);
  make.feedback(former);
  make.application(make.sit(home, { from: 60, to: 65, sitter: sitters[1] }), sitters[0]);
  return [ada, ...sitters].map(({ id, settings }) => ({
    id,
    name: settings.firstName,
    email: settings.email,
    password: PASSWORD,
    ...(id === ada.id
      ? { side: 'owner', listingId: home.id }
      : { side: 'sitter', profileId: marketplace.profileOf(id)?.id }),
  })) as Person[];
}
