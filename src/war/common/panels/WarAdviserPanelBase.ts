import type { ChoseAdviserVo } from '#battle/prebattle/adviser/ChoseAdviserVo';
import { ChoseAdviserPanel } from '#battle/shared/ChoseAdviserPanel';
import { Image } from '#core/lib/Image';
import { MasterManager } from '#generals/data/MasterManager';
import { WarGeneralState } from '#protocol';
import { ZorScroller } from '#ui/base/ZorScroller';
import { Label } from '#ui/widgets/Label';
import type { LaneLink } from '../LaneLink';
import type { WarAdviserItemBase } from './WarAdviserItemBase';

/** The adviser list of a war: those who are free first. */
export abstract class WarAdviserPanelBase extends ChoseAdviserPanel {
  protected abstract get link(): LaneLink;
  protected abstract get itemClass(): new () => WarAdviserItemBase;
  /** The line over the list. */
  protected abstract get heading(): string;

  protected override initPanel(): void {
    this.setSize(786, 573);
    this.setImgTitle('adviser');
    this.setInnerBg(739, 474, 23, 77);
  }

  protected override configUI(): void {
    this.add(new Image('countryWarFight_json.js_1_png'), { x: 23, y: 78 });
    this.add(new Label(this.heading), { x: 23, y: 84, width: 739, size: 20, textAlign: 'center' });
    this.gScroller = this.add(new ZorScroller(this.itemClass, 737, 429, 0, 4), { x: 25, y: 116 });
  }

  protected override set dataProvider(candidates: readonly ChoseAdviserVo[]) {
    const order = MasterManager.getInstance().sortTabListFunc;
    this.gScroller.dataProvider = candidates.toSorted(
      (a, b) => this.rankOf(a) - this.rankOf(b) || order(a.masterVo, b.masterVo),
    );
    this.updateTip();
  }

  /** The free, the fallen, those who fight here, those in other cities. */
  protected rankOf({ masterVo }: ChoseAdviserVo): number {
    const { war } = this.link;
    const record = war.generalStateList.find((general) => general.generalId === masterVo.id);
    if (!record) return 0;
    if (record.cityId !== war.fightVo?.cityId) return 3;
    if (record.state === WarGeneralState.WITHOUT_ARMY) return 0;
    return record.state === WarGeneralState.DEAD ? 1 : 2;
  }
}
