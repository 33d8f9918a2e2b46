/*
 * Puts two quality portraits side by side with an arrow between them, for the records from before
 * and after the step. The caller hands over both records, and setData also starts the panel's
 * timing.
 */
import { Image } from '#core/lib/Image';
import { SucBasePanel } from '#ui/base/SucBasePanel';
import type { MasterVo } from '../../data/MasterVo';
import { UpQualityHeadSubView } from '../quality/UpQualityHeadSubView';

const HEIGHT = 480;

/** Shows a general before and after a quality-up. */
export class UpQualitySucPanel extends SucBasePanel {
  private before: UpQualityHeadSubView;
  private after: UpQualityHeadSubView;

  constructor() {
    super('', true, -1, -1);
    this.setSize(1064, HEIGHT);
    // The countdown says the same.
    this.gImgCloseTxt.visible = false;
  }

  protected override get titleRes(): string {
    return 'suc_star';
  }

  /** Call it once the panel is open. */
  setData(before: MasterVo, after: MasterVo): void {
    this.setTime();
    this.before.setData(before);
    this.after.setData(after);
  }

  protected override configUI(): void {
    super.configUI();
    // The background ends 20 above the panel's lower edge, at 460 of 480, wherever its top lies.
    this.gImgBg.height = HEIGHT - this.gImgBg.y - 20;
    this.gLabSeconds.y = HEIGHT - 10;
    // Both portraits are fixed, since they show the same general: following the owned record would
    // turn the old one into the new.
    this.before = this.gContentGp.add(new UpQualityHeadSubView(), { x: 210, y: 62, isFixed: true });
    this.after = this.gContentGp.add(new UpQualityHeadSubView(), { x: 611, y: 62, isFixed: true });
    this.gContentGp.add(new Image('master_json.arrow_2_png'), { centered: true, x: 532, y: 250, scale: 1.4 });
  }
}
