import { RoleManager } from '#core/role/RoleManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { word } from './eggTexts';
import type { GoldEggsLogVo } from './GoldEggsLogVo';

const MARGIN = 10;

/** One line of the log: who has won what. It is as high as its text needs. */
export class GoldEggLogItem extends BaseItemRenderer<GoldEggsLogVo> {
  static readonly WIDTH = 290;
  private label: Label;

  protected override configUI(): void {
    const { WIDTH: width } = GoldEggLogItem;
    this.width = width;
    this.label = this.add(new Label(), { width, size: 20, lineSpacing: 2, wordWrap: true, verticalCenter: 0 });
  }

  protected override dataChanged(): void {
    const { playerId, playerName, award } = this.data;
    const isOwn = playerId === RoleManager.getInstance().roleInfo.playerID;
    const who = HtmlUtil.color(isOwn ? word('you') : HtmlUtil.escape(playerName), ColorUtil.WHITE_STR);
    this.label.htmlText = word('logLine', who, HtmlUtil.quality(`${award.name}x${award.count}`, award.color));
    this.height = this.label.height + MARGIN;
  }
}
