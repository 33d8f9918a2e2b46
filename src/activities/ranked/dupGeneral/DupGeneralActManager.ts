/*
 * Declares four managers for each of the seven dupGeneral activities by binding shared bases to
 * rows with forCopy. The bodies are empty, so two copies differ by their row and by being separate
 * classes. Classes with the same suffix share one row and are brought together again in the copy
 * objects of the controller module, so the suffix of a class and that of its row must match.
 */
import { forCopy } from '#core/lib/forCopy';
import { RankedGiftBaseManager } from '../gift/RankedGiftBaseManager';
import { RankedActBaseManager } from '../RankedActBaseManager';
import { RankedRankBaseManager } from '../rank/RankedRankBaseManager';
import * as row from './DupGeneralActConst';
import { DupGeneralActExchangeBaseManager } from './exchange/DupGeneralActExchangeBaseManager';

/**
 * DupGeneralActUtil lists these seven by name to ask for isOpen, so a new copy has to be added
 * there too.
 */
export class DupGeneralActManager extends forCopy(RankedActBaseManager, row.DUP_GENERAL_ACT) {}
export class DupGeneralActManager_2 extends forCopy(RankedActBaseManager, row.DUP_GENERAL_ACT_2) {}
export class DupGeneralActManager_3 extends forCopy(RankedActBaseManager, row.DUP_GENERAL_ACT_3) {}
export class DupGeneralActManager_4 extends forCopy(RankedActBaseManager, row.DUP_GENERAL_ACT_4) {}
export class DupGeneralActManager_5 extends forCopy(RankedActBaseManager, row.DUP_GENERAL_ACT_5) {}
export class DupGeneralActManager_6 extends forCopy(RankedActBaseManager, row.DUP_GENERAL_ACT_6) {}
export class DupGeneralActManager_7 extends forCopy(RankedActBaseManager, row.DUP_GENERAL_ACT_7) {}

/**
 * The instance of such a class receives the exchange table through parseConfigData, and then
 * answers for the sorted list, the number of exchanges made and how many are still possible.
 */
export class DupGeneralActExchangeManager extends forCopy(DupGeneralActExchangeBaseManager, row.DUP_GENERAL_ACT) {}
export class DupGeneralActExchangeManager_2 extends forCopy(DupGeneralActExchangeBaseManager, row.DUP_GENERAL_ACT_2) {}
export class DupGeneralActExchangeManager_3 extends forCopy(DupGeneralActExchangeBaseManager, row.DUP_GENERAL_ACT_3) {}
export class DupGeneralActExchangeManager_4 extends forCopy(DupGeneralActExchangeBaseManager, row.DUP_GENERAL_ACT_4) {}
export class DupGeneralActExchangeManager_5 extends forCopy(DupGeneralActExchangeBaseManager, row.DUP_GENERAL_ACT_5) {}
export class DupGeneralActExchangeManager_6 extends forCopy(DupGeneralActExchangeBaseManager, row.DUP_GENERAL_ACT_6) {}
export class DupGeneralActExchangeManager_7 extends forCopy(DupGeneralActExchangeBaseManager, row.DUP_GENERAL_ACT_7) {}

/**
 * The rows differ in their gifts: copies 1, 6 and 7 use 'price_3', the others 'price', and
 * hasLimit is set from copy 3 on.
 */
export class DupGeneralActGiftManager extends forCopy(RankedGiftBaseManager, row.DUP_GENERAL_ACT) {}
export class DupGeneralActGiftManager_2 extends forCopy(RankedGiftBaseManager, row.DUP_GENERAL_ACT_2) {}
export class DupGeneralActGiftManager_3 extends forCopy(RankedGiftBaseManager, row.DUP_GENERAL_ACT_3) {}
export class DupGeneralActGiftManager_4 extends forCopy(RankedGiftBaseManager, row.DUP_GENERAL_ACT_4) {}
export class DupGeneralActGiftManager_5 extends forCopy(RankedGiftBaseManager, row.DUP_GENERAL_ACT_5) {}
export class DupGeneralActGiftManager_6 extends forCopy(RankedGiftBaseManager, row.DUP_GENERAL_ACT_6) {}
export class DupGeneralActGiftManager_7 extends forCopy(RankedGiftBaseManager, row.DUP_GENERAL_ACT_7) {}

/**
 * The ranks of copies 2 to 7 are spread from the first one, so the same read function, pairing a
 * record with its times, serves them.
 */
export class DupGeneralActRankManager extends forCopy(RankedRankBaseManager, row.DUP_GENERAL_ACT) {}
export class DupGeneralActRankManager_2 extends forCopy(RankedRankBaseManager, row.DUP_GENERAL_ACT_2) {}
export class DupGeneralActRankManager_3 extends forCopy(RankedRankBaseManager, row.DUP_GENERAL_ACT_3) {}
export class DupGeneralActRankManager_4 extends forCopy(RankedRankBaseManager, row.DUP_GENERAL_ACT_4) {}
export class DupGeneralActRankManager_5 extends forCopy(RankedRankBaseManager, row.DUP_GENERAL_ACT_5) {}
export class DupGeneralActRankManager_6 extends forCopy(RankedRankBaseManager, row.DUP_GENERAL_ACT_6) {}
export class DupGeneralActRankManager_7 extends forCopy(RankedRankBaseManager, row.DUP_GENERAL_ACT_7) {}
