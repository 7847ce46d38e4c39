import type { Marketplace } from '../marketplace/marketplace';
import { newMember } from '../marketplace/newMember';
import { slugOf, townNamed } from '../marketplace/places';
import type { Member, MembershipType, Settings, Tier } from '../marketplace/records';

/** Every member of every world signs in with it. */
export const PASSWORD = 'pawprint';

export interface MemberOptions {
  name: string;
  /** Made from the name when left out. */
  email?: string;
  town: string;
  tier?: Tier;
  /** Days from today until the membership ends; null for a member who never paid. */
  expiresIn?: number | null;
  /** False: terms, privacy, code of conduct and marketing are all still to be answered. */
  hasAgreed?: boolean;
  settings?: Partial<Settings>;
}

/** Makes records of a world. Everything they don't name gets a believable value. */
export class Builders {
  constructor(readonly marketplace: Marketplace) {}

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
    const [firstName = '', lastName = ''] = options.name.split(' ');
    const { expiresIn = 200, hasAgreed = true } = options;
    const member = newMember(this.marketplace, {
      firstName,
      email: options.email ?? `${slugOf(options.name).replaceAll('-', '.')}@example.com`,
      password: PASSWORD,
      membershipType,
      tier: options.tier ?? 'standard',
      settings: {
        lastName,
        phone: '+44 20 7946 0123',
        hasAcceptedPrivacyPolicy: hasAgreed,
        hasAcceptedTnc: hasAgreed,
        hasAcceptedCodeOfConduct: hasAgreed,
        hasAcceptedMarketingComms: hasAgreed ? true : null,
        ...options.settings,
      },
    });
    if (expiresIn !== null) {
      Object.assign(member.membership, {
        expiryDate: clock.day(expiresIn),
        transactionId: `order-${member.id}`,
        isAutorenewing: expiresIn > 0,
      });
    }
    townNamed(options.town);
    return member;
  }
}
