/*
 * Checks the field's shared records from the outside: who holds or books a tile, how two armies
 * are spawned, placed and counted, and how the play rate is set, saved and paused. The tile cases
 * work on bare records and the grid alone; most later ones have a battle prepared first and then
 * act through the scene, the event bus or a unit's record. The scene is one shared object, so the
 * cases that call `setUp` themselves end by resetting it.
 */
import { describe, expect, test } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { SystemManager } from '#core/role/SystemManager';
import { M_SETTING, SettingType } from '#protocol';
import { bodyOf, prepareBattle, sampleFight, stillField, tick } from '#testing/battle';
import { recordData } from '#testing/watch';
import { AttConst } from './AttConst';
import { FightManager } from './FightManager';
import { FightState } from './FightState';
import { LivethingVo } from './field/LivethingVo';
import { MapManager } from './field/MapManager';
import { TileState } from './field/MapTileVo';
import { SceneItemManager } from './field/SceneItemManager';
import { MapConst } from './MapConst';
import { RATE } from './RATE';
import { SceneManager } from './SceneManager';

const scene = () => SceneManager.getInstance();
const grid = () => MapManager.getInstance();

function unit(isAttacker: boolean, isMaster = false): LivethingVo {
  return Object.assign(new LivethingVo(), { isAttacker, isMaster, hpMax: 10, hp: 10 });
}

describe('a tile', () => {
  test('shows a jammed unit before its holder, and is freed by death, but not by that of a general', () => {
    const [holder, late, jammed, general] = [unit(true), unit(true), unit(false), unit(false, true)];
    const tile = grid().getMapTileVo(3, 3);
    grid().lockTile(3, 3, holder);
    // A lock on a held tile is lost, not queued: once `holder` dies below, the tile is free
    // instead of passing to `late`.
    grid().lockTile(3, 3, late);
    grid().jamLockTile(3, 3, jammed);
    expect([tile?.locker, tile?.state]).toEqual([jammed, TileState.BLOCK_DEFER]);
    jammed.hp = 0;
    expect(tile?.locker).toBe(holder);
    holder.hp = 0;
    expect(tile?.state).toBe(TileState.FREE);
    grid().lockTile(3, 3, general);
    general.hp = 0;
    expect(grid().checkTileCanMove(3, 3, late)).toBe(false);
    expect([-1, MapConst.COL_COUNT].map((column) => grid().checkTileCanMove(column, 3))).toEqual([false, false]);
  });

  test('is kept for a second for the first who books it', () => {
    const [first, second] = [unit(true), unit(true)];
    const freeFor = () => [first, second, undefined].map((who) => grid().checkTileCanMove(5, 5, who));
    grid().bookTile(5, 5, first);
    grid().bookTile(5, 5, second);
    // At 999 ms the booking still holds, and the next millisecond ends it for everyone.
    grid().step(999);
    expect(freeFor()).toEqual([true, false, false]);
    grid().step(1);
    expect(freeFor()).toEqual([true, true, true]);
  });
});

