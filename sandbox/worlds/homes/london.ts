/*
 * Holds the London homes as plain literal data, with nothing computed or fetched. Each record
 * joins a few short facts about the place, a list of pets, four longer texts for the sitter and a
 * list of past stays. The array's type annotation makes the compiler check each record where it is
 * written, so a mistyped field shows up here and not where the list is read. The same facts often
 * appear both as values and inside the prose, and no code keeps the two in step, so an edit to one
 * usually means reading the rest of the record.
 */
import type { CommunityHome } from './home';

/**
 * Pets are positional tuples: kind, name, age, temperament, short caption, longer note, then an
 * optional object for health. Keep the order, since caption and note are both strings and a swap
 * would still look plausible. Temperament is one string of words parted by single spaces, so
 * 'happy peopleFriendly petFriendly' holds three and a two-word trait stays in camel case. Stays
 * may omit review or feedback: the second Haggerston stay has no feedback, the second Hampstead
 * one no review. Flags such as wifiAvailable appear just on some records; left out, they read as
 * undefined, which differs from an explicit false.
 */
export const london: readonly CommunityHome[] = [
  {
    owner: 'Ada Finch',
    town: 'London',
    quarter: 'Haggerston',
    surroundings: 'city',
    title: 'Canal-side house, two clever cats',
    pets: [
      [
        'grey-cat',
        'Pixel',
        4,
        'independent playful',
        'Opens the fridge',
        'The fridge has a child lock. It is there for Pixel.',
      ],
      [
        'black-cat',
        'Byte',
        4,
        'calm lovable',
        'Likes a laptop',
        'Byte is deaf in one ear and startles if you come up from the left.',
        { healthInformation: 'Half deaf, fully well, and up to date with every jab.' },
      ],
    ],
    introduction:
      'We live on a quiet stretch of the canal, ten minutes from everything. The cats are brother and sister and work as a team.',
    home: 'Three narrow floors with a big kitchen at the bottom, where you will probably spend the whole time. Your room is the one over the water; it gets the morning light.',
    area: 'The towpath goes to Victoria Park one way and King’s Cross the other. Mind the bicycles.',
    care: 'Pixel and Byte have breakfast when you get up and supper at six. One tray, scooped every day. Please keep the canal-side windows on the latch.',
    stays: [
      {
        sitter: 'Marcus Bell',
        days: 8,
        review:
          'Marcus sent us a recording of Byte purring along to Schubert. The cats were relaxed, the post was in a neat pile and he had even oiled the back gate.',
        feedback:
          'Pixel had my sandwich out of its box within the hour. I have never been robbed so politely.',
      },
      {
        sitter: 'Amara Diallo',
        days: 4,
        review: 'Only a long weekend, but Pixel sat in the hall for a day after Amara had gone.',
      },
    ],
  },
  {
    owner: 'Leila Marchant',
    town: 'London',
    quarter: 'Peckham',
    surroundings: 'city',
    title: 'Peckham terrace with a noisy beagle',
    pets: [
      [
        'brown-dog',
        'Trumpet',
        3,
        'excited friendly',
        'Sings in the street',
        'Never let Trumpet off the lead near a picnic. We have apologised to half of Peckham Rye.',
      ],
    ],
    introduction:
      'I’m a nurse on odd shifts and go to see my mum in Leeds whenever they line up. Trumpet can’t come, he and her cat have history.',
    home: 'A two-up two-down with a yard. The spare room is small but the bed is a proper one, and there is a desk on the landing.',
    area: 'The Rye is at the end of the road, Rye Lane has everything else. Trains to London Bridge take eleven minutes.',
    care: 'An hour on the Rye in the morning and a shorter turn after supper. Trumpet can be left for three hours or so; after that the neighbours start to get a concert.',
    stays: [
      {
        sitter: 'Zainab Osei',
        days: 5,
        review:
          'Zainab walked the legs off him. He slept till nine on the day I got back, which has never happened before.',
        feedback:
          'He howls in tune, I’ll give him that. Lovely little house and the best jollof in London round the corner.',
      },
    ],
  },
  {
    owner: 'Dennis Okoro',
    town: 'London',
    quarter: 'Elephant and Castle',
    surroundings: 'city',
    title: 'Fourteenth-floor flat, one bold cat',
    disabledAccess: true,
    familyFriendly: false,
    pets: [
      [
        'ginger-cat',
        'Captain',
        7,
        'confident peopleFriendly',
        'Likes it up here',
        'The balcony is netted, but check the clip in the corner before you let Captain out.',
      ],
    ],
    introduction:
      'On a clear day you can see the arch at Wembley from the bath. Captain prefers to watch pigeons, who have learnt to ignore him.',
    home: 'One bedroom, which is yours, and a living room that is mostly window. Two lifts, and one of them always works.',
    area: 'Elephant and Castle. Two tube lines downstairs and the market on East Street every day but Monday.',
    care: 'Captain gets a pouch in the morning, biscuits at night and half an hour on the balcony with you beside him. The tomatoes out there want a jug of water a day.',
    stays: [
      {
        sitter: 'Tessa Wren',
        days: 10,
        review:
          'Ten days and I worried for none of them. Tessa also took up the curtains, which had been pinned since 2019.',
        feedback:
          'I sewed by that window every evening and watched the trains come in. Captain sat on the pattern pieces, naturally.',
      },
    ],
  },
  {
    owner: 'Frances Hale',
    town: 'London',
    quarter: 'Greenwich',
    surroundings: 'city',
    title: 'Greenwich house with an old tortoise',
    pets: [
      [
        'tortoise',
        'Admiral',
        68,
        'independent demanding',
        'Older than I am',
        'The Admiral was my father’s. He knows where the dandelions are and he will get there in the end.',
      ],
    ],
    introduction:
      'A tall thin house up the hill from the river, full of my father’s barometers. The Admiral has the run of the ground floor.',
    home: 'Your room is at the top, under the roof, with a view of the power station and a bit of the Thames. The bathroom is a floor down, sorry.',
    area: 'The park gate is four minutes away. On Sundays I’d avoid the market and go to Blackheath instead.',
    care: 'Weeds and leaves for the Admiral before ten, a lukewarm bath on alternate days and the lamp off at eight. He pushes chairs about; don’t be alarmed.',
    stays: [
      {
        sitter: 'Carys Howell',
        days: 14,
        review: 'Carys kept a diary of the Admiral’s fortnight, with a map. I have had it framed.',
        feedback:
          'He walked 1.3 kilometres in two weeks, most of it towards the same skirting board. What a gentleman.',
      },
    ],
  },
  {
    owner: 'Sylvie Aldous',
    town: 'London',
    quarter: 'Hampstead',
    surroundings: 'city',
    title: 'Hampstead cottage, black Labrador',
    pets: [
      [
        'black-dog',
        'Otter',
        6,
        'happy peopleFriendly petFriendly',
        'Swims in anything',
        'Otter swims first and thinks later. There is an old towel in the porch and another in the car.',
      ],
    ],
    introduction:
      'The cottage is tiny and the Heath is enormous, so we live outdoors. If you don’t like mud this is not the place for you.',
    home: 'Low beams (duck on the stairs), a wood stove and one good bedroom. The sofa has been given up to Otter, but he shares.',
    area: 'The ponds are eight minutes from the door if Otter is pulling. There’s a greengrocer and a very good bookshop on the way back.',
    care: 'Two walks, one of them long, and a wipe-down after each. Otter eats at half past seven and five and will tell you that he hasn’t.',
    stays: [
      {
        sitter: 'Rosalind Pike',
        days: 9,
        review:
          'They were out on the Heath before the joggers every morning. Arthur has sorted my bookshelves by author and I can finally find things.',
        feedback:
          'Otter introduced us to every dog owner in north London. We did the jigsaw of the Fighting Temeraire twice.',
      },
      { sitter: 'Zainab Osei', days: 4, feedback: 'I thought that I was fit. Then I met Otter.' },
    ],
  },
  {
    owner: 'Jack Tolley',
    town: 'London',
    quarter: 'Little Venice',
    surroundings: 'city',
    title: 'Narrowboat with a ship’s cat',
    familyFriendly: false,
    wifiAvailable: 'basic',
    pets: [
      [
        'brown-cat',
        'Bilge',
        5,
        'independent calm',
        'Walks the towpath',
        'Bilge walks the towpath at night and comes home by the side hatch. Leave it on the hook.',
      ],
    ],
    introduction:
      'Fifty-eight feet long, six foot ten wide, painted green last spring by me and it shows. We’re moored for good, so you won’t have to steer.',
    home: 'A double bed at the stern, a stove that keeps in all night if you ask it nicely, and a shower with a better temper than it looks.',
    area: 'Little Venice. The café boat two along does breakfast, and Paddington is a ten-minute walk.',
    care: 'Bilge has a scoop of biscuits morning and evening. Check the water tank midweek and the ropes if it blows; I’ll show you both before I go.',
    stays: [
      {
        sitter: 'Marcus Bell',
        days: 6,
        review:
          'He had never slept on a boat and I think I’ve lost him to the canal. Bilge brought him a leaf, which is high praise.',
        feedback: 'One learns to put things away. Bilge slept on my feet from the second night.',
      },
    ],
  },
  {
    owner: 'Pippa Lund',
    town: 'London',
    quarter: 'Walthamstow',
    surroundings: 'city',
    title: 'Walthamstow house, two guinea pigs',
    pets: [
      [
        'guinea-pig',
        'Crumpet',
        2,
        'friendly excited',
        'Whistles at carrots',
        'Crumpet faints, or pretends to. Offer cucumber and it passes.',
      ],
      [
        'guinea-pig',
        'Muffin',
        2,
        'nervous sensitive',
        'The shy one',
        'Scoop Muffin up with both hands, and let him hide in your sleeve.',
      ],
    ],
    introduction:
      'Our two girls have left detailed instructions for the guinea pigs, with drawings. You may follow ours instead, they’re shorter.',
    home: 'A family house with a family’s worth of stuff in it. The loft room is the calm one and that is where you sleep.',
    area: 'Near the village end, with the marshes for walks and the Victoria line for everything else.',
    care: 'Fresh hay and a handful of greens twice a day, and the run shut at dusk because of the foxes. Clean bedding on Sundays; it takes ten minutes with the radio on.',
    stays: [
      {
        sitter: 'Tessa Wren',
        days: 7,
        review:
          'The girls asked whether Tessa could stay and we go away again. She’d made Crumpet and Muffin a little felt tunnel.',
        feedback: 'I followed the children’s instructions, of course. Page four is about what Muffin dreams.',
      },
    ],
  },
  {
    owner: 'Ellis Fairweather',
    town: 'London',
    quarter: 'Brixton',
    surroundings: 'city',
    title: 'Brixton flat and a retired greyhound',
    pets: [
      [
        'grey-greyhound',
        'Duchess',
        8,
        'totallyChilled sensitive',
        'Never won a race',
        'Duchess must wear her coat below ten degrees, and she won’t do stairs, so you’ll be on the ground floor together.',
      ],
    ],
    introduction:
      'Duchess retired from Romford with a record of nineteen races and no wins. She has been good at everything since.',
    home: 'A ground-floor flat with high ceilings, a record player and a bed big enough for you and, I’m afraid, her.',
    area: 'Brockwell Park is across the road. Brixton village is ten minutes down the hill, go hungry.',
    care: 'Three short walks rather than one long one, on the lead always: she still believes in squirrels. Breakfast at eight, dinner at five, both with warm water on top.',
    stays: [
      {
        sitter: 'Hugo Mercer',
        days: 6,
        review:
          'Duchess had a sore paw the day we left, and Hugo bathed and bandaged it before I’d finished worrying. Couldn’t have been luckier.',
        feedback:
          'Nineteen hours of sleep a day and the other five spent leaning on me. A perfect colleague.',
      },
    ],
  },
];
