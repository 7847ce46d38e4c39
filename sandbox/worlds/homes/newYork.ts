/*
 * Holds the New York homes as literal records, built the same way as the other regional lists so
 * that they can be spread together into one array. Town is the same string throughout and quarter
 * tells the homes apart, so spell the town identically in a new record. Surroundings follows the
 * place and not the town: City Island is 'beach' while the other six are 'city'. Sitters are plain
 * strings repeated under several homes, with no shared record behind them, so changing a name
 * means changing it in each stay.
 */
import type { CommunityHome } from './home';

/**
 * Numbers here are echoed in the prose and have to be changed together. Sinatra's age is 13 in his
 * tuple and "thirteen" in the introduction, and the Jackson Heights stay of 15 days is "two fine
 * weeks" in its feedback. Medical facts are spread wider still: Ella's daily pill is in her note,
 * in healthInformation and in the care text, which also gives the order, pill first and then both
 * bowls. Apostrophes inside the texts are the curly kind, which lets them sit in single-quoted
 * strings unescaped; a straight one would end the string early.
 */
export const newYork: readonly CommunityHome[] = [
  {
    owner: 'Nadia Rosen',
    town: 'New York City',
    quarter: 'Park Slope',
    surroundings: 'city',
    title: 'Brownstone floor with a rescue pug',
    pets: [
      [
        'golden-dog',
        'Bagel',
        6,
        'lovable demanding',
        'Snores a lot',
        'Bagel has a short nose and overheats. On warm days we walk before eight or not at all.',
      ],
    ],
    introduction:
      'Bagel came from a shelter in Queens with one good eye and a bad cough. The cough went. The eye has seen everything since.',
    home: 'The parlour floor of a house in Park Slope: tall windows, a piano nobody plays, and a bed at the back where it’s quiet.',
    area: 'The park has dog hours until nine. The farmers’ market is on Saturdays and Bagel knows the cheese man.',
    care: 'Three easy walks and two meals, half a cup each, please don’t be talked into more. Wipe the folds on Bagel’s face once a day; he leans into it.',
    stays: [
      {
        sitter: 'Desmond Pratt',
        days: 10,
        review:
          'Desmond knew every postbox and every dog on the block by the Wednesday. Bagel came home from his walks with fan mail.',
        feedback:
          'Thirty years a mailman and I never got along with a dog so fast. He sleeps through sirens and so did I.',
      },
      { sitter: 'Cora Lindgren', days: 3, feedback: 'He snores in three-four time. I wrote it down.' },
    ],
  },
  {
    owner: 'Malcolm Tate',
    town: 'New York City',
    quarter: 'Harlem',
    surroundings: 'city',
    title: 'Harlem flat with two jazz cats',
    pets: [
      [
        'black-cat',
        'Thelonious',
        9,
        'calm independent',
        'Walks on the piano',
        'Close the piano lid at night. Thelonious likes the low notes.',
      ],
      [
        'grey-cat',
        'Ella',
        7,
        'lovable friendly',
        'Purrs in tune',
        'Ella has a thyroid pill at breakfast, hidden in a bit of cheese.',
        {
          healthInformation:
            'An overactive thyroid, well under control with one pill a day. Blood tests are up to date.',
        },
      ],
    ],
    introduction:
      'I teach music at the school on the corner and spend the holidays with my brother in Baltimore. The cats hate Baltimore.',
    home: 'Third floor, no lift, good light. Your room has the records along one wall, and the player is for anybody with clean hands.',
    area: 'Marcus Garvey Park is at the end of the block, with drummers on Saturdays. The 2 and 3 trains are five minutes off.',
    care: 'Ella gets her pill in cheese first, then both bowls go down together. Dinner at six. They like company in the evening and don’t mind what you’re watching.',
    stays: [
      {
        sitter: 'Cora Lindgren',
        days: 11,
        review:
          'The pill never once ended up behind the sofa, and that’s where I find them when I do it. Cora practised with the window open and got applause from across the street.',
        feedback:
          'Played my cello to two cats and a wall of records. One of them stayed for the whole suite.',
      },
    ],
  },
  {
    owner: 'Rosie Calabrese',
    town: 'New York City',
    quarter: 'Carroll Gardens',
    surroundings: 'city',
    title: 'Brooklyn house, garden and beagle',
    pets: [
      [
        'brown-dog',
        'Meatball',
        4,
        'happy excited',
        'All nose',
        'Anything under three feet high is Meatball’s. Put the bread up.',
      ],
    ],
    introduction:
      'My grandparents bought this house when nobody wanted to live in Carroll Gardens. There’s a fig tree, a shrine to the Madonna and a beagle.',
    home: 'You get the garden floor with your own door. The oven is older than I am and makes the best pizza on the street, instructions are taped to it.',
    area: 'The bakery on Court Street, the pork store on Court Street, the coffee on Court Street. You see how it goes.',
    care: 'Meatball needs a good long sniff in the morning, and let him choose the way. Breakfast after the walk, supper at five. The bin has a strap; use the strap.',
    stays: [
      {
        sitter: 'Desmond Pratt',
        days: 7,
        review:
          'Desmond forgot the strap once, told me right away, and had cleaned up before I could laugh. Honest man, happy dog.',
        feedback:
          'I made the pizza. Meatball and I are not going to discuss what happened to the second one.',
      },
    ],
  },
  {
    owner: 'Jin Park',
    town: 'New York City',
    quarter: 'Jackson Heights',
    surroundings: 'city',
    title: 'Queens flat with a singing canary',
    pets: [
      [
        'canary',
        'Soju',
        3,
        'happy sensitive',
        'Up at first light',
        'Soju stops singing if there’s a draught. It’s how we found the gap in the window.',
      ],
    ],
    introduction:
      'Jackson Heights, sixth floor, one canary. We go to see my parents in Seoul every year and somebody has to keep Soju in seeds and conversation.',
    home: 'A tidy one-bedroom with heated floors in the bathroom (my husband’s idea, he was right).',
    area: 'You can eat in thirty countries without crossing the avenue. Begin with the momos under the tracks.',
    care: 'Fresh seed and water every morning, a leaf of kale, and the cloth over Soju’s cage at eight. Clean paper on the tray every other day.',
    stays: [
      {
        sitter: 'Desmond Pratt',
        days: 15,
        review:
          'He rang us in Seoul to let Soju sing down the phone. My mother has asked to speak to them both next week.',
        feedback: 'Up with the bird, out for dumplings, home by eight to say good night. Two fine weeks.',
      },
    ],
  },
  {
    owner: 'Dolores Vance',
    town: 'New York City',
    quarter: 'Upper West Side',
    surroundings: 'city',
    title: 'Upper West Side, one old poodle',
    disabledAccess: true,
    pets: [
      [
        'poodle',
        'Sinatra',
        13,
        'totallyChilled lovable',
        'Walks with style',
        'Sinatra doesn’t see well at dusk. Keep the chairs where they are and he manages beautifully.',
        { healthInformation: 'Cloudy eyes and a good heart, says the vet. The drops stop them getting dry.' },
      ],
    ],
    introduction:
      'I’m eighty-one, Sinatra is thirteen, and we both like to be home by nine. My daughter insists that I visit her in Maine.',
    home: 'A pre-war flat with a doorman named Felix, a lift and a guest room that my grandchildren call the museum.',
    area: 'Riverside Park is downstairs and flat. For soup, go to the place on Amsterdam and say that I sent you.',
    care: 'Sinatra has three small outings, eye drops morning and night, and boiled chicken over his food. He likes the radio on low when he’s alone, and he shouldn’t be for long.',
    stays: [
      {
        sitter: 'Cora Lindgren',
        days: 6,
        review:
          'Such a polite young woman. Felix at the door says they went out at eight, one and six on the dot, and that Sinatra wore his scarf.',
        feedback: 'I’ve had worse evenings out than a slow walk by the Hudson with a gentleman in a scarf.',
      },
    ],
  },
  {
    owner: 'Wes Hartley',
    town: 'New York City',
    quarter: 'Chelsea',
    surroundings: 'city',
    title: 'Chelsea loft and a very large cat',
    familyFriendly: false,
    pets: [
      [
        'brown-cat',
        'Moose',
        5,
        'friendly confident',
        'Very large indeed',
        'Moose greets people by standing up against them. He’s a Maine Coon, it comes to about the hip.',
      ],
    ],
    introduction:
      'I build stage sets, and the loft is where they come to die. You’ll be sleeping next to half a Venetian bridge.',
    home: 'One very big room, a proper kitchen, and curtains in place of walls. Warm in winter; the radiator has no other setting.',
    area: 'The High Line is at the corner and at its best before breakfast. Flower market on 28th, if you’re up even earlier.',
    care: 'Moose eats a cup of dry food over the day from the wooden bowl. Comb him every evening, start at the neck, and empty the comb outside unless you want a second cat.',
    stays: [
      {
        sitter: 'Minh Tran',
        days: 5,
        review: 'They sent a photo of Moose lying on the bridge like a doge. It’s my screen saver.',
        feedback: 'Our boy is eight and not much bigger than Moose. They got on like two eight-year-olds.',
      },
    ],
  },
  {
    owner: 'Bridget Malloy',
    town: 'New York City',
    quarter: 'City Island',
    surroundings: 'beach',
    title: 'City Island house, Newfoundland dog',
    pets: [
      [
        'black-dog',
        'Skipper',
        4,
        'calm childFriendly',
        'Mostly wet',
        'Skipper tries to rescue swimmers who don’t need it. Keep him leashed by the beach.',
      ],
    ],
    introduction:
      'Yes, this is the Bronx, and yes, those are sailing boats. I run the chandlery; Skipper runs the dock.',
    home: 'A clapboard house with a porch on the water side. The guest room has the gulls, I won’t pretend it doesn’t.',
    area: 'One street, eleven places to eat clams. The bus to the subway takes twenty minutes, and you’ll soon stop wanting it.',
    care: 'A walk round the island morning and evening and a rinse if he’s been in. Skipper eats four cups a day, half at a time. Drool cloths are in the drawer by the door, you’ll see.',
    stays: [
      {
        sitter: 'Desmond Pratt',
        days: 4,
        review: 'Dry dog, swept porch, and he’d fixed the mailbox. Of course he had.',
        feedback:
          'First time in my life I lived by the water. That dog leaned on me every evening till the light went.',
      },
    ],
  },
];
