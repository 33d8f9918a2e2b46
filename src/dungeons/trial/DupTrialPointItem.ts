/*
 * Chooses picture, ring and arrow for a stage from its state in the trial's record, and remembers
 * the stage only if it has a box for a tap to open.
 */
import { Image } from '#core/lib/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { DupTrialBaseVo } from './DupTrialBaseVo';
import { DupTrialBoxAwardView } from './DupTrialBoxAwardView';
import { DupTrialManager } from './DupTrialManager';

const LOOKS = {
  ahead: { source: 'dupTrialSkin_json.dupTrial_9_png', radius: 17 },
  passed: { source: 'dupTrialSkin_json.dupTrial_10_png', radius: 17 },
  box: { source: 'dupTrialSkin_json.dupTrial_6_png', radius: 28 },
  reachedBox: { source: 'dupTrialSkin_json.dupTrial_7_png', radius: 37.5 },
};

/** One stage in the trial's progress row, around its origin. The last is a box, which a tap looks into. */
export class DupTrialPointItem extends BaseContainer {
  point: Image;
  private boxStage: DupTrialBaseVo | undefined;
  private ring: Image;
  private arrow: Image;

  setData(stage: DupTrialBaseVo): void {
    const manager = DupTrialManager.getInstance();
    // Without a record the stage counts as locked.
    const state = manager.record?.stateOf(stage.id) ?? 'locked';
    const isBox = manager.hasBox(stage);
    const boxLook = state === 'locked' ? LOOKS.box : LOOKS.reachedBox;
    // An ordinary stage has two looks: the current one shares `ahead` with the locked ones, and is
    // told apart by its ring and arrow.
    const { source, radius } = isBox ? boxLook : LOOKS[state === 'passed' ? 'passed' : 'ahead'];
    // Cleared for an ordinary stage, so that a point which showed a box before no longer opens it.
    this.boxStage = isBox ? stage : undefined;
    this.point.set({ source, anchorOffsetX: radius, anchorOffsetY: radius });
    this.ring.visible = state === 'current' && !isBox;
    // The arrow stands on the picture's upper edge: at -17 for an ordinary point, at -37.5 for a
    // reached box.
    this.arrow.set({ y: -radius, visible: state === 'current' });
  }

  protected override configUI(): void {
    const hidden = { visible: false, touchable: false };
    this.point = this.add(new Image());
    this.ring = this.add(new Image('dupTrialSkin_json.dupTrial_11_png'), { ...hidden, centered: true });
    this.arrow = this.add(new Image('dupTrialSkin_json.dupTrial_12_png'), {
      ...hidden,
      anchorOffsetX: 15,
      anchorOffsetY: 34,
    });
    this.onTap(this.point, () => this.boxStage && DupTrialBoxAwardView.show(this.boxStage));
  }
}
