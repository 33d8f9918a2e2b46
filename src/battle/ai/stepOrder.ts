import type { Point } from '#engine';
import { SeedRandom } from '../SeedRandom';
import { alongRow, opposite, StepDir } from './tiles';

/** A unit makes for its aim's row only once the columns between them are fewer than the rows and this margin. */
const COLUMN_MARGIN = 12;

const anyVertical = () => (SeedRandom.random() < 0.5 ? StepDir.DOWN : StepDir.UP);

/** The order in which a unit tries the four steps toward an aim. The last always leads away from it. May draw once. */
export function stepOrder(from: Point, aim: Point, reach: number, mustLeaveRow: boolean): StepDir[] {
  const toward = alongRow(aim.x - from.x);
  const away = opposite(toward);
  if (mustLeaveRow) {
    const side = anyVertical();
    return [side, opposite(side), toward, away];
  }
  const columns = Math.abs(aim.x - from.x);
  const rows = Math.abs(aim.y - from.y);
  if (rows !== 0 && (rows > columns - COLUMN_MARGIN || columns <= reach)) {
    const side = aim.y > from.y ? StepDir.DOWN : StepDir.UP;
    return [side, toward, opposite(side), away];
  }
  const side = anyVertical();
  return [toward, side, opposite(side), away];
}
