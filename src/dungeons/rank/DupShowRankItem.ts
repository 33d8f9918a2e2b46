/*
 * Shows a medal and a name for one ranking entry. Lines are reused, so `dataChanged` also has to
 * bring back a line that was hidden before.
 */
import { Image } from '#core/lib/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import type { DupGossipRankVo } from './DupGossipRankVo';

/** One line of a dungeon's best three; hidden without an entry. */
export class DupShowRankItem extends BaseItemRenderer<DupGossipRankVo | undefined> {
  private medal: Image;
  private playerName: Label;

  protected override configUI(): void {
    this.medal = this.add(new Image());
    this.playerName = this.add(new Label(), { x: 42, y: 6, size: 22, textColor: 0xcccccb });
  }

  protected override dataChanged(): void {
    const entry = this.data;
    this.visible = Boolean(entry);
    if (!entry) return;
    // The rank picks the picture: rank 2 takes `rank_2_png`.
    this.medal.source = `dupSkin_json.rank_${entry.rank}_png`;
    // The label reads markup, so an unescaped name such as `<SS>無雙` could lose its bracketed part.
    this.playerName.htmlText = HtmlUtil.escape(entry.playerName);
  }
}
