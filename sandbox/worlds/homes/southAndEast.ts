import type { CommunityHome } from './home';

/** Africa, Asia, Australia and New Zealand. */
export const southAndEast: readonly CommunityHome[] = [
  {
    owner: 'Haruto Mori',
    town: 'Kyoto',
    surroundings: 'city',
    title: 'Wooden machiya with a moss garden',
    familyFriendly: false,
    pets: [
      [
        'white-cat',
        'Mochi',
        6,
        'calm sensitive',
        'Round and soft',
        'Mochi may look at the moss. She may not walk on the moss.',
      ],
    ],
    introduction: 'Slide the doors open at dawn and watch the garden wake up with Mochi.',
    home: 'A town house of 1920, one room wide and very long. You sleep on a futon upstairs; the bath is deep and it’s made of cedar.',
    area: 'Nishijin, where you still hear looms. The tofu shop opens at six and is sold out by nine.',
    care: 'Mochi eats a little fish at seven and a little more at six. Spray the moss before the sun gets to it. Shoes off at the step, please, the cat takes hers off too.',
    stays: [
      {
        sitter: 'Yuki Tanabe',
        days: 7,
        review:
          'Yuki found three kinds of moss where I thought that I had one. Mochi attended the whole lecture.',
        feedback: 'The garden is two metres by three and I wasn’t finished looking after a week.',
      },
    ],
  },
  {
    owner: 'Malee Saetang',
    town: 'Chiang Mai',
    surroundings: 'countryside',
    title: 'Teak house in a mango garden',
    carRequired: true,
    pets: [
      [
        'golden-dog',
        'Khao',
        9,
        'totallyChilled friendly',
        'Asleep by the pond',
        'Khao barks at monks, every morning, politely. They know him.',
      ],
      [
        'goldfish',
        'Koi',
        7,
        'calm peopleFriendly',
        'Eleven of them',
        'They come to the sound of your slippers, so shuffle.',
      ],
    ],
    introduction: 'There are eleven fish in the pond. We call all of them Koi.',
    home: 'On stilts, with a wide veranda and a mosquito net over a very good bed. The kitchen is downstairs with the breeze.',
    area: 'Rice fields, a temple, a noodle stall with four stools. The old city’s twenty minutes on the motorbike, or take the car.',
    care: 'One handful for the pond in the morning and none if it’s cold. Khao eats rice and chicken at six, cooked, the pot is labelled. Pick up the fallen mangoes or the ants will.',
    stays: [
      {
        sitter: 'Ravi Menon',
        days: 16,
        review:
          'He counted the Koi for us every Sunday. Eleven, eleven, and once twelve, which we can’t explain.',
        feedback: 'Two weeks of calls from a veranda, with a dog who has never heard of Monday.',
      },
    ],
  },
  {
    owner: 'Thandi Nkosi',
    town: 'Cape Town',
    surroundings: 'mountain',
    title: 'Under the mountain, two ridgebacks',
    pets: [
      [
        'red-dog',
        'Simba',
        5,
        'confident lovable',
        'Sleeps on his back',
        'Simba leans. Stand with your feet apart.',
      ],
      [
        'red-dog',
        'Zola',
        4,
        'sensitive calm',
        'Afraid of the kettle',
        'Tell Zola before you switch it on. I’m serious.',
      ],
    ],
    introduction: 'They look fierce and sleep on their backs.',
    home: 'A house with a red roof under Devil’s Peak, solar panels, a braai and a spare room that gets the cloud in the morning.',
    area: 'The gate to the mountain path is at the top of the road. Walk in company and be down before dark.',
    care: 'An hour on the slopes, together, before the day warms up. Big bowls at seven and five, in separate rooms because Simba finishes first. Windows shut when the south-easter blows.',
    stays: [
      {
        sitter: 'Zainab Osei',
        days: 14,
        review:
          'A woman who can hold both of them at a crossing, and who warns Zola about the kettle. We didn’t know that you existed.',
        feedback: 'Sixty-eight kilos of dog on two leads, and the only thing I had to fear was their tails.',
      },
    ],
  },
  {
    owner: 'Bronte Kelly',
    town: 'Melbourne',
    surroundings: 'city',
    title: 'Cottage among the coffee lanes',
    pets: [
      [
        'white-dog',
        'Flat White',
        4,
        'friendly demanding',
        'Knows the cafés',
        'Flat White sits down outside each café until something happens.',
      ],
      [
        'brown-cat',
        'Mocha',
        7,
        'independent calm',
        'Stays indoors',
        'Mocha is an indoor cat. Check behind you at the fly screen.',
      ],
    ],
    introduction: 'Every lane has a café, and the dog knows which ones give biscuits.',
    home: 'A hallway down one side and rooms off it, like a train. Kitchen at the back with the fig tree coming in.',
    area: 'Brunswick, on the 19 tram. Whatever you feel like eating, it’s between here and the next stop.',
    care: 'Walk before work and at six, about forty minutes plus cafés. He has one scoop twice a day, allowing for biscuits. Mocha eats on top of the fridge, where it’s private.',
    stays: [
      {
        sitter: 'Tui Parata',
        days: 6,
        review: 'Tui rehung the fly screen. Now it shuts, and Mocha’s had to find a hobby.',
        feedback: 'Seven cafés, five biscuits, one very smug dog.',
      },
    ],
  },
  {
    owner: 'Kirra Walsh',
    town: 'Byron Bay',
    surroundings: 'countryside',
    title: 'Breezy hinterland house and a horse',
    carRequired: true,
    pets: [
      [
        'horse',
        'Clancy',
        19,
        'calm friendly',
        'Happily retired',
        'Clancy isn’t ridden any more, but he likes a walk on the rope like anybody else.',
      ],
      [
        'red-dog',
        'Dusty',
        5,
        'happy petFriendly',
        'Clancy’s best mate',
        'If you can’t find Dusty, look under the horse.',
      ],
    ],
    introduction: 'Feed the horse, walk the dog, catch a wave. That is the whole job.',
    home: 'A timber house on a ridge with louvres all round. When the wind’s right you hear the surf, and when it’s wrong you hear the frogs.',
    area: 'Beaches are twelve minutes down the hill by car. The farm stall at the bend works on trust.',
    care: 'Hay for Clancy at six and at five, hooves on Wednesdays, fly mask on if it’s hot. Dusty comes along for everything and eats at five as well. Check the trough every day, even if you checked it.',
    stays: [
      {
        sitter: 'Nora Lindqvist',
        days: 18,
        review:
          'There’s a whole sketchbook of Clancy eating. We go through it when we’re away and feel better.',
        feedback: 'A horse, a dog under the horse, and the sea behind them. Emil drew it eleven times.',
      },
    ],
  },
  {
    owner: 'Archie Dunne',
    town: 'Hobart',
    surroundings: 'mountain',
    title: 'Hillside home with a harbour view',
    pets: [
      [
        'red-corgi',
        'Wombat',
        5,
        'confident playful',
        'Is a corgi',
        'Wombat herds joggers. Give them a wave and him a biscuit.',
      ],
    ],
    introduction: 'Wombat is a corgi. We stand by the name.',
    home: 'Split-level, with the kitchen on the top and your room at the bottom, next to the garden and the possum. Don’t feed the possum.',
    area: 'Down the hill to the docks for scallop pies, up the hill to kunanyi with a proper coat on.',
    care: 'Two walks, with hills, and no stairs in between (he’s long, I carry him). Wombat’s meals are at eight and five. The possum will tell you that he’s included.',
    stays: [
      {
        sitter: 'Georgia Watts',
        days: 7,
        review: 'Fresh bread on the bench, corgi in the sun, and the possum looking thin. Perfect.',
        feedback: 'He herded our daughter to bed at half past seven every night. We’d like one.',
      },
    ],
  },
  {
    owner: 'Matilda Grey',
    town: 'Sydney',
    surroundings: 'beach',
    title: 'Half a house by the Balmain ferry',
    pets: [
      [
        'grey-cat',
        'Banksia',
        9,
        'calm demanding',
        'Likes the news',
        'Banksia likes the sound on.',
        { healthInformation: 'Itchy ears, nothing more. The drops are in the fridge door.' },
      ],
    ],
    introduction: 'Banksia likes her window seat and the six o’clock news.',
    home: 'Half a house in Balmain with a frangipani at the front. The second bedroom is small, but it gets the breeze and you get the ferry timetable on the wall.',
    area: 'The wharf’s three minutes away, four if you’re carrying coffee. There’s a harbour pool round the point.',
    care: 'Breakfast at seven, dinner straight after the headlines. Banksia has a drop in each ear on Mondays and forgives you by Tuesday.',
    stays: [
      {
        sitter: 'Tui Parata',
        days: 9,
        review:
          'I watched the news on the other side of the world at six, and it was nice to think of the two of them doing the same.',
        feedback: 'Good cat, sharp on politics. The ferry home at sunset isn’t bad either.',
      },
    ],
  },
  {
    owner: 'Aroha Tane',
    town: 'Wellington',
    surroundings: 'city',
    title: 'Windy hill, warm house, wise cat',
    pets: [
      [
        'black-cat',
        'Pounamu',
        13,
        'calm aloof',
        'Reads the weather',
        'When Pounamu gets into the laundry basket, bring the washing in.',
      ],
    ],
    introduction: 'Hold on to your hat on the steps.',
    home: 'Sixty-one steps up from the road, then a wood burner and the whole harbour. The bed’s got an electric blanket and no shame about it.',
    area: 'Aro Valley. The cable car does the hill for you if you go round by town.',
    care: 'Pounamu has warm water on her biscuits, morning and night, and sleeps with whoever’s warmest. Put the bins out on Sunday evening with a brick on top.',
    stays: [
      {
        sitter: 'Ingrid Solberg',
        days: 12,
        review:
          'Nils tied down the trampoline. There was a gale on the Thursday and next door’s is in the harbour.',
        feedback: 'We’re from Bergen and thought that we knew weather. The cat had it right every time.',
      },
    ],
  },
  {
    owner: 'Finlay Ross',
    town: 'Queenstown',
    surroundings: 'mountain',
    title: 'Lake and peaks from every window',
    pets: [
      [
        'black-dog',
        'Manuka',
        4,
        'excited friendly',
        'Brings big sticks',
        'Manuka doesn’t understand gates. Mind your knees.',
      ],
      [
        'brown-cat',
        'Kea',
        3,
        'playful confident',
        'Steals shoelaces',
        'Kea is named after a parrot that takes cars apart. She’s working up to it.',
      ],
    ],
    introduction: 'In winter the ski bus stops at the gate.',
    home: 'More glass than wall, and a drying room for whatever you’ve been doing. Two guest rooms, take the one with the bath.',
    area: 'The lake track goes by the letter box. Town is an hour on foot or eight minutes on the bus.',
    care: 'Manuka wants the lake track, end to end if you can. Both eat at seven and half past five. Take your laces out at night, or sleep with your boots.',
    stays: [
      {
        sitter: 'Odette Blanc',
        days: 15,
        review:
          'Odette asked whether there was “anything steeper”. Manuka has never been so happy or so quiet.',
        feedback: 'Two pairs of laces lost, eleven summits gained.',
      },
    ],
  },
];
