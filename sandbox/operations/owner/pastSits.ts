/*
 * Lets an owner review the sitter of a finished sit, reply to the sitter's feedback, or ask for
 * feedback. Each route finds its sit through `pastSit`, stores the result on the sit itself and
 * then notifies the sitter.
 */
import { notifyAboutSit } from '../../marketplace/conversations';
import type { Sit } from '../../marketplace/records';
import { GENERAL, invalid, notFound } from '../../server/errorReply';
import { optional, rating, read, text } from '../../server/input';
import { signedIn } from '../../server/operation';
import type { Access } from '../access';
import { withoutMissingFields } from '../wholeRecords';
import { LISTING, ownSit } from './access';

/**
 * A sit that ends today is not past yet. On 10 June, one that ended on 9 June is found, but one
 * ending on 10 June is "not found", as is one without a sitter.
 */
const pastSit = (access: Access): Sit => {
  const sit = ownSit(access);
  if (!sit.profileId || sit.endDate >= access.marketplace.clock.today()) throw notFound();
  return sit;
};

const PAST = `${LISTING}assignments/confirmed/past/:assignmentId/`;

export const ownerPastSitOperations = [
  signedIn(`POST ${PAST}review/`, (call) => {
    const { marketplace, body } = call;
    const sit = pastSit(call);
    if (sit.review) throw invalid(GENERAL, 'This sit has a review already.');
    const review = read(body, {
      description: text,
      organised: rating,
      reliable: rating,
      selfSufficient: rating,
      tidy: rating,
      petCare: optional(rating),
    });
    // A review without this rating is stored with 0.
    const petCare = review.petCare ?? 0;
    sit.review = { ...review, petCare, id: marketplace.partId(), sentAt: marketplace.clock.ago(0) };
    notifyAboutSit(marketplace, sit, 'owner', 'review-received');
    return sit.review;
  }),
  signedIn(`PUT ${PAST}feedback/`, (call) => {
    const { marketplace, body } = call;
    const sit = pastSit(call);
    if (!sit.feedback) throw notFound();
    const { reply } = read(body, { reply: text });
    // The new reply comes after the spread, so it replaces an earlier one.
    sit.feedback = {
      ...withoutMissingFields(sit.feedback, body),
      reply,
      replySentAt: marketplace.clock.ago(0),
    };
    notifyAboutSit(marketplace, sit, 'owner', 'feedback-response');
    return sit.feedback;
  }),
  signedIn(`POST ${PAST}feedback-request/`, (call) => {
    const { marketplace } = call;
    const sit = pastSit(call);
    // A second request keeps the first record with its id and time, but notifies the sitter again.
    sit.feedbackRequest ??= { id: marketplace.partId(), message: '', sentAt: marketplace.clock.ago(0) };
    notifyAboutSit(marketplace, sit, 'owner', 'feedbackrequest-received');
    return sit.feedbackRequest;
  }),
];
