/*
 * Puts together the feeding, health and exercise texts of a pet from lists of ready sentences for
 * its kind. careTextsFor finds the lists by the pet’s look, asks its pick function for one or two
 * sentences per text, and fills in the name last. SentencePicker can supply such picks: it
 * remembers under each list’s name what was used and when, and prefers what was used longest ago.
 * That memory makes the texts depend on the order of the calls. usualAge and careTextsFor both
 * work from 70 percent of the lifespan.
 */
import type { PetLook } from '../../artwork/drawing/pets';

/** Texts about looking after one kind of animal. */
interface Care {
  /** The age of a very old one, in years. */
  lifespan: number;
  /**
   * Each sentence has to make sense alone and beside any other of its list, since two may be
   * joined in either order. {name} is replaced by the pet’s name and may be missing. The picker
   * knows a sentence by its exact text, so changing a comma makes a new one.
   */
  feeding: readonly string[];
  /**
   * An old pet gets just one of these, after a sentence from OLD, whatever the length of this
   * list.
   */
  health: readonly string[];
  exercise: readonly string[];
}

/**
 * Also the fallback in careOf for a look that has no entry in CARE and doesn’t end in “cat”. The
 * lists have 14 or 15 sentences and a dog takes at most two of each, which lasts for seven in a
 * row (7 × 2 = 14). The tests allow no shared sentence among six pets, so a feeding list cut to
 * fewer than 12 couldn’t serve six dogs in a row.
 */
const DOG: Care = {
  lifespan: 14,
  feeding: [
    'What’s on the list and nothing from the table, whatever {name} tells you.',
    'No grapes, onions, chocolate or cooked bones. Carrot is always welcome.',
    'Treats come out of the daily amount, please.',
    'If one meal is left, don’t worry. If two are, ring the vet.',
    'The food lives in the tall cupboard. Keep it shut.',
    'A quiet half-hour after every meal.',
    'Fresh water in the heavy bowl; the light one gets carried about.',
    '{name} sits for it without being asked. Do say thank you.',
    'Please don’t change the brand, even if the shop says that it’s the same.',
    'Would eat all day. Don’t let your heart decide.',
    'Pick the bowl up when it’s empty, or it will be brought to you.',
    'The measuring cup is in the bag. It’s a cup, not a suggestion.',
    'A handful more if the day was long, a handful less if the biscuits were.',
    'Lies down to eat on hot days. It’s allowed.',
    'Dinner is louder than you’d expect.',
  ],
  health: [
    'Jabs are up to date and the booklet is in the kitchen drawer.',
    'Chipped, insured, and fine about being handled.',
    'Worming is done before we go, so there’s nothing for you to do.',
    'Please check for ticks after long grass. The hook is by the lead.',
    'Trembles at the vet’s and forgets it by the car park.',
    'Ears get a wipe once a week. Bribery works.',
    'Has never been ill on a weekday.',
    'A cut pad now and then; the bandage is next to the plasters.',
    'Fireworks mean curtains shut and the radio on.',
    'Tablets go down in a bit of cheese, should it ever come to that.',
    'A sneeze at the start of a walk is joy, not a cold.',
    'Scratching one ear is a habit. Both ears would be worth a look.',
    'Claws were done last week, so you won’t have to wrestle.',
    'No allergies that we know of, and plenty of opinions.',
  ],
  exercise: [
    'Better a slow walk with a lot of sniffing than a fast one without.',
    'There’s a coat for wet days. It’s worn under protest.',
    'On the lead near roads, always.',
    'Likes other dogs, though not all at once.',
    'The rope toy is for outside.',
    '{name} knows “wait” and has heard of “heel”.',
    'If it’s pouring, hide biscuits round the house instead.',
    'The same round every day is fine. It’s never the same to a nose.',
    'Towel first, sofa second.',
    'Squirrels are noticed. Hold on at the big trees.',
    'Ten minutes of looking for a hidden toy are as good as an hour out.',
    'Sticks yes, stones no: they’re bad for the teeth.',
    'There’s a bag in every coat pocket in the house.',
    'Turn round while it’s still fun. The way back counts too.',
  ],
};

