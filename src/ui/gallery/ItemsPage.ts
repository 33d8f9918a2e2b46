/*
 * Shows item cells in many states, with smaller cells, prices and formatted times below them. Each
 * entry of SAMPLES is a function that fills one cell: configUI creates one blank cell per entry,
 * and active runs each function on the cell with the same index. So configUI has to come before
 * active, and a new sample needs no more than a new entry. The lower part is filled once, in
 * configUI.
 */
import { GameManager } from '#core/app/GameManager';
import { PropsVo } from '#items/PropsVo';
import { PopTabView } from '../base/PopTabView';
import { MoneyUtil } from '../util/MoneyUtil';
import { TimeUtil } from '../util/TimeUtil';
import { Label } from '../widgets/Label';
import { MoneyLine } from '../widgets/MoneyLine';
import { PropsGrid } from '../widgets/PropsGrid';
import { PropsLabelItem } from '../widgets/PropsLabelItem';
import { PropsNameGrid } from '../widgets/PropsNameGrid';

type Sample = (cell: PropsGrid) => void;

const COLUMNS = 9;
/**
 * In seconds. The sample with a time limit adds it to clientTime inside an arrow function, so the
 * clock is read when the cell is filled and not when the module loads.
 */
const DAY = 86_400;

/**
 * Returns a function that makes a new PropsVo on each run, so showings do not share one. The state
 * is copied on last, so a count given there would win over the argument.
 */
const item =
  (tid: number, count = 1, state: Partial<PropsVo> = {}): Sample =>
  (cell) =>
    cell.setDataByPropVo(Object.assign(new PropsVo(tid, count), state));

/**
 * Shows a demand against a stock. With 20 needed and 35 owned the demand is met; with 2,500,000
 * needed and 1,234,567 owned it is not.
 */
const needed =
  (tid: number, need: number, owned: number): Sample =>
  (cell) => {
    cell.setData(tid);
    cell.setCount(need, true, owned);
  };

/**
 * Holes are numbered from 1 by position. A 0 keeps its place in the list: gems(120103, 0, 120403)
 * gives holes 1, 2 and 3, with stoneTid 0 in hole 2.
 */
const gems = (...tids: number[]) => tids.map((stoneTid, index) => ({ holeId: index + 1, stoneTid }));

/** Items of the sample content. */
const SAMPLES: Sample[] = [
  // The qualities, with counts.
  item(111003, 999),
  item(110001, 60),
  item(110002, 15),
  item(110018, 28),
  (cell) => {
    cell.setData(100001, 128_000);
    cell.setOrangeEffect();
  },
  item(200003),
  item(133007, 3),
  needed(130001, 20, 35),
  needed(100002, 2_500_000, 1_234_567),
  // Things that grow.
  item(156001, 1, { step: 12, strengthenLv: 115, gemInfoList: gems(120105, 120205, 120305, 120405) }),
  item(155002, 1, { step: 4, strengthenLv: 12, gemInfoList: gems(120103, 0, 120403) }),
  item(151001, 1, { strengthenLv: 2 }),
  item(160002, 1, { step: 3, strengthenLv: 9, flyUpLv: 2 }),
  item(170001),
  item(180002),
  item(120104, 6),
  item(120202, 12),
  item(100008, 500),
  // Generals, time limits and empty cells.
  item(211010),
  item(213001),
  item(141007, 42),
  item(254001, 8),
  item(136013, 5),
  (cell) => item(200002, 7, { expiredTime: GameManager.getInstance().clientTime + DAY })(cell),
  item(200101, 1, { expiredTime: 1 }),
  (cell) => cell.setGridLook(true),
  (cell) => cell.setDataByPropVo(null),
];

/** The gallery's page of item cells, money texts and time texts. */
export class ItemsPage extends PopTabView {
  private cells: PropsGrid[];

  protected override configUI(): void {
    this.width = 1100;
    this.height = 600;
    // Index 10 is the second cell of the second row, at x 134 and y 148. The 27 samples fill three
    // rows exactly; one more would start a row at y 432 and run into the small cells placed from y
    // 440.
    this.cells = SAMPLES.map((_, index) =>
      this.add(new PropsGrid(), { x: 14 + 120 * (index % COLUMNS), y: 6 + 142 * Math.floor(index / COLUMNS) }),
    );
    this.addSmallCells();
    this.addTexts();
  }

  /** Filled anew each time, since time limits and the privilege are read when a cell is drawn. */
  protected override active(): void {
    for (const [index, cell] of this.cells.entries()) {
      cell.showNameLabel();
      SAMPLES[index](cell);
    }
  }

  private addSmallCells(): void {
    this.add(new PropsNameGrid(), { x: 14, y: 440 }).setData(112002, 10);
    const smallest = this.add(new PropsNameGrid(), { x: 112, y: 456 });
    smallest.setScaleType(2);
    smallest.setData(130002, 2);
    // Used only for its tid and its coloured name; the x5 is plain text and has nothing to do with
    // the object's count.
    const wine = new PropsVo(110003);
    this.add(new PropsLabelItem(), { x: 190, y: 452 }).setTid(wine.tid, `${wine.colorName} x5`);
    this.add(new PropsLabelItem(), { x: 190, y: 504 }).setContent(MoneyUtil.getMoneyNameByType(1));
    this.add(new MoneyLine(), { x: 14, y: 558 }).setPrice(100001, 50, `${MoneyUtil.getMoneyNameByType(1)}：`);
    // A price of 0 and no caption, against the full line beside it.
    this.add(new MoneyLine(), { x: 215, y: 558 }).setPrice(wine.tid, 0);
  }

  private addTexts(): void {
    // 176,525 seconds, which is 2 days, 1 hour, 2 minutes and 5 seconds. As every unit has a
    // different number, a swapped or dropped unit shows at once in the texts.
    const duration = 2 * DAY + 3725;
    const lines = [
      [9999, 12_345, 12_345_678, 123_456_789].map((amount) => MoneyUtil.formatMoney(amount)),
      [
        TimeUtil.seconds2Common(duration),
        TimeUtil.getTimeStrBySeconds(3725),
        TimeUtil.getTimeStrBySeconds2(125),
        TimeUtil.getActEndTimeBySeconds(duration),
      ],
      [
        TimeUtil.seconds2ChineseTime1(125),
        TimeUtil.seconds2ChineseTime2(125),
        TimeUtil.seconds2ChineseTime2(-1),
        TimeUtil.getTimeStrBySeconds5(duration),
      ],
      [
        TimeUtil.getTimeStrBySeconds4(duration),
        TimeUtil.getTimeStrBySeconds7(3725),
        TimeUtil.getMinsTimeStrBySeconds(5400),
        TimeUtil.getTimeStr(1_709_622_489),
      ],
    ];
    // Each inner list is one row of four texts. The last one, row 3 and column 3, comes to x 885
    // and y 548.
    for (const [row, texts] of lines.entries()) {
      for (const [column, text] of texts.entries()) {
        this.add(new Label(text), { x: 420 + 155 * column, y: 446 + 34 * row, size: 20 });
      }
    }
  }
}
