/*
 * Makes four controllers for each of the seven dupGeneral activities. A copy object joins a row of
 * constants with the manager classes of the same suffix, and forCopy binds the shared bases to it.
 * The exchange, gift and rank controllers are made first and then listed in the act controller,
 * which also gets its pages and tables from parts. The tables entry hands the exchange table to
 * that copy's Exchange manager, whose instance is fetched when the table is parsed and not at
 * load.
 */
import { forCopy } from '#core/lib/forCopy';
import { RankedAwardView } from '../award/RankedAwardView';
import { RankedGiftBaseController } from '../gift/RankedGiftBaseController';
import { RankedGiftView } from '../gift/RankedGiftView';
import { RankedActBaseController } from '../RankedActBaseController';
import { RankedActConst } from '../RankedActConst';
import { RankedRankBaseController } from '../rank/RankedRankBaseController';
import { RankedRankView } from '../rank/RankedRankView';
import * as row from './DupGeneralActConst';
import * as manager from './DupGeneralActManager';
import { DupGeneralActExchangeBaseController } from './exchange/DupGeneralActExchangeBaseController';
import { DupGeneralActExchangeView } from './exchange/DupGeneralActExchangeView';
import type { ExchangeCopy } from './exchange/ExchangeRow';

/** The pages of a copy, and the table that its exchange reads. */
const parts = (copy: ExchangeCopy) => ({
  pages: {
    [RankedActConst.PAGE_AWARD]: forCopy(RankedAwardView, copy),
    [RankedActConst.PAGE_EXCHANGE]: forCopy(DupGeneralActExchangeView, copy),
    [RankedActConst.PAGE_GIFT]: forCopy(RankedGiftView, copy),
    [RankedActConst.PAGE_RANK]: forCopy(RankedRankView, copy),
  },
  tables: { [copy.exchange.table]: (table: unknown) => copy.Exchange.getInstance().parseConfigData(table) },
});

/**
 * Exchange, a manager class, stands beside the lower-case exchange, which is part of the row. The
 * parts function needs both: the table name from the row and the instance from the class, so the
 * two keys must not be mixed up.
 */
const copy = {
  ...row.DUP_GENERAL_ACT,
  Manager: manager.DupGeneralActManager,
  Exchange: manager.DupGeneralActExchangeManager,
  Gifts: manager.DupGeneralActGiftManager,
  Rank: manager.DupGeneralActRankManager,
};
/**
 * Builds on an exchange base of its own, where the dnf activity uses the tier base for the same
 * page.
 */
export class DupGeneralActExchangeController extends forCopy(DupGeneralActExchangeBaseController, copy) {}
export class DupGeneralActGiftController extends forCopy(RankedGiftBaseController, copy) {}
export class DupGeneralActRankController extends forCopy(RankedRankBaseController, copy) {}
/**
 * Has to follow the three classes it lists, as the array is evaluated while this class is defined.
 * The spread of parts adds the views keyed by page id and one tables entry, here under
 * 'dup_general_act_exchange'.
 */
export class DupGeneralActController extends forCopy(RankedActBaseController, {
  ...copy,
  controllers: [DupGeneralActExchangeController, DupGeneralActGiftController, DupGeneralActRankController],
  ...parts(copy),
}) {}

/**
 * The suffixes have to agree throughout: a manager from another copy would pair this row with that
 * copy's state.
 */
const copy_2 = {
  ...row.DUP_GENERAL_ACT_2,
  Manager: manager.DupGeneralActManager_2,
  Exchange: manager.DupGeneralActExchangeManager_2,
  Gifts: manager.DupGeneralActGiftManager_2,
  Rank: manager.DupGeneralActRankManager_2,
};
export class DupGeneralActExchangeController_2 extends forCopy(DupGeneralActExchangeBaseController, copy_2) {}
export class DupGeneralActGiftController_2 extends forCopy(RankedGiftBaseController, copy_2) {}
export class DupGeneralActRankController_2 extends forCopy(RankedRankBaseController, copy_2) {}
/**
 * Calls parts again with copy_2, so the four views are bound to this row and not to the first one.
 */
export class DupGeneralActController_2 extends forCopy(RankedActBaseController, {
  ...copy_2,
  controllers: [DupGeneralActExchangeController_2, DupGeneralActGiftController_2, DupGeneralActRankController_2],
  ...parts(copy_2),
}) {}

const copy_3 = {
  ...row.DUP_GENERAL_ACT_3,
  Manager: manager.DupGeneralActManager_3,
  Exchange: manager.DupGeneralActExchangeManager_3,
  Gifts: manager.DupGeneralActGiftManager_3,
  Rank: manager.DupGeneralActRankManager_3,
};
export class DupGeneralActExchangeController_3 extends forCopy(DupGeneralActExchangeBaseController, copy_3) {}
export class DupGeneralActGiftController_3 extends forCopy(RankedGiftBaseController, copy_3) {}
export class DupGeneralActRankController_3 extends forCopy(RankedRankBaseController, copy_3) {}
/**
 * Its tables entry is keyed 'dup_general_act_exchange_3', so that table goes to
 * DupGeneralActExchangeManager_3 and not to the manager of another copy.
 */
