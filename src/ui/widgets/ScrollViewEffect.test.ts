/*
 * Checks the carousel's alpha, scale and stacking against hand-computed values, using cards with a
 * fixed size of their own.
 */
import { expect, test } from 'vitest';
import { Box, stage } from '#engine';
import { BaseItemRenderer } from '../base/BaseItemRenderer';
import { ScrollViewEffect } from './ScrollViewEffect';

class Card extends BaseItemRenderer<number> {
  protected override configUI(): void {
    this.add(new Box(), { width: 200, height: 100 });
  }
}

test('cards fade and shrink away from the focus without moving, and the one at the focus is on top', () => {
  const list = stage.addChild(new ScrollViewEffect(400, 0, Card, { width: 600, height: 100 }, [0, 1, 2, 3, 4, 5]));
  const looks = () => list.cells.map((card) => [card.x, card.alpha, card.children[0].scale]);
  expect(looks()[1]).toEqual([200, 1, 1]);
  list.setEffectParam(0.5, 1, 1, 2);
  list.scrollH = 200;
  // The list stands at 400, so the second card, 200 past the focus, is at half the reach: 1 - 0.5
  // * 0.5 = 0.75.
  expect(looks()).toEqual([
    [200, 1, 2],
    [400, 0.75, 1.5],
    [600, 0.5, 1],
  ]);
  list.scrollH = 350;
  // Card 2 lies 50 past the focus, within half a card, so it ranks on top.
  expect(list.content.children.at(-1)).toBe(list.cellAt(2));
});
