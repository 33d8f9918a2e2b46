/*
 * Scrolls, drags, taps and refills a list of 350 by 300, and checks which cells exist, where they
 * lie and how often they were filled. Its cells take their size from `sizeOf`, which a test can
 * swap midway, and record themselves in `made` and `fills`; all three are reset before each test.
 * Entries are plain numbers, mostly equal to their index, so the expected places can be computed.
 */
import { beforeEach, expect, test } from 'vitest';
import { Box, clock, DataList, type ListLayout, Picture, stage } from '#engine';
import { drag, tap, testBitmap } from '#testing/screen';

let made: Cell[];
let fills: number;
let sizeOf: (entry: number) => [width: number, height: number];

class Cell extends Box {
  itemIndex = -1;
  selected = false;
  readonly picture = this.add(new Picture(), { bitmap: testBitmap(1, 1, '#fff') });
  private entry = -1;

  get data(): number {
    return this.entry;
  }

  set data(entry: number) {
    this.entry = entry;
    fills++;
    this.fit();
  }

  /**
   * Apart from the setter, so that a test can resize a cell without giving it an entry again.
   */
  fit(): void {
    [this.picture.width, this.picture.height] = sizeOf(this.entry);
  }
}

const numbers = (count: number, first = 0) => Array.from({ length: count }, (_, index) => first + index);

function listOf(count: number, layout: Partial<ListLayout> = {}) {
  // `push` returns the new length, so this records the cell and hands back the same one.
  const create = () => made[made.push(new Cell()) - 1];
  const list = stage.add(new DataList(create, layout), { width: 350, height: 300 });
  list.setItems(numbers(count));
  return list;
}

beforeEach(() => {
  made = [];
  fills = 0;
  sizeOf = () => [300, 50];
});

test('a thousand rows cost only the cells in view, wherever it scrolls', () => {
  const list = listOf(1000);
  expect([list.contentHeight, made.length, fills]).toEqual([50_000, 6, 6]);
  for (const position of [25, 75, 40_010, 39_990, 0, 49_700]) {
    list.scrollV = position;
    // A position within a row shows parts of two rows: at 75 the view ends at 375 and takes in
    // rows 1 to 7, seven cells instead of six.
    const shown = numbers(position % 50 ? 7 : 6, Math.floor(position / 50));
    expect(list.cells.map((cell) => [cell.data, cell.itemIndex, cell.y])).toEqual(shown.map((i) => [i, i, i * 50]));
    expect(list.content.children).toEqual(list.cells);
  }
  expect([made.length, list.cellAt(0)]).toEqual([7, undefined]);
});

// In the second case three tiles fit the width, 2 * 15 + 3 * 100 + 2 * 10 = 350, so entry 4 is the
// second tile of the second row, at x 15 + 110 and y 7 + 55.
test.each<[Partial<ListLayout>, place: number[], content: number[]]>([
  [{ count: 2 }, [0, 100], [200, 200]],
  [{ gapH: 10, gapV: 5, paddingH: 15, paddingV: 7 }, [125, 62], [350, 174]],
  [{ gapH: 30, gapV: -10 }, [0, 80], [230, 170]],
  [{ orientation: 'columns', count: 3, gapH: 4 }, [104, 50], [308, 150]],
  [{ orientation: 'columns', count: 1 }, [400, 0], [700, 50]],
])('seven tiles in %o', (layout, place, content) => {
  sizeOf = () => [100, 50];
  const list = listOf(7, layout);
  list.scrollToIndex(4);
  expect([list.cellAt(4)?.x, list.cellAt(4)?.y]).toEqual(place);
  expect([list.contentWidth, list.contentHeight]).toEqual(content);
});

test.each([1, 0])('cells that get their size late end up right, and few are made meanwhile; count %i', (count) => {
  sizeOf = () => [0, 20];
  const list = listOf(1000, { count });
  list.scrollV = 590;
  sizeOf = () => [170, 118];
  for (const cell of made) cell.fit();
  // Without a count a line takes what fits, two tiles of 170 in 350. As 590 is 5 * 118, the sixth
  // line then starts exactly at the scroll position.
  const perLine = count || 2;
  expect([list.contentHeight, list.scrollV]).toEqual([118_000 / perLine, 590]);
  expect([list.cells[0].data, list.cells[0].y]).toEqual([5 * perLine, 590]);
  expect(made.length).toBeLessThan(20);
});

test('rows of differing heights: the end is reached exactly, and dragging back never jumps', () => {
  // The rows at the start are all 20 high and the later ones 30 to 105, so the first cells are no
  // guide to the length of the whole.
  sizeOf = (entry) => [300, entry < 20 ? 20 : 30 + (entry % 4) * 25];
  const list = listOf(1000, { count: 1 });
  clock.freeze();
  // Once as a jump and once as a movement over 200 ms, the second time with 200 more entries.
  for (const ms of [0, 200]) {
    list.replaceItems(numbers(1000 + ms));
    list.scrollToEnd(ms);
    clock.advance(ms);
    expect(list.cellAt(999 + ms)?.getStageRect().bottom).toBe(300);
  }
  for (let i = 0; i < 10; i++) {
    const [cell] = list.cells;
    const top = cell.getStageRect().y;
    drag({ x: 100, y: 20 }, 0, 200, { holdMs: 200 });
    expect(cell.getStageRect().y).toBe(top + 200);
  }
  const rects = list.cells.map((cell) => cell.getStageRect());
  expect(rects.slice(1).map((rect) => rect.y)).toEqual(rects.slice(0, -1).map((rect) => rect.bottom));
});

test('a tap selects, also across a refresh under the finger; the mark stays with its entry', () => {
  const list = listOf(100);
  const tapped: number[] = [];
  const marked = () => made.filter((cell) => cell.selected).map((cell) => cell.itemIndex);
  list.addEventListener(DataList.ITEM_SELECTED, (event) => tapped.push(event.data));
  tap({ x: 10, y: 10 });
  // The finger goes down on row 2 and comes up after the entries have changed. The tap counts only
  // if the cell stayed on the stage meanwhile.
  stage.fingers.press(10, 110);
  list.replaceItems(numbers(100, 500));
  stage.fingers.release(10, 110);
  expect([tapped, marked(), list.cellAt(2)?.data]).toEqual([[0, 2], [2], 502]);
  list.scrollV = 2000;
  expect(marked()).toEqual([]);
  list.scrollV = 0;
  expect(marked()).toEqual([2]);
});

test('replacing keeps the position as far as the list reaches; a new list starts afresh', () => {
  const list = listOf(100);
  list.set({ scrollV: 1000, selectedIndex: 21 });
  list.replaceItems(numbers(200));
  expect([list.scrollV, list.selectedIndex]).toEqual([1000, 21]);
  // Ten rows are 500 high, so a view of 300 can scroll to 200 at most, and the selected entry 21
  // is gone.
  list.replaceItems(numbers(10));
  expect([list.scrollV, list.selectedIndex, list.cells.length]).toEqual([200, -1, 6]);
  list.setItems(numbers(50));
  expect(list.scrollV).toBe(0);
  list.replaceItems([]);
  expect([list.content.numChildren, list.contentHeight]).toEqual([0, 0]);
});
