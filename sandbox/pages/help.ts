/*
 * Serves a help page with questions and answers, and two introductions of four steps each. The
 * texts are fixed and nothing is read from the visit, so everybody sees the same. The sections are
 * therefore turned into markup once, when the module loads, and the `content` functions only put
 * the finished pieces together with a picture or a close button. There are no forms and no change
 * handlers.
 */
import { closeButton, folded, html, paragraph, picture } from './markup';
import type { OpenPage, SiteSection } from './site';

/**
 * Both parts are strings, so a swapped pair would still compile, and the page would show the
 * answer as the line to unfold.
 */
type Question = readonly [question: string, answer: string];

/**
 * The keys are the headings on the page, and both subjects and questions appear in the order
 * written here. That holds for keys that are words: JavaScript moves keys that look like whole
 * numbers to the front, so a heading such as `24` would jump ahead of the others.
 */
const QUESTIONS: Record<string, readonly Question[]> = {
  'Finding a sitter': [
    [
      'When will sitters see my dates?',
      'As soon as your listing is live. We give every new one a quick check first, which usually takes up to 12 hours.',
    ],
    [
      'Why has nobody else applied?',
      'Perhaps because five sitters have. We then pause the dates, so that you can choose in peace. Decline those who aren’t right for you, unpause the dates, and others can apply.',
    ],
    [
      'How do I settle on somebody?',
      'Read their reviews, then talk: in the app, by phone or over a walk with the dog. When you’re sure, ask them to confirm. The sit is agreed when they’ve said yes.',
    ],
    [
      'What does a sit cost me?',
      'Nothing on top of your membership. Sitters aren’t paid, and they don’t pay you. Pet food and the vet’s bill are yours.',
    ],
    [
      'My dates have moved. Do I start again?',
      'No. Change them in the app, and everybody who applied is asked whether they can still come.',
    ],
  ],
  'Finding a sit': [
    [
      'I’ve never done this. Will anybody choose me?',
      'Yes, though perhaps not the first three you ask. Write about the animals you’ve lived with, and begin with a weekend near home: fewer people apply for those. After one review it gets easier.',
    ],
    ['How do I hear of new sits?', 'Save your search. We’ll tell you when something new matches it.'],
    [
      'When do I get the address?',
      'Once you’re confirmed, in the Welcome Guide. If it hasn’t come a week before you travel, ask for it on the page of your sit.',
    ],
    [
      'I can’t make it after all.',
      'Tell the pet parents today, not tomorrow. If you’ve only applied, withdraw your application in the app and they’ll know.',
    ],
    [
      'The dog has eaten something. Whom do I ring?',
      'If it can’t wait, the vet in the Welcome Guide. If you aren’t sure whether it can, the Vet Advice Line, at any hour; you’ll find it under Account. Then the pet parents, even if it’s three in the morning where they are.',
    ],
  ],
  'Your membership': [
    [
      'How do I stop it renewing?',
      'Under Account, Settings, My membership. You keep everything until the last day that you’ve paid for, and you can turn it on again until then.',
    ],
    [
      'Can I find sitters and sit myself?',
      'Yes, with a combined membership. You’ll have a listing and a profile, and one inbox for both.',
    ],
    [
      'What do I get for bringing a friend?',
      'Two months of membership, and your friend gets 25% off. Your link is under Account, Refer friends.',
    ],
    [
      'How do I leave for good?',
      'Under Account, Settings, Account, Delete account & data. We’ll be sorry, and so will the cat.',
    ],
  ],
};

/**
 * Built once for all visits, which works because no answer depends on the member or the world. An
 * answer that did would have to be built inside the page's `content` function instead. Each answer
 * becomes a single paragraph, folded under its question.
 */
const answers = Object.entries(QUESTIONS).map(
  ([subject, questions]) =>
    html`<h2>${subject}</h2>${questions.map(([question, answer]) => folded(question, paragraph(answer)))}`,
);

/**
 * The title comes first and the text second. `steps` adds the number, so a title is written
 * without one.
 */
type Step = readonly [title: string, text: string];

/** A page with a photo and four steps. */
const steps = (title: string, photo: string, all: readonly [Step, Step, Step, Step]): OpenPage => {
  // The index starts at 0, hence the addition: "Introduce everybody" becomes "1. Introduce
  // everybody" and "Off you go" becomes "4. Off you go". Moving a step in the list renumbers the
  // rest. The sections are made when `steps` is called, not when the page is opened, and the
  // function returned below keeps hold of them.
  const sections = all.map(
    ([name, text], index) => html`<section><h3>${index + 1}. ${name}</h3>${paragraph(text)}</section>`,
  );
  // The photo is given without its folder and ending: `couple/1_woman_man` becomes
  // `media/couple/1_woman_man.jpg`. Only JPEG files with the ending `.jpg` can be named in this
  // way.
  return { title, content: () => html`${picture(`media/${photo}.jpg`)}${sections}${closeButton()}` };
};

/**
 * The pages stand under `openPages`, like the forum, and not under `pages`, where the forms of a
 * member's own account and listings are. The two calls of `steps` run while this object is being
 * built and give complete pages. Their type asks for exactly four steps, so leaving one out or
 * adding a fifth fails to compile.
 */
export const help: SiteSection = {
  openPages: {
    '/hc/en-gb': { title: 'Help and support', content: () => html`${answers}${closeButton()}` },
    '/how-it-works/find-a-sitter': steps('Find a sitter', 'couple/1_woman_man', [
      [
        'Introduce everybody',
        'A few photos of your home, a few lines about each pet. Mention the five o’clock bark too. Somebody out there gets up at five.',
      ],
      [
        'Add your dates',
        'Sitters can apply as soon as your listing is live. If you’ve spotted somebody you like, invite them.',
      ],
      [
        'Get to know them',
        'Read what other pet parents say, then chat, call or meet. When you’re sure, ask your sitter to confirm.',
      ],
      [
        'Off you go',
        'Leave the keys, the Welcome Guide and something nice in the fridge. Your pets stay at home, and you’ll get pictures.',
      ],
    ]),
    '/how-it-works/find-a-house-sit': steps('Find a house sit', 'coast/1_golden-dog', [
      [
        'Say who you are',
        'A photo with your face in it, the animals you’ve known, and somebody who’ll vouch for you.',
      ],
      [
        'Look around',
        'Search by place, by date or by animal. A weekend round the corner counts as much as a month abroad.',
      ],
      [
        'Apply',
        'Write about their pets first and about yourself second. If they choose you, they’ll ask you to confirm.',
      ],
      [
        'Make yourself at home',
        'You stay for free, and the pets keep their walks, their meals and their side of the sofa.',
      ],
    ]),
  },
};
