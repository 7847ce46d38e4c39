/*
 * Holds the texts of conversations, applications and invitations as constant data, with no dates
 * worked out here. A Line names the side that speaks before the text, and the order of an array is
 * the order of the talk. Where timing matters, lines are grouped under a number of days ago:
 * Olivia's talk with Sam runs from 43 days down to 1.5, oldest first, while the strangers' talks
 * run from 9 up to 110, newest first. The other texts are looked up by key or position, so whoever
 * uses them supplies the dates and, for single strings, the sender.
 */
import type { Side } from '../marketplace/records';

/** The conversations of the members that people sign in as. */

export type Line = readonly [by: Side, text: string];

/** Olivia and Sam. They have more messages than a conversation loads at once. */
export const OLIVIA_AND_SAM: readonly (readonly [daysAgo: number, lines: readonly Line[]])[] = [
  [
    43,
    [
      ['owner', 'Hello you two! Three more sleeps. Shall I leave the key in the usual place?'],
      ['sitter', 'Under the pot that isn’t the obvious pot. Yes please.'],
      ['owner', 'The trains are a mess that day, by the way. Allow an extra hour.'],
      ['sitter', 'We’ll take the van then. I’ve got a chair to deliver in Larkhall anyway.'],
    ],
  ],
  [
    39,
    [
      ['sitter', 'All settled in. Biscuit has carried Nell’s left slipper into three different rooms.'],
      ['owner', 'He’s showing it the house.'],
      ['owner', 'And Mabel?'],
      ['sitter', 'On the wardrobe. We have been seen.'],
    ],
  ],
  [
    38,
    [
      ['owner', 'Landed, slept, found the sea. How was the night?'],
      ['sitter', 'Quiet. He snores on the out breath and Nell on the in, so there’s a sort of tide.'],
      ['owner', 'I’m reading that to my sister.'],
      ['sitter', 'Please don’t, Nell’s standing behind me'],
    ],
  ],
  [
    37,
    [
      [
        'sitter',
        'Small thing: the tap in the downstairs loo was dripping, so I’ve put in a new washer. 40p.',
      ],
      ['owner', 'It has dripped since we bought the house!! I owe you a fortune. And 40p.'],
    ],
  ],
  [
    36,
    [
      ['owner', 'It’s raining here. Send dog.'],
      ['sitter', 'One dog. He found a stick on the towpath that was longer than the towpath.'],
      ['owner', 'Did he get it home?'],
      ['sitter', 'As far as the second bridge. There was a cyclist. Words were said.'],
      ['owner', 'Oh no. By whom?'],
      ['sitter', 'Mostly by Nell.'],
    ],
  ],
  [
    34,
    [
      [
        'sitter',
        'MABEL CAME DOWN. She sat on Nell’s notes for an hour and there is now no article about rhubarb.',
      ],
      ['owner', 'That’s practically a hug. She did it to me once, in 2022.'],
      ['sitter', 'Nell says that she’d rather have the rhubarb'],
    ],
  ],
  [
    32,
    [
      ['owner', 'Home tomorrow, about four. Don’t clean!'],
      ['sitter', 'We’ve cleaned.'],
      ['owner', 'I knew it.'],
      [
        'sitter',
        'Soup’s on the stove and bread’s in the blue tin. The recipe is under the tin, because you’ll ask.',
      ],
    ],
  ],
  [
    30,
    [
      ['owner', 'I was about to ask! Thank you, thank you both. He’s been looking for you behind the sofa.'],
      ['sitter', 'Tell him we’re looking for a slipper.'],
      ['owner', 'Left one?'],
      ['owner', 'Found it. In his bed, with a wooden spoon. I’ll post them.'],
      ['sitter', 'Keep the slipper. We would like the spoon.'],
    ],
  ],
  [
    12,
    [
      ['owner', 'Vet today, only his jabs. He cried in the waiting room and then he licked her face.'],
      ['sitter', 'That’s Sam at the dentist. (Nell here)'],
    ],
  ],
  [
    1.5,
    [
      [
        'sitter',
        'Greetings from Keswick! The collie here is twelve, and rounds us up if we stand about too long.',
      ],
      [
        'owner',
        'Biscuit has been told and isn’t impressed. I’ve put new dates in the calendar, have a look when you’re off the hill.',
      ],
    ],
  ],
];

