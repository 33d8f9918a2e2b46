/*
 * Checks the preview's layout and its reuse of soldiers, then the tap area of a single figure. The
 * first case goes from a filled formation to an empty one and back, so the same soldiers must
 * leave the stage, stop, and play again.
 */
import { expect, it, vi } from 'vitest';
import { clock, GameTouch, Rect, Shape, stage } from '#engine';
import { loadSampleContent, until } from '#testing/game';
import { tap } from '#testing/screen';
import { FormationManager } from '../../data/troops/FormationManager';
import { FormationPreview } from './FormationPreview';
import { TroopViewfigure } from './TroopViewfigure';

it('sets the soldiers out in perspective, and plays them again when they are reused', async () => {
  await loadSampleContent();
  // In a grid of three columns, stances 1, 5 and 9 are the diagonal from back left to front right,
  // so each soldier differs in both depth and column.
  FormationManager.getInstance().parsePreViewConfigData({
    1: { rows: 3, columns: 3, stance: [1, 5, 9] },
    2: { rows: 3, columns: 3, stance: [] },
  });
  const preview = stage.addChild(new FormationPreview());
  preview.setModel(1010, 1);
  const figures = [...preview.figures];
  expect(figures.map(({ x, y, scaleX }) => [x, y, scaleX].map((value) => +value.toFixed(1)))).toEqual([
    [141.6, 53.3, 0.7],
    [230.2, 106.7, 0.8],
    [350, 160, 1],
  ]);
  await until(() => figures.every(({ clip }) => clip.isPlaying));

  preview.setModel(1010, 2);
  expect(figures.filter(({ onStage, clip }) => onStage || clip.isPlaying)).toEqual([]);
  preview.setModel(1010, 1);
  expect(preview.figures.every((figure) => figures.includes(figure))).toBe(true);
  clock.advance(400);
  expect(figures.map(({ clip }) => clip.currentFrame)).toEqual([3, 3, 3]);
});

it('lets a figure be tapped through the area that its owner gives it', () => {
  const [figure, area] = [stage.addChild(new TroopViewfigure()), stage.addChild(new Shape())];
  const onTap = vi.fn();
  figure.addEventListener(GameTouch.TAP, onTap);
  // The area spans x 100 to 140 and y 100 to 180, so only the first tap falls inside.
  figure.setInteractiveArea(area, new Rect(100, 100, 40, 80));
  tap({ x: 120, y: 150 });
  tap({ x: 150, y: 150 });
  expect(onTap).toHaveBeenCalledOnce();
});
