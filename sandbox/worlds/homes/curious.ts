/*
 * Plain data for sandbox homes: one home on its own and a list of homes that also carry an owner
 * and past stays. Nothing is computed here, and the import is types only, so it leaves no trace at
 * run time. The first home is typed `Home`, so adding `owner` or `stays` to its literal would be a
 * type error; the list uses `CommunityHome`, which demands both. Pets are positional rows in the
 * order of `PetRow`, where look, name, character and texts are all strings, so two swapped strings
 * would still compile. No home here sets `guide`, so none brings welcome guide texts of its own.
 */
import type { CommunityHome, Home } from './home';

/** The homes of members whose plans keep changing, and homes with only one kind of animal. */
export const pilotsCottage: Home = {
  town: 'Whitby',
  surroundings: 'beach',
  title: 'Pilot’s cottage, one patient dog',
  pets: [
    [
      'brown-dog',
      'Maybe',
      8,
      'calm independent',
      'Waits and sees',
      'Maybe watches the suitcase, not the person. She’s been let down before.',
    ],
  ],
  introduction: 'I fly for a living, so my dates move. Maybe takes it calmly.',
  home: 'Up on the cliff, with a telescope in the bedroom and blackout curtains for sleeping at odd hours.',
  area: 'The cliff path goes left to Sandsend. On the right it has gone into the sea, so don’t.',
  care: 'Maybe has a walk when the tide’s out, whenever that is; the table is on the fridge. Dinner at six. If my roster changes I’ll ring you before I ring my mother.',
};

/**
 * Each home has one pet row and one past stay, and each stay has the text of only one side: the
 * aquarium has the sitter's `feedback`, the other four the owner's `review`. A row stands for an
 * entry, not for a head count: the goldfish row covers six fish, yet `pets.length` is 1.
 * `character` may hold several keys parted by a space, as in 'calm sensitive', or just one; it's a
 * plain string, so the compiler won't catch a misspelt key. Where `carRequired` is left out it's
 * undefined rather than false. The longest title, the smallholding's, has 35 characters, one below
 * the limit.
 */
export const homesOfOneKind: readonly CommunityHome[] = [
  {
    owner: 'Maeve Tully',
    town: 'Galway',
    surroundings: 'countryside',
    title: 'Stone cottage, a pony at the gate',
    carRequired: true,
    pets: [
      [
        'horse',
        'Bramble',
        14,
        'friendly demanding',
        'Opens zips',
        'Bramble is a Connemara and can open a zip.',
      ],
    ],
    introduction: 'The postman has been taking the long way round since Bramble ate a registered letter.',
    home: 'Two rooms, a range, and a half-door so that you can lean on it and talk to a pony.',
    area: 'Stone walls and small fields as far as Oughterard. You’ll need the car for milk.',
    care: 'Hay for Bramble at seven and six, a bucket of water each time, and a look at the fence. She doesn’t need exercise, she needs an audience.',
    stays: [
      {
        sitter: 'Willa Pruitt',
        days: 9,
        review: 'I’ve a new cushion on the half-door, and Bramble has a new best friend in North Carolina.',
      },
    ],
  },
  {
    owner: 'Nils Strand',
    town: 'Bergen',
    surroundings: 'beach',
    title: 'Boathouse, a very calm aquarium',
    pets: [
      [
        'goldfish',
        'Bubbles',
        5,
        'totallyChilled',
        'Six of them',
        'If the filter goes quiet, tap it once. Just once.',
      ],
    ],
    introduction: 'Outside there’s a fjord with a great many fish in it, and inside there are six.',
    home: 'A red boathouse on poles with a bed in the gable. At high tide the light moves about on the ceiling.',
    area: 'The jetty’s yours for swimming, if you’re that sort. Shop and bus are up the steps.',
    care: 'A pinch of flakes each morning and none on Sundays. Lamp off when you go to bed. That’s the whole list.',
    stays: [
      {
        sitter: 'Yuki Tanabe',
        days: 11,
        feedback: 'After three days I knew all six apart. The last one prefers the left.',
      },
    ],
  },
  {
    owner: 'Hazel Birtle',
    town: 'York',
    surroundings: 'countryside',
    title: 'Orchard house, breakfast included',
    carRequired: true,
    pets: [
      [
        'hen',
        'Marigold',
        3,
        'confident peopleFriendly',
        'One egg, every day',
        'Marigold makes a speech afterwards. Just let her finish.',
      ],
    ],
    introduction: 'We had nine hens and a fox. Now we have Marigold, who’d had a word with the fox.',
    home: 'A long brick house with apple racks up the stairs. Your room smells of Bramleys all year.',
    area: 'Orchard, then fields, then a pub that does pies.',
    care: 'Door up at seven, corn in the afternoon, door down when she’s gone in by herself. The egg’s yours.',
    stays: [
      { sitter: 'Hanna Weiss', days: 5, review: 'Five days, five eggs, and a thank-you card to Marigold.' },
    ],
  },
  {
    owner: 'Bruna Greco',
    town: 'Lecce',
    surroundings: 'countryside',
    title: 'Smallholding with one elderly sheep',
    carRequired: true,
    pets: [
      [
        'sheep',
        'Ricotta',
        11,
        'calm sensitive',
        'Barks, in her way',
        'Ricotta comes when she’s called and would like to come into the kitchen too.',
      ],
    ],
    introduction:
      'Ricotta was the runt, so she grew up by the stove with our old dog. She still barks, in her way.',
    home: 'A plain farmhouse with a fireplace that you could park in. The bed’s made of olive wood and won’t be moved.',
    area: 'Our nearest neighbours are Renzo and his hens, ten minutes along the white road.',
    care: 'Hay at seven and six, a handful of oats if it’s cold, and a walk with her to the well and back. Ricotta sleeps in the lean-to with the radio on.',
    stays: [
      {
        sitter: 'Tui Parata',
        days: 8,
        review: 'She trimmed Ricotta’s feet while I was still looking for my glasses.',
      },
    ],
  },
  {
    owner: 'Karel Dusek',
    town: 'Prague',
    surroundings: 'countryside',
    title: 'Garden flat ruled by a rabbit',
    pets: [
      [
        'rabbit',
        'Knedlík',
        5,
        'confident demanding',
        'Round and strict',
        'Knedlík thumps at half past five. That’s dinner, not an emergency.',
      ],
    ],
    introduction: 'I pay the rent. Knedlík decides about everything else.',
    home: 'Ground floor, two rooms, and a door to a garden that has been eaten down to the height of one rabbit.',
    area: 'Out in Břevnov, beside the monastery. They brew, and you can walk home.',
    care: 'Hay, hay, and then greens at half past five. He has the garden by day, with you at home, and the kitchen at night.',
    stays: [{ sitter: 'Lena Fischer', days: 6, review: 'He’s been looking for her behind the radio.' }],
  },
];
