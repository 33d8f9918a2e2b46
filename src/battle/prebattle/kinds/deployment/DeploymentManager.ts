import type { MasterVo } from '#generals/data/MasterVo';
import { WarGeneralState } from '#protocol';
import type { WarGeneralStateVo } from '#war/common/WarGeneralStateVo';
import { PrepFightBaseManager } from '../../PrepFightBaseManager';
import { isFitForWar } from '../warArmy';

/** How a general stands to the war in a city, in the order of the list. */
export enum Standing {
  FALLEN,
  FREE,
  BUSY,
  ELSEWHERE,
}

/** The army that is sent into the lane battle of a city, for either side. */
export abstract class DeploymentManager extends PrepFightBaseManager {
  constructor(
    readonly attackKind: number,
    readonly defenceKind: number,
  ) {
    super(attackKind);
  }

  get isAttack(): boolean {
    return this.battleType === this.attackKind;
  }

  standingOf(generalId: number, cityId: number): Standing {
    const record = this.recordOf(generalId);
    if (!record) return Standing.FREE;
    if (record.cityId !== cityId) return Standing.ELSEWHERE;
    if (record.state === WarGeneralState.DEAD) return Standing.FALLEN;
    return record.state === WarGeneralState.WITHOUT_ARMY ? Standing.FREE : Standing.BUSY;
  }

  /** The city whose lane battle is on the screen. */
  protected abstract get watchedCity(): number;

  /** Nothing for a general who is not in the war. */
  protected abstract recordOf(generalId: number): WarGeneralStateVo | undefined;

  protected override isListed(general: MasterVo): boolean {
    return isFitForWar(general);
  }

  protected override rankOf({ id }: MasterVo): number {
    return this.standingOf(id, this.watchedCity);
  }
}
