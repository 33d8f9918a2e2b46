import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { BagManager } from '#items/BagManager';
import { PropsManager } from '#items/PropsManager';
import type { PropsVo } from '#items/PropsVo';
import { PropsType } from '#protocol';
import { BuildConst } from '../BuildConst';
import { BuildManager } from '../BuildManager';

const bagGems = () => BagManager.getInstance().getPropListByType(PropsType.JEWEL);
const templateOf = (stoneTid: number) => PropsManager.getInstance().getPropConfigData(stoneTid);

function hasBetter(gems: readonly PropsVo[], stoneTid: number): boolean {
  const inlaid = templateOf(stoneTid);
  return !!inlaid && gems.some(({ subType, stoneLv }) => subType === inlaid.subType && stoneLv > inlaid.stoneLv);
}

/** The rules of setting gems into the holes of equipment. */
export class BuildMosiaManager {
  static getInstance(): BuildMosiaManager {
    return singleton(BuildMosiaManager);
  }

  /** Whether the bag holds a gem for a free hole, or a better one than an inlaid. */
  checkCanMosia(item: PropsVo | undefined): boolean {
    if (!item || this.getOpenCount(item) === 0) return false;
    if (!FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_BUILD_STRENG, false, item.generalId)) {
      return false;
    }
    // The red dots ask this of every worn piece, so the bag is looked through only once.
    const gems = bagGems();
    if (this.checkMosiaCount(item) && gems.some((gem) => this.fits(item, gem))) return true;
    return item.gemInfoList.some(({ stoneTid }) => hasBetter(gems, stoneTid));
  }

  /** Whether it has a free hole. */
  checkMosiaCount(item: PropsVo | undefined): boolean {
    return !!item?.gemInfoList.some(({ stoneTid }) => stoneTid <= 0);
  }

  getHasMosiaType(item: PropsVo | undefined, subType: PropsVo['subType']): boolean {
    return !!item?.gemInfoList.some(({ stoneTid }) => templateOf(stoneTid)?.subType === subType);
  }

  getOpenCount(item: PropsVo | undefined): number {
    return item?.gemInfoList.length ?? 0;
  }

  /** The bag's gems of the kinds that the forge's item lacks. */
  getCanGemsynList(): PropsVo[] {
    const item = BuildManager.getInstance().selecteEquip;
    const fitting = item ? bagGems().filter((gem) => this.fits(item, gem)) : [];
    return fitting.sort(BuildConst.sortMosiaGemsyn);
  }

  /** Whether the bag holds a higher gem of that one's kind. */
  canReplace(stoneTid: number): boolean {
    return hasBetter(bagGems(), stoneTid);
  }

  private fits(item: PropsVo, { subType }: PropsVo): boolean {
    return BuildConst.GEMSYN_TYPE_LIST.includes(Number(subType)) && !this.getHasMosiaType(item, subType);
  }
}
