/*
 * Tests the inbox and the notifications with lists longer than one screen, in which age decides
 * the place: minutesAgo is chosen so that a known entry comes last. Held requests show what the
 * app does before the server replies, and the sandbox's log of requests shows how many pages were
 * loaded. Scrolling to the end is repeated until the last entry is in view, since more of a list
 * arrives on the way.
 */
import { expect, test } from '../phone';

test.use({ world: 'quiet' });

test.describe('a member who is owner and sitter', () => {
  test.use({ member: 'combined@example.com' });

  test('reads the inbox, archives conversations and brings one back', async ({ phone, sandbox }) => {
    const { make } = sandbox.control;
    const me = sandbox.control.member('combined');
    function sitterWrites(name: string, minutesAgo: number, isRead = true) {
      const sitter = make.sitter({ name: `${name} Reed` });
      make.profile(sitter);
      make.message(me, sitter, { by: 'sitter', body: `Hello from ${name}`, minutesAgo, isRead });
      return sitter;
    }
    sitterWrites('Ivy', 1, false);
    const ada = make.owner({ name: 'Ada Moss' });
    make.listing(ada);
    make.message(ada, me, { by: 'sitter', body: 'Hello Ada', minutesAgo: 2 });
    sitterWrites('Gone', 3).isRedacted = true;
    // The letter's code serves as the age: 65 minutes for 'Asa' up to 90 for 'Zsa', which makes
    // 'Zsa' the last entry.
    for (const letter of 'ABCDEFGHIJKLMNOPQRSTUVWXYZ') sitterWrites(`${letter}sa`, letter.charCodeAt(0));
    const dot = phone.page.getByRole('main').getByRole('img', { name: 'Unread' });

    await phone.open();
    await phone.press('Inbox');
    await phone.sees('Former member');
    await phone.sees('Conversation no longer available.');
    await expect(dot).toHaveCount(1);
    await phone.press('Hello from Ivy');
    // The inbox lies beneath the thread and shows the same words, so the main part with a text box
    // is picked.
    const thread = phone.page.getByRole('main').filter({ has: phone.page.getByRole('textbox') });
    await expect(thread.getByText('Hello from Ivy')).toBeVisible();
    await phone.button('Back').click();
    await phone.sees('Hello Ada');
    await expect(dot).toHaveCount(0);

    const letThrough = sandbox.control.fail({
      path: '/api/v3/owner/conversations/*',
      method: 'PUT',
      effect: 'stall',
    });
    await phone.press('Edit');
    // In Ivy's conversation the member is the owner, in Ada's the sitter. Ada's row vanishes at
    // once, but the word 'Archived' has to wait for the held request.
    await phone.press('Ivy');
    await phone.press('Ada');
    await phone.press('Archive');
    await phone.seesNo('Ada');
    await phone.seesNo('Archived');
    letThrough();
    await phone.sees('Archived');
    await phone.seesNo('Ivy');

    await phone.scroll(-60);
    await phone.press('Archived messages');
    await phone.sees('Ada');
    // Holding the press for 900 ms makes it a long press, which offers to unarchive.
    await phone.text('Ivy').click({ delay: 900 });
    await phone.sees('Bring this message back to life!');
    await phone.press('OK');
    await phone.sees('Unarchived');
    await phone.button('Back').click();
    await phone.sees('Ivy');

    await expect(async () => {
      await phone.scroll(2000);
      await expect(phone.text('Zsa')).toBeInViewport({ timeout: 500 });
    }).toPass();
  });
});

test.describe('an owner on Android', () => {
  test.use({ os: 'android', member: 'owner@example.com' });

  test('scrolls through a long inbox while messages arrive', async ({ phone, sandbox }) => {
    const { make, requests } = sandbox.control;
    const owner = sandbox.control.member('owner');
    const sitters = Array.from({ length: 48 }, (_, place) => {
      const sitter = make.sitter({ name: `Nr${place + 1} Reed` });
      make.profile(sitter);
      make.message(owner, sitter, { by: 'sitter', body: 'Hello', minutesAgo: place + 1 });
      return sitter;
    });
    const pages = () => requests.entries().filter(({ path }) => path === '/api/v3/messages/').length;
    await phone.openForPushes();
    await phone.press('Inbox');
    await phone.sees('Nr1');
    // The inbox has loaded at the start, and again when it was opened.
    await expect.poll(pages).toBe(2);
    const letThrough = sandbox.control.fail({ path: '/api/v3/messages/', effect: 'stall', times: 1 });
    // Small steps stop the scrolling as soon as the third request goes out. It stays held, so the
    // next message arrives while a page is loading.
    await expect(async () => {
      await phone.scroll(300);
      expect(pages()).toBe(3);
    }).toPass({ intervals: [100] });

    const inView = phone.text('Nr10');
    await expect(inView).toBeInViewport();
    // sitters[10] is Nr11, since the array counts from 0. The new message moves that row from
    // below Nr10 to the top, and Nr10 must not leave the view.
    make.message(owner, sitters[10], { by: 'sitter', body: 'News' });
    await expect.poll(pages).toBe(4);
    await expect(inView).toBeInViewport();
    letThrough();
    await expect(async () => {
      await phone.scroll(2000);
      await expect(phone.text('Nr48')).toBeInViewport({ timeout: 500 });
    }).toPass();
    // Two loads at the start, one held, one for the new message and two more on the way to the end
    // make six.
    expect(pages()).toBe(6);
  });

  test('pages through the notifications, follows one and clears the rest', async ({ phone, sandbox }) => {
    const { make, marketplace } = sandbox.control;
    const owner = sandbox.control.member('owner');
    const sit = make.sit(marketplace.listingsOf(owner.id)[0], { from: 20, to: 25 });
    const about = make.application(sit, sandbox.control.member('sitter'), {
      history: ['application-confirmed', 'assignment-confirmed'],
    });
    for (const notification of marketplace.notifications.where(() => true)) notification.isRead = true;
    make.notification(owner, 'assignment-confirmed', { about });
    // A day has 1440 minutes. One new notification, 21 for days 2 to 22 and one that is two years
    // old make 23.
    for (let day = 2; day <= 22; day++)
      make.notification(owner, 'owner-add-dates', { minutesAgo: day * 1440 });
    make.notification(owner, 'system-appupdate', { minutesAgo: 2 * 365 * 1440 });
    // Requests without starting_after are left out, so the first page doesn't count and the whole
    // list gives two.
    const pages = () =>
      sandbox.control.requests
        .entries()
        .filter(({ path, query }) => /notifications/.test(path) && query.starting_after);

    async function scrollToTheEnd() {
      await expect(async () => {
        await phone.scroll(2000);
        await expect(phone.text('2 years ago')).toBeInViewport({ timeout: 1000 });
      }).toPass();
    }

    await phone.open();
    await phone.button('Notifications').click();
    await phone.sees('Clear all');
    expect(pages()).toHaveLength(0);
    await scrollToTheEnd();
    expect(pages()).toHaveLength(2);

    await phone.scroll(-5000);
    await phone.press('Yay, sitter confirmed!');
    await phone.sees('Congratulations! Your sitter is confirmed');
    await phone.press('See this sit');
    await phone.button('Back').click();
    await phone.sees('Clear all');
    await phone.seesNo('Yay, sitter confirmed!');

    await scrollToTheEnd();
    await phone.press('Clear all');
    await phone.sees("Nothing to see here! You're all caught up on your notifications for now.");
  });
});
