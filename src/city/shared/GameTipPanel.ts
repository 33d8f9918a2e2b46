import { Image } from '#core/lib/Image';
import { PopPanel } from '#ui/base/PopPanel';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { Label } from '#ui/widgets/Label';
import { MasterUseTipView } from '../player/tips/MasterUseTipView';
import { GameTipType } from './GameTipType';

/** Shows one game tip. Only the use of generals has a page; the collection book is a screen of its own. */
export class GameTipPanel extends PopPanel {
  private titleLabel: Label;
  private masterUseView: MasterUseTipView | undefined;

  constructor() {
    super('', true, -1, -1);
    this.setSize(770, 540);
  }

  setType(type: GameTipType): void {
    const hasPage = type === GameTipType.MasterUseType;
    this.titleLabel.text = hasPage ? LanguageUtil.getLanguage(656) : '';
    this.masterUseView?.removeFromParent();
    if (!hasPage) return;
    this.masterUseView ??= new MasterUseTipView();
    this.add(this.masterUseView, { x: 10, y: 60 });
  }

  protected override configUI(): void {
    this.add(new Image('bgSkin_json.bg_12_png', [18, 18, 6, 6]), { width: 770, height: 540 });
    this.add(new Image('bgSkin_json.bg_6_png'), { y: 9, width: 548, horizontalCenter: 0 });
    this.titleLabel = this.add(new Label(), { y: 19, size: 26, horizontalCenter: 0 });
  }
}
