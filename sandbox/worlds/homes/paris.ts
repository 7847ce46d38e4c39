/*
 * Supplies a fixed list of Paris homes as plain data, with no functions and no work at load time
 * beyond building the array. Each entry joins an owner's listing (pets, introduction, house, area
 * and care notes) to the past stays there, so a home and its history travel together. The town is
 * the same throughout, and the quarter tells the entries apart. Sitters are plain name strings
 * that recur across homes, so a renamed sitter has to be changed in each stay that mentions them.
 * The type import is erased on compilation, leaving this data with no runtime dependency on the
 * home module.
 */
import type { CommunityHome } from './home';

/**
 * Pets are tuples, so position carries the meaning: 'grey-cat', 'Colette', 11, 'aloof calm', then
 * a short line and a longer note. Swapping the last two still compiles if both are plain strings.
 * The fourth slot packs several traits into one string, separated by spaces, and a seventh slot
 * may hold extra details, as with Tiret's healthInformation. A flag left out reads as undefined,
 * not false, and a stay may omit feedback. Prose repeats the data: nine days goes with “By the
 * ninth”, so edit both together. The readonly array type blocks push and reassigning elements at
 * compile time, but doesn't freeze anything at runtime.
 */
export const paris: readonly CommunityHome[] = [
  {
    owner: 'Camille Laurent',
    town: 'Paris',
    quarter: 'Saint-Germain',
    surroundings: 'city',
    title: 'Left-bank flat, a dignified cat',
    pets: [
      [
        'grey-cat',
        'Colette',
        11,
        'aloof calm',
        'Not before noon',
        'Colette does not like to be picked up. She will sit near you, and that is a compliment.',
      ],
    ],
    introduction:
      'Colette and I have lived here since she was a kitten and I had brown hair. She receives visitors from noon, not before.',
    home: 'Parquet that creaks, a blue kitchen and a bedroom over the courtyard, where all you hear is somebody’s piano.',
    area: 'The bakery downstairs opens at seven. The Luxembourg is six minutes away, with chairs if you come early.',
    care: 'A quarter of a tin for Colette at eight and again at seven, and fresh water in the bowl with the crack (she won’t use the other). Brush her when she asks.',
    stays: [
      {
        sitter: 'Clara Duval',
        days: 9,
        review:
          'Clara speaks French to Colette, and now I am corrected when I speak it badly. Everything was in its place, even the cat.',
        feedback: 'By the fourth evening she sat on my dictionary. By the ninth she let me turn the pages.',
      },
      {
        sitter: 'Amara Diallo',
        days: 5,
        review: 'The neighbours asked who had been singing, and whether she would be back.',
      },
    ],
  },
  {
    owner: 'Etienne Marchal',
    town: 'Paris',
    quarter: 'Montmartre',
    surroundings: 'city',
    title: 'Montmartre flat, one ginger tom',
    familyFriendly: false,
    pets: [
      [
        'ginger-cat',
        'Clafoutis',
        3,
        'playful demanding',
        'Drinks at the tap',
        'Clafoutis drinks from the bathroom tap. A thin trickle will do, and he’ll let you know when.',
      ],
    ],
    introduction:
      'Ninety-six steps from the street, and I count them every day with the shopping. The view begins at step eighty.',
    home: 'Two rooms under a zinc roof. The bed is in the alcove, the bath is in the kitchen, and no, you don’t get used to it.',
    area: 'Go down the north side of the hill, where people actually live. Rue Ramey has the good cheese.',
    care: 'Clafoutis eats little and often: four small meals from the jar, which has lines on it. Throw the cork for him before bed or he’ll throw it for himself at three.',
    stays: [
      {
        sitter: 'Julien Carrel',
        days: 6,
        review:
          'Manon and Julien left a tarte in the oven, still warm, timed to my train. Clafoutis looked rounder. I ask no questions.',
        feedback: 'The cork game is real, and it is at three. We’d do it all again, even the stairs.',
      },
    ],
  },
  {
    owner: 'Solène Aubry',
    town: 'Paris',
    quarter: 'Saint-Martin',
    surroundings: 'city',
    title: 'Canal-side loft with a whippet',
    pets: [
      [
        'grey-greyhound',
        'Zephyr',
        2,
        'sensitive playful',
        'Fast, then flat out',
        'Zephyr shivers when he’s excited, not only when he is cold. Jumper on the hook for both.',
      ],
    ],
    introduction:
      'I make theatre costumes, so expect a few headless people in the corner. Zephyr growled at them for a week and now sleeps at their feet.',
    home: 'One big room in an old print works, with the bed on a platform. Radiators that knock in the morning, as if to wake you.',
    area: 'Canal Saint-Martin is at the end of the yard. Watch the locks with a coffee, like everybody else.',
    care: 'Along the canal before breakfast, a proper run at the Buttes-Chaumont in the afternoon, and once round the block at ten. Zephyr eats after the run, never before.',
    stays: [
      {
        sitter: 'Julien Carrel',
        days: 4,
        review:
          'I had a premiere in Lyon and didn’t think of home once, which is the best I can say of anybody.',
        feedback:
          'We met a dog who is scared of pigeons and adores tailors’ dummies. Happy days by the canal.',
      },
    ],
  },
  {
    owner: 'Yasmine Benali',
    town: 'Paris',
    quarter: 'Belleville',
    surroundings: 'city',
    title: 'Belleville flat, a parrot who chats',
    pets: [
      [
        'parrot',
        'Monsieur',
        19,
        'demanding confident',
        'Answers the phone',
        'Monsieur does my ringtone, the microwave and my mother. After a day you can tell which is which.',
      ],
    ],
    introduction:
      'Monsieur came with the flat, or the flat with him, we never quite settled it. He speaks French, some Arabic and fluent doorbell.',
    home: 'A light corner flat on the fifth floor, with a lift for one and a half people. You sleep in the room without the parrot.',
    area: 'The top of the park has the whole city in front of it, and hardly anybody knows. Tuesday and Friday are market days.',
    care: 'Uncover Monsieur at eight, cover him at nine in the evening and say good night, or he says it for you until you do. Pellets, fruit, no avocado ever. An hour out of the cage with the windows shut.',
    stays: [
      {
        sitter: 'Amara Diallo',
        days: 12,
        review:
          'He has learnt the first line of “Summertime”. Only the first line. We are having him taught the rest by inviting Amara again.',
        feedback: 'Our duet needs work but the audience was kind. I loved every loud minute.',
      },
    ],
  },
  {
    owner: 'Gaspard Lenoir',
    town: 'Paris',
    quarter: 'Marais',
    surroundings: 'city',
    title: 'Marais courtyard and a dachshund',
    carRequired: false,
    pets: [
      [
        'brown-dachshund',
        'Saucisson',
        5,
        'confident lovable',
        'Short, with views',
        'Lift Saucisson up the stairs, back and chest together. His back is long and we want to keep it that way.',
      ],
    ],
    introduction:
      'An old flat around an old courtyard with a young dog by comparison. The concierge, Madame Pires, has a key and a biscuit tin.',
    home: 'Two bedrooms on the first floor. Yours has the window seat, and the shelves of detective novels are in three languages.',
    area: 'Place des Vosges before nine is a pleasure, and after eleven it isn’t. Falafel street is round the corner.',
    care: 'Saucisson goes out four times, never far. He eats at eight and six from the flat dish. He may not jump off the sofa, whatever he tells you, so please use the ramp.',
    stays: [
      {
        sitter: 'Clara Duval',
        days: 7,
        review:
          'Madame Pires, who approves of nobody, has asked for Clara’s address. The dog was slim, brushed and pleased with himself.',
        feedback: 'I carried him up and down those stairs forty-two times and would gladly carry him again.',
      },
    ],
  },
  {
    owner: 'Delphine Roux',
    town: 'Paris',
    quarter: 'Vincennes',
    surroundings: 'city',
    title: 'Garden house with rabbits, Vincennes',
    pets: [
      [
        'rabbit',
        'Pompon',
        3,
        'friendly calm',
        'Soft nose, no fuss',
        'Pompon is the white one and does not dig.',
      ],
      [
        'rabbit',
        'Bandit',
        3,
        'excited independent',
        'Digs. A lot',
        'Check along the fence for new tunnels. Bandit is always working on something.',
      ],
    ],
    introduction:
      'The last street before the woods, with a garden the size of a tablecloth that the rabbits believe is theirs.',
    home: 'A narrow house on three floors, with children’s drawings up the stairs. You have the first floor to yourself.',
    area: 'The Bois de Vincennes has boats, a zoo and room to breathe. Line 1 takes you to the Louvre in twenty minutes.',
    care: 'Pompon and Bandit come out at eight and must be in by dark. Hay always, greens twice a day, a slice of apple on Sundays. Count to two before you lock the hutch.',
    stays: [
      {
        sitter: 'Clara Duval',
        days: 5,
        review:
          'She found Bandit’s new tunnel on the first day and filled it in every day after. We admire them both.',
        feedback: 'I have never been outwitted so often by anybody so small.',
      },
    ],
  },
  {
    owner: 'Octave Perrin',
    town: 'Paris',
    quarter: 'Quartier Latin',
    surroundings: 'city',
    title: 'Flat above a bookshop, two cats',
    familyFriendly: false,
    pets: [
      [
        'black-cat',
        'Virgule',
        6,
        'independent lovable',
        'Sits on your page',
        'Virgule has a bald patch on one ear. It’s old and it’s nothing.',
      ],
      [
        'white-cat',
        'Tiret',
        6,
        'worried sensitive',
        'Under the bed',
        'Leave Tiret under the bed and read aloud. She can’t resist it.',
        {
          healthInformation:
            'A tablet a day for her nerves since the scaffolding. It’s smaller than it sounds.',
        },
      ],
    ],
    introduction:
      'I sell second-hand books downstairs and fail to sell the best ones, which live upstairs with me. Virgule is a comma and Tiret is a dash; you’ll see why.',
    home: 'Three small rooms and perhaps four thousand books. There is a bed under there, quite a good one.',
    area: 'The rue Mouffetard is next door. Buy fruit from the woman in the green hat and not from her brother.',
    care: 'Separate bowls, separate rooms, same time: half past seven and half past six. Tiret takes her tablet in a bit of butter. Turn the shop sign round if you happen to pass it.',
    stays: [
      {
        sitter: 'Julien Carrel',
        days: 8,
        review:
          'Tiret, who has hidden from my own sister for six years, was sitting on Manon when I came in.',
        feedback: 'We read her half of “Germinal”. It isn’t a cheerful book but she seemed to enjoy it.',
      },
    ],
  },
];
