/*
 * Plays the side tutorials of the general panel in an entered world, tapping the holes as a player
 * would. A case brings the bag, the worn gear and the guide ids into a starting state, and
 * `followToEnd` then taps until no hole is left. `expectNoReturn` opens the panel once more to
 * prove that the guide has cleared its state. The last two tests stop at a chosen point instead,
 * and check where the guide has led.
 */
import { expect, test, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { RoleEquipManager } from '#equipment/forge/RoleEquipManager';
import { FunctionOpenConst as Fun } from '#guide/FunctionOpenConst';
import { DUP_PASS_STRENG, GuideConst, HORSE_STRENG } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { BagManager } from '#items/BagManager';
import { PropsEquipSubType } from '#protocol';
import { fillBag } from '#testing/bag';
import { until } from '#testing/game';
import { general, openGeneralPanel } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { Pupil } from '#testing/tutorial';
import { recordData } from '#testing/watch';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { MasterPanel } from '../MasterPanel';

const { WEAPON, HORSE } = PropsEquipSubType;
const { MASTER_TID_2: HERO } = GuideConst;
/**
 * `bus` and `guide` are the getters, not the instances, so the singleton is asked for at the
 * moment of use.
 */
const bus = GameDispatcher.getInstance;
const guide = GuideManager.getInstance;
const worn = (slot: number) => RoleEquipManager.getInstance().getEquipByPos(HERO, slot);

/**
 * Something must be worn in the slot, as its id is what the wait looks for. Waiting for the bag as
 * well as the slot matters to the cases that empty the bag next: an item arriving after that would
 * fill it again.
 */
async function takeOff(slot: number): Promise<void> {
  const { id = 0, tid = 0 } = worn(slot) ?? {};
  const isInBag = () =>
    BagManager.getInstance()
      .getPropsListByTid(tid)
      .some((item) => item.id === id);
  bus().emit(EventName.BUILD_UNLOAD_EQUIP, { roleId: HERO, equipId: id });
  await until(() => !worn(slot) && isInBag());
}

function openAfterGuideOf(funId: number): void {
  guide().finishNomalGuideId = guide().getGuideNoamlVoByFunId(funId)?.id ?? 0;
  openGeneralPanel();
}

function startWeaponGuide(): void {
  guide().setSpecialGuide(GuideConst.GUIDE_ZHAOYUN_WEAPON);
  // The counter moves before the event goes out, so a listener finds the guide one sub-step on.
  guide().specialIndex++;
  bus().emit(EventName.GUIDE_TO_ROLE_ICON);
}

/** Taps through the holes until none is left, and gives their number. */
async function followToEnd(pupil: Pupil): Promise<number> {
  let holes = 0;
  // The cap keeps a guide that goes round in circles from hanging the test: it gives 10, which no
  // case expects.
  for (await settle(); pupil.stop && holes < 10; await settle()) {
    holes++;
    pupil.stop.act();
  }
  return holes;
}

/**
 * A guide that left one of its ids set would show up when the panel is opened anew.
 */
async function expectNoReturn(pupil: Pupil): Promise<void> {
  PopPanelManager.getInstance().closeAll();
  openGeneralPanel();
  await settle();
  expect([pupil.stop?.name, guide().nomalGuideId, guide().finishNomalGuideId]).toEqual([undefined, 0, 0]);
}

/**
 * The number is the count of holes up to the end. The weapon guide, for example, takes 4 with a
 * weapon worn, 3 with the slot empty, and 2 when the bag is empty too.
 */
const CASES: [name: string, holes: number, start: () => unknown][] = [
  ['weapon-worn', 4, startWeaponGuide],
  ['weapon-free', 3, () => takeOff(WEAPON).then(startWeaponGuide)],
  [
    'weapon-lacking',
    2,
    async () => {
      await takeOff(WEAPON);
      fillBag([]);
      startWeaponGuide();
    },
  ],
  [
    'hero-weapon-lacking',
    1,
    async () => {
      await takeOff(WEAPON);
      fillBag([]);
      openAfterGuideOf(Fun.FUNOPEN_DUP_HERO);
    },
  ],
  ['hero-weapon-worn', 3, () => openAfterGuideOf(Fun.FUNOPEN_DUP_HERO)],
  ['pill', 1, () => openAfterGuideOf(Fun.FUNOPEN_DUP_DAN)],
  [
    'pill-lacking',
    1,
    () => {
      fillBag([]);
      openAfterGuideOf(Fun.FUNOPEN_DUP_DAN);
    },
  ],
  [
    'troops',
    1,
    () => {
      guide().parseConfigData({ 1: { fun_id: Fun.FUNOPEN_TROOP_FORMATION } });
      guide().nomalGuideId = 1;
      openGeneralPanel();
      // Listens once, and only after the panel has opened, so that an event sent during the
      // opening does not use it up.
      bus().once(EventName.SEND_NOMAL_GUIDE_ID, () => guide().abandonGuides());
    },
  ],
];

test.each(CASES)('the guide "%s" ends after %i holes and does not come back', async (_name, holes, start) => {
  const pupil = new Pupil();
  await enterHud();
  await start();
  expect(await followToEnd(pupil)).toBe(holes);
  expect(guide().specialGuideId).toBe(0);
  await expectNoReturn(pupil);
});

test('a newly won general is levelled through the holes', async () => {
  const pupil = new Pupil();
  await enterHud();
  const used = recordData(EventName.USE_PROP_BY_ID);
  // Without the stars for his next step, the guide is over after the level.
  general(HERO).awakenLv = 0;
  // The guide closes it, as the game and not the player.
  openGeneralPanel();
  guide().startGuideOfAward([HERO]);
  bus().emit(EventName.GUIDE_FIRST_GET_ZHAOYUN);
  expect([await followToEnd(pupil), used.map(({ userId }) => userId)]).toEqual([3, [HERO]]);
  await expectNoReturn(pupil);
  // `closeGuide` puts GUIDE_PRE_FIGHT in the place of GUIDE_ZHAOYUN_UP when the panel closes, so
  // the special guide is not 0 here as it is in the cases above.
  expect(guide().specialGuideId).toBe(GuideConst.GUIDE_PRE_FIGHT);
});

test.each([true, false])("the mount's guide leads to the stable (a mount is worn: %s)", async (isWorn) => {
  const pupil = new Pupil();
  await enterHud();
  if (!isWorn) await takeOff(HORSE);
  // The push that fills the slot may come well after the reply that closes the pick list.
  const store = RoleEquipManager.getInstance();
  // Bound before the spy takes its place; fetched later, it would be the mock, which would then
  // put off its own call again and again.
  const update = store.parseRoleEquipUpdateMsg.bind(store);
  vi.spyOn(store, 'parseRoleEquipUpdateMsg').mockImplementation((message) => void setTimeout(update, 400, message));
  const stable = vi.fn(() => bus().emit(EventName.SEND_NOMAL_GUIDE_ID));
  bus().addEventListener(EventName.OPEN_HORSE, stable);
  openAfterGuideOf(Fun.FUNOPEN_DUP_EXPEDITION);
  await pupil.follow(() => stable.mock.calls.length > 0);
  expect(worn(HORSE)).toBeDefined();
});

test.each(['rich', 'rich~light'])(
  '%s: the follow-ups of mount and money point at what their general wears',
  async (sample) => {
    const pupil = new Pupil();
    await enterHud(sample);
    const panel = singleton(MasterPanel);
    const expectHoleAt = async (slot: number) => {
      await until(() => pupil.hole);
      expect(panel.masterId).toBe(HERO);
      const { x = 0, y = 0 } = pupil.hole ?? {};
      expect(panel.infoView?.gearSlots.getSlot(slot)?.getStageRect().contains(x, y)).toBe(true);
      // Sent without a rectangle, so that the wait for the next hole does not end at once on this
      // one.
      bus().emit(EventName.SHOW_GUIDE);
    };
    expect(general(HERO).isPreData).toBe(sample === 'rich~light');
    guide().guideIndex = DUP_PASS_STRENG.index_1;
    openAfterGuideOf(Fun.FUNOPEN_DUP_MONEY);
    await expectHoleAt(WEAPON);
    // Another general is shown in between, so that the second check of `masterId` proves that the
    // guide has turned the panel back to HERO.
    expect(openGeneralPanel({ masterId: 1001 }).masterId).toBe(1001);

    // Puts both generals back into the sample's state, whatever showing them has changed, so that
    // the second guide starts under the same condition as the first.
    general(HERO).isPreData = general(1001).isPreData = sample === 'rich~light';
    openAfterGuideOf(Fun.FUNOPEN_DUP_EXPEDITION);
    await expectHoleAt(HORSE);
    expect(guide().guideIndex).toBe(HORSE_STRENG.index_5);
  },
);