/**
 * Used for a look that ends in “cat” and has no entry of its own in CARE. A cat is old above 17 ×
 * 0.7 = 11.9 years, and usualAge can reach that: nth 7 gives 1 + 35 % 12 = 12, so the health text
 * of that cat begins with a sentence from OLD.
 */
const CAT: Care = {
  lifespan: 17,
  feeding: [
    'Cow’s milk is a no, however nicely it’s asked for.',
    'Wash the bowl each time or {name} will look at you.',
    'Water well away from the food, it’s a cat thing.',
    'Nothing straight from the fridge; it should have the warmth of a mouse.',
    'If {name} leaves something, it’ll be wanted later. Leave it down for an hour.',
    'Lock the cupboard. I wish I were joking.',
    'A day without eating means a call to the vet, please.',
    'Treats are in the blue jar, and two are plenty.',
    'Likes company at meals and no conversation.',
    'Two licks and a walk round the kitchen is normal. {name} comes back.',
    'The shelf above the bowls is ours. We’re still discussing it.',
    'Only the flavours that are there. We’ve tried the others.',
    'No tuna from the tin, however loudly you open it.',
    'A clean fork for the pouch, please. Yes, really.',
  ],
  health: [
    'Vaccinated, chipped and neutered.',
    'The carrier is behind the coats. Don’t let {name} see it early.',
    'Hairballs happen. The kitchen roll is where you’d hope.',
    'Flea drops are done before we leave.',
    'Insured; the number is on the fridge.',
    'Sneezes at lilies, so please have no lilies in the house at all.',
    'Never a day’s illness, touch wood.',
    'Teeth were done last year and are good for another few.',
    'Clear eyes, shiny coat, changeable mood.',
    'Brushing helps. Stop when the tail says so.',
    'Worming’s done. We still have the scratches.',
    'Drinking much more than usual would be worth a call.',
    'Claws look after themselves, with some help from the sofa.',
    'If {name} hasn’t been seen since breakfast, try the airing cupboard before you ring us.',
  ],
  exercise: [
    'Ten minutes with the feather, then let {name} win.',
    'A paper bag on the floor does for an evening.',
    'Put the string away afterwards, it isn’t safe to eat.',
    'Runs about at eleven at night for no reason. It stops.',
    'There’s a scratching post. There’s also a chair that was a chair once.',
    'Bird-watching from the window counts.',
    'A cardboard box is worth more than anything from a shop.',
    'Please don’t pull {name} out from under anything.',
    'A torch on the wall works too, but end on something that can be caught.',
    'The laundry basket is a sport here.',
    'Hide three biscuits about the room and sit down with your tea.',
    'If you hear galloping, that’s {name}, alone.',
    'Roll the ball, don’t throw it.',
    'Any door that’s shut will be discussed.',
  ],
};

/**
 * Donkeys share these lists, so a sentence has to be true of both. Five is the greatest length
 * from which a pet gets a single sentence; a sixth would give each animal two and use the list up
 * after three of them.
 */
const HORSE: Care = {
  lifespan: 28,
  feeding: [
    'Hay first, everything else after.',
    'Nothing from strangers over the fence. There’s a sign and nobody reads it.',
    'One apple a day, cut up.',
    'Break the ice on the trough if there is any.',
    'The feed bin has a lid, a brick and a reason for the brick.',
  ],
  health: [
    'The farrier comes every seven weeks and knows the way.',
    'Rolling on the ground and not getting up again: ring the vet at once.',
    'Tetanus is covered until next year.',
    'Teeth were rasped at the last visit.',
    'Run a hand down each leg in the evening; all four should be cool.',
  ],
  exercise: [
    'Out on the grass all day, in by dusk.',
    'Walk round the fence once and look for anything broken.',
    'A good brush is company as well as care.',
    'Approach from the side and say something first.',
    'Follows a pocket anywhere.',
  ],
};

