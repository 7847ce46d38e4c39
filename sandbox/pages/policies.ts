/*
 * Holds the texts of the terms and of the privacy policy as data, and turns both into pages with
 * one shared layout. The texts are arrays of clauses, which `policy` renders in the order in which
 * they stand. Both pages are registered under `openPages`, so they can be read without signing in.
 */
import { closeButton, html, note, paragraph } from './markup';
import type { OpenPage, SiteSection } from './site';

/**
 * The labels only document the two positions. Both are strings, so the compiler won't notice if
 * heading and text are swapped.
 */
type Clause = readonly [subject: string, text: string];

/**
 * The opening goes into a note above the clauses, and the close button comes after the last one.
 */
const policy = (title: string, opening: string, clauses: readonly Clause[]): OpenPage => ({
  title,
  // Runs on each visit but takes no argument, so all visitors get the same text. Each clause gives
  // a heading and one paragraph: the six clauses of the terms become six such pairs. A text can't
  // be split into several paragraphs within a clause.
  content: () =>
    html`${note(opening)}${clauses.map(([subject, text]) => html`<h2>${subject}</h2>${paragraph(text)}`)}${closeButton()}`,
});

/**
 * To change a policy, edit, add or move its pairs; the layout needs no change. The keys are the
 * paths of the pages, so links to them depend on their exact spelling, with the slash at the end.
 */
export const policies: SiteSection = {
  openPages: {
    '/terms-and-conditions/': policy(
      'Terms and conditions',
      'What you and Kindlewick Ltd can expect of each other.',
      [
        [
          'Who can join',
          'Anybody who is 18 or over and tells the truth about who they are, where they live and which animals live there.',
        ],
        [
          'What we do',
          'We help pet parents and sitters to find each other, talk and agree. What you agree on is between the two of you.',
        ],
        [
          'Nobody pays for a sit',
          'Sitters aren’t paid, and they don’t pay for their stay. Pet parents bear the costs of their pets, the vet’s included.',
        ],
        [
          'Your membership',
          'It renews each year at the full price. You can turn that off on any day, and stay a member until the time you’ve paid for is up.',
        ],
        [
          'A yes is a yes',
          'Once a sit is confirmed, both sides keep to it. If you truly can’t, say so at once and help to find another way.',
        ],
        [
          'When things go wrong',
          'If somebody breaks these rules or the code of conduct, we may hide their page or end their membership. We’ll say why and listen first, unless a person or an animal is in danger.',
        ],
      ],
    ),
    '/privacy-policy/': policy(
      'Privacy policy',
      'What we know about you, who gets to see it, and how you take it back.',
      [
        [
          'What we keep',
          'Your name, e-mail address and phone number, and whatever you write, upload and send here. We also note which pages of the app are used, so that we know which ones to mend.',
        ],
        [
          'What other members see',
          'Your first name, your town, your photos, and your listing or profile with its reviews. Your Welcome Guide, with your address in it, is for the sitter you’ve confirmed.',
        ],
        [
          'Checks',
          'ID and background checks are made by Evident, an outside provider. Other members see that you’ve passed, not the papers.',
        ],
        [
          'Letters from us',
          'You get news and offers if you’ve said yes to them. You can say no again in your settings.',
        ],
        [
          'Taking it back',
          'Ask us to delete your account and data at any time, in the app under Account, Settings, Account. We don’t sell any of it, before or after.',
        ],
      ],
    ),
  },
};
