import type { BuildSettingKey } from './keys';

/** The text of a build setting, as it was at start; the empty text when it isn't set. */
export type ReadBuildSetting = (key: BuildSettingKey) => string;
