import { forCopy } from '#core/lib/forCopy';
import { HubManagerBase } from '../HubManagerBase';
import { OperationActivityConst } from './OperationActivityConst';

/** The flags of the operation hub. */
export class OperationActivityManager extends forCopy(HubManagerBase, { tabs: () => OperationActivityConst }) {}
