import { LanguageUtil } from '#ui/util/LanguageUtil';
import { BuildingType, EffectType, InteriorConst } from '../InteriorConst';
import { InteriorManager } from '../InteriorManager';
import type { TileVo } from '../TileVo';
import { green, white } from './interiorMarkup';

/** What the upgrade panel says differently for a building and for the headquarters; all of it marked up. */
export interface UpgradeLines {
  nextLv: number;
  /** Empty for a building. */
  level: string;
  gainHeading: string;
  /** Empty when the level brings nothing. */
  gain: string;
  /** The currency whose icon stands before the gain. */
  moneyType?: number;
  /** The level that the upgrade waits for. */
  need: string;
}

const text = LanguageUtil.getLanguage;

export const upgradeLinesOf = (vo: TileVo): UpgradeLines =>
  vo.buildingType === BuildingType.PRAETORIUM ? praetoriumLines() : buildingLines(vo);

function praetoriumLines(): UpgradeLines {
  const manager = InteriorManager.getInstance();
  const nextLv = manager.praetoriumLv + 1;
  const gains = [...manager.getPraetoriumEffect(nextLv)].sort(([a], [b]) => a - b);
  const newTiles = manager.tiles.filter((tile) => tile.unlockLv === nextLv).length;
  if (newTiles > 0) gains.push([BuildingType.EMPTY, newTiles]);
  return {
    nextLv,
    level: text(1180) + white(manager.praetoriumLv) + green('+1'),
    gainHeading: `${text(1190)}：`,
    gain: gains.map(([type, count]) => `${InteriorConst.getBuildingTypeName(type)}+${count}`).join('，'),
    need: `${text(448)}${manager.getPraetoriumConfigVo(nextLv)?.needRoleLv}${text(1178)}，`,
  };
}

function buildingLines({ buildingType, lv }: TileVo): UpgradeLines {
  const outputAt = (level: number) =>
    InteriorManager.getInstance().getBuildingLevelVo(buildingType, level)?.output ?? 0;
  const produces = InteriorConst.getEffectType(buildingType) === EffectType.OUTPUT;
  const unit = produces ? text(1168) : '';
  return {
    nextLv: lv + 1,
    level: '',
    gainHeading: `${InteriorConst.getEffectTypeStr(buildingType)}:`,
    gain: white(outputAt(lv) + unit) + green(`+${outputAt(lv + 1) - outputAt(lv)}${unit}`),
    moneyType: produces ? InteriorConst.getEffectMoneyType(buildingType) : undefined,
    need: `${text(1193)}${lv + 1}${text(1178)}，`,
  };
}
