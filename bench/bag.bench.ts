/*
 * Times how long the bag panel takes to open again and to show one changed stack when all 500
 * places are filled. The stage, the sample content, the capacity and the bag are set up in that
 * order, and the panel is opened and drawn once before any round. Each round then closes, opens
 * and changes, with a drawing after each step, and the medians are returned with their limit.
 */
import { GameView } from '#core/app/GameView';
import { SysParamConst } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';
import { resources, stage } from '#engine';
import { BagManager } from '#items/BagManager';
import { BagTabType } from '#items/BagTabType';
import { BagPanel } from '#items/bag/BagPanel';
import { PropsManager } from '#items/PropsManager';
import { PropsVo } from '#items/PropsVo';
import { changeBag, fillBag } from '#testing/bag';
import { loadSampleContent } from '#testing/content';
import { type BenchResult, median, timeOf } from './harness';

const CAPACITY = 500;
const ROUNDS = 15;
const LIMIT_MS = 33;

/** The worst case: every place is taken by an item of the tab shown. */
function fullBag() {
  // Reads the loaded item table, so the sample content must be there before this runs.
  const tids = [...PropsManager.getInstance().configDic.keys()].filter((tid) =>
    BagManager.getInstance().isCurTabType(new PropsVo(tid), BagTabType.PROPS),
  );
  // Ids run from 1 to 500 while the tids repeat: with 3 of them, the items at index 0 and 3 share
  // one. At least one tid has to pass the filter.
  return Array.from({ length: CAPACITY }, (_, index) => ({ id: index + 1, tid: tids[index % tids.length], count: 99 }));
}

/** With the layout and the drawing calls of the frame that shows it. */
const timeShown = (work: () => void) =>
  timeOf(() => {
    work();
    stage.draw();
  });

export default async function benchBag(): Promise<BenchResult[]> {
  const frame = document.body.appendChild(document.createElement('div'));
  frame.style.cssText = 'width: 1280px; height: 720px';
  await stage.start(frame, { autoDraw: false });
  stage.addChild(new GameView());
  await loadSampleContent();
  SysParamManager.getInstance().parseConfigData({ [SysParamConst.BAG_MAX_CAPACITY]: { num: CAPACITY } });
  const stacks = fullBag();
  fillBag(stacks, CAPACITY);
  const panel = BagPanel.getInstance();
  panel.open();
  // Loading set off by the first opening ends here, outside the measured rounds.
  await resources.idle();
  stage.draw();

  const [openings, changes]: number[][] = [[], []];
  for (let round = 0; round < ROUNDS; round++) {
    // This time is dropped; the closing only gives the next line something to open.
    await timeShown(() => panel.close());
    openings.push(await timeShown(() => panel.open()));
    // The count goes from 100 to 114 over the rounds, so it differs from the initial 99 and from
    // the round before, and each call brings a real change.
    changes.push(await timeShown(() => changeBag([{ ...stacks[0], count: 100 + round }])));
  }
  return [
    { name: 'bag of 500 items, opened again', value: median(openings), unit: 'ms', limit: LIMIT_MS },
    { name: 'bag of 500 items, one of them changed', value: median(changes), unit: 'ms', limit: LIMIT_MS },
  ];
}
