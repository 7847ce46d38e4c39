/*
 * Builds the replies that list sits and applications. Sits are split by comparing their dates with
 * today, or cut into pages, and only then turned into views for the member who asks. Nothing here
 * checks whose records they are, so callers must pass in only what the member may see.
 */
import { isInvitation } from '../marketplace/applications';
import type { Application, Sit } from '../marketplace/records';
import type { MemberCall } from '../server/operation';
import { pageOf } from '../server/paging';
import { applicationOf, sitOf } from '../views/sits';

/**
 * The exact opposite of isInvitation, so a record passes just one of the two tests.
 */
export const isApplication = (application: Application) => !isInvitation(application);

/**
 * Dates are compared as text, which follows the calendar only while they are written year first
 * with padded months and days.
 */
const latestFirst = (a: Sit, b: Sit) => b.startDate.localeCompare(a.startDate);

/** Confirmed sits by phase. The first and the last day are part of a sit. */
export const byPhase = (sits: Sit[], today: string) => ({
  current: sits.filter(({ startDate, endDate }) => startDate <= today && endDate >= today),
  upcoming: sits.filter(({ startDate }) => startDate > today),
  past: sits.filter(({ endDate }) => endDate < today).sort(latestFirst),
});

/** The reply with all confirmed sits, by phase. */
export const phasesOf = ({ marketplace, member }: MemberCall, confirmed: Sit[]) => {
  // Today is read once, so the three phases are split at the same day.
  const { current, upcoming, past } = byPhase(confirmed, marketplace.clock.today());
  // The past is sorted latest first, so the one sit kept for 'few' is the one that started last.
  const listedPast = marketplace.dialect.pastSits === 'few' ? past.slice(0, 1) : past;
  const views = (sits: Sit[]) => sits.map((sit) => sitOf(marketplace, member, sit));
  return { current: views(current), upcoming: views(upcoming), past: views(listedPast) };
};

/**
 * Pages first and builds views afterwards, so views are made only for the sits in the reply.
 */
export const pageOfSits = ({ marketplace, member, query }: MemberCall, sits: Sit[]) => {
  const page = pageOf(sits, query);
  return { ...page, results: page.results.map((sit) => sitOf(marketplace, member, sit)) };
};

export const pageOfApplications = (
  { marketplace, member, query }: MemberCall,
  applications: Application[],
  listed: (application: Application) => boolean,
) => {
  const page = pageOf(applications, query, { listed });
  return { ...page, results: page.results.map((one) => applicationOf(marketplace, member, one)) };
};
