import { pets as drawnPets, isPetLook, looksOf } from '../../artwork/drawing/pets';
import type { PhotoKind, Subject } from '../../artwork/photos';
import { newApplication } from '../marketplace/applications';
import { addDays, type Day } from '../marketplace/clock';
import { addStatusMessage, applicationSummary, notify, writeMessage } from '../marketplace/conversations';
import { phoneIn } from '../marketplace/countries';
import type { Marketplace } from '../marketplace/marketplace';
import { newMember } from '../marketplace/newMember';
import { newListing, newProfile, newSit } from '../marketplace/newRecords';
import { publicIdOf } from '../marketplace/photos';
import { countryOf, type Location, slugOf, townNamed } from '../marketplace/places';
import { type Quarter, quarters } from '../marketplace/quarters';
import type {
  Application,
  Availability,
  Feedback,
  Listing,
  Member,
  MembershipType,
  Message,
  Pet,
  Photo,
  PlaceOfInterest,
  Profile,
  Reference,
  Request,
  Review,
  SavedSearch,
  Settings,
  Side,
  Sit,
  Tier,
} from '../marketplace/records';
import { fullGuide, vetIn } from '../marketplace/welcomeGuides';
import { careTextsFor, type PickSentence, SentencePicker, usualAge } from './careTexts';
import { type Step, takeStep } from './history';
import { houseIn } from './homeWords';
import { sexOf } from './names';
import { placesIn } from './placesOfInterest';
import { homeSubjects, petSubject, portraitSubject, profileSubjects } from './subjects';
import {
  APPLICATIONS,
  AREAS,
  EXPERIENCES,
  FEEDBACKS,
  HOMES,
  INTRODUCTIONS,
  INVITATIONS,
  MOTIVATIONS,
  namesOf,
  PERSONALITIES,
  PET_DESCRIPTIONS,
  PETS_TO_KNOW,
  pickText,
  pickTwo,
  REFERENCES,
  REVIEWS,
  responsibilitiesFor,
  SITTERS,
} from './texts';

/** The password of every member in every world. */
export const PASSWORD = 'pawprint';

export const MINUTES_A_DAY = 24 * 60;

/** By default, homes were published at least this long ago, so that every past sit came later. */
export const PUBLISHED_MINUTES_AGO = 300 * MINUTES_A_DAY;

export type Surroundings = Listing['localAttractions'][number];

interface MemberOptions {
  name: string;
  /** By default it is made from the name. */
  email?: string;
  tier?: Tier | null;
  /** Days from today until the membership ends. Negative if it has ended, null if the member has never paid. */
  expiresIn?: number | null;
  joinedDaysAgo?: number;
  /** The member has left the marketplace. */
  isRemoved?: boolean;
  hasPhoto?: boolean;
  /** The country of the member's bills, such as "US". */
  country?: string;
  currencyCode?: string;
  /** If false, the app still asks about terms, privacy, code of conduct and marketing. */
  hasAgreed?: boolean;
  settings?: Partial<Settings>;
}

interface PetOptions extends Partial<Pet> {
  /** In years. */
  age?: number;
  /** Keys for which clients have texts. */
  character?: readonly string[];
  /** Texts that replace the usual ones about looking after an animal of this kind. */
  careTexts?: Partial<ReturnType<typeof careTextsFor>> & { generalInformation?: string };
}

interface ListingOptions extends Partial<Omit<Listing, 'id' | 'ownerId' | 'location'>> {
  town?: string;
  quarter?: Quarter;
  surroundings?: Surroundings;
  hasCoordinates?: boolean;
  /** The number of photos of the home. */
  photoCount?: number;
}

interface ProfileOptions extends Partial<Omit<Profile, 'id' | 'sitterId' | 'location' | 'birthDate'>> {
  town?: string;
  age?: number;
}

interface SitOptions extends Partial<Omit<Sit, 'id' | 'listingId'>> {
  /** First and last day, counted from today. */
  from: number;
  to: number;
  /** Confirms the dates with this sitter. `message` is the text of their application. */
  sitter?: Member;
  message?: string;
}

interface ApplicationOptions extends Partial<Application> {
  /** With null the conversation gets no message. */
  message?: string | null;
  daysAgo?: number;
  isRead?: boolean;
  /** What has happened to the application, oldest step first. Each step changes the records and adds its message. */
  history?: readonly Step[];
}

