import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import type { MirageRankSocketVo } from '#protocol';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Label } from '#ui/widgets/Label';

const ROW = { width: 536, height: 50 };
const MEDALS = 3;

/** A row of the military ranking: medal or rank, name and score. */
export class DupMilitaryRankItem extends BaseItemRenderer<MirageRankSocketVo> {
  private band: Image;
  private medal: Image;
  private rankLabel: Label;
  private nameLabel: Label;
  private scoreLabel: Label;

  protected override configUI(): void {
    const look = { y: 14, size: 22, textAlign: 'center' } as const;
    this.set(ROW);
    this.band = this.add(new Image('dupMilitarySkin_json.rank_kuang_png'), ROW);
    this.medal = this.add(new Image(), { x: 55, y: 25, centered: true });
    this.rankLabel = this.add(new Label(), { width: 110, ...look });
    this.nameLabel = this.add(new Label(), { x: 110, width: 280, ...look });
    this.scoreLabel = this.add(new Label(), { x: 390, width: 146, ...look });
  }

  protected override dataChanged(): void {
    const { rank, playerName, serverId, score } = this.data;
    const hasMedal = rank >= 1 && rank <= MEDALS;
    this.band.visible = rank % 2 === 0;
    this.medal.source = hasMedal ? `warScoreAward_json.rank_${rank}_png` : '';
    this.rankLabel.text = hasMedal ? '' : String(rank);
    this.nameLabel.text = RoleManager.getInstance().getSerPlayerName(playerName, serverId);
    this.scoreLabel.text = String(score);
  }
}
