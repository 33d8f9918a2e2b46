import type { MasterVo } from '#generals/data/MasterVo';
import { standingIn, type WarGeneralStateVo, type WarStanding } from '#war/common/WarGeneralStateVo';
import { PrepFightBaseManager } from '../../PrepFightBaseManager';
import { isFitForWar } from '../warArmy';

const ORDER: readonly WarStanding[] = ['fallen', 'free', 'busy', 'elsewhere'];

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

  standingOf(generalId: number, cityId: number): WarStanding {
    return standingIn(cityId, this.recordOf(generalId));
  }

  /** The city whose lane battle is on the screen. */
  protected abstract get watchedCity(): number;

  /** Nothing for a general who is not in the war. */
  protected abstract recordOf(generalId: number): WarGeneralStateVo | undefined;

  protected override isListed(general: MasterVo): boolean {
    return isFitForWar(general);
  }

  protected override rankOf({ id }: MasterVo): number {
    return ORDER.indexOf(this.standingOf(id, this.watchedCity));
  }
}
