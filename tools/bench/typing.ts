import type { Browser } from '@playwright/test';
import { seedSession } from '../../e2e/session';
import type { Sandbox } from '../../sandbox/start';
import { median, PHONE_SIZE } from './measures';
import { runBench } from './runBench';

/** Measures a key press in the message box, in a short and a long thread, in the client in `build/web`. */

const ROUNDS = 7;
const FIRST_PAGE = 20;
const SENTENCE = 'We shall be there by six, and the dog may sleep wherever he likes. '.repeat(2);

/** Opens a new conversation with so many loaded messages. Returns a function that measures the ms of a key press. */
async function openThread(browser: Browser, sandbox: Sandbox, messageCount: number) {
  const { make } = sandbox.control;
  const [owner, sitter] = [
    make.owner({ name: `Ada Of${messageCount}` }),
    make.sitter({ name: `Gus Of${messageCount}` }),
  ];
  const [home, profile] = [make.listing(owner), make.profile(sitter)];
  const write = (from: number, to: number) => {
    for (let line = from; line <= to; line += 1) {
      const by = line % 3 ? 'sitter' : 'owner';
      make.message(owner, sitter, { by, body: `Line ${line}`, minutesAgo: (messageCount - line) * 15 });
    }
  };

  write(1, FIRST_PAGE);
  const page = await browser.newPage({ viewport: PHONE_SIZE });
  await seedSession(page, sandbox, owner.settings.email);
  await Promise.all([page.waitForResponse(/\/__sandbox\/pushes\?/), page.goto(sandbox.url)]);
  await page.getByRole('tab', { name: 'Inbox' }).click();
  await page.getByText(`Line ${FIRST_PAGE}`).click();
  const box = page.getByPlaceholder('Write a message');
  await page.getByText(`Line ${FIRST_PAGE - 1}`).waitFor();

  // After a push about one new message, the app loads all messages that are newer than those in the store.
  write(FIRST_PAGE + 1, messageCount);
  const body = { sentBy: 'sitter', sitterId: sitter.id, profileId: profile.id, listingId: home.id };
  const payload = { type: 'message', userId: sitter.id, body };
  sandbox.control.sendPush(owner.settings.email, { state: 'foreground', payload });
  await page.getByText(`Line ${messageCount - 1}`, { exact: true }).waitFor({ timeout: 120_000 });
  await page.waitForTimeout(5000);

  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  const getProcessorTime = async () => {
    const { metrics } = await session.send('Performance.getMetrics');
    return 1000 * (metrics.find(({ name }) => name === 'TaskDuration')?.value ?? Number.NaN);
  };
  return async () => {
    await box.clear();
    const before = await getProcessorTime();
    await box.pressSequentially(SENTENCE, { delay: 20 });
    return ((await getProcessorTime()) - before) / SENTENCE.length;
  };
}

runBench(async ({ browser, serve }) => {
  const sandbox = await serve({ world: 'quiet' });
  const typeInShort = await openThread(browser, sandbox, FIRST_PAGE);
  const typeInLong = await openThread(browser, sandbox, 1000);
  const rounds: number[][] = [];
  while (rounds.length < ROUNDS) rounds.push([await typeInShort(), await typeInLong()]);
  const [short, long] = [0, 1].map((side) => median(rounds.map((round) => round[side])));
  console.log(
    `A key press in the message box: ${long.toFixed(2)} ms with 1,000 messages loaded, ` +
      `${short.toFixed(2)} ms with ${FIRST_PAGE}; ratio ${(long / short).toFixed(2)}`,
  );
});
