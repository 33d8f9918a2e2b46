/*
 * Renders one log entry as a time and a marked-up sentence, refilled through dataChanged whenever
 * the renderer gets other data. Its button makes the entry the manager's current one and asks for
 * the rows of that fight.
 */
import { Image } from '#core/lib/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import type { BiWuLogVo } from '../BiWuLogVo';
import { BiWuManager } from '../BiWuManager';
import { word } from '../biWuTexts';
import { logText } from './logText';

/** An entry of the contest's log, and the way to its rows. */
export class BiWuLogItem extends BaseItemRenderer<BiWuLogVo> {
  private timeLabel: Label;
  private contentLabel: Label;

  protected override configUI(): void {
    this.set({ width: 690, height: 128 });
    this.add(stretched('card'), { width: 690, height: 124 });
    this.add(new Image('bgSkin_json.bg_4_png', [5, 5, 2, 2]), { x: 8, y: 36, width: 552, height: 80, alpha: 0.5 });
    this.timeLabel = this.add(new Label(), { x: 16, y: 12, size: 20, textColor: 0x8799b4 });
    this.contentLabel = this.add(new Label(), { x: 16, y: 46, width: 540, size: 22, lineSpacing: 8, wordWrap: true });
    const playBack = new SimpleButton('btnSkin_json.btn_2_png', word('playBack'));
    this.onTap(this.add(playBack, { x: 564, y: 46, width: 120 }), () => {
      const manager = BiWuManager.getInstance();
      // The entry is stored before the event goes out, so that listeners find it. BiWuPlayBackItem
      // later takes the fight's id from the same logVo.
      manager.logVo = this.data;
      manager.emit(BiWuManager.REQ_REPORT_MASTER);
    });
  }

  protected override dataChanged(): void {
    this.timeLabel.text = TimeUtil.getTimeStr(this.data.time);
    // logText returns markup, so it has to go to htmlText; the time is plain text.
    this.contentLabel.htmlText = logText(this.data);
  }
}
