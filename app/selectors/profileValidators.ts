import type { Partner } from '../model/records/profiles';

/** The fields of a sitter's profile that these functions check. The form that edits them is a page of the site. */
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

/** @public */
export const isValidAccountProfilePhoto = ({ user, sitterAvatarPhoto }: ProfileForm) =>
  Boolean(user?.profilePhoto || sitterAvatarPhoto?.publicId);
/** @public */
export const isValidProfilePhotos = ({ photos }: ProfileForm) => Boolean(photos?.length);
/** @public */
export const isValidLocation = ({ location }: ProfileForm) => Object.keys(location ?? {}).length > 0;

/** @public */
export const isEmptyTitle = ({ title }: ProfileForm) => !title;
/** @public */
export const isValidTitle = ({ title }: ProfileForm) => Boolean(title && title.length <= MAXIMUM_TITLE);
/** @public */
export const isEmptyIntro = ({ introduction }: ProfileForm) => !introduction;
/** @public */
export const isValidIntro = ({ introduction }: ProfileForm) => isLongEnough(introduction);
/** @public */
export const isEmptyMotivation = ({ motivation }: ProfileForm) => !motivation;
/** @public */
export const isValidMotivation = ({ motivation }: ProfileForm) => isLongEnough(motivation);

/** @public */
export const isValidExperienceBool = ({ experience }: ProfileForm) => Boolean(experience);
/** @public */
export const isEmptyExperienceArray = ({ animalExperience }: ProfileForm) => !animalExperience?.length;
/** @public */
export const isEmptyExperienceText = ({ relevantExperience }: ProfileForm) => !relevantExperience;
/** @public */
export const isValidExperienceText = ({ relevantExperience }: ProfileForm) =>
  isLongEnough(relevantExperience);

/**
 * Countries that the sitter would like to sit in.
 * @public
 */
export const isEmptyLocationArray = ({ countries }: ProfileForm) => !countries?.length;

/** @public */
export const isValidBirthDate = ({ birthDate }: ProfileForm) => Boolean(birthDate);
/** @public */
export const isValidOccupationType = ({ occupationType }: ProfileForm) => Boolean(occupationType);
/** @public */
export const isEmptyJobTitle = ({ occupation }: ProfileForm) => !occupation;
/**
 * Null means that the member hasn't answered the question yet.
 * @public
 */
export const isValidWithChildren = ({ withChildren }: ProfileForm) => withChildren !== null;

/** @public */
export const hasPartner = ({ partner }: ProfileForm) =>
  Object.values(partner ?? {}).some((value) => value != null && value !== '');
/** @public */
export const isValidPartnerFirstName = ({ partner }: ProfileForm) => Boolean(partner?.firstName);
/** @public */
export const isValidPartnerLastName = ({ partner }: ProfileForm) => Boolean(partner?.lastName);
/** @public */
export const isValidPartnerBirthDate = ({ partner }: ProfileForm) => Boolean(partner?.birthDate);
/** @public */
export const isValidPartnerGender = ({ partner }: ProfileForm) => Boolean(partner?.sex);
/** @public */
export const isValidPartnerOccupationType = ({ partner }: ProfileForm) => Boolean(partner?.occupationType);
