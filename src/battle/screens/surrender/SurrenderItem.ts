/*
 * Shows a captive's head in the list and turns his state into a stamp and a shade. A refusal
 * leaves him undecided, so the shade falls only on those recruited, released or killed.
 */
import { Image } from '#core/lib/Image';
import { Shape } from '#engine';
import { HeadMode, MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { BaseContainer } from '#ui/base/BaseContainer';
import { SurrenderState } from './SurrenderState';

const WIDTH = 142;
const HEIGHT = 129;
const STAMPS: Partial<Record<SurrenderState, string>> = {
  [SurrenderState.SUCC]: 'surrender_json.icon_png',
  [SurrenderState.GO]: 'surrender_json.icon2_png',
  [SurrenderState.KILL]: 'surrender_json.icon3_png',
};

/** One captured general in the list, stamped once his fate is settled. */
export class SurrenderItem extends BaseContainer {
  private head: MasterHeadGrid;
  private frame: Image;
  private shade: Shape;
  private stamp: Image;
  private currentState: SurrenderState;

  constructor(
    readonly id: number,
    readonly tid: number,
  ) {
    super();
    // configUI() has already run inside super(), so the head exists here. An initialiser on one of
    // the fields above would run after it and overwrite what it built.
    this.head.show(tid, HeadMode.KIND);
    this.head.showName(105, 20);
  }

  get state(): SurrenderState {
    return this.currentState;
  }

  set state(value: SurrenderState) {
    this.currentState = value;
    // NONE and FAIL have no stamp, so they clear the source.
    this.stamp.source = STAMPS[value] ?? '';
    this.shade.visible = !this.isUndecided;
  }

  get isUndecided(): boolean {
    return this.currentState === SurrenderState.NONE || this.currentState === SurrenderState.FAIL;
  }

  set selected(value: boolean) {
    this.frame.visible = value;
  }

  reset(): void {
    this.head.reset();
  }

  protected override configUI(): void {
    this.set({ width: WIDTH, height: HEIGHT });
    this.add(new Image('surrender_json.bg2_jpg'));
    this.head = this.add(new MasterHeadGrid(), { x: 15, y: -1 });
    // Later children lie on top: the shade darkens the head, but not the frame or the stamp.
    this.shade = this.add(new Shape().rect(0, 0, WIDTH, HEIGHT, { fill: 0x000000, alpha: 0.5 }));
    this.frame = this.add(new Image('surrender_json.bg3_png'), { x: -4, y: -4, visible: false });
    this.stamp = this.add(new Image(), { horizontalCenter: 0, verticalCenter: -6 });
    // Goes through the setter, which needs the stamp and the shade, so it comes last.
    this.state = SurrenderState.NONE;
  }
}
