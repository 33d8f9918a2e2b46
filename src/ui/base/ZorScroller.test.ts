/*
 * Runs the list control on the engine's stage with two small cell classes, and checks where cells
 * land, what a tap selects and how far a drag scrolls. The entries are numbers equal to their
 * index or a wanted height, so a cell's `data` tells which entry it draws.
 */
import { expect, test } from 'vitest';
import { Box, Column, stage } from '#engine';
import { drag, tap } from '#testing/screen';
import { BaseItemRenderer } from './BaseItemRenderer';
import { ZorScroller } from './ZorScroller';

class Tile extends BaseItemRenderer<number> {
  protected override configUI(): void {
    this.width = this.height = 116;
  }
}

/** As high as its entry says, which it learns from a layout of its own; holds a sideways strip. */
class StripRow extends BaseItemRenderer<number> {
  strip: ZorScroller<Tile>;
  private spacer: Box;

  protected override configUI(): void {
    const column = this.addChild(new Column());
    this.spacer = column.addChild(new Box());
    this.strip = column.addChild(new ZorScroller(Tile, 400, 116, 10, 0, 'columns'));
  }

  protected override dataChanged(): void {
    this.spacer.height = this.data;
    this.strip.dataProvider = numbers(9);
    // The position of the strip comes from the spacer above it, so the column has to be laid out
    // while the cell is still being filled: entry 10 gives 10 + 116 = 126.
    this.height = this.strip.y + 116;
  }
}

const numbers = (count: number) => Array.from({ length: count }, (_, index) => index);

test("the bag's grid holds six cells a row and reports taps both ways", () => {
  const list = stage.addChild(new ZorScroller(Tile, 791, 565, 15, 13, 'rows', 10, 10));
  const owner = { taps: [] as number[] };
  list.setClickItemCall(owner, function (index) {
    this.taps.push(index);
  });
  list.addEventListener(ZorScroller.ITEM_SELECTED, (event) => owner.taps.push(event.data));
  expect(list.dataProvider).toBeUndefined();
  list.dataProvider = numbers(100);
  // Six cells fill the width exactly: 6 * 116 + 5 * 15 = 771 = 791 - 2 * 10. So cell 5 starts at
  // 10 + 5 * 131 = 665, and cell 6 opens the second row at 10 + 116 + 13 = 139.
  expect([list.getItemByIndex(5)?.x, list.getItemByIndex(6)?.y]).toEqual([665, 139]);
  tap(list.cells[2]);
  // One tap gives two entries, as the handler and the event listener push to the same array.
  expect([owner.taps, list.itemIndex, list.getItemByIndex(2)?.data]).toEqual([[2, 2], 2, 2]);
  list.dataProvider = undefined;
  expect([list.dataProvider, list.dataProviderLength, list.cells]).toEqual([undefined, 0, []]);
});

test.each([
  [true, 0],
  [false, 200],
])('with isAutoReset %s a new list is shown at %i', (isAutoReset, position) => {
  const list = stage.add(new ZorScroller(Tile, 400, 300), { isAutoReset, dataProvider: numbers(50) });
  list.viewport.scrollV = 200;
  list.dataProvider = numbers(60);
  expect(list.scrollV).toBe(position);
});

test('cells can measure themselves while they are filled, and hold a list that scrolls the other way', () => {
  const list = stage.add(new ZorScroller(StripRow, 400, 400), { dataProvider: [10, 20, 30, 40, 50, 60] });
  expect(list.cells.map((row) => row.y)).toEqual([0, 126, 262]);
  const { strip } = list.cells[1];
  drag(strip, -100, 0, { holdMs: 200 });
  drag(strip, 0, -100, { holdMs: 200 });
  expect([strip.scrollH, strip.scrollV, list.scrollV, list.itemIndex]).toEqual([100, 0, 100, -1]);
  // Scrolled by 100, the view spans 100 to 500: row 0 still reaches down to 126 and row 3 has come
  // in at 408.
  expect(list.cells.map((row) => row.height)).toEqual([126, 136, 146, 156]);
});
