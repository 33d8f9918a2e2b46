/*
 * Makes the managers of both copies of the material dungeons' activity by binding shared classes
 * to one of two rows. Each copy gets classes of its own, which keeps their states apart.
 */
import { forCopy } from '#core/lib/forCopy';
import { RankedRankBaseManager } from '../rank/RankedRankBaseManager';
import { RankedTierBaseManager } from '../tiers/RankedTierBaseManager';
import { HallActBaseManager } from './HallActBaseManager';
import * as row from './HallActConst';
import { MazeBaseManager } from './maze/MazeBaseManager';

/**
 * Built on the hall's own base, which adds the extra fights to the common activity state.
 */
export class HallActManager extends forCopy(HallActBaseManager, row.HALL_ACT) {}
export class HallActManager_2 extends forCopy(HallActBaseManager, row.HALL_ACT_2) {}

export class MazeManager extends forCopy(MazeBaseManager, row.HALL_ACT) {}
export class MazeManager_2 extends forCopy(MazeBaseManager, row.HALL_ACT_2) {}

/**
 * The whole row is bound, not just its `tiers` part.
 */
export class HallActExchangeManager extends forCopy(RankedTierBaseManager, row.HALL_ACT) {}
export class HallActExchangeManager_2 extends forCopy(RankedTierBaseManager, row.HALL_ACT_2) {}

export class HallRankManager extends forCopy(RankedRankBaseManager, row.HALL_ACT) {}
export class HallRankManager_2 extends forCopy(RankedRankBaseManager, row.HALL_ACT_2) {}