/**
 * Goats, sheep and alpacas draw on the same five sentences, so six of them in a row can’t all have
 * different ones. Only the lifespan differs: a goat is old from 10 (above 9.8), an alpaca from 13
 * (above 12.6).
 */
const GRAZER: Care = {
  lifespan: 14,
  feeding: [
    'Hay in the rack, never on the ground.',
    'The mineral lick is theirs; please don’t let it dissolve in the rain.',
    'No garden cuttings, since half of them are poisonous.',
    'A rattle of the bucket brings {name} from anywhere.',
    'Bread is a bribe, not a meal.',
  ],
  health: [
    'Limping usually means a stone. Lift the foot and look.',
    'Wormed this season.',
    'If {name} stands apart from everybody, please ring the vet.',
    'Hooves were trimmed this month.',
    'A cough after hay is only dust; shake it out first.',
  ],
  exercise: [
    'Sees to that alone. You only need to see to the gate.',
    'There’s a log to climb on and a brush on the wall to lean into.',
    'Shut in by dark, on account of foxes and adventures.',
    'Likes a scratch between the shoulders.',
    'Goes for a walk on a rope like a lady.',
  ],
};

/**
 * A hen is old from five, as the limit is 4.9. Vaccinations and jabs may be mentioned only in the
 * lists for dogs and cats; the tests reject them for other animals.
 */
const HEN: Care = {
  lifespan: 7,
  feeding: [
    'Layers’ pellets in the hopper, and corn as a treat in the afternoon.',
    'Lettuce on a string keeps the peace.',
    'Grit in the little pot. It’s their teeth.',
    'Nothing salty, no avocado, no potato peel.',
    'Fresh water daily. They will kick earth into it within the hour.',
  ],
  health: [
    'Pale comb and fluffed up: bring {name} into a box in the warm and ring the vet.',
    'Feathers on the ground are only the moult.',
    'We dust for mites before we go.',
    'A soft egg now and then is nothing; give more shell grit.',
    'Look under the wings when you pick {name} up.',
  ],
  exercise: [
    'Scratching about is the whole programme.',
    'A dust bath in the dry corner. It looks like a fit and it’s bliss.',
    'Count at dusk, and count again.',
    'Flies about as well as a cushion, but don’t leave the gate open.',
    'Let {name} follow you when you dig.',
  ],
};

/**
 * Rabbits and guinea pigs come here through CARE, and careOf also sends a pet without a look here,
 * so the sentences shouldn’t name a species.
 */
const SMALL: Care = {
  lifespan: 7,
  feeding: [
    'Hay is most of the meal and should never run out.',
    'New greens a little at a time.',
    'No muesli from the pet shop, it’s all sugar.',
    'The water bottle sticks. Tap the ball and see that it drips.',
    'Dandelions from the garden, not from the roadside.',
  ],
  health: [
    'Not eating for half a day is an emergency with {name}, so please ring at once.',
    'Check underneath for dirt in warm weather.',
    'Claws were clipped last week.',
    'Teeth grow all the time. That’s what the apple twigs are for.',
    'Hates draughts and full sun equally.',
  ],
  exercise: [
    'A few hours in the run every day, with the lid on.',
    'Cardboard boxes with two doors are the height of luxury.',
    'Sit on the floor and wait; {name} comes to look at you.',
    'Tunnels please, no wheels and no leads.',
    'Cables up before anybody is let out.',
  ],
};

/**
 * For canaries and, with a longer lifespan, for parrots. usualAge gives a canary 6 years at most,
 * since 9 × 0.7 = 6.3 is rounded to 6. That is below the limit of 6.3, so OLD comes in only for an
 * age from elsewhere.
 */