interface MessageOptions extends Partial<Pick<Message, 'body' | 'photo' | 'video' | 'isRead'>> {
  by: Side;
  /** By default it depends on `photo` and `video`. */
  type?: string;
  minutesAgo?: number;
}

interface NotificationOptions {
  /** The record with the names, ids and dates for the notification. */
  about?: Application | Listing;
  body?: Record<string, unknown>;
  minutesAgo?: number;
}

/** Creates the records of a world. Options that are left out get realistic values. */
export class Builders {
  /** The number of pets of each kind, so that the next one gets different texts. */
  private readonly petsOfKind = new Map<string, number>();
  private readonly careTextWriters = new Map<Pet, (pick: PickSentence) => object>();

  constructor(readonly marketplace: Marketplace) {}

  /** A different number for each listing and profile, so that their texts differ. */
  private seed(): number {
    const { listings, profiles } = this.marketplace;
    return listings.all().length + profiles.all().length + 1;
  }

  photo(kind: PhotoKind, seed: string, ending?: string): Photo {
    return this.photoOf({ kind, seed }, ending);
  }

  photoOf(subject: Subject, ending?: string): Photo {
    return { id: this.marketplace.partId(), publicId: publicIdOf(subject, ending) };
  }

  /** Adds data that depends on the member's town, once there is a home or a profile. */
  private addPhoneAndPortrait(member: Member, town: string): void {
    member.settings.phone = phoneIn(town, 100 + (Number(member.id) % 900));
    if (!member.photo) return;
    const { marketplace } = this;
    const known = {
      home: marketplace.listingsOf(member.id)[0],
      profile: marketplace.profileOf(member.id),
      today: marketplace.clock.today(),
    };
    member.photo.publicId = publicIdOf(portraitSubject(member, known));
  }

  owner(options: MemberOptions): Member {
    return this.member('homeowner', options);
  }

  sitter(options: MemberOptions): Member {
    return this.member('housesitter', options);
  }

  combined(options: MemberOptions): Member {
    return this.member('combined', options);
  }

  private member(membershipType: MembershipType, options: MemberOptions): Member {
    const { clock } = this.marketplace;
    const [firstName = '', ...lastNames] = options.name.split(' ');
    const {
      expiresIn = 200,
      hasAgreed = true,
      joinedDaysAgo = 400,
      hasPhoto = true,
      country = 'GB',
    } = options;
    const member = newMember(this.marketplace, {
      firstName,
      email: options.email ?? `${slugOf(options.name).replaceAll('-', '.')}@example.com`,
      password: PASSWORD,
      membershipType,
      tier: options.tier ?? 'standard',
      currencyCode: options.currencyCode ?? (country === 'US' ? 'USD' : 'GBP'),
      settings: {
        country: countryOf(country).id,
        lastName: lastNames.join(' '),
        phone: '+44 1632 960 101',
        hasAcceptedPrivacyPolicy: hasAgreed,
        hasAcceptedTnc: hasAgreed,
        hasAcceptedCodeOfConduct: hasAgreed,
        hasAcceptedMarketingComms: hasAgreed ? true : null,
        ...options.settings,
      },
    });
    member.joinDate = clock.ago(joinedDaysAgo * MINUTES_A_DAY);
    member.isRedacted = options.isRemoved ?? false;
    if (options.tier === null) member.membership.tier = undefined;
    if (expiresIn !== null) {
      if (hasPhoto) member.photo = this.photoOf(portraitSubject(member, { today: clock.today() }));
      Object.assign(member.membership, {
        startDate: clock.day(expiresIn - 365),
        expiryDate: clock.day(expiresIn),
        transactionId: `order-${member.id}`,
        isAutorenewing: expiresIn > 0,
      });
    }
    return member;
  }

  /** `animal` is a kind, such as "cat", or one of the looks in `artwork/drawing/pets.ts`, such as "black-cat". */
  pet(animal: string, name: string | undefined, options: PetOptions = {}): Pet {
    const id = this.marketplace.partId();
    const looks = isPetLook(animal) ? [animal] : looksOf(animal);
    const look = looks.at(Math.floor(Number(id) / 2) % looks.length);
    const kind = look ? drawnPets[look].kind : animal;
    const nth = this.petsOfKind.get(kind) ?? 0;
    this.petsOfKind.set(kind, nth + 1);
    const {
      age = usualAge(look, nth),
      character = pickText(PERSONALITIES, nth),
      careTexts,
      ...given
    } = options;
    const called = name ?? 'our pet';
    const write = (pick: PickSentence) => ({ ...careTextsFor(look, called, age, pick), ...careTexts });
    let next = nth;
    const pet = {
      id,
      animal: kind,
      name,
      yearOfBirth: this.marketplace.clock.now().getFullYear() - age,
      description: pickText(PET_DESCRIPTIONS, nth),
      photos: look ? [this.photoOf(petSubject(look, id))] : [],
      details: {
        personality: character,
        generalInformation: pickText(PETS_TO_KNOW, nth).replace('{name}', called),
        ...write((choices) => pickText(choices, next++)),
      },
      ...given,
    };
    if (!given.details) this.careTextWriters.set(pet, write);
    return pet;
  }

