import type { UnknownAction } from 'redux';
import { actions } from '../../../actions/actions';
import { openWebPage } from '../../../actions/everyday';
import { Palette } from '../../../design/tokens';
import { webPages } from '../../../model/webPages';
import { texts } from '../../../texts/texts';

type Viewer = {
  isPartialMember: boolean;
  isStaff: boolean;
  /** A member of staff is signed in as this member. */
  isImpersonated: boolean;
  isDebugEnvironment: boolean;
};

type Section = {
  key: keyof typeof texts.scene.account.sections;
  /** Without this rule everybody sees the row. */
  isShown?: (viewer: Viewer) => boolean;
  action?: () => UnknownAction;
  color?: string;
  /** Opens no other page, so it has no chevron. */
  isPlain?: boolean;
};

type Page = `AccountSettings${'Details' | 'Memberships' | 'Notifications' | 'LoginAsCustomer'}` | 'Debug';

const { title } = texts;
const GREY = Palette.Utility.Grey.color();
const ACCENT = Palette.Accent.color();

const open = (scene: Page) => () => actions.app.navigation.modalNavigate({ scene });
const logout = () => actions.app.logout();

const SECTIONS: readonly Section[] = [
  { key: 'accountDetails', action: open('AccountSettingsDetails') },
  {
    key: 'membership',
    isShown: (viewer) => !viewer.isPartialMember,
    action: open('AccountSettingsMemberships'),
  },
  { key: 'notifications', action: open('AccountSettingsNotifications') },
  {
    key: 'termsAndConditions',
    action: () => openWebPage(webPages.TERMS_AND_CONDITIONS, { title: title.termsAndConditions }),
  },
  {
    key: 'privacyPolicy',
    action: () => openWebPage(webPages.PRIVACY_POLICY, { title: title.privacyPolicy }),
  },
  {
    key: 'loginAsCustomer',
    isShown: (viewer) => viewer.isStaff && !viewer.isPartialMember,
    action: open('AccountSettingsLoginAsCustomer'),
    color: ACCENT,
  },
  { key: 'version', color: GREY, isPlain: true },
  { key: 'logout', isShown: (viewer) => !viewer.isImpersonated, action: logout, color: GREY, isPlain: true },
  {
    key: 'logoutAsCustomer',
    isShown: (viewer) => viewer.isImpersonated,
    action: logout,
    color: ACCENT,
    isPlain: true,
  },
  {
    key: 'debug',
    isShown: (viewer) => viewer.isStaff || viewer.isDebugEnvironment,
    action: open('Debug'),
    color: Palette.Primary.color(),
  },
];

/** The rows of the settings that a member sees. */
export const getSections = (viewer: Viewer) => SECTIONS.filter(({ isShown }) => isShown?.(viewer) ?? true);