const BIRD: Care = {
  lifespan: 9,
  feeding: [
    'Blow the empty husks off the seeds, or the dish looks full and isn’t.',
    'Greens are clipped to the bars in the morning.',
    'Never avocado, never chocolate.',
    'The cuttlefish bone stays in.',
    'Change the water whenever there’s been a bath in it.',
  ],
  health: [
    'Fluffed up in the daytime means unwell: keep it warm and ring the vet.',
    'No non-stick pans on a high flame, since the fumes are deadly to birds.',
    'The bird vet is another one; the number is on the cage.',
    'A few feathers on the floor are only the moult.',
    'Scented candles are for when {name} has moved out.',
  ],
  exercise: [
    'Windows shut, mirrors covered, and then the cage may open.',
    'A shallow dish to splash in, twice a week.',
    'Swap the perches round now and then.',
    'Talk, whistle, or leave the radio on. Silence worries {name}.',
    'Goes back in by dusk without an argument, mostly.',
  ],
};

const FISH: Care = {
  lifespan: 9,
  feeding: [
    'A small pinch, gone in two minutes. What sinks was too much.',
    'One day a week without food does no harm.',
    'Please don’t feed at night.',
    'Don’t share your bread, it clouds the water.',
    'The tub is on the shelf above, with a spoon that’s the right size.',
  ],
  health: [
    'Gasping at the top means too little air: switch the pump off and on.',
    'We change a third of the water before we leave, so you needn’t.',
    'If somebody floats sideways, send us a message and a picture.',
    'A little green on the glass is good for everybody.',
    'No soap near the water, please, not even on your hands.',
  ],
  exercise: [
    'Swims.',
    'Follows a finger along the water’s edge.',
    'Hides behind the plant when the hoover comes.',
    'Looks out at you as much as you look in.',
    'Lights off when you go to bed, so that everybody can rest.',
  ],
};

/**
 * Lizards keep the lifespan of 15, tortoises get 80 in CARE: at 12 a lizard is old (above 10.5)
 * and a tortoise is not (limit 56). The sentences must suit an animal with a shell and one
 * without.
 */
const REPTILE: Care = {
  lifespan: 15,
  feeding: [
    'Greens washed and shaken dry, with a little calcium powder.',
    'Take away what hasn’t been eaten by the evening.',
    'No fruit on weekdays. {name} can’t tell, but we can.',
    'Fresh water in the flat dish, even if you never see anybody drink.',
    'Dandelions are the treat of treats.',
  ],
  health: [
    'The lamp is the medicine. If it fails, the spare is in the drawer below.',
    'Warm side thirty-something, cool side twenty-something; the dial shows both.',
    'Please wash your hands before and after.',
    'Slow is normal. Limp isn’t, so do ring.',
    'Skin or shell a bit dull? A lukewarm bath does wonders.',
  ],
  exercise: [
    'A wander on the floor with you there and the doors shut.',
    'Basks first, moves later.',
    'Never lift {name} by surprise. From the side, both hands.',
    'Rearranges the furniture, in a small way.',
    'Likes to be talked to, or doesn’t mind it. It’s hard to say.',
  ],
};

/**
 * Shared by all kinds, so an old cat and an old horse in the same list compete for these four. The
 * fifth old pet has to get one again, and the picker then takes the one used longest ago.
 */
const OLD: readonly string[] = [
  'The vet sees {name} every six months now and is content.',
  'Slower than last year and otherwise well.',
  'Please let {name} sleep; waking up takes a moment at this age.',
  'Gets up at night sometimes. A light in the hall helps.',
];

/**
 * A look without an entry is no error, because careOf falls back to CAT or DOG. A new kind of
 * animal therefore needs an entry here, or it gets the texts for dogs. The entries with a spread
 * change only the lifespan and keep the same sentences, so to the picker a donkey’s and a horse’s
 * are the same.
 */
const CARE: Partial<Record<PetLook, Care>> = {
  horse: HORSE,
  donkey: { ...HORSE, lifespan: 32 },
  goat: GRAZER,
  sheep: GRAZER,
  alpaca: { ...GRAZER, lifespan: 18 },
  hen: HEN,
  rabbit: SMALL,
  'guinea-pig': SMALL,
  canary: BIRD,
  parrot: { ...BIRD, lifespan: 45 },
  goldfish: FISH,
  tortoise: { ...REPTILE, lifespan: 80 },
  lizard: REPTILE,
};

