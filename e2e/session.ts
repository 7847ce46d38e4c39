import type { BrowserContext, Page } from '@playwright/test';
import type { Sandbox } from '../sandbox/start';

/**
 * Signs a member in before the app's first start. Stores a session in the format of an older version of the app, and
 * registers the phone for the member's pushes.
 */
export async function seedSession(
  target: Page | BrowserContext,
  { control }: Sandbox,
  email: string,
): Promise<void> {
  const member = control.member(email);
  const session = JSON.stringify(control.marketplace.sessions.begin(member));
  await target.addInitScript(
    ([record, memberId]) => {
      // Not in the iframe of a web page inside the app, which may belong to another site.
      if (self !== top) return;
      // A logout keeps keys that begin with "phone:". So the session isn't stored again after it.
      const mark = 'phone:sessionWasLeft';
      if (localStorage.getItem(mark)) return;
      localStorage.setItem(mark, 'yes');
      localStorage.setItem('persist:kwk', record);
      localStorage.setItem('phone:pushesOf', memberId);
    },
    [JSON.stringify({ session }), member.id] as const,
  );
}
