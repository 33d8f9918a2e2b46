/*
 * Turns one server answer into an item whose attribute lists are sorted for display. The base
 * constructor takes the template id; the levels, gems and pills then come from the message.
 * `EquipManager` builds its key and state from those same fields, so a change to them here changes
 * which requests an answer settles.
 */
import { AttrConst } from '#core/role/AttrConst';
import { AttVo } from '#core/role/AttVo';
import { toAttList, toSortedAttList } from '#core/role/attributes';
import { clock } from '#engine';
import { BuildConst } from '#equipment/forge/BuildConst';
import type { BuildGemInfoVo } from '#equipment/forge/BuildGemInfoVo';
import type { M_EQUIP_DETAIL } from '#protocol';
import { PropsVo } from './PropsVo';

const SHOWN_MOUNT_ATTRIBUTES = 4;

/** The attributes that the server has worked out for one exact state of a piece of equipment or a mount. */
export class EquipVo extends PropsVo {
  /** By hole. */
  declare gemInfoList: BuildGemInfoVo[];
  declare danList: AttVo[];
  readonly baseAttList: readonly AttVo[];
  readonly strengthAttList: readonly AttVo[];
  readonly stepAttList: readonly AttVo[];
  /** The three above, summed for each attribute. */
  readonly totalAttList: readonly AttVo[];
  readonly horseTotalAttList: readonly AttVo[];
  readonly horseShowAttList: readonly AttVo[];
  /** Engine milliseconds. */
  readonly createTime = clock.now;

  constructor(detail: M_EQUIP_DETAIL) {
    super(detail.tid);
    this.strengthenLv = detail.strengthLv.value;
    this.step = detail.upgradeLv.value;
    this.flyUpLv = detail.upQualityStep.value;
    this.baseAttList = toSortedAttList(detail.baseAttr);
    this.strengthAttList = toSortedAttList(detail.strengthAttr);
    this.stepAttList = toSortedAttList(detail.upgradeAttr);
    // Gems and pills aren't part of this sum; they keep their own lists.
    this.totalAttList = sumByKey([...this.baseAttList, ...this.strengthAttList, ...this.stepAttList]);
    this.danList = toSortedAttList(detail.danAttr);
    this.horseTotalAttList = toSortedAttList(detail.allAttr);
    // The list is already sorted, so these are its first four; a shorter list is taken whole.
    this.horseShowAttList = this.horseTotalAttList.slice(0, SHOWN_MOUNT_ATTRIBUTES);
    this.gemInfoList = detail.stoneAttr
      .map(({ holeId, stoneTid, stoneAttr }) => ({ holeId: holeId.value, stoneTid, stoneAttr: toAttList(stoneAttr) }))
      .sort(BuildConst.sortGem);
  }
}

/**
 * A `Map` keeps the order in which keys are first met, so the sums need a sort of their own:
 * 101:100, 102:7, 102:7, 101:100 gives 101:200, 102:14, and the sort then puts 102 first.
 */
function sumByKey(attributes: readonly AttVo[]): AttVo[] {
  const sums = new Map<number, number>();
  for (const { key, value } of attributes) sums.set(key, (sums.get(key) ?? 0) + value);
  return Array.from(sums, ([key, value]) => new AttVo(key, value)).sort(AttrConst.sortAtt);
}
