import type { DarurVykProxy } from '../../../runtime/proxy';
import { granted } from '../../../runtime/refusal';

/** What the company has switched on, by name; what is off or unknown is false or missing. */
type Switches<Name extends string> = Partial<Record<Name, boolean>>;

/** Which of the platform's modules the company uses. */
export const readModules = async <Name extends string>(vyk: DarurVykProxy): Promise<Switches<Name>> =>
  granted(await vyk.app.run<Switches<Name>>('qoruser_base.get_all_qormods', {}));

export const readConfigs = async <Key extends string>(vyk: DarurVykProxy, keys: Key[]): Promise<Switches<Key>> =>
  granted(await vyk.app.run<Switches<Key>>('qorconf_group.get_configs', { keys }));