/** Sitters who have written to Olivia without applying. */
export const STRANGERS_TO_OLIVIA: readonly (readonly [
  name: string,
  daysAgo: number,
  lines: readonly Line[],
])[] = [
  [
    'Kofi Asante',
    9,
    [
      [
        'sitter',
        'Hi Olivia, I deliver in Bath on Tuesdays and I think that I’ve met your dog. Spaniel, tennis ball, no brakes?',
      ],
      ['owner', 'That’s him! I’m so sorry.'],
      ['sitter', 'No harm done. If you ever need somebody who runs, I’m only in Bristol.'],
    ],
  ],
  [
    'Mabel Thornton',
    16,
    [
      [
        'sitter',
        'Dear Olivia, I see that your cat and I share a name. I should like to meet her, should you be going away next year. I am told that I’m a little aloof as well.',
      ],
    ],
  ],
  [
    'Georgia Watts',
    24,
    [
      [
        'sitter',
        'Hi! We’re bringing our daughter over to see her great-gran in Frome. We can’t say when yet, but would a six-year-old be all right with Biscuit?',
      ],
      ['owner', 'He’d think that it was his birthday. Write as soon as you know!'],
    ],
  ],
  [
    'Tessa Wren',
    33,
    [
      [
        'sitter',
        'Hello Olivia, no dates from me, only a question. Your kitchen curtains: is that a William Morris? I’m trying to match one.',
      ],
      ['owner', 'It’s my mother-in-law’s old tablecloth. Don’t tell anybody.'],
    ],
  ],
  [
    'Jasper Nolan',
    41,
    [
      [
        'sitter',
        'Hello from Dublin. I’m telling stories at a school in Bath some time next term. Does Biscuit take visitors?',
      ],
    ],
  ],
  [
    'Lorenzo Gatti',
    55,
    [
      [
        'sitter',
        'Ciao Olivia! Mia has found your page again, that’s the fourth time. Do you ever go away when our restaurant’s shut?',
      ],
      ['owner', 'Not this time, but I’m tempted to change it just for the cooking.'],
    ],
  ],
  [
    'Stellan Berg',
    68,
    [
      [
        'sitter',
        'Good day. I saw that you’re looking for somebody when I’m already promised to a houseboat. Another time, I hope. Regards to the spaniel.',
      ],
    ],
  ],
  [
    'Paloma Rivas',
    83,
    [
      [
        'sitter',
        'Dear Olivia, your dates were gone before I’d finished reading about Mabel! I’ve saved your home, so I’ll be quicker next time.',
      ],
      ['owner', 'Thank you, Paloma. She would like you, I think, from a distance.'],
    ],
  ],
  [
    'Bjarne Holt',
    97,
    [
      [
        'sitter',
        'Dear Olivia, Liv and I walked down your street on Sunday and admired the fanlight over number 7. We didn’t ring. A dog saw us.',
      ],
    ],
  ],
  [
    'Ingrid Solberg',
    110,
    [
      ['sitter', 'Hello Olivia. Before we apply anywhere we like to ask: what is Biscuit afraid of?'],
      ['owner', 'Umbrellas, and being left out.'],
    ],
  ],
];

