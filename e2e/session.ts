import type { BrowserContext, Page } from '@playwright/test';
import type { Sandbox } from '../sandbox/start';

/**
 * Signs a member in before the app's first start: leaves a session as an older version of it wrote one, on a
 * phone that is tied to their pushes.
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
      // A web page inside the app may belong to another site.
      if (self !== top) return;
      // A logout leaves the phone's own keys, so the session does not come back after it.
      const mark = 'phone:sessionWasLeft';
      if (localStorage.getItem(mark)) return;
      localStorage.setItem(mark, 'yes');
      localStorage.setItem('persist:kwk', record);
      localStorage.setItem('phone:pushesOf', memberId);
    },
    [JSON.stringify({ session }), member.id] as const,
  );
}
