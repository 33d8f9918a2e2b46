/*
 * Binds one shared eggs manager to two rows, giving each copy its own class.
 */
import { forCopy } from '#core/lib/forCopy';
import { GoldEggsBaseManager } from './GoldEggsBaseManager';
import * as row from './GoldEggsConst';

export class GoldEggsManager extends forCopy(GoldEggsBaseManager, row.EGGS) {}
export class GoldEggsManager_2 extends forCopy(GoldEggsBaseManager, row.EGGS_2) {}
