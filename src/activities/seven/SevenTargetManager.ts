import { forCopy } from '#core/lib/forCopy';
import { HubManagerBase } from '../HubManagerBase';
import { SevenTargetConst } from './SevenTargetConst';

/** The red-dot flags of the hub of the first seven days. */
export class SevenTargetManager extends forCopy(HubManagerBase, { tabs: () => SevenTargetConst }) {}
