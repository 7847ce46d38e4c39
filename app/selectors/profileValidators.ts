import type { Partner } from '../model/records/profiles';

/** A sitter's profile as its form holds it. */
interface ProfileForm {
  user?: { profilePhoto?: unknown };
  sitterAvatarPhoto?: { publicId?: string };
  photos?: readonly unknown[];
  location?: object;
  title?: string;
  introduction?: string;
  motivation?: string;
  experience?: unknown;
  animalExperience?: readonly unknown[];
  relevantExperience?: string;
  countries?: readonly unknown[];
  birthDate?: string;
  occupation?: string;
  occupationType?: string;
  withChildren?: boolean | null;
  partner?: { [Field in keyof Partner]?: Partner[Field] | null };
}

const MINIMUM_TEXT = 50;
const MAXIMUM_TITLE = 80;

const isLongEnough = (text: string | null | undefined) => (text?.length ?? 0) >= MINIMUM_TEXT;

export const isValidAccountProfilePhoto = ({ user, sitterAvatarPhoto }: ProfileForm) =>
  Boolean(user?.profilePhoto || sitterAvatarPhoto?.publicId);
export const isValidProfilePhotos = ({ photos }: ProfileForm) => Boolean(photos?.length);
export const isValidLocation = ({ location }: ProfileForm) => Object.keys(location ?? {}).length > 0;

export const isEmptyTitle = ({ title }: ProfileForm) => !title;
export const isValidTitle = ({ title }: ProfileForm) => Boolean(title && title.length <= MAXIMUM_TITLE);
export const isEmptyIntro = ({ introduction }: ProfileForm) => !introduction;
export const isValidIntro = ({ introduction }: ProfileForm) => isLongEnough(introduction);
export const isEmptyMotivation = ({ motivation }: ProfileForm) => !motivation;
export const isValidMotivation = ({ motivation }: ProfileForm) => isLongEnough(motivation);

export const isValidExperienceBool = ({ experience }: ProfileForm) => Boolean(experience);
export const isEmptyExperienceArray = ({ animalExperience }: ProfileForm) => !animalExperience?.length;
export const isEmptyExperienceText = ({ relevantExperience }: ProfileForm) => !relevantExperience;
export const isValidExperienceText = ({ relevantExperience }: ProfileForm) =>
  isLongEnough(relevantExperience);

/** Countries that the sitter would like to sit in. */
export const isEmptyLocationArray = ({ countries }: ProfileForm) => !countries?.length;

export const isValidBirthDate = ({ birthDate }: ProfileForm) => Boolean(birthDate);
export const isValidOccupationType = ({ occupationType }: ProfileForm) => Boolean(occupationType);
export const isEmptyJobTitle = ({ occupation }: ProfileForm) => !occupation;
/** Null is a question that the member has yet to answer. */
export const isValidWithChildren = ({ withChildren }: ProfileForm) => withChildren !== null;

export const hasPartner = ({ partner }: ProfileForm) =>
  Object.values(partner ?? {}).some((value) => value != null && value !== '');
export const isValidPartnerFirstName = ({ partner }: ProfileForm) => Boolean(partner?.firstName);
export const isValidPartnerLastName = ({ partner }: ProfileForm) => Boolean(partner?.lastName);
export const isValidPartnerBirthDate = ({ partner }: ProfileForm) => Boolean(partner?.birthDate);
export const isValidPartnerGender = ({ partner }: ProfileForm) => Boolean(partner?.sex);
export const isValidPartnerOccupationType = ({ partner }: ProfileForm) => Boolean(partner?.occupationType);