  /** Writes the care texts of all pets anew, so that pets that are near each other in a list have different ones. */
  rewriteCareTexts(): void {
    const picker = new SentencePicker();
    const { listings } = this.marketplace;
    const found = listings.all().sort((a, b) => (b.publishedDate ?? '').localeCompare(a.publishedDate ?? ''));
    for (const { location, pets } of found) {
      const lists = ['', location?.countryName ?? '', location?.name ?? ''];
      const pick: PickSentence = (choices) => picker.pick(choices, lists);
      for (const pet of pets) Object.assign(pet.details, this.careTextWriters.get(pet)?.(pick));
    }
  }

  /** The first home of a town is in its centre. Later ones form a spiral around it, so that no pin on the map hides another. */
  private locationIn(town: string, quarter?: Quarter): Location {
    const place = townNamed(town);
    if (quarter) return { ...place, coordinates: quarters[quarter] };
    const neighbours = this.marketplace.listings.where(({ location }) => location?.id === place.id).length;
    const [reach, angle] = [0.008 * Math.sqrt(neighbours), 2.4 * neighbours];
    const { lat, lon } = place.coordinates;
    const coordinates = {
      lat: Number((lat + reach * Math.sin(angle)).toFixed(4)),
      lon: Number((lon + reach * Math.cos(angle) * 1.5).toFixed(4)),
    };
    return { ...place, coordinates };
  }

  /** `photos: []` and `welcomeGuide: undefined` make a listing without them. */
  listing(owner: Member, options: ListingOptions = {}): Listing {
    const {
      town = 'Bath',
      quarter,
      surroundings = 'city',
      photoCount = 4,
      hasCoordinates = true,
      ...given
    } = options;
    const { clock } = this.marketplace;
    const seed = this.seed();
    const location = hasCoordinates
      ? this.locationIn(town, quarter)
      : { ...townNamed(town), coordinates: undefined };
    const pets = given.pets ?? [];
    for (const pet of pets.filter(({ details }) => details.healthInformation)) {
      pet.details = { veterinaryInformation: vetIn(town), ...pet.details };
    }
    const listing = newListing(this.marketplace, owner.id, {
      title: `${owner.settings.firstName}’s home in ${town}`,
      introduction: pickText(INTRODUCTIONS, seed).replace('{pets}', namesOf(pets)),
      home: pickTwo(HOMES, seed),
      features: pickTwo(AREAS, seed),
      responsibilities: responsibilitiesFor(pets, seed),
      location,
      homeType: houseIn(given.title ?? '') === 'apartments' ? 'apartment' : 'house',
      wifiAvailable: pickText(['high speed', 'basic', 'high speed', 'none'] as const, seed),
      localAttractions: [surroundings],
      disabledAccess: seed % 5 === 0,
      familyFriendly: seed % 3 !== 0,
      carRequired: surroundings === 'countryside',
      carIncluded: surroundings === 'countryside' && seed % 2 === 0,
      isApproved: true,
      isIncomplete: false,
      publishedDate: clock.ago(PUBLISHED_MINUTES_AGO + (seed * 7 + 1) * 60),
      welcomeGuide: fullGuide({
        ownerName: owner.settings.firstName,
        town,
        isCarNeeded: given.carRequired ?? surroundings === 'countryside',
        isCarIncluded: given.carIncluded ?? false,
        petNames: pets.map(({ name }) => name ?? 'The pet').join(' and '),
      }),
      ...given,
    });
    listing.photos =
      given.photos ?? homeSubjects(listing, photoCount).map((subject) => this.photoOf(subject));
    listing.placesOfInterest =
      given.placesOfInterest ?? placesIn(town, seed).map((place) => this.placeOfInterest(place));
    this.addPhoneAndPortrait(owner, town);
    return listing;
  }

