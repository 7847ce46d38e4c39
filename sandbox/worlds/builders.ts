import type { PhotoKind } from '../../artwork/photos';
import { newApplication } from '../marketplace/applications';
import { addDays, dayOf } from '../marketplace/clock';
import { tell, writeMessage } from '../marketplace/conversations';
import type { Marketplace } from '../marketplace/marketplace';
import { newMember } from '../marketplace/newMember';
import { newListing, newProfile, newSit } from '../marketplace/newRecords';
import { publicIdOf } from '../marketplace/photos';
import { slugOf, townNamed } from '../marketplace/places';
import type {
  Application,
  Feedback,
  Listing,
  Member,
  MembershipType,
  Pet,
  Photo,
  Profile,
  Reference,
  Review,
  Settings,
  Side,
  Sit,
  Tier,
} from '../marketplace/records';
import { fullGuide } from '../marketplace/welcomeGuides';
import {
  APPLICATIONS,
  areaText,
  FEEDBACKS,
  homeText,
  pickText,
  REFERENCES,
  REVIEWS,
  responsibilitiesFor,
  sitterText,
} from './texts';

/** Every member of every world signs in with it. */
export const PASSWORD = 'pawprint';

const MINUTES_A_DAY = 24 * 60;

interface MemberOptions {
  name: string;
  /** Made from the name when left out. */
  email?: string;
  tier?: Tier;
  /** Days from today until the membership ends; null for a member who never paid. */
  expiresIn?: number | null;
  joinedDaysAgo?: number;
  /** False: terms, privacy, code of conduct and marketing are all still to be answered. */
  hasAgreed?: boolean;
  settings?: Partial<Settings>;
}

interface ListingOptions extends Partial<Omit<Listing, 'id' | 'ownerId' | 'location'>> {
  town: string;
  surroundings: 'countryside' | 'city' | 'beach' | 'mountain';
  /** How many photos of the home there are. */
  photoCount?: number;
}

interface ProfileOptions extends Partial<Omit<Profile, 'id' | 'sitterId' | 'location' | 'birthDate'>> {
  town: string;
  age: number;
}

interface SitOptions extends Partial<Omit<Sit, 'id' | 'listingId'>> {
  /** First and last day, counted from today. */
  from: number;
  to: number;
  /** Confirms the dates with this sitter. */
  sitter?: Member;
}

interface ApplicationOptions extends Partial<Application> {
  message?: string;
  daysAgo?: number;
  isRead?: boolean;
}

/** Makes the records of a world. Whatever they don't name gets a believable value. */
export class Builders {
  private made = 0;

  constructor(readonly marketplace: Marketplace) {}

  private seed(): number {
    this.made += 1;
    return this.made;
  }

