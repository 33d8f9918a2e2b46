import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';

export interface BiWuFightVo {
  /** One entry for each row of the map; `masterId` is 0 in a row without a general. */
  attArmyList: { masterId: number }[];
  attAdviser: number;
  /** Row i takes the i-th general of the army selection. */
  updateSelMaster(): void;
}

/** The state of the martial contest. */
export class BiWuManager extends Emitter {
  /** Asks for the generals of a report. */
  static readonly REQ_REPORT_MASTER = eventType('REQ_REPORT_MASTER');

  /** The fight at hand. */
  fightVo: BiWuFightVo | undefined;

  static getInstance(): BiWuManager {
    return singleton(BiWuManager);
  }
}
