/*
 * Fills one row of the conquest list from its record. The parts are built once in configUI, and
 * dataChanged rewrites them for whatever record the cell is given, so nothing of the former record
 * may be left standing. A claim goes out as an event on the bus; the row itself changes only when
 * new data arrives.
 */
import { CityMapManager } from '#city/cityMap/CityMapManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { HeadMode, MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import type { ConquerTargetInfoVo } from '#guide/conquest/ConquerTargetInfoVo';
import { ReceiveState } from '#protocol';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { ClaimRow } from '../shared/ClaimRow';
import { ownWord } from '../window/welfareTexts';

/** The generals go on where the row's items end. */
const AWARDS = { x: 18, y: 45, pitch: 92, scale: 0.75 };

/** One target of the campaign: its city, its items and generals, and its claim. */
export class ConquerTargetItem extends BaseItemRenderer<ConquerTargetInfoVo> {
  private row: ClaimRow;
  private heads: MasterHeadGrid[];
  private unmetLabel: Label;

  protected override configUI(): void {
    this.heads = [];
    this.set({ width: 891, height: ClaimRow.HEIGHT + 4 });
    this.row = this.add(new ClaimRow(), { x: 5 });
    this.unmetLabel = this.row.add(new Label(), { right: 0, width: 200, verticalCenter: 0, size: 22 });
    this.unmetLabel.set({ textAlign: 'center', htmlText: HtmlUtil.condition(ownWord('notConquered'), false) });
  }

  protected override dataChanged(): void {
    const { id, cityId, awardList, state } = this.data;
    const map = CityMapManager.getInstance();
    const city = map.getCityMapBaseVoById(cityId);
    // Without a city there is no region either, and the caption falls back to the bare cityId.
    const region = city && map.getCityIdListByRegionId(city.regionId);
    this.row.data = {
      caption: ownWord('conquer', region ? `${region.name}·${city.name}` : cityId),
      awards: awardList,
      state,
      // Holds the id of the record being drawn; each dataChanged replaces it, so a reused row
      // claims its present target.
      onClaim: () => GameDispatcher.getInstance().emit(EventName.SEND_CONQUER_TARGET_AWARD, id),
    };
    this.unmetLabel.visible = state === ReceiveState.UnReceive;
    this.drawGenerals();
  }

  private drawGenerals(): void {
    const { awardList, awardGeneral } = this.data;
    // Cuts the surplus only: three heads for one general disposes two, while too few heads cuts
    // none and the loop makes the rest.
    for (const head of this.heads.splice(awardGeneral.length)) head.dispose();
    for (const [index, tid] of awardGeneral.entries()) {
      this.heads[index] ??= this.row.add(MasterHeadGrid.getMasterHeadGrid(), { y: AWARDS.y, scale: AWARDS.scale });
      // Set for reused heads too, since the number of items differs by record. After two items the
      // first general stands at 18 + 2 * 92 = 202.
      this.heads[index].x = AWARDS.x + (awardList.length + index) * AWARDS.pitch;
      this.heads[index].show(tid, HeadMode.KIND, false);
    }
  }
}
