import type { UnknownAction } from 'redux';
import type { FlowName } from '../../app/model/navigation/flows';
import type { ParamsOf, PlainScene, SceneTarget } from '../../app/model/navigation/params';
import type { SceneFamily, SceneName } from '../../app/model/navigation/scenes';
import type { Phone } from './phone/phone';
import type { World } from './world';

type Circumstances = {
  /** "visitor", or a member of the sandbox: the part of their e-mail address before the @. */
  as: string;
  /** Distinguishes the visit from others of the same scene by the same member. */
  variant?: string;
  /** Changes the world before the member signs in. */
  given?: (world: World) => unknown;
  /** The flow to enter first, for a scene of a flow that isn't the member's usual one. */
  inFlow?: FlowName;
  /** Scenes to open first, if this one needs the data that they load. */
  scenesBelow?: (world: World) => SceneTarget[];
  /** Actions that the previous scene dispatches before it opens this one, such as a search or a draft. */
  actionsBefore?: UnknownAction[] | ((world: World) => UnknownAction[]);
  /** Texts that the scene must show. For a list, include the text of a row. */
  sees?: (string | RegExp)[];
  /** Opens parts that aren't rendered at first, such as another tab or a dialog. */
  andThen?: (phone: Phone) => Promise<unknown>;
  /** The requests that must fail, as in `/^GET \/api\/v3\/account\//`. */
  failing?: RegExp[];
};

type Params<Name extends SceneName> = {
  /** `callerScene` is the key of the scene where the member started. */
  params: (world: World, callerScene: string) => ParamsOf<Name>;
};

type Visit<Name extends SceneName> = Circumstances &
  ([Name] extends [PlainScene] ? Partial<Params<Name>> : Params<Name>);

/** At least one visit for every scene of a family. */
export type Visits<Family extends SceneFamily> = {
  [Name in SceneName<Family>]: [Visit<Name>, ...Visit<Name>[]];
};

export type AnyVisit = Circumstances & { params?: (world: World, callerScene: string) => object };
