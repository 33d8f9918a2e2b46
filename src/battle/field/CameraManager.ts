import { singleton } from '#core/lib/singleton';
import { stage } from '#engine';
import { CameraDir } from './CameraDir';

/** Where the battle's camera stands, where it goes, and who holds it. */
export class CameraManager {
  cameraDir: CameraDir = CameraDir.LEFT;
  /** The view's offset: x is the field's pixel at the left edge of the stage. */
  readonly cameraFocus = { x: 0, y: 0 };
  /** The offset of the next frame. */
  readonly nextFocus = { x: 0, y: 0 };
  /** The point of the field that was last asked for. */
  readonly realFocus = { x: 0, y: 0 };
  /** The next change of focus glides. */
  tweenMoveTo = false;
  /** No glide is under way. */
  tweenMoveToComp = true;
  /** While there is one, the camera obeys only its owner. */
  lockerKey: object | undefined;

  static getInstance(): CameraManager {
    return singleton(CameraManager);
  }

  clearLockerKey(key: object | undefined): void {
    if (this.lockerKey === key) this.lockerKey = undefined;
  }

  /** Whether that x of the field is on the screen. */
  isInView(x: number): boolean {
    return x >= this.cameraFocus.x && x <= this.cameraFocus.x + stage.width;
  }
}
