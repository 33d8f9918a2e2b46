/*
 * Lets the player set a number of sweeps and sends it with the stage as a START_DUP_PRE_FIGHT
 * request. setData has to store stage and kind first, since the limit is read from the record of
 * that kind. The limit is applied on opening, when the stepper changes and again on confirming, so
 * a record that comes in between still counts.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { Label } from '#ui/widgets/Label';
import { NumberStepper } from '#ui/widgets/NumberStepper';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { DupMainManager } from '../main/DupMainManager';
import { word } from './materialTexts';

/** Asks how often a passed material stage is to be swept. */
export class DupSweepSelectPanel extends PopPanel {
  stepper: NumberStepper;
  okButton: SimpleButton;
  private dupId: number;
  private dupType: number;

  constructor() {
    super('', true, 2, 1);
    this.setSize(616, 350);
    this.setImgTitle('dup_sweep');
    this.setInnerBg(569, 251, 23, 76);
    this.dupId = this.dupType = 0;
  }

  private get fightsLeft(): number {
    // A missing record counts as no fights left.
    return DupMainManager.getInstance().getDupVoByType(this.dupType)?.passTimes ?? 0;
  }

  /** Stage 0 changes nothing. */
  setData(dupId: number, dupType: number): void {
    if (dupId === 0) return;
    this.dupId = dupId;
    this.dupType = dupType;
  }

  protected override configUI(): void {
    this.add(stretched('well'), { x: 23, y: 78, width: 568, height: 150 });
    this.add(new Label(word('sweepCount')), { x: 110, y: 136, size: 24, textColor: 0x85a7d1 });
    this.stepper = this.add(new NumberStepper(298), { x: 142, y: 130 });
    this.stepper.addEventListener(NumberStepper.CHANGE, this.limitCount, this);
    this.okButton = this.add(new SimpleButton('dupHeroSkin_json.sweep_btn2_png'), { x: 358, y: 245 });
    this.onTap(this.okButton, this.confirm);
    this.onTap(this.add(new SimpleButton('dupHeroSkin_json.sweep_btn1_png'), { x: 110, y: 245 }), () => this.close());
  }

  protected override active(): void {
    // The panel opens with a count of 1; if no fights are left, limitCount takes it down to 0 and
    // shows the message.
    this.stepper.onlySetText = 1;
    this.limitCount();
  }

  private limitCount(): void {
    const { stepper, fightsLeft } = this;
    // The minimum is 1, or 0 without fights, so that it does not lie above the limit.
    stepper.minimum = Math.min(fightsLeft, 1);
    // With 5 fights left, a count of 5 passes silently, while 6 goes back to 5 with a message.
    if (stepper.value <= fightsLeft) return;
    stepper.changeEnd();
    stepper.onlySetText = fightsLeft;
    Message.show(word('mostSweeps', fightsLeft));
  }

  /** A record that has come meanwhile has put the choice back, and may have changed the fights left. */
  private confirm(): void {
    const { dupId } = this;
    DupMainManager.getInstance().selectId = dupId;
    if (this.fightsLeft <= 0) Message.show(word('noFights'));
    else {
      // The count may be older than the record: 5 chosen with 3 now left goes out as 3, so the
      // value is read after this call.
      this.limitCount();
      const sweep = { dupId, isSweep: true, sweepTimes: this.stepper.value };
      GameDispatcher.getInstance().emit(EventName.START_DUP_PRE_FIGHT, sweep);
    }
    // The panel closes after a refusal too.
    this.close();
  }
}
