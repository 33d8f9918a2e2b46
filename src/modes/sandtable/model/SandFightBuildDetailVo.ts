import { MasterManager } from '#generals/data/MasterManager';
import { MasterVo } from '#generals/data/MasterVo';
import { type BuildDefGeneralSocketVo, type BuildResourceSocketVo, type M_BUILD_DETAIL, NOBODY } from '#protocol';

/** What a building yields: `num` of a currency every `harvestTime` seconds. */
export class SandFightBuildResourceVo {
  readonly itemId: number;
  readonly num: number;
  readonly harvestTime: number;

  constructor({ itemId, num, harvestTime }: BuildResourceSocketVo) {
    this.itemId = itemId;
    this.num = num.value;
    this.harvestTime = harvestTime.value;
  }
}

/** What the panel shows of a building beyond its record on the map. */
export class SandFightBuildDetailVo {
  buildId = 0;
  /** Who holds it. */
  ownerId = NOBODY;
  ownerName = '';
  /** The server second at which he took it. */
  ownerTime = 0;
  awardState = 0;
  defMaster: MasterVo[] = [];
  resources: SandFightBuildResourceVo[] = [];

  setData(message: M_BUILD_DETAIL): this {
    this.buildId = message.buildId;
    this.ownerId = message.ownerId.toString();
    this.ownerName = message.ownerName;
    this.ownerTime = message.ownerTime;
    this.awardState = message.awardState.value;
    this.defMaster = message.defMaster.flatMap(toGuard);
    this.resources = message.resources.map((resource) => new SandFightBuildResourceVo(resource));
    return this;
  }
}

/** Nothing for a template that this client does not know. */
function toGuard({ generalId, upgrade, awake, upQuality }: BuildDefGeneralSocketVo): MasterVo[] {
  const config = MasterManager.getInstance().getMasterConfigVo(generalId);
  if (!config) return [];
  const [stepLvl, awakenLv, colorLvl] = [upgrade.value, awake.value, upQuality.value];
  return [Object.assign(MasterVo.fromConfig(config), { stepLvl, awakenLv, colorLvl })];
}