  placeOfInterest(
    given: Pick<PlaceOfInterest, 'category' | 'name'> & Partial<PlaceOfInterest>,
  ): PlaceOfInterest {
    return { id: this.marketplace.partId(), whyRecommended: '', petFriendly: false, ...given };
  }

  /** The birth date for an age. The seed varies the day. */
  birthDate(age: number, seed: number): Day {
    const born = addDays(this.marketplace.clock.today(), -(seed % 300) - 10);
    return `${Number(born.slice(0, 4)) - age}${born.slice(4).replace('02-29', '02-28')}`;
  }

  profile(sitter: Member, { town = 'Bristol', age = 35, ...given }: ProfileOptions = {}): Profile {
    const seed = this.seed();
    const profile = newProfile(this.marketplace, sitter.id, {
      location: townNamed(town),
      birthDate: this.birthDate(age, seed),
      sex: sexOf(sitter.settings.firstName),
      occupationType: 'employed',
      introduction: pickTwo(SITTERS, seed),
      motivation: pickTwo(MOTIVATIONS, seed),
      relevantExperience: pickTwo(EXPERIENCES, seed),
      hasExperience: true,
      localAttractions: [pickText(['beach', 'city', 'countryside', 'mountain'], seed)],
      socialVerifications: seed % 3 === 0 ? { linkedin: { platformIdentifier: `sitter-${seed}` } } : {},
      isIncomplete: false,
      references: seed % 4 === 0 ? [] : [this.reference(seed)],
      availabilities: [this.period(seed % 6, 240 + (seed % 60))],
      ...given,
    });
    profile.experience = given.experience ?? profile.relevantExperience;
    profile.photos =
      given.photos ??
      profileSubjects(sitter, profile, this.marketplace.clock.today()).map((subject) =>
        this.photoOf(subject),
      );
    this.addPhoneAndPortrait(sitter, town);
    return profile;
  }

  /** Days on which a sitter is free or busy, counted from today. */
  period(from: number, to: number, isAvailable = true): Availability {
    const { clock } = this.marketplace;
    return { id: this.marketplace.partId(), startDate: clock.day(from), endDate: clock.day(to), isAvailable };
  }

  savedSearch(member: Member, name: string, filters: SavedSearch['filters']): SavedSearch {
    const saved = { id: this.marketplace.savedSearchId(), name, filters };
    member.savedSearches.push(saved);
    return saved;
  }

  reference(seed: number, given: Partial<Reference> = {}): Reference {
    const type = given.type ?? pickText(['character', 'house', 'landlord', 'employment'] as const, seed);
    return {
      id: this.marketplace.partId(),
      firstName: pickText(['Gwen', 'Oscar', 'Tilda', 'Bernard', 'Yvonne'], seed),
      type,
      reference: pickText(REFERENCES[type], seed),
      sentAt: this.marketplace.clock.ago((seed + 90) * MINUTES_A_DAY),
      organised: 5,
      reliable: 5,
      selfSufficient: 4 + (seed % 2),
      tidy: 5,
      petCare: 5,
      ...given,
    };
  }

  sit(listing: Listing, { from, to, sitter, message, ...given }: SitOptions): Sit {
    const { clock } = this.marketplace;
    const sit = newSit(this.marketplace, {
      listingId: listing.id,
      startDate: clock.day(from),
      endDate: clock.day(to),
      ...given,
    });
    if (sitter) {
      this.application(sit, sitter, {
        message,
        history: ['application-confirmed', 'assignment-confirmed'],
        daysAgo: Math.max(0, -from) + 21,
        isRead: true,
      });
    }
    return sit;
  }

  application(sit: Sit, sitter: Member, given: ApplicationOptions = {}): Application {
    const { marketplace } = this;
    const { message, daysAgo = 2, isRead = false, history = [], ...flags } = given;
    const profile = marketplace.profileOf(sitter.id);
    if (!profile) throw new Error(`${sitter.settings.email} has no profile to apply with.`);
    // One step a day, or more if the application is too recent for that.
    const gap = Math.min(1, daysAgo / (history.length + 1));
    const timeOf = (step: number) => marketplace.clock.ago((daysAgo - step * gap) * MINUTES_A_DAY);
    const application = newApplication(marketplace, sit.id, profile.id, { createdAt: timeOf(0), ...flags });
    if (message !== null) {
      const [by, type, first] = flags.isInvited
        ? (['owner', 'assignment-invitation', INVITATIONS] as const)
        : (['sitter', 'assignment-application', APPLICATIONS] as const);
      addStatusMessage(marketplace, [application], by, type, {
        message: message ?? this.withPetNames(sit, pickText(first, Number(application.id))),
        sendDate: application.createdAt,
        isRead: isRead || history.length > 0,
      });
    }
    history.forEach((step, index) => {
      takeStep(marketplace, application, step, {
        sendDate: timeOf(index + 1),
        isRead: isRead || index < history.length - 1,
      });
    });
    return application;
  }

