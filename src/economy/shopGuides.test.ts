/*
 * Plays two guides in the running game: the one to the equipment mall, and the smelting guide,
 * whose end lies in the store. runGuide puts a guide back to just past its icon, so one guide can
 * be run again with other goods or none. Each run must end with no guide left, whether something
 * was bought or not.
 */
import { expect, test, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { GuideType } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { M_STORE_DATA } from '#protocol';
import { until } from '#testing/game';
import { enterHud, settle } from '#testing/hud';
import { raiseTo } from '#testing/levelUp';
import { watchNotices } from '#testing/notices';
import { screenshot, tap } from '#testing/screen';
import { Pupil } from '#testing/tutorial';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { EquipMallManager } from './equipMall/EquipMallManager';
import { StoreManager } from './store/StoreManager';

const bus = () => GameDispatcher.getInstance();
const guide = () => GuideManager.getInstance();
/**
 * A guide that has ended leaves neither its id nor its type behind, so both are compared.
 */
const expectNoGuide = () => expect([guide().nomalGuideId, guide().guideType]).toEqual([0, GuideType.NoGuide]);

/** The guide runs, past its step at the icon. */
function runGuide(funId: number): void {
  PopPanelManager.getInstance().closeAll();
  // Zero stands for no guide, the same value that expectNoGuide looks for.
  guide().nomalGuideId = guide().getGuideNoamlVoByFunId(funId)?.id ?? 0;
  bus().emit(EventName.CLOSE_GUIDE);
}

test('at level 10 a new player is led to the equipment mall and through a purchase', async () => {
  await enterHud('new~steps0-20');
  const pupil = new Pupil();
  const mall = EquipMallManager.getInstance();
  // Past the smelting guide, which has its own test.
  await raiseTo(9);
  await pupil.follow(() => guide().nomalGuideId !== 0);
  bus().emit(EventName.SEND_NOMAL_GUIDE_ID);
  await raiseTo(10);
  await pupil.follow(() => mall.equipMallList[0].hasBuy === 1);
  expectNoGuide();
  expect(guide().checkGuideEndByFunId(FunctionOpenConst.FUNOPEN_EQUIP_MALL)).toBe(true);

  runGuide(FunctionOpenConst.FUNOPEN_EQUIP_MALL);
  // With an empty list there is nothing to buy, so opening the mall must end the guide instead of
  // leaving the player stuck in it.
  mall.equipMallList = [];
  bus().emit(EventName.OPEN_EQUIP_MALL_PANEL);
  await settle();
  expectNoGuide();
});

test('the smelting guide ends in the store, with a purchase or without', async () => {
  await enterHud();
  const pupil = new Pupil();
  const notices = watchNotices();
  const stores = StoreManager.getInstance();
  // Tells whether the guide pointed at anything in the store. The preparation runs after the guide
  // has started and before the store opens, so the store opens on the prepared goods.
  const visit = async (prepare = () => {}) => {
    runGuide(FunctionOpenConst.FUNOPEN_SMELT);
    prepare();
    bus().emit(EventName.OPEN_STORE_PANEL, { index: 1 });
    await settle();
    // Read before the tap, because the tap ends the guide and the result still has to tell what
    // was shown.
    const { hole } = pupil;
    if (hole) await screenshot('shops-guide');
    if (hole) tap(hole);
    expectNoGuide();
    return hole !== undefined;
  };
  expect(await visit()).toBe(true);
  await until(() => stores.getStoreVo(1, 8)?.hasBuy === 1);
  expect(stores.selecteStoreList[2].id).toBe(8);

  // Cuts the list 8, 1, 2 to a length. With two, goods 8 is still there but the third place is
  // empty, and the guide then shows nothing.
  const stock =
    (length: number, more = {}) =>
    () => {
      const storeInfoList = [8, 1, 2].slice(0, length).map((id) => ({ id, itemTid: 130004, payType: 6, ...more }));
      stores.parseStoreData(M_STORE_DATA.of({ type: 1, storeInfoList }));
    };
  notices();
  // At this price the tap buys nothing and gives one notice, yet the guide still ends.
  expect([await visit(stock(3, { price: 10 ** 9 })), notices()]).toEqual([true, [expect.stringContaining('將魂')]]);
  expect(await visit(stock(3, { buyLimit: 1, buyTimes: 1 }))).toBe(false);
  expect(await visit(stock(2))).toBe(false);
  // Comes last, because from here on the spy reports every function as closed.
  expect(await visit(() => void vi.spyOn(FunctionOpenManager.getInstance(), 'isOpen').mockReturnValue(false))).toBe(
    false,
  );
});
