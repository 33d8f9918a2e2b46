/*
 * Checks `layoutFaults` on one small layout, first while it is tidy and then after two bad labels
 * have joined it.
 */
import { expect, test } from 'vitest';
import { Box, Scroller, stage } from '#engine';
import { Label } from '#ui/widgets/Label';
import { layoutFaults } from './layout';

test('names texts that overlap or leave the stage, but not the empty room of a box or what is scrolled away', () => {
  const root = stage.addChild(new Box());
  root.add(new Label('left'), { width: 400 });
  // Both boxes span 0 to 400, but the written words sit at opposite ends, so nothing overlaps.
  root.add(new Label('right'), { width: 400, textAlign: 'right' });
  root.add(new Scroller(), { y: 100, width: 200, height: 50 }).content.add(new Label('far down'), { y: 2000 });
  expect(layoutFaults(root)).toEqual([]);
  root.add(new Label('over'), { x: 10 });
  root.add(new Label('cut'), { x: stage.width - 10 });
  expect(layoutFaults(root)).toEqual(['over lies on left', 'cut leaves the stage']);
});