/** The first messages of applicants to Olivia, and her own messages to them. */
export const TO_OLIVIA = {
  samAgain:
    'Biscuit again? Yes, please! We’re back from Portugal by then, and Nell has an article to make up for.',
  hugo: 'Me again, Olivia. I’d forgotten that I have these days off, and they wouldn’t cost anybody a night shift. Does Biscuit mind seeing me twice?',
  poppy:
    'Hello Olivia! We had three spaniels at home, one after the other, and I haven’t got over any of them. I’d write in the mornings and be on that towpath by two.',
  marcus:
    'Dear Olivia, I’m writing chiefly on account of Mabel, since I know more about cats than dogs. If Biscuit could bear a beginner, I should do my best.',
  beatrixInvited:
    'Hello Beatrix and Olive! I can’t wait that long, and neither can the garden. Would you like to meet it sooner, and Biscuit, and with luck Mabel?',
  ravi: 'Hi Olivia, I know that somebody was quicker, but in case it falls through: I’m free, I work from home, and I’ve told my team that there might be a spaniel.',
  norasFirst:
    'Hello Olivia! Two illustrators would like to draw your dog. He may keep the drawings, or eat them. We’re free for the whole time.',
  clarasFirst:
    'Dear Olivia, I can finish a long translation in your kitchen and let Biscuit out at the end of each chapter. They’re short chapters.',
  hannasFirst:
    'Hello Olivia, we’ve never been to Bath and Jonas wants to hear the organ in the Abbey. We’d take turns, so that Biscuit and Mabel always have one of us.',
  samsFirst:
    'Hello Olivia, we’re just over in Bristol and could come by on any evening to be inspected by Biscuit. Sam mends things, Nell cooks, and neither of us minds a wet dog.',
  forPausedDates: {
    'Nora Lindqvist':
      'Hello again! Emil has kept a page free for Biscuit ever since. Could we have those two weeks?',
    'Hugo Mercer':
      'Hi Olivia, I’m five minutes down the hill and I think that Biscuit’s one of ours at the practice. Long ears, cries in the waiting room? I’d love to see him somewhere nicer.',
    'Ravi Menon':
      'Hi Olivia! Trying my luck early this time. Same me, same laptop, and I’ve since learnt to throw properly.',
    'Clara Duval':
      'Dear Olivia, I still have a hair of Mabel’s in my dictionary, at “disdain”. May I come back?',
    'Beatrix Stone':
      'Hello Olivia! We’ve looked at your garden for so long that Olive has made us tea twice. Two weeks would be enough to prune it, and to walk Biscuit round what’s left.',
  },
} as const;

/**
 * Unlike the talk between Olivia and Sam, these lines carry no days, so the code that adds them
 * has to choose when they were written. The order still matters, because each line answers the one
 * before. The last word is the sitter's request for the welcome guide, which leaves the
 * conversation with an open question to the owner. A line added after it would change that state,
 * and an owner's line that sends the guide would only fit a sit whose guide has been shared.
 */
export const OLIVIA_AND_HANNA: readonly Line[] = [
  ['sitter', 'We are already looking forward to Biscuit. Does he travel by train?'],
  ['owner', 'He loves it! He sits by the window and judges the cows.'],
  ['sitter', 'Perfect. Could you send us the welcome guide when you have a moment?'],
];

/** Sam and Nell with the owners of their current, past and wished sits. */
export const SAMS_HOSTS = {
  whitby: [
    ['owner', 'The door SHUTS. I keep going back to shut it.'],
    ['sitter', 'It only wanted a millimetre off. How’s Kipper?'],
    ['owner', 'On a diet, thanks to somebody’s mackerel.'],
  ],
  keswick: [
    ['sitter', 'We’re in! Fire lit, dog fed, cat out. Should the cat be out?'],
    ['owner', 'Till it rains. So she’ll be in by about now.'],
    ['sitter', 'She’s in.'],
  ],
  tavira: [
    ['owner', 'The guide is ready for you. Sardinha has walked over it and approves.'],
    ['sitter', 'Wonderful! Is the roof terrace safe for her?'],
    ['owner', 'She is the only one of us who never fell off it.'],
  ],
  florence: [['owner', 'We would love to have you. Please confirm when you can!']],
} as const satisfies Record<string, readonly Line[]>;

