import { FightBaseVo } from '../../common/lanes/FightBaseVo';

/** The lanes of a city of the royal battle. */
export class RoyalBattleFightVo extends FightBaseVo {}
