/*
 * Gives each copy a manager class of its own, so that the end times and tasks of the copies stay
 * apart.
 */
import { forCopy } from '#core/lib/forCopy';
import { KaifuCountryWarBaseManager } from './KaifuCountryWarBaseManager';
import * as row from './KaifuCountryWarConst';

export class KaifuCountryWarManager extends forCopy(KaifuCountryWarBaseManager, row.WAR_BONUS) {}
export class KaifuCountryWarManager_2 extends forCopy(KaifuCountryWarBaseManager, row.WAR_BONUS_2) {}
export class KaifuCountryWarManager_3 extends forCopy(KaifuCountryWarBaseManager, row.WAR_BONUS_3) {}
