/*
 * Binds the shared controller to the three copies, each with its own row and manager class. Row
 * and manager must belong to the same copy: the controller parses the row's messages into
 * `copy.Manager` and listens there for claims, so a mixed pair would write one copy's state into
 * another's.
 */
import { forCopy } from '#core/lib/forCopy';
import { KaifuCountryWarBaseController } from './KaifuCountryWarBaseController';
import * as row from './KaifuCountryWarConst';
import * as manager from './KaifuCountryWarManager';

export class KaifuCountryWarController extends forCopy(KaifuCountryWarBaseController, {
  ...row.WAR_BONUS,
  Manager: manager.KaifuCountryWarManager,
}) {}
export class KaifuCountryWarController_2 extends forCopy(KaifuCountryWarBaseController, {
  ...row.WAR_BONUS_2,
  Manager: manager.KaifuCountryWarManager_2,
}) {}
export class KaifuCountryWarController_3 extends forCopy(KaifuCountryWarBaseController, {
  ...row.WAR_BONUS_3,
  Manager: manager.KaifuCountryWarManager_3,
}) {}

/** By their screens, in copy order. */
export const WAR_BONUSES = {
  warBonus: KaifuCountryWarController,
  warBonus_2: KaifuCountryWarController_2,
  warBonus_3: KaifuCountryWarController_3,
};
