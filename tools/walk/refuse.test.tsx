import { appendFileSync } from 'node:fs';
import { screen } from '@testing-library/react-native/pure';
import type { SceneName } from '../../app/model/navigation/scenes';
import { appOnThePhone } from './app';
import { takeComplaints } from './phone/complaints';
import type { AnyVisit } from './visit';
import { allVisits } from './visits/all';

const app = appOnThePhone();
const families = (process.env.FAMILIES ?? '').split(',');
const out = `/tmp/refused-${families[0]}.jsonl`;
const texts = () =>
  screen.container.queryAll(() => true).flatMap(({ children }) => {
    const text = children.filter((child) => typeof child === 'string').join('');
    return text.trim() ? [text] : [];
  });

for (const [family, scenes] of Object.entries(allVisits)) {
  if (!families.includes(family)) continue;
  for (const [scene, [plan]] of Object.entries<AnyVisit[]>(scenes)) {
    test(`${family}/${scene}`, async () => {
      let seen: string[] = [];
      let loads: string[] = [];
      const run = async (refused?: string) => {
        let control: any;
        await app.visit(scene as SceneName, {
          ...plan,
          sees: [],
          given: (world) => {
            plan.given?.(world);
            control = world.control;
            if (refused) control.fail({ method: 'GET', path: refused, effect: 'refuse', status: 403, body: { detail: 'No.' } });
          },
          after: (world) => {
            control.requests.clear();
            return typeof plan.after === 'function' ? plan.after(world) : (plan.after ?? []);
          },
          andThen: async () => {
            if (!refused) {
              seen = texts();
              loads = [...new Set(control.requests.entries().filter((r: any) => r.method === 'GET').map((r: any) => r.path.replace(/\/\d+\//g, '/*/')))] as string[];
            } else appendFileSync(out, `${JSON.stringify({ scene, refused, seen, now: texts() })}\n`);
          },
        }).catch((error) => { if (refused) appendFileSync(out, `${JSON.stringify({ scene, refused, error: String(error).slice(0, 200) })}\n`); });
        takeComplaints();
      };
      await run();
      for (const load of loads.filter((path) => /\/(owner|sitter|search|messages)\//.test(path))) await run(load);
    });
  }
}
