/*
 * Builds small pages from a photo, a sentence, a fixed note and a close button, and lists them by
 * path in two maps. Each page's markup is put together once, when the module loads, so it can't
 * depend on who is visiting. The member pages get an extra step that wraps this markup in a
 * function, while the open pages keep it as a plain value.
 */
import { closeButton, html, note, picture } from './markup';
import type { Page } from './page';
import type { Department } from './site';

/** A page that says what the real site would do there. */
const placeholder = (title: string, sentence: string, photo: string): Page => ({
  title,
  content: html`${picture(`media/${photo}.jpg`)}<p>${sentence}</p>${note('This page belongs to the web site. The sandbox only shows that it opens.')}${closeButton()}`,
});

/**
 * The pages of a department need `content` as a function, so this wraps the finished markup in one
 * that takes no visit and returns the same object on each call. It carries over only `title` and
 * `content`; a further field of the page would be lost here.
 */
const forMembers = ({ title, content }: Page) => ({ title, content: () => content });

/**
 * Ends with a slash, so the keys below add their last part without one.
 */
const SIT = '/accounts/profile/listing/:listingId/manual/:assignmentId/';

export const placeholders: Department = {
  pages: {
    [`${SIT}homeowner/calendar/`]: forMembers(
      placeholder('Reminders', 'Reminders for the sitter.', 'kitchen/1_ginger-cat'),
    ),
    [`${SIT}housesitter/calendar/`]: forMembers(
      placeholder('Reminders', 'What to do on which day.', 'garden/1_hen_brown-dog'),
    ),
    '/user/verifications/': forMembers(
      placeholder('Verifications', 'Identity and background checks.', 'woman/3_young_black-dog'),
    ),
  },
};

/** Pages for everybody. The last four stand in for other sites. */
export const openPages: Record<string, Page> = {
  '/terms-and-conditions/': placeholder(
    'Terms and conditions',
    'Be kind to homes, pets and people.',
    'study/1_grey-cat',
  ),
  '/privacy-policy/': placeholder(
    'Privacy policy',
    'What happens in the sandbox stays in the sandbox.',
    'bedroom/1_black-cat',
  ),
  '/how-it-works/find-a-sitter': placeholder(
    'Find a sitter',
    'Add your dates, read, choose, travel.',
    'couple/1_woman_man',
  ),
  '/how-it-works/find-a-house-sit': placeholder(
    'Find a house sit',
    'Search, apply, pack, stroke.',
    'coast/1_golden-dog',
  ),
  '/delete-account/': placeholder(
    'Delete account and data',
    'Members ask here to be forgotten.',
    'study/1_grey-cat',
  ),
  '/hc/en-gb': placeholder(
    'Help and support',
    'Answers to questions that many members ask.',
    'dog/1_red-dog',
  ),
  '/community/': placeholder(
    'Community forum',
    'Members talk to members here.',
    'garden/2_parrot_white-cat_poodle',
  ),
  '/in/:id': placeholder('Profile on a business network', 'A linked profile of a sitter.', 'study/2_city'),
  '/users/show/:id': placeholder('Profile on a travel site', 'A linked profile of a sitter.', 'beach/2'),
};