/**
 * The keys keswick, tavira and florence match those of SAMS_HOSTS, so an application and the later
 * talk with the same owner can be found by one key. Whitby has a talk but no application text
 * here. The key annecyInvites breaks the pattern: its text is written by an owner to Sam and Nell,
 * so it must be sent from the owner's side. It also says that they are coming to Ines in Tavira,
 * and so makes sense only beside a Tavira sit that still lies ahead. With "as const", a misspelt
 * key is a compile error.
 */
export const SAMS_APPLICATIONS = {
  keswick:
    'Hello Imogen, we’d like a few days of weather and a dog who doesn’t mind it. We’ll bring boots, and Sam can split logs all day.',
  tavira:
    'Olá Ines! We’ve wanted to see Tavira for years, and Sol sounds like our kind of walker. Is it all right if Nell asks the fishmonger a great many questions?',
  florence:
    'Dear Ottavia, Nell would write about your olives and Sam would mend whatever wobbles. We’d walk round in circles with Dante for as long as he likes.',
  annecyInvites:
    'Hello Sam and Nell! Ines in Tavira is a friend of ours and says that you’re coming to her. Would you like to see some mountains afterwards? Neige could do with somebody who walks.',
} as const;

/** Carmen has been to Theo’s so often that they keep it short. */
export const CARMENS_APPLICATIONS = {
  firstTime:
    'Hello Theo! I grew up with goats and I’m not afraid of a gate. Could I look after Aldo, Bice and Limone for you? I’d bring a guitar and keep it away from them.',
  now: 'Theo, I’ve a free week and I miss being outwitted. May I come?',
  townHouse: 'I’ve never met Puccini. I could go straight on to Florence, if you have nobody.',
  nextTime: 'My pupils have exams. I don’t. Shall I take these?',
  later: 'These too, if they’re still free? I’ll practise counting gates.',
  afterThat: 'And here I’d bring my sister, if you don’t mind two guitars.',
  confirmed: 'I’ve moved a concert for this one. Don’t tell them that it was for goats.',
  moved: 'Could I have these as well, or am I being greedy?',
  declined: 'Last one, I promise. Is the villa free here?',
  cancelled: 'I take it back, that wasn’t the last one.',
  invited:
    'Carmen, the lemons want picking and Bice has opened a gate by herself. Would you come? I haven’t told anybody else about these dates.',
  invitedInVain: 'And would you have time here? Aldo asks, by standing on my foot.',
} as const;

/** Dorothy and Wilf, whose plans keep changing. */
export const WILFS_APPLICATIONS = [
  'Hello Dorothy, I’m in Whitby for the ghost walks as it is, and Maybe looks as if she’d keep the back of the group together.',
  'I can do these as well, if your roster holds.',
  'Third time lucky? I’ve asked for the days off, in pencil.',
  'I’m free here. I’ve written it in ink this time.',
  'Shall I put my name down for this week too?',
  'One more, before the season starts. Tell Maybe that I mean it.',
  'Wilf, I’ve got Oslo and back. Would you have Maybe for me?',
  'Are you about? They’ve given me a week in Lisbon and I’m not complaining.',
] as const;

/**
 * Carmen is a combined member, so she needs texts for both roles: CARMENS_APPLICATIONS has her as
 * a sitter, and here she is the owner who receives them. The first three are applications to look
 * after Paco. The feedback is of another kind, written by a sitter after a stay, so it belongs to
 * a sit that is over. It picks up odette's promise to have Paco up before four, and with another
 * sitter's name on it the two texts would no longer fit together.
 */
export const TO_CARMEN = {
  lorenzo:
    'Ciao Carmen! We’d bring our own knives and walk Paco up to the chapel every evening. Is it true that the tapas come free?',
  odette:
    'Hello Carmen. I’ve done all the Sierra Nevada but never stayed in Granada. I’d get Paco up before four, I’m afraid.',
  ignacio:
    'Hola Carmen, I’m ashore for six weeks, and I sleep as late as Paco does. Could I have your patio to write in?',
  feedback: 'Paco got up at four, looked at the view with me, and lay down again. I’ve never worked so well.',
} as const;
