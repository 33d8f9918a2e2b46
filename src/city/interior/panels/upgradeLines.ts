import { HtmlUtil } from '#ui/util/HtmlUtil';
import { BuildingType, EffectType, InteriorConst } from '../InteriorConst';
import { InteriorManager } from '../InteriorManager';
import { word } from '../interiorTexts';
import type { TileVo } from '../TileVo';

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
    level: word('levelLimitCaption') + HtmlUtil.white(manager.praetoriumLv) + HtmlUtil.green('+1'),
    gainHeading: `${word('output')}：`,
    gain: gains.map(([type, count]) => `${InteriorConst.getBuildingTypeName(type)}+${count}`).join('，'),
    need: `${word('player')}${manager.getPraetoriumConfigVo(nextLv)?.needRoleLv}${word('buildingLevelUnit')}，`,
  };
}

function buildingLines({ buildingType, lv }: TileVo): UpgradeLines {
  const outputAt = (level: number) =>
    InteriorManager.getInstance().getBuildingLevelVo(buildingType, level)?.output ?? 0;
  const produces = InteriorConst.getEffectType(buildingType) === EffectType.OUTPUT;
  const unit = produces ? word('perHourShort') : '';
  return {
    nextLv: lv + 1,
    level: '',
    gainHeading: `${InteriorConst.getEffectTypeStr(buildingType)}:`,
    gain: HtmlUtil.white(outputAt(lv) + unit) + HtmlUtil.green(`+${outputAt(lv + 1) - outputAt(lv)}${unit}`),
    moneyType: produces ? InteriorConst.getEffectMoneyType(buildingType) : undefined,
    need: `${word('praetorium')}${lv + 1}${word('buildingLevelUnit')}，`,
  };
}
