/*
 * Drives two parts of the travel screen through sample content: the stepper that picks a duration,
 * and the log rows. The stepper is worked by taps on the stage and judged by its text, its value
 * and the events it fires. For the log, server records go into `TravelManager`, and each row it
 * makes is shown in a `TravelLogItem` whose second text is read back.
 */
import { expect, test } from 'vitest';
import { stage } from '#engine';
import { GeneralJourneyIdSocketVo, GeneralJourneyLogSocketVo, PropAwardSocketVo } from '#protocol';
import { loadSampleContent } from '#testing/game';
import { tap } from '#testing/screen';
import { recordEvents, textsOf } from '#testing/watch';
import { TravelManager } from '../TravelManager';
import { TravelLogItem } from './TravelLogItem';
import { TravelNumberStepper } from './TravelNumberStepper';

const [MINUS, PLUS] = [100, 280].map((x) => ({ x, y: 20 }));

test('the stepper shows a duration, and says at which bound it was stopped', async () => {
  await loadSampleContent();
  const stepper = stage.add(new TravelNumberStepper(298), { minimum: 60, maximum: 120, text: 119 });
  const stops = recordEvents([TravelNumberStepper.ADD_FAIL, TravelNumberStepper.CUT_FAIL], stepper);
  // From 119 the first tap reaches the maximum of 120, shown as two minutes. The second is stopped
  // there and fires the one `ADD_FAIL`.
  tap(PLUS);
  tap(PLUS);
  expect([textsOf(stepper), stepper.value, stops]).toEqual([['2分鐘'], 120, ['ADD_FAIL']]);
  stepper.text = 60;
  tap(MINUS);
  expect([stepper.value, stops]).toEqual([60, ['ADD_FAIL', 'CUT_FAIL']]);
});

test('a record of the log gives a row for the experience, then one for the items, the best first', async () => {
  await loadSampleContent();
  const exp = (generalTid: number, todayEffect: number) =>
    GeneralJourneyIdSocketVo.of({ generalTid, exp: 200, todayEffect });
  const items = [110001, 110003].map((tid) => PropAwardSocketVo.of({ tid, count: 5 }));
  // The effects count hundredths of a percent: 2000 reads as 20% and 1550 as 15.5%, while 0 adds
  // no bonus text. The empty third record yields no row.
  TravelManager.getInstance().parseLog([
    GeneralJourneyLogSocketVo.of({ generalExp: [exp(1001, 2000), exp(1002, 0)], awardList: items, itemEffect: 1550 }),
    GeneralJourneyLogSocketVo.of({ awardList: items }),
    GeneralJourneyLogSocketVo.of({}),
  ]);
  const lines = TravelManager.getInstance().logList.map((row) => {
    const item = TravelLogItem.take();
    item.show(row);
    return [row.index, textsOf(item)[1]];
  });
  expect(lines).toEqual([
    [0, '顧長纓+200經驗(陣營加成+20%)，沈墨+200經驗'],
    [1, '【御酒x5，村釀x5】(陣營加成+15.5%)'],
    [2, '御酒x5，村釀x5'],
  ]);
});
