/*
 * Gives each holiday a hub manager class of its own, which differs from the other only in the tabs
 * it reads.
 */
import { forCopy } from '#core/lib/forCopy';
import { HubManagerBase } from '../HubManagerBase';
import { DoubleTwelveYunYingActConst, NationalYunYingActConst } from './NationalYunYingActConst';

// The flags of the holidays' hubs.
export class NationalYunYingActManager extends forCopy(HubManagerBase, { tabs: () => NationalYunYingActConst }) {}
export class DoubleTwelveYunYingActManager extends forCopy(HubManagerBase, {
  tabs: () => DoubleTwelveYunYingActConst,
}) {}