/** Animals without a drawing get the texts for small ones. */
const careOf = (look: PetLook | undefined): Care =>
  look ? (CARE[look] ?? (look.endsWith('cat') ? CAT : DOG)) : SMALL;

/** A realistic age for an animal of this kind. */
export const usualAge = (look: PetLook | undefined, nth: number): number =>
  1 + ((nth * 5) % Math.round(careOf(look).lifespan * 0.7));

/** Chooses the sentence whose last use is longest ago in all lists in which the pet appears. */
export class SentencePicker {
  /**
   * For each name, the number of picks so far (length) and the number of the latest pick of each
   * sentence (places). It lasts as long as the picker, so pets whose texts should differ have to
   * share one picker.
   */
  private readonly lists = new Map<string, { length: number; places: Map<string, number> }>();

  /**
   * Rates each choice by its shortest distance from its last use in the named lists and takes the
   * highest. A sentence used 8 picks ago in one list and 1 ago in another counts as 1, so it is
   * avoided for the sake of the second list. Without names nothing is remembered and the first
   * choice wins each time.
   */
  pick(choices: readonly string[], names: readonly string[]): string {
    const lists = names.map((name) => this.listOf(name));
    let chosen = '';
    // Below the smallest possible distance, which is 1, so that the first choice is always
    // accepted to begin with.
    let longest = -1;
    for (const text of choices) {
      // A sentence new to a list counts as used at place -1000 and so beats those that the list
      // has seen. With length 3 and uses at places 0 and 2 the distances are 3 and 1, while a new
      // sentence gets 1003.
      const since = Math.min(...lists.map(({ length, places }) => length - (places.get(text) ?? -1000)));
      // Strictly greater, so among equals the earliest wins. A fresh picker therefore follows the
      // order in which the sentences are written.
      if (since > longest) [chosen, longest] = [text, since];
    }
    for (const list of lists) {
      // The place is the length before it goes up, which puts this sentence at distance 1 for the
      // next pick. An older place is overwritten, as only the latest use counts.
      list.places.set(chosen, list.length);
      list.length += 1;
    }
    return chosen;
  }

  /**
   * Creates a list on first use and stores it at once. pick changes the returned object itself, so
   * it has to be the stored one and not a copy.
   */
  private listOf(name: string) {
    const list = this.lists.get(name) ?? { length: 0, places: new Map() };
    this.lists.set(name, list);
    return list;
  }
}

/**
 * Fits SentencePicker.pick with the names already filled in, so that careTextsFor needn’t know in
 * which lists the pet appears.
 */
export type PickSentence = (choices: readonly string[]) => string;

/** From a list with at most this many sentences a pet gets one, from a longer list it gets two. */
const FEW = 5;

/** The usual texts about looking after a pet: its feeding, health and exercise. */
export const careTextsFor = (look: PetLook | undefined, name: string, age: number, pick: PickSentence) => {
  const { lifespan, feeding, health, exercise } = careOf(look);
  // The same 70 percent as in usualAge, but not rounded: a dog is old at 10 and not at 9, because
  // the limit is 9.8.
  const isOld = age > lifespan * 0.7;
  // Two calls, from left to right. The sentences differ because the picker notes the first one
  // before the second call; a pick without memory could return the same one twice.
  const some: PickSentence = (choices) =>
    choices.length > FEW ? `${pick(choices)} ${pick(choices)}` : pick(choices);
  // Done after picking, so that the picker sees {name} and recognises the sentence when a pet with
  // another name gets it.
  const named = (text: string) => text.replaceAll('{name}', name);
  // Each field calls pick, in this order. Swapping them can change what later picks find used, and
  // with it the texts of other pets.
  return {
    feedingInstructions: named(some(feeding)),
    healthInformation: named(isOld ? `${pick(OLD)} ${pick(health)}` : some(health)),
    exerciseAndPlay: named(some(exercise)),
  };
};
