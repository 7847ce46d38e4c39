import { AppConfig } from '../config/AppConfig';
import { webPages } from './webPages';

const { siteUrl } = AppConfig.environment;

test('the URL of a page about a listing contains its id', () => {
  expect(webPages.getEditListing('123')).toEqual({
    uri: `${siteUrl}/accounts/profile/homeowner/123/`,
    pageTitle: 'Edit Listing',
    hideAppHeader: true,
  });
  expect(webPages.getWelcomeGuideReminders('123').uri).toBe(
    `${siteUrl}/accounts/profile/listing/123/manual//housesitter/calendar/`,
  );
});

test("a value from another member's profile can't change the path of a URL", () => {
  const { uri, pageTitle } = webPages.LINKEDIN_PROFILE('../a?b=c#d', 'Sam');
  expect(uri).toBe('https://www.linkedin.com/in/..%2Fa%3Fb%3Dc%23d');
  expect(pageTitle).toBe("Sam's LinkedIn profile");
  expect(webPages.getEditListing('..').uri).toBe(`${siteUrl}/accounts/profile/homeowner//`);
});
