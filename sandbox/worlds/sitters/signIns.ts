import type { SitterWords } from './sitter';

/** The sitters that people sign in as, and a few others. */
export const signInSitters = {
  sam: {
    age: 36,
    partner: { firstName: 'Nell', age: 35, occupation: 'Food writer' },
    town: 'Bristol',
    occupation: 'Furniture maker',
    verificationLevel: 'standard',
    animals: ['dog', 'cat', 'small pet', 'reptile'],
    title: 'Steady hands, soft voice, pockets full of treats',
    introduction:
      'Hello, we are Sam and Nell. Sam builds chairs, Nell writes about food, and between us we have looked after eleven dogs, nineteen cats and a tortoise with strong feelings about lettuce.',
    motivation:
      'Our flat is above the workshop, with sawdust in the butter and no room for a dog. So we go where the dogs are. We also sleep better near somebody who snores.',
    experience:
      'Nell grew up on a farm outside Hereford and has given more worming tablets than she’d care to count. Sam came to it late, by way of a stray called Dowel, who lived under the lathe for thirteen years and taught us about old age.',
    countries: ['Portugal', 'Italy'],
    references: [
      [
        'Gwen',
        'character',
        'They’ve been my neighbours for eight years. They took in my post, then my cat, then me when the boiler went.',
      ],
      [
        'Mr Tolland',
        'landlord',
        'The workshop’s swept, the rent’s on time, and I’ve got the best chair in Bedminster.',
      ],
    ],
  },
  carmen: {
    age: 42,
    town: 'Granada',
    occupation: 'Guitar teacher',
    verificationLevel: 'enhanced',
    animals: ['dog', 'cat', 'bird', 'farm animal'],
    title: 'A home of my own and a weakness for other people’s dogs',
    introduction:
      'I know both sides of the door: I look for sitters and I love to sit. My Paco stays with my mother when I’m away, and comes back fatter.',
    motivation:
      'I teach in term time and by the end of it I’ve heard “Romance” four hundred times. Then I need the sea and an animal that doesn’t play.',
    experience:
      'Podencos all my life, and my grandparents’ goats in the Alpujarra every summer until I was eighteen. I can still milk, if anybody asks.',
    countries: ['Italy'],
    references: [
      [
        'Encarna',
        'employment',
        'Carmen has taught at the conservatory for fifteen years. She tunes thirty guitars before the children come in.',
      ],
    ],
  },
  ezra: {
    age: 48,
    town: 'Bergen',
    occupation: 'Lighthouse guide',
    verificationLevel: 'basic',
    animals: ['dog', 'cat'],
    title: 'Good with stairs, cats and fog',
    introduction: 'I take visitors up 112 steps and down again, so your top-floor flat is no trouble.',
    motivation: 'The lighthouse shuts for part of the year and I’m not a man for shutting.',
    experience: 'The keeper’s cats, three generations of them, and a rescued setter who was afraid of gulls.',
    countries: ['Norway', 'United Kingdom'],
    references: [],
  },
  elena: {
    age: 39,
    town: 'Lecce',
    occupation: 'Physics teacher',
    verificationLevel: 'standard',
    animals: ['dog', 'cat'],
    title: 'Two children, one dog, and room for yours',
    introduction: 'I explain gravity to teenagers, so a cat pushing a glass off a table is a colleague.',
    motivation: 'We’d swap our sun for your rain at any time in July.',
    experience:
      'Otto at home, and before him a cat who lived to see three governments. It wasn’t so long, this is Italy.',
    countries: ['Norway', 'Ireland'],
    references: [],
  },
  pavel: {
    age: 33,
    town: 'Prague',
    occupation: 'Tram driver',
    verificationLevel: 'basic',
    animals: ['dog'],
    title: 'Always on the line, never late',
    introduction: 'I drive the 22. Dogs ride free, and I know most of them.',
    motivation: '',
    experience: '',
    countries: [],
    references: [],
  },
  priya: {
    age: 31,
    town: 'London',
    occupation: 'Optician',
    verificationLevel: 'basic',
    animals: ['cat'],
    title: 'I’ll keep an eye on things',
    introduction: 'Half a profile so far, sorry! I’m writing the rest on the train.',
    motivation: '',
    experience: '',
    countries: [],
    references: [],
  },
  stella: {
    age: 45,
    town: 'Oxford',
    occupation: 'Works for the marketplace',
    verificationLevel: 'enhanced',
    animals: ['dog', 'cat', 'poultry'],
    title: 'I work here, and I sit too',
    introduction: 'By day I answer members’ questions. On my own holidays I find out what they meant.',
    motivation: 'You can’t explain a welcome guide until you’ve looked for a stopcock in the dark with one.',
    experience:
      'Inkwell, my Labrador, and nine sits before I ever worked here. I once drove forty miles for the right hen food.',
    countries: ['United Kingdom', 'France'],
    references: [],
  },
  wilf: {
    age: 44,
    town: 'York',
    occupation: 'Tour guide',
    verificationLevel: 'standard',
    animals: ['dog'],
    title: 'Flexible, within reason',
    introduction:
      'I walk backwards in front of people for a living, so I’m used to plans changing behind my back.',
    motivation: 'After a week of “and on your left” it’s a pleasure to follow a dog who decides where we go.',
    experience:
      'My mother’s collies, one of whom could count to four. These days I borrow the pub’s lurcher on my days off.',
    countries: ['United Kingdom'],
    references: [
      [
        'Dot',
        'employment',
        'He’s led our ghost walk for nine years and has only lost one group, who’d gone for chips.',
      ],
    ],
  },
  percy: {
    age: 65,
    town: 'Mostar',
    occupation: 'Retired teacher',
    verificationLevel: 'basic',
    animals: ['cat', 'fish'],
    title: 'Learning fast',
    introduction: 'Fish &amp; cats.',
    motivation: 'My grandson signed me up. He says that I need to get out.',
    experience: 'Not a great deal yet, I’ll be honest. One cat, long ago, and she trained me.',
    countries: [],
    references: [],
  },
  quincy: {
    age: 28,
    town: 'Rosario',
    occupation: 'Barber',
    verificationLevel: 'basic',
    animals: ['cat', 'dog'],
    title: 'Better every time',
    introduction:
      'Just ask the cat. I’m from Rosario, I’m twenty-eight, and I’ve learnt something at every house: where the stopcock is, for one, and that you never move a chair.',
    motivation: 'I cut hair and hear about everybody’s holidays. This is how I get one.',
    experience:
      'The shop cat, Tijera, has been my responsibility since I was an apprentice. She doesn’t like the dryer and neither do I.',
    countries: ['Argentina'],
    references: [
      ['Nilda', 'employment', 'He opens the shop at eight and sweeps it at eight, both of them, every day.'],
    ],
  },
} satisfies Record<string, SitterWords>;
