import { bathGuide } from './guides';
import type { Home } from './home';

/** The homes of the members that people sign in as. */
export const signInHomes = {
  olivia: {
    town: 'Bath',
    surroundings: 'city',
    title: 'Georgian terrace, cheerful spaniel',
    pets: [
      [
        'golden-spaniel',
        'Biscuit',
        4,
        'happy peopleFriendly excited',
        'Loves the postman',
        'Biscuit will carry your left slipper about. He doesn’t chew it, he likes to have it with him.',
        {
          breedName: 'Cocker spaniel',
          feedingInstructions:
            'A cup of the dry food at each meal and a carrot at bedtime. Nothing from the table: he has a spaniel’s eyes and a spaniel’s stomach.',
          healthInformation:
            'Long ears, so wipe them when he’s been in the water; the lotion is on the boot rack. His jabs were done this month.',
          exerciseAndPlay:
            'The ball is in the left pocket of the green coat. He’ll fetch it for an hour, then he needs to be told that it’s over.',
        },
      ],
      [
        'grey-cat',
        'Mabel',
        9,
        'aloof independent',
        'On the wardrobe',
        'Mabel comes down for one person at a time, usually the one who’s reading.',
        {
          breedName: 'British shorthair',
          feedingInstructions:
            'Half a pouch at each meal, on the windowsill, where Biscuit can’t reach. She’ll leave some. It’s a matter of principle.',
          healthInformation:
            'In rude health. She had two teeth out last year and has been rude about that too.',
          exerciseAndPlay: 'Wardrobe, windowsill, wardrobe. Leave the bedroom door open a crack.',
        },
      ],
    ],
    introduction:
      'Honey-coloured stone, a secret garden and Biscuit, who greets the postman like a long-lost brother. Mabel the cat pretends not to know him.',
    home: 'Four floors and a lot of stairs, with the kitchen at the bottom and your room at the top. It has the view over the valley, and a bath on feet.',
    area: 'Walcot Street is round the corner for bread and old lamps, the canal is ten minutes away. To the station it’s downhill all the way; coming back, take the bus.',
    guide: bathGuide,
    reminders: [
      {
        id: 'breakfast',
        day: 'daily',
        time: '07:30',
        text: 'Breakfast for Biscuit, and for Mabel on the windowsill',
      },
      {
        id: 'supper',
        day: 'daily',
        time: '17:30',
        text: 'Supper for both. Mabel leaves some, it’s all right',
      },
      { id: 'recycling', day: 'tuesday', text: 'Recycling out' },
      {
        id: 'cleaner',
        day: 'thursday',
        time: '10:00',
        text: 'Maria comes to clean. Biscuit will want to help',
      },
      { id: 'plants', day: 'sunday', text: 'Water for the house plants, and double for the fern in the loo' },
    ],
    care: 'Two walks for Biscuit, one of them along the canal. Both eat at half past seven and half past five. Water the pots by the back door, and please talk to Mabel even if she doesn’t answer.',
  },
  carmen: {
    town: 'Granada',
    surroundings: 'mountain',
    title: 'White house under the Alhambra',
    pets: [
      [
        'red-dog',
        'Paco',
        7,
        'totallyChilled lovable',
        'Not musical',
        'Paco gets up at four in the afternoon. Before that he’s a rug.',
        {
          breedName: 'Podenco',
          feedingInstructions:
            'One big meal at eight in the evening. He’s thin because he’s a podenco, not because we forget.',
          healthInformation:
            'He was a hunting dog and has the scars. Tested for everything that the sandflies bring, all clear; he wears the collar for it.',
        },
      ],
    ],
    introduction: 'Jasmine on the patio, guitars on the wall, and Paco, who sleeps through both.',
    home: 'An old house of the Albaicín, with the rooms on top of each other and a fig tree through the middle. You sleep at the top and see the towers lit up at night.',
    area: 'No cars up here, only steps and cats. The minibus stops at the little square with the fountain.',
    care: 'A walk with Paco at eight and another when it cools down, up to the San Miguel chapel if you can. Water the jasmine, shut the big door with your hip, and play the guitars if you like. Not the black one.',
  },
  theosVilla: {
    town: 'Lecce',
    surroundings: 'beach',
    title: 'Villa with lemon trees, two goats',
    carRequired: true,
    carIncluded: true,
    pets: [
      [
        'goat',
        'Aldo',
        6,
        'confident playful',
        'Opens gates',
        'Aldo can lift a latch with his chin. Use the chain as well.',
      ],
      [
        'goat',
        'Bice',
        6,
        'calm demanding',
        'Has the ideas',
        'Bice never opens a gate herself. She looks at Aldo.',
      ],
      [
        'white-cat',
        'Limone',
        3,
        'independent lovable',
        'In the fruit bowl',
        'Please keep one bowl empty for Limone.',
      ],
    ],
    introduction: 'The goats open gates. Otherwise life here is slow, sunny and smells of lemons.',
    home: 'My uncle’s villa, pink once and now the colour of plaster. Six rooms, of which four have furniture. The terrace is where you’ll live.',
    area: 'The beach at San Cataldo is ten minutes by car and the road has more holes than road.',
    care: 'Hay and water for the goats at seven and six, and count the gates: there are five. Limone has her dinner on the terrace wall. Take all the lemons that you want, there will be more.',
  },
  theosTownHouse: {
    town: 'Florence',
    surroundings: 'city',
    title: 'Little house next to the theatre',
    pets: [
      [
        'canary',
        'Puccini',
        4,
        'happy excited',
        'Sings Act Two',
        'Puccini sings whenever they rehearse next door. On Mondays the theatre’s dark and so is he.',
      ],
    ],
    introduction: 'One room, one balcony, one very musical canary.',
    home: 'I stay here when I work; I paint scenery. It’s one room with a sleeping loft, and a bathroom that was a ticket booth.',
    area: 'You can hear the applause from the bed. The market hall is two streets away, the Arno three.',
    care: 'Fresh water and seed for Puccini every morning and a bit of cucumber at noon. Take the cage in from the balcony when the interval bell rings, that’s about nine.',
  },
  edith: {
    town: 'York',
    surroundings: 'countryside',
    title: 'Walled garden and a cat called Tansy',
    carRequired: true,
    pets: [
      [
        'ginger-cat',
        'Tansy',
        10,
        'calm independent',
        'Patrols the wall',
        'Tansy walks once round the top of the wall each evening, clockwise.',
      ],
    ],
    introduction: 'I inherited the garden with the house, and Tansy with the garden.',
    home: 'A gardener’s cottage with two bedrooms and a porch full of bulbs in paper bags. Please don’t tidy the bags.',
    area: 'There’s a bus into York on weekdays, and a farm shop that you’ll smell before you see it.',
    care: 'Tansy eats when the church clock strikes eight, both times. Open the cold frames in the morning and close them at tea time.',
  },
  elena: {
    town: 'Lecce',
    surroundings: 'countryside',
    title: 'Olive press turned family home',
    carRequired: true,
    pets: [
      [
        'black-dog',
        'Otto',
        5,
        'friendly childFriendly',
        'Oil on his nose',
        'Otto licks the millstone. There’s been no oil on it since 1974.',
      ],
    ],
    introduction:
      'My great-grandfather pressed oil here, my children press each other’s buttons. Otto keeps the peace.',
    home: 'The millstone is still in the living room; we built the sofa round it. Two guest rooms in the old store.',
    area: 'Olive groves in every direction, then the village with one bar and two churches.',
    care: 'Otto does his round of the grove at seven and at sunset and has his bowl after the second. Give the basil a drink in passing.',
  },
  agnes: {
    town: 'Aarhus',
    surroundings: 'countryside',
    title: 'Thatched house by the woods',
    carRequired: true,
    pets: [
      [
        'grey-cat',
        'Ibsen',
        12,
        'aloof calm',
        'Slams no doors',
        'Ibsen stares at one corner for hours. We’ve looked, there’s nothing there.',
      ],
    ],
    introduction:
      'It’s dark early here in the winter and light half the night in the summer. Ibsen ignores both.',
    home: 'Low doors, deep windows, a box bed for you and one for your books. No candles near the thatch, please.',
    area: 'The beech wood starts at the hedge. Aarhus is half an hour by car.',
    care: 'Ibsen has fish on the dot of seven and biscuits for the rest of the day. Bring in a basket of wood before dark.',
  },
  stella: {
    town: 'Oxford',
    surroundings: 'countryside',
    title: 'Boat-house cottage on the river',
    pets: [
      [
        'black-dog',
        'Inkwell',
        6,
        'happy petFriendly',
        'Always a bit wet',
        'Inkwell gets into any boat that stops. Check before you cast off.',
      ],
    ],
    introduction:
      'Downstairs there are boats, upstairs there’s me, and Inkwell is usually somewhere in between.',
    home: 'One long room over the water with a bed at the quiet end. The floor slopes towards the river and so does everything that you drop.',
    area: 'Port Meadow is across the footbridge, with horses and geese. Town’s a twenty-minute walk.',
    care: 'Inkwell needs the meadow morning and evening and a rub-down after it. She eats at seven and five. If the river’s up, lift the lower oars on to the hooks.',
  },
} satisfies Record<string, Home>;