describe('the set-up', () => {
  test('spawns ten units a frame, and none after a general', async () => {
    await prepareBattle();
    scene().setUp(sampleFight({ attack: { soldiers: 30 }, defense: { soldiers: 25 } }));
    while (!scene().initComplete) {
      const before = scene().thingList.length;
      tick();
      const batch = scene().thingList.slice(before);
      // The order is shuffled, so a general may turn up anywhere, but it must be the last of its
      // frame.
      expect(batch.slice(0, -1).some((it) => it.isMaster)).toBe(false);
      // Only the frame that empties the queue may bring fewer than ten without a general.
      if (!batch.at(-1)?.isMaster && !scene().initComplete) expect(batch).toHaveLength(10);
    }
    const ids = [...SceneItemManager.getInstance().livethingDic.keys()];
    expect(ids).toEqual(
      scene()
        .thingList.map(({ id }) => id)
        .sort((a, b) => a - b),
    );
    // 30 and 25 soldiers and two generals make 57. In id order the generals come first, then 1001
    // as the first attacker, and 100025 is the 25th defender.
    expect([ids.length, ids[2], ids.at(-1)]).toEqual([57, 1001, 100025]);
    scene().reset();
    SceneItemManager.getInstance().reset();
  });

  test.each([undefined, 999])(
    'finds 200 soldiers a tile each in their own half, with formation %s',
    async (formation) => {
      await prepareBattle();
      const army = { soldiers: 250, formation };
      scene().setUp(sampleFight({ attack: army, defense: army }));
      const soldiers = [...scene().gAttackerSoldierArr, ...scene().gDefenseSoldierArr];
      expect(soldiers).toHaveLength(400);
      for (const soldier of soldiers) {
        // Were two soldiers born on one tile, it could name only one of them as its locker.
        expect(grid().getMapTileVo(soldier.bornTileX, soldier.bornTileY)?.locker).toBe(soldier);
        expect(soldier.bornTileX < MapConst.COL_COUNT / 2).toBe(soldier.isAttacker);
      }
      // The attackers are full at 200, so the newcomer is not even registered under its id.
      scene().addThing(Object.assign(unit(true), { id: 5000 }));
      expect(scene().getLivethingVo(5000)).toBeUndefined();
      scene().reset();
    },
  );

  test('counts the fallen, the turned and the summoned', async () => {
    await stillField({ attack: { soldiers: 5 }, defense: { soldiers: 5 } });
    FightManager.getInstance().attackSoldierState = FightState.ATTACK;
    bodyOf(1001).vo.hp = 0;
    const turned = bodyOf(100001);
    turned.vo.isRobot = true;
    scene().thingChangeCamp(turned.vo);
    scene().addThing(Object.assign(unit(true), { id: 1006, isRobot: true, bornTileX: 24 }));
    // From 5 attackers one falls, one defender comes over and one is summoned: 5 - 1 + 1 + 1 = 6.
    // The two robots do not count as real, which leaves 4, and the defenders are down to 4.
    expect(scene()).toMatchObject({ attackerSoldierNum: 6, realAttackerSoldierNum: 4, defenseSoldierNum: 4 });
    expect(scene().attackerMaster?.getAtt(AttConst.ATTR_ARMY_NOW)).toBe(6);
    expect(SceneItemManager.getInstance().getLivethingByTilePos(24, 0)).toBe(bodyOf(1006));
    FightManager.getInstance().attackSoldierState = FightState.BACK;
    expect(turned.state).toBe(FightState.BACK);
  });
});

describe('the play rate', () => {
  test('is stepped and saved by the speed button; a stored or a skipping rate is not saved', async () => {
    await prepareBattle();
    const bus = GameDispatcher.getInstance();
    const saved = recordData(EventName.SAVE_SYSTEM_SETTING_INFO);
    const settingList = [{ key: SettingType.fight_play_rate, value: 2 }];
    SystemManager.getInstance().parseSettingMsg(M_SETTING.of({ settingList }));
    bus.emit(EventName.SYSTEM_SETTING_INFO);
    // From the stored 2 the taps go to 3, round to 1 and on to 2, and those are the three values
    // saved.
    for (let tap = 0; tap < 3; tap++) bus.emit(EventName.REQUEST_CHANGE_FIGHT_PLAY_SPEED);
    scene().rate = RATE.X2;
    FightManager.getInstance().isPassFight = true;
    scene().rate = RATE.X10;
    // A general's fall must not slow a skipped fight: the rate stays 10.
    scene().setDeadRate();
    expect(saved.map(({ value }) => value)).toEqual([3, 1, 2]);
    expect(scene().rate).toBe(10);
  });

  test('is 1 in a review, 0 while anybody holds a pause, and halved while a general falls', () => {
    const fight = FightManager.getInstance();
    scene().rate = RATE.X3;
    fight.isReview = true;
    scene().rate = RATE.X2;
    expect(scene().rate).toBe(1);
    fight.isReview = false;
    scene().suspend('guide');
    scene().suspend('button');
    scene().restore('button');
    // Pauses are kept by holder: letting go of `button` leaves `guide` in force. The 3 underneath
    // has outlasted the review too.
    expect(scene()).toMatchObject({ rate: 0, originalRate: 3 });
    scene().restore('guide');
    scene().setDeadRate();
    expect(scene().rate).toBe(1.5);
  });
});