  photo(kind: PhotoKind, seed: string, ending?: string): Photo {
    return { id: this.marketplace.partId(), publicId: publicIdOf(kind, seed, ending) };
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
    const { expiresIn = 200, hasAgreed = true, joinedDaysAgo = 400 } = options;
    const member = newMember(this.marketplace, {
      firstName,
      email: options.email ?? `${slugOf(options.name).replaceAll('-', '.')}@example.com`,
      password: PASSWORD,
      membershipType,
      tier: options.tier ?? 'standard',
      settings: {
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
    if (expiresIn !== null) {
      member.photo = this.photo('person', member.id);
      Object.assign(member.membership, {
        startDate: clock.day(expiresIn - 365),
        expiryDate: clock.day(expiresIn),
        transactionId: `order-${member.id}`,
        isAutorenewing: expiresIn > 0,
      });
    }
    return member;
  }

  pet(animal: string, name: string | undefined, given: Partial<Pet> = {}): Pet {
    const id = this.marketplace.partId();
    const seed = Number(id);
    return {
      id,
      animal,
      name,
      yearOfBirth: this.marketplace.clock.now().getFullYear() - 1 - (seed % 9),
      description: `${name ?? 'This one'} is everybody's favourite.`,
      photos: [this.photo(animal as PhotoKind, id)],
      details: {
        personality: pickText([['Happy', 'People Friendly'], ['Calm'], ['Independent', 'Lovable']], seed),
        generalInformation: 'Settles in quickly with new people.',
        feedingInstructions: 'Twice a day. The right portion is written on the box.',
        healthInformation: 'Healthy, vaccinated and not fond of the vet.',
        exerciseAndPlay: 'Loves company more than toys.',
      },
      ...given,
    };
  }

  listing(owner: Member, { town, surroundings, photoCount = 4, ...given }: ListingOptions): Listing {
    const { clock, partId } = this.marketplace;
    const seed = this.seed();
    const location = townNamed(town);
    const pets = given.pets ?? [];
    const listing = newListing(this.marketplace, owner.id, {
      home: homeText(seed),
      features: homeText(seed),
      responsibilities: responsibilitiesFor(pets, seed),
      location,
      homeType: surroundings === 'city' && seed % 2 === 0 ? 'apartment' : 'house',
      wifiAvailable: pickText(['high speed', 'basic', 'high speed', 'none'] as const, seed),
      localAttractions: [surroundings],
      disabledAccess: seed % 5 === 0,
      familyFriendly: seed % 3 !== 0,
      carRequired: surroundings === 'countryside',
      carIncluded: surroundings === 'countryside' && seed % 2 === 0,
      isApproved: true,
      isIncomplete: false,
      publishedDate: clock.ago((seed * 7 + 1) * 60),
      welcomeGuide: fullGuide({
        ownerName: owner.settings.firstName,
        town,
        petNames: pets.map(({ name }) => name ?? 'The pet').join(' and '),
      }),
      ...given,
    });
    listing.introduction = `${given.introduction ?? ''} ${areaText(seed)}`.trim();
    listing.photos = given.photos ?? [
      this.photo(surroundings, listing.id),
      ...Array.from({ length: photoCount - 1 }, (_, index) => this.photo('room', `${listing.id}-${index}`)),
    ];
    listing.placesOfInterest = (
      [
        ['shop', 'The Corner Shop', 'Open late, and they know our pets by name.'],
        ['cafe', 'Little Harbour Café', 'The best cinnamon buns for miles.'],
        ['restaurant_or_pub', 'The Friendly Goat', 'Water bowls under every table.'],
        ['walk', 'The Mill Path', 'An hour there and back, dry even in winter.'],
        ['attraction', `${town} Old Town`, 'Go early, before everybody else does.'],
      ] as const
    ).map(([category, name, whyRecommended]) => ({
      id: partId.call(this.marketplace),
      category,
      name,
      whyRecommended,
      petFriendly: category !== 'shop',
    }));
    return listing;
  }

  profile(sitter: Member, { town, age, ...given }: ProfileOptions): Profile {
    const seed = this.seed();
    const born = addDays(dayOf(this.marketplace.clock.now()), -(seed % 300) - 10);
    const profile = newProfile(this.marketplace, sitter.id, {
      location: townNamed(town),
      birthDate: `${Number(born.slice(0, 4)) - age}${born.slice(4).replace('02-29', '02-28')}`,
      sex: seed % 2 === 0 ? 'female' : 'male',
      occupationType: 'employed',
      motivation: 'I miss having animals around, and I love seeing a place as the people who live there do.',
      experience: 'Twelve homes so far, from a studio with one goldfish to a farm with forty sheep.',
      relevantExperience: 'Medication, puppies, seniors and nervous rescues.',
      hasExperience: true,
      localAttractions: [pickText(['beach', 'city', 'countryside', 'mountain'], seed)],
      socialVerifications: seed % 3 === 0 ? { linkedin: { platformIdentifier: `sitter-${seed}` } } : {},
      isIncomplete: false,
      photos: [this.photo('person', sitter.id), this.photo('dog', sitter.id)],
      references: seed % 4 === 0 ? [] : [this.reference(seed)],
      availabilities: [
        {
          id: this.marketplace.partId(),
          startDate: this.marketplace.clock.day(seed % 20),
          endDate: this.marketplace.clock.day(90 + (seed % 60)),
          isAvailable: true,
        },
      ],
      ...given,
    });
    profile.introduction = `${given.introduction ?? ''} ${sitterText(seed)}`.trim();
    return profile;
  }

  reference(seed: number, given: Partial<Reference> = {}): Reference {
    return {
      id: this.marketplace.partId(),
      firstName: pickText(['Gwen', 'Oscar', 'Tilda'], seed),
      type: pickText(['character', 'house', 'landlord', 'employment'] as const, seed),
      reference: pickText(REFERENCES, seed),
      sentAt: this.marketplace.clock.ago((seed + 90) * MINUTES_A_DAY),
      organised: 5,
      reliable: 5,
      selfSufficient: 4 + (seed % 2),
      tidy: 5,
      petCare: 5,
      ...given,
    };
  }

  sit(listing: Listing, { from, to, sitter, ...given }: SitOptions): Sit {
    const { clock } = this.marketplace;
    const sit = newSit(this.marketplace, {
      listingId: listing.id,
      startDate: clock.day(from),
      endDate: clock.day(to),
      ...given,
    });
    if (sitter) {
      const daysAgo = Math.max(0, -from) + 21;
      const application = this.application(sit, sitter, {
        hasOwnerConfirmed: true,
        hasSitterConfirmed: true,
        daysAgo,
        isRead: true,
      });
      sit.profileId = application.profileId;
      const told = (days: number) => ({
        sendDate: clock.ago((daysAgo - days) * MINUTES_A_DAY),
        isRead: true,
      });
      tell(this.marketplace, [application], 'owner', 'application-confirmed', told(1));
      tell(this.marketplace, [application], 'sitter', 'assignment-confirmed', told(2));
    }
    return sit;
  }

  application(sit: Sit, sitter: Member, given: ApplicationOptions = {}): Application {
    const { message, daysAgo = 2, isRead = false, ...flags } = given;
    const profile = this.marketplace.profileOf(sitter.id);
    if (!profile) throw new Error(`${sitter.settings.email} has no profile to apply with.`);
    const sendDate = this.marketplace.clock.ago(daysAgo * MINUTES_A_DAY);
    const application = newApplication(this.marketplace, sit.id, profile.id, {
      createdAt: sendDate,
      ...flags,
    });
    const by: Side = flags.isInvited ? 'owner' : 'sitter';
    tell(
      this.marketplace,
      [application],
      by,
      flags.isInvited ? 'assignment-invitation' : 'assignment-application',
      {
        message: message ?? pickText(APPLICATIONS, Number(application.id)),
        sendDate,
        isRead,
      },
    );
    return application;
  }

  invitation(sit: Sit, sitter: Member, given: ApplicationOptions = {}): Application {
    const message = 'We think that you would get on very well with our pets. Would you like to come?';
    return this.application(sit, sitter, { message, ...given, isInvited: true });
  }

  /** Lines of a talk, oldest first; `daysAgo` tells when it began. The last one is unread unless told otherwise. */
  talk(
    owner: Member,
    sitter: Member,
    lines: readonly (readonly [Side, string])[],
    { daysAgo = 1, isRead = false } = {},
  ): void {
    lines.forEach(([by, body], index) => {
      writeMessage(this.marketplace, {
        ownerId: owner.id,
        sitterId: sitter.id,
        by,
        body,
        sendDate: this.marketplace.clock.ago(daysAgo * MINUTES_A_DAY - index * 7),
        isRead: isRead || index < lines.length - 1,
      });
    });
  }

  private afterwards(sit: Sit): string {
    return new Date(Date.parse(`${sit.endDate}T18:30:00`) + MINUTES_A_DAY * 60_000).toISOString();
  }

  review(sit: Sit, given: Partial<Review> = {}): Review {
    const seed = Number(sit.id);
    sit.review = {
      id: this.marketplace.partId(),
      description: pickText(REVIEWS, seed),
      sentAt: this.afterwards(sit),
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
      description: pickText(FEEDBACKS, seed),
      sentAt: this.afterwards(sit),
      recommended: 5 - (seed % 4 === 0 ? 1 : 0),
      ...given,
    };
    return sit.feedback;
  }
}
