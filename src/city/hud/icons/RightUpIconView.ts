import { Stage, stage } from '#engine';
import { ActivityIconPosType } from '../../ActivityIconConst';
import { ActivityIconManager } from '../../ActivityIconManager';
import { IconMotion } from '../IconMotion';
import type { ActivityIcon } from './ActivityIcon';
import { IconViewBase } from './IconViewBase';

const STEP_X = 86;
const STEP_Y = 104;
/** The rows lie between the head's plate and the world button. */
const LEFT = 340;
const FROM_RIGHT = 156;
const TOP = 72;
/** More would hide the city. Then the second row begins where the first ends, and if need be all icons shrink. */
const MOST_LINES = 2;
const SMALL = 0.8;
/** A first line that reaches the privilege mark begins below it. */
const PRIVILEGE_MARK = { right: 560, bottom: 98 };

/** The two rows of activity icons, from right to left. A row that is too long for the stage goes on below. */
export class RightUpIconView extends IconViewBase {
  private motion: IconMotion;

  initOpenList(): void {
    this.placeIcons(false);
  }

  addIcon(icon: ActivityIcon, isTween: boolean, isFly: boolean): void {
    this.placeIcons(isTween);
    if (isTween) this.motion.enter(icon, isFly);
  }

  /** Shows an icon that has waited for the picture flying to it. */
  landIcon(icon: ActivityIcon): void {
    this.motion.land(icon);
  }

  closeGap(): void {
    this.placeIcons(true);
  }

  protected override configUI(): void {
    super.configUI();
    this.motion = new IconMotion();
  }

  protected override active(): void {
    this.listen(stage, Stage.RESIZE, this.initOpenList);
    this.initOpenList();
  }

  private placeIcons(isTween: boolean): void {
    const right = stage.width - FROM_RIGHT;
    const { lines, scale } = arrange(right - LEFT);
    const [stepX, stepY] = [STEP_X * scale, STEP_Y * scale];
    const top = right - (lines[0]?.length ?? 0) * stepX < PRIVILEGE_MARK.right ? PRIVILEGE_MARK.bottom : TOP;
    for (const [row, line] of lines.entries()) {
      for (const [column, icon] of line.entries()) {
        const isNew = icon.parent !== this.group;
        icon.scaleX = icon.scaleY = scale;
        this.motion.moveTo(icon, { x: right - (column + 1) * stepX, y: top + row * stepY }, isTween && !isNew);
        if (isNew) this.group.addChild(icon);
      }
    }
  }
}

function arrange(width: number): { lines: ActivityIcon[][]; scale: number } {
  const rows = [ActivityIconPosType.UP_1, ActivityIconPosType.UP_2].map((type) =>
    ActivityIconManager.getInstance().getIconListByType(type),
  );
  const cutAt = (scale: number) => (icons: readonly ActivityIcon[]) => cut(icons, Math.floor(width / STEP_X / scale));
  const fits = (lines: ActivityIcon[][]) => lines.length <= MOST_LINES;
  const full = [rows.flatMap(cutAt(1)), cutAt(1)(rows.flat())].find(fits);
  return full ? { lines: full, scale: 1 } : { lines: cutAt(SMALL)(rows.flat()), scale: SMALL };
}

const cut = (icons: readonly ActivityIcon[], perLine: number): ActivityIcon[][] =>
  Array.from({ length: Math.ceil(icons.length / perLine) }, (_, line) =>
    icons.slice(line * perLine, (line + 1) * perLine),
  );
