/*
 * Asks DnfManager for the gathered awards when the panel becomes active, and draws its
 * sweepAwardList once UPDATE_SWEEP_AWARD arrives.
 */
import { AwardPreviewBase } from '../../shared/AwardPreviewBase';
import { DnfManager } from '../DnfManager';

/** What the sweep has gathered. */
export class DnfAwardPanel extends AwardPreviewBase {
  constructor() {
    super('dnfAward');
  }

  protected override get collectPicture(): string {
    return 'btnTxtSkin_json.btn_rec_png';
  }

  protected override active(): void {
    super.active();
    const manager = DnfManager.getInstance();
    // The listener is in place before the request goes out, so even an answer given during the
    // emit is heard.
    this.listen(manager, DnfManager.UPDATE_SWEEP_AWARD, this.updateDataProvider);
    manager.emit(DnfManager.REQ_PRE_SWEEP_AWARD);
  }

  protected override collect(): void {
    DnfManager.getInstance().emit(DnfManager.REQ_SWEEP_AWARD);
    this.close();
  }

  private updateDataProvider(): void {
    this.drawAwards(DnfManager.getInstance().sweepAwardList);
  }
}
