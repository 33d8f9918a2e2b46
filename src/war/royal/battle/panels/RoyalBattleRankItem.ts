/*
 * Extends the shared medal row by a strip of awards that scrolls sideways at its right end. The
 * base lays out the place and the guild, while configUI adds the strip and dataChanged fills both
 * from the same entry.
 */
import { Scroller } from '#engine';
import type { RankRowLook } from '#ui/base/RankRowBase';
import { ColorUtil } from '#ui/util/ColorUtil';
import { AwardGrid } from '#welfare/shared/AwardGrid';
import { MedalRankRowBase } from '../../../common/panels/MedalRankRowBase';
import { RoyalBattleManager } from '../../RoyalBattleManager';
import { word } from '../royalTexts';
import type { RoyalBattleRankVo } from './RoyalBattleRankVo';

/**
 * Starts 16 after the guild's column, which ends at 390, and ends at 752, within the row's 760.
 */
const STRIP = { x: 406, width: 346 };

/** A row of the palace ranking, with what the place brings. */
export class RoyalBattleRankItem extends MedalRankRowBase<RoyalBattleRankVo> {
  /** The last is that of the awards. */
  static readonly COLUMNS = [{ x: 0, width: 110 }, { x: 110, width: 280 }, STRIP];

  private strip: Scroller;
  private awards: AwardGrid;

  protected override get look(): RankRowLook {
    // The base gets the text columns only; the strip of awards is no text and is filled here.
    const columns = RoyalBattleRankItem.COLUMNS.slice(0, -1);
    return { width: 760, height: 91, columns, stripes: ['', 'bgSkin_json.bg_15_png'], stripeAlpha: 0.5 };
  }

  protected override configUI(): void {
    super.configUI();
    this.strip = this.add(new Scroller(), { ...STRIP, y: 4, height: 86, scrollPolicyV: 'off' });
    this.awards = this.strip.content.add(new AwardGrid({ isSmall: true }), { x: 4 });
  }

  protected override dataChanged(): void {
    const { rank, guildName, award_list } = this.data;
    // Only as many places as there are cities can be vacant: with five cities, place 5 without a
    // guild says so, while place 6 shows dashes.
    const nobody = rank <= RoyalBattleManager.getInstance().cityVoList.length ? word('noGuild') : '------';
    this.showPlace(rank, [guildName || nobody], ColorUtil.ORANGE_NUM);
    this.strip.scrollH = 0;
    this.awards.show(award_list);
  }
}