  invitation(sit: Sit, sitter: Member, given: ApplicationOptions = {}): Application {
    return this.application(sit, sitter, { ...given, isInvited: true });
  }

  /** Inserts the names of the home's pets. */
  private withPetNames(sit: Sit, text: string): string {
    return text.replace('{pets}', namesOf(this.marketplace.listings.get(sit.listingId).pets));
  }

  /** Adds messages, oldest first. `daysAgo` is the day of the first one. By default the last one is unread. */
  talk(
    owner: Member,
    sitter: Member,
    lines: readonly (readonly [Side, string])[],
    { daysAgo = 1, isRead = false } = {},
  ): void {
    lines.forEach(([by, body], index) => {
      const minutesAgo = daysAgo * MINUTES_A_DAY - index * 7;
      this.message(owner, sitter, { by, body, minutesAgo, isRead: isRead || index < lines.length - 1 });
    });
  }

  message(owner: Member, sitter: Member, { minutesAgo = 0, ...given }: MessageOptions): Message {
    return writeMessage(this.marketplace, {
      ownerId: owner.id,
      sitterId: sitter.id,
      type: given.video ? 'message-video' : given.photo ? 'message-photo' : 'message',
      body: '',
      sendDate: this.marketplace.clock.ago(minutesAgo),
      ...given,
    });
  }

  /** Call it last, because a later message moves the conversation back to the inbox. */
  archive(owner: Member, sitter: Member, by: Side): void {
    this.marketplace.archived.push({ ownerId: owner.id, sitterId: sitter.id, by });
  }

  /** Adds an unread notification. Messages and applications create theirs themselves. */
  notification(
    member: Member,
    type: string,
    { about, body, minutesAgo = 0 }: NotificationOptions = {},
  ): void {
    const { marketplace } = this;
    const content = { type, sendDate: marketplace.clock.ago(minutesAgo), body };
    if (!about || 'ownerId' in about) {
      const home = about && { ownerId: about.ownerId, listingId: about.id };
      notify(marketplace, member.id, home?.ownerId ?? member.id, { ...content, about: home });
      return;
    }
    const { ownerId, sitterId, listing } = marketplace.partiesOf(about);
    const application = applicationSummary(marketplace, about);
    const { assignmentId, startDate, endDate } = application;
    const [sentBy, senderId] = member.id === ownerId ? ['sitter', sitterId] : ['owner', ownerId];
    notify(marketplace, member.id, senderId, {
      ...content,
      about: { ownerId, sitterId, listingId: listing.id },
      body: { sentBy, application, applications: [application], assignmentId, startDate, endDate, ...body },
    });
  }

  private eveningAfter(sit: Sit): string {
    return new Date(Date.parse(`${sit.endDate}T18:30:00`) + MINUTES_A_DAY * 60_000).toISOString();
  }

  /** For a sit's `reviewRequest` or `feedbackRequest`. */
  request(message = '', daysAgo = 1): Request {
    return {
      id: this.marketplace.partId(),
      message,
      sentAt: this.marketplace.clock.ago(daysAgo * MINUTES_A_DAY),
    };
  }

  review(sit: Sit, given: Partial<Review> = {}): Review {
    const seed = Number(sit.id);
    sit.review = {
      id: this.marketplace.partId(),
      description: this.withPetNames(sit, pickText(REVIEWS, seed)),
      sentAt: this.eveningAfter(sit),
      organised: 5,
      reliable: 5,
      selfSufficient: 4 + (seed % 2),
      tidy: 5 - (seed % 3 === 0 ? 1 : 0),
      petCare: 5,
      ...given,
    };
    return sit.review;
  }

  feedback(sit: Sit, given: Partial<Feedback> = {}): Feedback {
    const seed = Number(sit.id);
    sit.feedback = {
      id: this.marketplace.partId(),
      description: this.withPetNames(sit, pickText(FEEDBACKS, seed)),
      sentAt: this.eveningAfter(sit),
      recommended: 5 - (seed % 4 === 0 ? 1 : 0),
      ...given,
    };
    return sit.feedback;
  }
}
