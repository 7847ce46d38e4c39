/**
 * Homes that look for sitters, one a line:
 * owner | town | surroundings | title | pets | what the owner says first
 * A pet is its look (`artwork/drawing/pets.ts`), or just "cat" or "dog", and its name.
 */
export const HOMES = `
Ada Finch | London | city | Canal-side house with two clever cats | cat Pixel, cat Byte | We live on a quiet stretch of the canal, ten minutes from everything and a world away from it.
Tomas Reed | Brighton | beach | Sea-view flat and a very good greyhound | grey-dog Comet | Comet looks fast and is not. His favourite place is whichever sofa you are sitting on.
Imogen Vale | Keswick | mountain | Lakeland cottage, log burner and a sleepy collie | black-dog Fell, cat Tarn | Walks begin at the garden gate and end, with luck, at the tea room.
Rupert Lane | Oxford | city | Book-lined townhouse with a talkative parrot | parrot Professor | The Professor knows forty words and uses all of them before breakfast.
Freya Marsh | Whitby | beach | Fisherman's cottage above the harbour | cat Kipper, cat Sprat | You fall asleep to the sea and wake up to two cats who have opinions about breakfast.
Douglas Kerr | Edinburgh | city | Bright top-floor flat near the meadows | ginger-cat Haggis | Ninety-one stairs, one splendid view and a ginger cat who thinks that he owns both.
Morag Blair | Edinburgh | city | Garden flat with a gentle old Labrador | golden-dog Tattie | Tattie is twelve and takes life slowly. You are welcome to join her.
Rhys Morgan | Cardiff | city | Family house by the park with rabbits | rabbit Nibbles, rabbit Clover, brown-dog Taff | Our rabbits run the garden, the terrier believes that he does.
Winifred Oakes | York | countryside | Old rectory, big garden, two hens | hen Dotty, hen Hetty, dog Monty | Fresh eggs every morning are yours, as long as you say thank you to the hens.
Callum Frost | Manchester | city | Loft in an old cotton mill | cat Loom | High windows, brick walls and a cat who watches the trams go by.
Josie Penrose | St Ives | beach | Whitewashed cottage a minute from the sand | white-dog Pasty | Pasty the terrier has never met a wave that he did not bark at.
Harriet Cole | Bristol | city | Colourful terrace with a balcony of herbs | cat Basil, cat Sage | The view over the harbour is the best reason to get up; the cats will find you others.
Niamh Doyle | Galway | beach | Stone house on the bay with two donkeys | donkey Seamus, donkey Molly, dog Finn | The donkeys bray at seven. After that it is the most peaceful place on earth.
Conor Byrne | Dublin | city | Georgian basement flat and a spaniel | brown-dog Joyce | Joyce needs her stroll by the canal and somebody to lean on in the evening.
Camille Laurent | Paris | city | Left-bank apartment with a dignified cat | cat Colette | Colette receives visitors from noon. The bakery downstairs opens at seven.
Bastien Roche | Annecy | mountain | Chalet over the lake with a mountain dog | white-dog Neige | Swim before breakfast, walk after it, and have Neige beside you all the time.
Margot Petit | Bordeaux | countryside | Stone house among the vines | dog Merlot, cat Muscat | We make a little wine and keep a lot of animals. You will meet some of both.
Lucien Faure | Nice | beach | Sunny flat between market and beach | cat Olive | Olive naps on the balcony, and so should you.
Greta Vogel | Berlin | city | Airy old-building flat with a dachshund | brown-dog Kurt | Kurt is long, low and loved by the entire neighbourhood.
Anselm Brandt | Freiburg | mountain | Wooden house at the edge of the forest | dog Moos, rabbit Haselnuss | The forest begins where the garden ends, and Moos knows every path.
Wiebke Jansen | Hamburg | city | Houseboat with two ship's cats | cat Boje, cat Anker | Life on the water is gentle. The cats have never fallen in; the keys have.
Leopold Gruber | Salzburg | mountain | Farmhouse with an Alpine view | goat Heidi, goat Resi, dog Bruno | Two goats, one dog and more sky than you can photograph.
Valentina Moser | Vienna | city | Grand old flat with a small white poodle | poodle Mozart | Mozart prefers coffee houses to parks. He is right about the cake.
Urs Amstutz | Lucerne | mountain | Lakeside home with a terrarium | tortoise Gustav | Gustav the tortoise is seventy-one and asks for lettuce and respect.
Femke de Wit | Amsterdam | city | Narrow house, steep stairs, friendly cat | cat Stroopwafel | Borrow the bicycles; everybody in this street does.
Joost Bakker | Utrecht | city | Garden house near the old canal | guinea-pig Pluis, canary Piet | Pluis the guinea pig whistles when the fridge opens.
Lotte Claes | Ghent | city | Artist's house with a glass studio | cat Magritte | This is not a cat, we say. He disagrees and would like his dinner.
Signe Dahl | Aarhus | beach | Summer house among the dunes | dog Havet | Bring a jumper, leave your watch at home.
Astrid Nygaard | Bergen | mountain | Red wooden house above the fjord | cat Fossil, cat Troll | It rains a lot. That is what the window seat is for.
Elin Sandberg | Gothenburg | beach | Island cottage, ferry at the door | dog Salta | Salta meets every ferry in case it brings somebody nice.
Petra Dvorak | Prague | city | Attic flat over the rooftops | cat Kafka | Kafka changes his mind at every door.
Ines Carvalho | Tavira | beach | Tiled town house with a roof terrace | cat Sardinha, dog Sol | The evenings on the terrace are why we can never leave for long.
Duarte Nunes | Lisbon | city | Hilltop flat with a river view | canary Fado | Fado the canary sings at sunrise, softly, we promise.
Beatriz Moura | Porto | city | Blue-tiled house with a walled garden | dog Tripeiro | The lemon tree is heavy; please make lemonade.
Marisol Vega | Barcelona | city | Modernist flat with a balcony cat | cat Gaudi | Gaudi sits among the geraniums and is admired by the whole street.
Joaquin Prieto | Palma | beach | Finca with pool, almonds and three dogs | dog Luna, dog Duna, dog Bruma | Three rescued dogs and one pool. Nobody here is in a hurry.
Ottavia Bruni | Florence | countryside | Hillside house among the olives | dog Dante, cat Beatrice | From the kitchen table you can see the dome. From the garden you can see forever.
Renzo Sala | Lecce | countryside | Whitewashed farm with a vegetable garden | hen Pina, hen Gina, cat Fico | Take whatever is ripe. That is a rule of the house.
Eleni Manousaki | Chania | beach | Stone house above a quiet bay | cat Meltemi, cat Ouzo, cat Feta | The cats adopted us, and they will adopt you.
Haruto Mori | Kyoto | city | Wooden machiya with a little moss garden | white-cat Mochi | Slide the doors open at dawn and watch the garden wake up with Mochi.
Malee Saetang | Chiang Mai | countryside | Teak house in a mango garden | dog Khao, goldfish Koi | There are eleven koi. We call all of them Koi.
Xochitl Ramos | Oaxaca | city | Courtyard house full of colour | dog Mole, parrot Pinto | The market is two corners away. Go hungry.
Rafael Solano | Sámara | beach | Jungle house five minutes from the surf | dog Pura, lizard Iggy | Howler monkeys wake you up. It is a sound that you will miss later.
Lucia Ferrero | Rosario | city | River-side flat with a calm old cat | cat Tango | Tango has stopped dancing, but never stopped asking for snacks.
Thandi Nkosi | Cape Town | mountain | House under the mountain with two ridgebacks | red-dog Simba, red-dog Zola | They look fierce and sleep on their backs.
Gus Whitaker | Austin | city | Bungalow with a porch and a porch dog | dog Banjo | Banjo greets everyone. The tacos at the corner greet you back.
Marlene Ortiz | Santa Fe | countryside | Adobe home under enormous skies | cat Sage, dog Rio | The light here does something to people. Bring your paints.
Wendell Price | Asheville | mountain | Cabin in the Blue Ridge with a hound | brown-dog Huckleberry | There is a banjo on the wall and a hound who will sing along.
Priscilla Dane | Savannah | city | Old house, live oaks, a cat on the porch | cat Magnolia | Iced tea in the fridge, rocking chairs outside, no further instructions.
Skylar Quinn | Boulder | mountain | Mountain-view home for keen walkers | dog Summit | Summit wants ten miles a day and will settle for five.
June Halloran | Portland | city | Craftsman house with hens in the yard | hen Marge, hen Dolly, cat Fern | The hens are named after our aunts, who do not know.
Mateo Brooks | San Diego | beach | Canyon house near the beach | lizard Spike, dog Taco | Spike the bearded dragon basks; so will you.
Opal Jensen | Seattle | city | Craft-room house with two tuxedo cats | black-cat Domino, black-cat Dice | Rain on the skylight, cats on your lap, a very good bookshop down the hill.
Nadia Rosen | New York City | city | Brownstone floor with a rescue pug | golden-dog Bagel | Bagel snores like a subway train and is just as loved.
Elodie Tremblay | Montréal | city | Duplex with a spiral staircase | cat Poutine | Come for the festivals, stay for Poutine.
Graham Sutter | Toronto | city | Leafy-street house and a golden retriever | golden-dog Maple | Maple carries a shoe to the door for every guest. It is a compliment.
Hazel Kwan | Vancouver | beach | Home by the seawall with a shy cat | black-cat Orca | She hides for an hour, then never leaves your side.
Bronte Kelly | Melbourne | city | Weatherboard cottage in coffee country | white-dog Flat White, brown-cat Mocha | Every lane has a café, and the dog knows which ones give biscuits.
Kirra Walsh | Byron Bay | beach | Breezy house in the hinterland | horse Clancy, dog Dusty | Feed the horse, walk the dog, catch a wave. That is the whole job.
Archie Dunne | Hobart | mountain | Hillside home with a harbour view | red-dog Wombat | Wombat is a corgi. We stand by the name.
Matilda Grey | Sydney | beach | Ferry to work, swim after it | cat Banksia | Banksia likes her window seat and the six o'clock news.
Aroha Tane | Wellington | city | Windy hill, warm house, wise cat | cat Pounamu | Hold on to your hat on the steps.
Finlay Ross | Queenstown | mountain | Lake and mountains from every window | dog Manuka, cat Kea | In winter the ski bus stops at the gate.
`;