export class DupGeneralActController_3 extends forCopy(RankedActBaseController, {
  ...copy_3,
  controllers: [DupGeneralActExchangeController_3, DupGeneralActGiftController_3, DupGeneralActRankController_3],
  ...parts(copy_3),
}) {}

const copy_4 = {
  ...row.DUP_GENERAL_ACT_4,
  Manager: manager.DupGeneralActManager_4,
  Exchange: manager.DupGeneralActExchangeManager_4,
  Gifts: manager.DupGeneralActGiftManager_4,
  Rank: manager.DupGeneralActRankManager_4,
};
export class DupGeneralActExchangeController_4 extends forCopy(DupGeneralActExchangeBaseController, copy_4) {}
/**
 * The row bound here sets hasLimit on its gifts, as the rows of copies 3 to 7 do and the first two
 * do not.
 */
export class DupGeneralActGiftController_4 extends forCopy(RankedGiftBaseController, copy_4) {}
export class DupGeneralActRankController_4 extends forCopy(RankedRankBaseController, copy_4) {}
export class DupGeneralActController_4 extends forCopy(RankedActBaseController, {
  ...copy_4,
  controllers: [DupGeneralActExchangeController_4, DupGeneralActGiftController_4, DupGeneralActRankController_4],
  ...parts(copy_4),
}) {}

const copy_5 = {
  ...row.DUP_GENERAL_ACT_5,
  Manager: manager.DupGeneralActManager_5,
  Exchange: manager.DupGeneralActExchangeManager_5,
  Gifts: manager.DupGeneralActGiftManager_5,
  Rank: manager.DupGeneralActRankManager_5,
};
export class DupGeneralActExchangeController_5 extends forCopy(DupGeneralActExchangeBaseController, copy_5) {}
export class DupGeneralActGiftController_5 extends forCopy(RankedGiftBaseController, copy_5) {}
/**
 * The rank in this row has a unit of its own, 'times_3', but still takes its read function from
 * the first row.
 */
export class DupGeneralActRankController_5 extends forCopy(RankedRankBaseController, copy_5) {}
export class DupGeneralActController_5 extends forCopy(RankedActBaseController, {
  ...copy_5,
  controllers: [DupGeneralActExchangeController_5, DupGeneralActGiftController_5, DupGeneralActRankController_5],
  ...parts(copy_5),
}) {}

/**
 * This row keeps the 'ended_2' and 'seconds_2' texts of the first one, unlike copies 2 to 5.
 */
const copy_6 = {
  ...row.DUP_GENERAL_ACT_6,
  Manager: manager.DupGeneralActManager_6,
  Exchange: manager.DupGeneralActExchangeManager_6,
  Gifts: manager.DupGeneralActGiftManager_6,
  Rank: manager.DupGeneralActRankManager_6,
};
export class DupGeneralActExchangeController_6 extends forCopy(DupGeneralActExchangeBaseController, copy_6) {}
export class DupGeneralActGiftController_6 extends forCopy(RankedGiftBaseController, copy_6) {}
export class DupGeneralActRankController_6 extends forCopy(RankedRankBaseController, copy_6) {}
export class DupGeneralActController_6 extends forCopy(RankedActBaseController, {
  ...copy_6,
  controllers: [DupGeneralActExchangeController_6, DupGeneralActGiftController_6, DupGeneralActRankController_6],
  ...parts(copy_6),
}) {}

const copy_7 = {
  ...row.DUP_GENERAL_ACT_7,
  Manager: manager.DupGeneralActManager_7,
  Exchange: manager.DupGeneralActExchangeManager_7,
  Gifts: manager.DupGeneralActGiftManager_7,
  Rank: manager.DupGeneralActRankManager_7,
};
export class DupGeneralActExchangeController_7 extends forCopy(DupGeneralActExchangeBaseController, copy_7) {}
export class DupGeneralActGiftController_7 extends forCopy(RankedGiftBaseController, copy_7) {}
export class DupGeneralActRankController_7 extends forCopy(RankedRankBaseController, copy_7) {}
/**
 * Lists its controllers in the same order as the other copies: exchange, gift, rank. A further
 * copy would need this whole block again: the copy object, the three page controllers and then the
 * act controller.
 */
export class DupGeneralActController_7 extends forCopy(RankedActBaseController, {
  ...copy_7,
  controllers: [DupGeneralActExchangeController_7, DupGeneralActGiftController_7, DupGeneralActRankController_7],
  ...parts(copy_7),
}) {}
