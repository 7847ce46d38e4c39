import type { UnknownAction } from 'redux';
import type { FlowName } from '../../app/model/navigation/flows';
import type { ParamsOf, PlainScene, SceneTarget } from '../../app/model/navigation/params';
import type { SceneFamily, SceneName } from '../../app/model/navigation/scenes';
import type { Phone } from './phone/phone';
import type { World } from './world';

type Circumstances = {
  /** "visitor", or a member of the sandbox by what stands before the @ of their address. */
  as: string;
  /** Tells this visit from others of the same scene and member. */
  variant?: string;
  /** Changes the world before the member signs in. */
  given?: (world: World) => unknown;
  /** For a scene of a flow that no member is in of their own accord. */
  inFlow?: FlowName;
  /** The scenes that the member has come through, where this one counts on what they load. */
  scenesBelow?: (world: World) => SceneTarget[];
  /** What the opener sends before it opens the scene, such as a search or a draft. */
  actionsBefore?: UnknownAction[] | ((world: World) => UnknownAction[]);
  /** Texts that must stand on the scene: name one of a list's rows. */
  sees?: (string | RegExp)[];
  /** Brings out what isn't drawn at first: another tab, a dialog. */
  andThen?: (phone: Phone) => Promise<unknown>;
  /** The requests that are meant to fail, as in `/^GET \/api\/v3\/account\//`. */
  failing?: RegExp[];
};

type Params<Name extends SceneName> = {
  /** `callerScene` is the key of the scene from which the member set out. */
  params: (world: World, callerScene: string) => ParamsOf<Name>;
};

type Visit<Name extends SceneName> = Circumstances &
  ([Name] extends [PlainScene] ? Partial<Params<Name>> : Params<Name>);

/** At least one visit for every scene of a family. */
export type Visits<Family extends SceneFamily> = {
  [Name in SceneName<Family>]: [Visit<Name>, ...Visit<Name>[]];
};

export type AnyVisit = Circumstances & { params?: (world: World, callerScene: string) => object };
