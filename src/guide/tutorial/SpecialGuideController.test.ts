/*
 * Drives the controller only through the managers and the bus, then looks at what opened or which
 * special guide was set. The setup loads the sample content, registers the controller's listeners
 * and puts two generals of level 1 into the roster. The cases cover the level-up view, a general
 * joining and a change of city, each with inputs that must start nothing.
 */
import { beforeEach, expect, it } from 'vitest';
import { AttConst } from '#battle/AttConst';
import { CityMapManager } from '#city/cityMap/CityMapManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { LayerManager } from '#core/app/LayerManager';
import { clock, resources } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { GeneralInfoSocketVo } from '#protocol';
import { loadSampleContent } from '#testing/game';
import { expectNoLeftovers } from '#testing/leftovers';
import { screenshot } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { PopPanel } from '#ui/base/PopPanel';
import { GuideConst } from '../GuideConst';
import { GuideManager } from '../GuideManager';
import { MasterLevelUpShowView } from './MasterLevelUpShowView';
import { SpecialGuideController } from './SpecialGuideController';

const { MASTER_TID_2, MASTER_TID_6, MASTER_TID_8 } = GuideConst;
const guides = () => GuideManager.getInstance();
const roster = () => MasterManager.getInstance();

/**
 * Relies on the four attribute keys following one another from `ATTR_SHOW_HP_MAX`. Level 1 gives
 * 400, 310, 220 and 130; level 3 gives 1200 for the first.
 */
function general(tid: number, level: number, id = tid): GeneralInfoSocketVo {
  const attrList = [0, 1, 2, 3].map((it) => ({ key: AttConst.ATTR_SHOW_HP_MAX + it, value: (400 - 90 * it) * level }));
  return GeneralInfoSocketVo.of({ id, tid, level, attrList });
}

beforeEach(async () => {
  await loadSampleContent();
  SpecialGuideController.getInstance().init();
  for (const tid of [MASTER_TID_2, MASTER_TID_6]) roster().updateMasterDataMsg(tid, general(tid, 1));
});

it('shows the level-up of one general only, and only in main step 9', async () => {
  const panel = new PopPanel('');
  panel.open();
  // The right general before his step, then the wrong one during it: neither may close the open
  // panel. This first rise also puts his record at level 2, the old level that the view shows
  // later.
  roster().updateMasterLvExpMsg(MASTER_TID_6, 2, 0, 100);
  guides().finishGuide(8);
  roster().updateMasterLvExpMsg(MASTER_TID_2, 2, 0, 100);
  expect([panel.isPop, LayerManager.topPopLayer.children]).toEqual([true, []]);

  roster().updateMasterLvExpMsg(MASTER_TID_6, 3, 0, 100);
  // Arrives while the view is open and is passed on to it, but must not replace the general
  // already shown.
  roster().updateMasterLvExpMsg(MASTER_TID_2, 9, 0, 100);
  roster().updateMasterDataMsg(MASTER_TID_6, general(MASTER_TID_6, 3));
  await resources.idle();
  clock.advance(600);
  await screenshot('guide-level-up');
  expect(panel.isPop).toBe(false);
  expect(textsOf(LayerManager.topPopLayer).join()).toContain('等級,2,→　3,生命,400,→　1200');
  await expectNoLeftovers(() => {
    const view = new MasterLevelUpShowView();
    view.open();
    view.updateLevel(MASTER_TID_6, 4);
    return view;
  });
});

it('starts the guide of a general with his first copy', () => {
  // The id differs from the template here, so this copy does not count; the second has both equal.
  roster().addMasterMsg([general(MASTER_TID_8, 1, 500_001)]);
  expect(guides().specialGuideId).toBe(0);
  roster().addMasterMsg([general(MASTER_TID_8, 1)]);
  expect(guides().specialGuideId).toBe(GuideConst.GUIDE_PRE_FIGHT_XIAHOUDUN);
});

it.each([
  [202, 203, 10004],
  [206, 207, 10005],
  [205, 206, 0],
  [-1, 203, 0],
  [203, 203, 0],
])('from city %i to %i starts the special guide %i', (from, to, guideId) => {
  // Must be set before the event, which carries only the city left behind; the controller reads
  // the new one from the manager.
  CityMapManager.getInstance().currCityId = to;
  GameDispatcher.getInstance().emit(EventName.UPDATE_CITY_MAP, from);
  expect(guides().specialGuideId).toBe(guideId);
});
