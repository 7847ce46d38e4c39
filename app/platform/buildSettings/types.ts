import type { BuildSettingKey } from './keys';

/** Returns the value of a build setting, or an empty string if it isn't set. */
export type ReadBuildSetting = (key: BuildSettingKey) => string;
