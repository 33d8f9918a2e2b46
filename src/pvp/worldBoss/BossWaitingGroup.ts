/*
 * Fills the pause between two bosses with a line of text, which the owner writes into
 * `gLabEndDes`, and with the picture and name belonging to the last kill.
 */
import { Image } from '#core/lib/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { COLUMN_LINE } from './bossLooks';
import { word } from './bossTexts';

const SIZE = 24;

/** Shown between two bosses: when the next one comes, and who felled the last. */
export class BossWaitingGroup extends BaseContainer {
  gLabEndDes: Label;
  private endImage: Image;
  private killer: Label;

  showKiller(name: string): void {
    // Without a name, picture and line vanish together; the text set below is then simply unseen.
    this.endImage.visible = this.killer.visible = name !== '';
    // The name goes into HTML, so it is escaped: `<b>無雙</b>` appears with its tags as letters.
    this.killer.htmlText =
      HtmlUtil.sizeColor(word('lastKill'), ColorUtil.RED_STR, SIZE) +
      HtmlUtil.sizeColor(HtmlUtil.escape(name), '#DBDBDB', SIZE);
  }

  protected override configUI(): void {
    this.gLabEndDes = this.add(new Label(), COLUMN_LINE);
    this.endImage = this.add(new Image('worldBossSkin_json.felled_png'), { x: 131, y: 84 });
    this.killer = this.add(new Label(), { ...COLUMN_LINE, y: 210 });
  }
}
