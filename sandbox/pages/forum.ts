/*
 * Shows a forum page whose threads are written out here as fixed texts. Each thread becomes a
 * section with its question in view and its answers folded away. The marketplace of the visit is
 * handed down to every post, which looks up its author there by full name to find a portrait.
 * Nothing is stored and no form is offered, so the page has no change handlers.
 */
import type { Marketplace } from '../marketplace/marketplace';
import { closeButton, folded, html, type Markup, note, paragraph, portrait } from './markup';
import type { SiteSection } from './site';

/**
 * Both parts are strings, so the compiler can't notice if they are swapped. The author must come
 * first, because `post` searches the members for it.
 */
type Post = readonly [author: string, text: string];

/** The first post of a thread is a question, the others are answers. Their authors are members of the world `default`. */
export const THREADS: Record<string, readonly Post[]> = {
  'Two people, one cat, three breakfasts': [
    [
      'Freya Marsh',
      'Kipper has breakfast at seven with whoever gets up first, and at eight with whoever gets up second. What do couples do who sit for a liar?',
    ],
    [
      'Sam Whitlock',
      'A clothes peg on the cupboard door. Left is hungry, right is fed. It took him until Thursday to work out what the peg was for, and then he sat under it.',
    ],
    [
      'Tobias Kern',
      'Seven o’clock means 7.00. If you feed him at 6.58 today, he will wake you at 6.56 tomorrow. By the spring you are up at midnight.',
    ],
  ],
  'What do you always ask at the handover?': [
    [
      'Carys Howell',
      'I’ve got a list of forty questions and I’m told that’s too many. Which five would you keep?',
    ],
    [
      'Rosalind Pike',
      'Where does the water turn off? Arthur asks that before he has taken off his coat. The other four can wait for the kettle.',
    ],
    [
      'Hugo Mercer',
      'What’s normal for them. How much they drink, how they sleep, what’s in the tray. If you know that on the first day you’ll notice when it changes on the fourth.',
    ],
    ['Frances Hale', 'Keep all forty, Carys. The Admiral and I enjoyed them.'],
  ],
  'Is there a gate that a goat can’t open?': [
    [
      'Theo Marchetti',
      'I have five gates and two goats. One of them opens latches with his chin. I’ve tried a chain, a carabiner and talking to him.',
    ],
    [
      'Maeve Gallagher',
      'There isn’t one. There are gates that take him longer than he’s interested. Put the clip on the far side, below the bar, where he can’t see what he’s doing.',
    ],
    ['Leopold Gruber', 'Mine don’t open the gate. They go over it, by way of my car. So be glad.'],
  ],
  'Fourteen ferns and no instructions': [
    [
      'Marcus Bell',
      'The cat came with two pages, the ferns with none. I’d like to return them in roughly the colour I found them.',
    ],
    [
      'Yuki Tanabe',
      'Put a finger into the soil. If it comes out dirty, do nothing. More ferns drown than go thirsty.',
    ],
    [
      'Beatrix Stone',
      'And keep them off the radiator, however good they look there. If one sulks, stand it in the bathroom while you have your shower.',
    ],
  ],
  'How long do you talk before you say yes?': [
    [
      'Winifred Oakes',
      'My daughter says that I should interview people. I gave the last couple a cup of tea and the keys.',
    ],
    [
      'Mabel Thornton',
      'I prefer the telephone. Ten minutes of a voice tell me more than a page, and I hope that mine does the same for them.',
    ],
    [
      'Morag Blair',
      'Until I’ve heard them laugh. After that it’s up to Tattie. She leans on the ones she likes.',
    ],
  ],
};

/**
 * Ties a post to a member by name alone. The name has to equal the first name, one space and the
 * last name, with the same capitals. If a member is renamed, or the world has no such member, the
 * post still appears with its name and text and merely loses the portrait.
 */
const post = ({ members }: Marketplace, [name, text]: Post): Markup => {
  // If two members share a name, the first one in the list lends the portrait.
  const author = members.all().find(({ settings }) => `${settings.firstName} ${settings.lastName}` === name);
  // The name shown is the one in the post, not the member's, so it doesn't depend on the search.
  // The photo is tested as well, since a member may be found who has none.
  return html`<div class="byline">${author?.photo && portrait(author.photo.publicId)}<strong>${name}</strong></div>${paragraph(text)}`;
};

/**
 * Runs for every view of the page, because the portraits depend on the marketplace that is passed
 * in. The threads appear in the order in which they are written above.
 */
const threads = (marketplace: Marketplace) =>
  Object.entries(THREADS).map(([title, [question, ...answers]]) => {
    // The question has already been taken off, so the goat thread with its three posts gives two
    // replies and the label "2 answers". The label is always plural, which suits the threads
    // above, as each has at least two answers.
    const replies = answers.map((answer) => post(marketplace, answer));
    // The type allows a thread without posts. `question` would then be undefined, and the test
    // keeps `post` from taking it apart.
    return html`<section><h3>${title}</h3>${question && post(marketplace, question)}${folded(`${answers.length} answers`, replies)}</section>`;
  });

export const forum: SiteSection = {
  openPages: {
    '/community/': {
      title: 'Community forum',
      // Only the marketplace is taken from the visit; who is looking makes no difference to the
      // page.
      content: ({ marketplace }) =>
        html`${note('Members ask, members answer.')}${threads(marketplace)}${closeButton()}`,
    },
  },
};
