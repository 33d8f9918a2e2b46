import { ChoseAdviserItem } from '#battle/shared/ChoseAdviserItem';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { Box, Shape } from '#engine';
import { HeadMode } from '#generals/shared/MasterHeadGrid';
import { WarGeneralState } from '#protocol';
import type { LaneLink } from '../LaneLink';

const IN_OTHER_CITY = 'countryWarFight_json.js_2_png';
const FALLEN = 'prepFightSkin_json.prepFight_12_png';
const IN_ARMY = 'prepFightSkin_json.prepFight_21_png';

/** A row of a war's adviser list. One who is not free is covered, and cannot be chosen. */
export abstract class WarAdviserItemBase extends ChoseAdviserItem {
  private cover: Box;
  private mark: Image;

  protected abstract get link(): LaneLink;
  /** Keeps the choice with the army that is being set. */
  protected abstract choose(generalId: number): void;

  protected override configUI(): void {
    super.configUI();
    this.cover = this.add(new Box());
    this.cover.add(new Shape().rect(0, 0, this.width, this.height, { fill: 0x000000 }), { alpha: 0.4 });
    this.mark = this.cover.add(new Image(), { x: this.width / 2, y: this.height / 2, centered: true });
  }

  protected override dataChanged(): void {
    super.dataChanged();
    this.gHead.show(this.data.masterVo.id, HeadMode.OWN_KIND, false);
    this.gHead.showName(110);
    this.updateState();
  }

  protected override active(): void {
    this.listen(this.link.war, this.link.statesCame, this.updateState);
  }

  protected override onClickBtnHandler(): void {
    this.choose(this.data.masterVo.id);
    GameDispatcher.getInstance().emit(this.link.closeAdvisers);
  }

  /** The picture over one who is taken; empty for the free. */
  protected markOf(generalId: number): string {
    const { war, isCitylessFree } = this.link;
    const record = war.generalStateList.find((general) => general.generalId === generalId);
    if (!record || (isCitylessFree && record.cityId === 0)) return '';
    if (record.cityId !== war.fightVo?.cityId) return IN_OTHER_CITY;
    if (record.state === WarGeneralState.DEAD) return FALLEN;
    return record.state === WarGeneralState.IN_ARMY ? IN_ARMY : '';
  }

  private updateState(): void {
    if (!this.data) return;
    this.mark.source = this.markOf(this.data.masterVo.id);
    this.cover.visible = this.mark.source !== '';
    this.gBtnChose.visible = !this.cover.visible;
  }
}
