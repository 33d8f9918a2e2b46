/*
 * Drives the real controllers, stores and dispatcher from both ends: replies are pushed into the
 * socket proxy as if they had come over the wire, and outgoing requests are caught by a spy
 * instead of being sent. Each test then looks at the stores, the emitted events or the recorded
 * request numbers. Tables are decoded by an explicit call, so that a test can also place messages
 * before that moment. Tests in the inner group start with one general already in the roster.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import type { ReplyMessage } from '#core/codec/index';
import { log } from '#core/lib/log';
import { SocketProxy } from '#core/net/SocketProxy';
import { RoleManager } from '#core/role/RoleManager';
import type { DataEventType, Emitter } from '#engine';
import * as wire from '#protocol';
import { Message } from '#ui/base/Message';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { AdviserManager } from '../data/growth/AdviserManager';
import { MasterTuPoManager } from '../data/growth/MasterTuPoManager';
import { UpQualityManager } from '../data/growth/UpQualityManager';
import { MasterManager } from '../data/MasterManager';
import { OtherPlayerManager } from '../data/OtherPlayerManager';
import { tableReaders } from '../data/tableReaders';
import { generals } from '../register';

/**
 * A row in the derived table that only points at template 1 and has no attributes of its own.
 */
const DERIVED = 900;
/**
 * An id in none of the tables that the tests decode, so its data can come only from the server.
 */
const SERVER_ONLY = 2_000_001;
/**
 * The values are chosen to be told apart later: the fetter starts at -1, below the first level,
 * and the officer gain of 3 differs from the 8 that a reply brings.
 */
const HERO = {
  id: 1,
  tid: 1,
  level: 5,
  attrList: [{ key: 102, value: 50 }],
  officerAttrList: [{ key: 102, value: 3 }],
  jbInfo: [{ jbId: 7, level: -1 }],
  formationList: [{ pos: 0, id: 1, flagUse: 1 }],
};

const roster = () => MasterManager.getInstance();
const hero = () => roster().getMasterVoById(1);
const bus = () => GameDispatcher.getInstance();
/**
 * Takes the same entry point as network messages, so the waiting for the tables is tested too.
 */
const receive = (message: ReplyMessage) => SocketProxy.getInstance().receiveMsg(message.MSG, message);

/** The requests, each as its number and its fields. */
let sent: [number, object][];

/**
 * Returns a live array that goes on filling, so it must be called before the events it is to
 * catch, and can be checked after them.
 */
function heard<T>(source: Emitter, type: DataEventType<T>): T[] {
  const payloads: T[] = [];
  source.addEventListener(type, ({ data }) => payloads.push(data));
  return payloads;
}

function decodeTables(): void {
  tableReaders.generals_list({ 1: { name: 'A', color: 5, book_show: 1 }, 2: { name: 'B', color: 6 } });
  tableReaders.generals_derived({ [DERIVED]: { tid: 1 } });
  // Text 13 is cut down to its third argument, the gain, so the pill messages can be compared
  // without names in them.
  LanguageUtil.putLanguage({ 13: '{2}', 101186: 'failed' });
  // Set last, because messages that were held back are applied from here on and need the rows
  // above.
  GameManager.getInstance().isDecodedConfig = true;
}

beforeEach(() => {
  sent = [];
  // `push` returns the new length, so the comparison gives true and the senders see a successful
  // send.
  vi.spyOn(SocketProxy.getInstance(), 'send').mockImplementation((request) => sent.push([request.CMD, request]) > 0);
  for (const controller of generals.controllers ?? []) controller.getInstance().init();
});

// The order matters twice: general 9 must be in the roster before it is deleted, and general 2
// must be added before its power of 70 can be set. Only the first general came in the overview
// list, so only that one is still `isPreData`.
it('applies what arrived before the tables, in order', () => {
  receive(
    wire.M_GENERAL_PRE_DATA.of({
      generalPreInfo: [
        { id: 1, tid: 1 },
        { id: 9, tid: 1 },
      ],
    }),
  );
  receive(wire.M_ADD_GENERAL.of({ addGeneralInfo: [{ id: 2, tid: 2 }] }));
  receive(wire.M_DEL_GENERAL.of({ generalList: [9] }));
  receive(wire.M_GENERAL_POWER_UPDATE.of({ id: 2, power: 70 }));
  decodeTables();
  expect(roster().getMasterList()).toMatchObject([
    { name: 'A', isPreData: true },
    { name: 'B', isPreData: false, power: 70 },
  ]);
});

// Without a roster to add to, the general is dropped with one warning, and the list stays empty.
it('drops a general that is added before any roster', () => {
  const warn = vi.spyOn(log, 'warn').mockImplementation(() => {});
  decodeTables();
  receive(wire.M_ADD_GENERAL.of({ addGeneralInfo: [HERO] }));
  expect([roster().masterListLen, warn.mock.calls.length]).toEqual([0, 1]);
});

describe('with a roster', () => {
  beforeEach(() => {
    decodeTables();
    receive(wire.M_GENERAL_DATA.of({ generalInfo: [HERO] }));
  });

  // The new roster names only general 2, so general 1 is gone and is reported in an update of type
  // 2.
  it('announces those whom a new roster lacks', () => {
    const updates = heard(roster(), MasterManager.EVENT_MASTER_UPDATE);
    receive(wire.M_GENERAL_PRE_DATA.of({ generalPreInfo: [{ id: 2, tid: 2 }] }));
    expect([updates, hero()]).toEqual([[{ type: 2, list: [1] }], undefined]);
  });

  // Going from 5 to 6, the special event still reads 5, and the level event reads 6 with 5 as its
  // old value. The second message keeps level 6, so only experience is announced and its `maxExp`
  // of 99 is not taken: the limit stays 60. The third concerns an unknown general and leaves no
  // trace.
  it('tells of a new level before and after it is set, and of mere experience once', () => {
    const order: string[] = [];
    const { UPDATE_MASTER_SPECIAL_lVLUP, CHANGE_MASTER_LVL, CHANGE_MASTER_EXP } = EventName;
    bus().addEventListener(UPDATE_MASTER_SPECIAL_lVLUP, () => order.push(`special ${hero()?.level}`));
    bus().addEventListener(CHANGE_MASTER_LVL, ({ data }) => order.push(`level ${data.oldValue} ${hero()?.level}`));
    bus().addEventListener(CHANGE_MASTER_EXP, () => order.push(`exp ${hero()?.exp}/${hero()?.maxExp}`));
    receive(wire.M_GENERAL_LEVEL_EXP.of({ id: 1, level: 6, curExp: 1, maxExp: 60 }));
    receive(wire.M_GENERAL_LEVEL_EXP.of({ id: 1, level: 6, curExp: 2, maxExp: 99 }));
    receive(wire.M_GENERAL_LEVEL_EXP.of({ id: 8, level: 6 }));
    expect(order).toEqual(['special 5', 'level 5 6', 'exp 1/60', 'exp 2/60']);
  });

  it('applies each kind of growth', () => {
    const steps = heard(bus(), EventName.CHANGE_MASTER_STEPUP);
    const pills = heard(bus(), EventName.UPDATE_ATTR_DAN_DATA);
    const fetters = heard(roster(), MasterManager.UPDATE_FETTER);
    const skills = heard(MasterTuPoManager.getInstance(), MasterTuPoManager.BACK_TUPO_SKILL_UP);
    // Each reply is sent for general 8 too, who is not in the roster. That run must add nothing,
    // so the expected lists below hold the events of general 1 alone.
    for (const id of [1, 8]) {
      // Success comes first and failure second: both are announced, but the step rises just once,
      // to 1.
      for (const result of [1, 0]) receive(wire.M_GENERAL_UPGRADE.of({ id, result }));
      receive(
        wire.M_GENERAL_DAN.of({
          id,
          useNum: 2,
          danAttr: [
            { key: 102, value: 1 },
            { key: 103, value: 4 },
          ],
        }),
      );
      receive(wire.M_GENERAL_AWAKE.of({ id, awake: 3 }));
      receive(wire.M_TUPO_LEVEL_UP.of({ id, newTupo: 4 }));
      receive(wire.M_SKILL_LEVEL_UP.of({ id, skillId: 12, newLvl: 2 }));
      receive(wire.M_UPDATE_GENERAL_OFFICER.of({ id, step: 1, stepExp: 30 }));
      // Goes from -1 to 0, which shows that level 0 is stored and announced like any other.
      receive(wire.M_JB_LEVEL_UP.of({ id, jbId: 7, newLevel: 0 }));
    }
    expect(hero()).toMatchObject({ stepLvl: 1, useNum: 2, starLvl: 3, tuPoLv: 4, officerLv: 1, officerExp: 30 });
    expect([hero()?.tuPoSkillLvDic.get(12), hero()?.fetterList[0].level]).toEqual([2, 0]);
    expect(steps.map(({ result }) => result)).toEqual([1, 0]);
    expect(pills.map(({ message }) => message)).toEqual([1, 4].map((gain) => `<font color='#08d237'>${gain}</font>\n`));
    expect([fetters, skills]).toEqual([[{ masterId: 1, fetterId: 7, level: 0 }], [{ masterId: 1 }]]);
  });

  // The gain is the 3 that the general held before the reply, under key 252 in place of 102, while
  // the reply's 8 becomes the next gain. The adviser event likewise carries level 0 although the
  // general already stands at 1.
  it('hands success panels the gains and the level from before the reply', () => {
    const promotions = heard(roster(), MasterManager.UPDATE_OFFICER);
    const advice = heard(AdviserManager.getInstance(), AdviserManager.UPDATE_ADVISER_LVL);
    receive(wire.M_GENERAL_OFFICER.of({ id: 1, step: 1, officerAttrList: [{ key: 102, value: 8 }] }));
    receive(wire.M_COUNSELLOR_LEVEL_UP.of({ id: 1, newLvl: 1 }));
    expect(promotions).toMatchObject([{ gains: [{ key: 252, value: 3 }] }]);
    expect(advice).toMatchObject([{ before: { adviserLvl: 0, name: 'A' } }]);
    expect(hero()).toMatchObject({ adviserLvl: 1, nextOfficerAttAddList: [{ key: 102, value: 8 }] });
  });

  // The same reply comes twice and leaves one entry, so attributes are replaced and not appended.
  // A change of use keeps them, but refining clears them to undefined, which differs from the
  // empty list that means the server sent none.
  it("keeps one set of a slot's attributes, until they are out of date", () => {
    const slot = () => hero()?.getFormationByPos(0);
    const attributes = wire.M_GENERAL_FORMATION_ATTR.of({ id: 1, pos: 0, thisLvlAttr: [{ key: 102, value: 1 }] });
    receive(attributes);
    receive(attributes);
    // Slot 1 is now in use and slot 0 is not, which makes formation 2 the current one. Positions 0
    // and 1 are taken, so the next one to learn is 2.
    const formationInfo = [
      { pos: 1, id: 2, flagUse: 1 },
      { pos: 0, id: 1 },
    ];
    receive(wire.M_USE_GENERAL_FORMATION.of({ id: 1, formationInfo }));
    expect(slot()).toMatchObject({ isUsing: false, curLvlAttr: [{ value: 1 }], nextLvlAttr: [] });
    expect(hero()).toMatchObject({
      curFormationId: 2,
      nextFormationLearnPos: 2,
      hasFormationList: [{ pos: 1 }, { pos: 0 }],
    });
    receive(wire.M_TRAIN_GENERAL_FORMATION.of({ id: 1, formationInfo: { pos: 0, id: 1, train: 1 } }));
    expect(slot()).toMatchObject({ refineLvl: 1, curLvlAttr: undefined, nextLvlAttr: undefined });
  });

  // Follows one request through a failure, a success for another general and its own success. The
  // failure keeps the chosen material. The result for general 8 has no `before`, as the kept copy
  // is of general 1.
  it('follows a quality-up into another template, and compares only with a copy of that general', () => {
    const show = vi.spyOn(Message, 'show').mockImplementation(() => {});
    const results = heard(bus(), EventName.UPDATE_MASTER_UP_QUALITY);
    const material = () => UpQualityManager.getInstance().getUpQualityMaterialDic(1);
    const generalInfo = { ...HERO, tid: 2 };
    material().set(0, [5]);
    bus().emit(EventName.REQ_MASTER_UP_QUALITY, { masterId: 1, consumeList: [5] });
    receive(wire.M_GENERAL_UP_QUALITY.of({ id: 1, result: 0 }));
    expect([show.mock.calls, material().size]).toEqual([[['failed']], 1]);
    receive(wire.M_GENERAL_UP_QUALITY.of({ id: 8, result: 1, generalInfo }));
    // The roster changes to template 2 before the result arrives, yet `before` still has the name
    // A, which proves that a copy was kept. In the end the general is listed under template 2
    // only, and the material is cleared.
    receive(wire.M_DETAILED_GENERAL.of({ id: 1, generalInfo }));
    receive(wire.M_GENERAL_UP_QUALITY.of({ id: 1, result: 1, generalInfo }));
    expect(results).toMatchObject([
      { masterId: 8, before: undefined },
      { masterId: 1, before: { name: 'A' }, after: { name: 'B' } },
    ]);
    expect([roster().getIdListByTid(1), roster().getIdListByTid(2), material().size]).toEqual([[], [1], 0]);
  });

  // The first reply lists two generals but gives one event without a payload. The second gives one
  // event for each: general 1 was known, so `isUpdate` is true, and general 3 is new, so it is
  // false. The last undefined comes from the change of `ashram`.
  it('announces the training of the login once, and later each general', () => {
    const updates = heard(bus(), EventName.UPDATE_XIULIAN_POINT_DATA);
    receive(wire.M_GENERAL_TRAIN_POINT.of({ generalTrainPoint: [{ id: 1 }, { id: 2 }] }));
    receive(wire.M_GENERAL_TRAIN_POINT.of({ generalTrainPoint: [{ id: 1 }, { id: 3 }] }));
    RoleManager.getInstance().roleInfo.ashram = 5;
    expect(updates).toEqual([undefined, { masterId: 1, isUpdate: true }, { masterId: 3, isUpdate: false }, undefined]);
  });

  it('sends each slot request under its own number', () => {
    const actions = ['LEARN', 'RESET', 'LVLUP', 'USE', 'ATTR'] as const;
    for (const kind of ['TROOP', 'FORMATION'] as const) {
      for (const action of actions) bus().emit(EventName[`REQ_MASTER_${kind}_${action}`], { masterId: 1, pos: 2 });
    }
    // The troop numbers run from 9 to 17 and the formation numbers from 21 to 29, in steps of two
    // and in the order of `actions`, so a swapped pair in the request table would show here.
    expect(sent.map(([cmd]) => cmd - 13_000)).toEqual([9, 11, 13, 15, 17, 21, 23, 25, 27, 29]);
    // The event gave a plain 2, which the request holds wrapped in an object with a `value`.
    expect(sent[0][1]).toMatchObject({ id: 1, pos: { value: 2 } });
  });

  // Until the server answers, the row borrows its name from template 1 but not its `bookShow`,
  // which is 1 there and 0 here. The first request and one repeat on reconnect make two; after the
  // answer neither a reconnect nor another call sends a third.
  it('asks once for the attributes of a borrowed row, and again after a lost connection until they are there', () => {
    const rows = heard(roster(), MasterManager.GET_MASTER_CONFIG_ATTR_DATA_COPLETE);
    const ask = () => roster().emit(MasterManager.GET_MASTER_CONFIG_ATTR_DATA, DERIVED);
    expect(roster().getMasterConfigVo(DERIVED)).toMatchObject({ tid: DERIVED, name: 'A', bookShow: 0 });
    ask();
    expect(sent).toHaveLength(1);
    bus().emit(EventName.SOCKET_RECONNECT);
    receive(wire.M_GENERAL_CFG.of({ tid: DERIVED, baseTid: 1, color: 3, force: 80 }));
    bus().emit(EventName.SOCKET_RECONNECT);
    ask();
    expect(sent.map(([cmd]) => cmd)).toEqual([13_035, 13_035]);
    expect(rows).toMatchObject([{ color: 3, enemy_force: 80, hasInitAttr: true }]);
    expect(rows[0].getConfigAtttList()).toContainEqual({ key: 252, value: 80 });
    // The answer's colour 3 belongs to the derived row alone; the row it borrows from must keep
    // its 5.
    expect(roster().getMasterConfigVo(1)?.color).toBe(5);
  });

  // The second lookup returns the same object, and the reply fills that object in place, so
  // whoever already holds the monster sees its data. The name comes from base 2, while colour 4 is
  // the server's own.
  it('builds a monster that only the server knows from its base', () => {
    const monsters = heard(roster(), MasterManager.GET_MONSTER_CONFIG_ATTR_DATA_COPLETE);
    const monster = roster().getMonsterVo(SERVER_ONLY);
    expect(roster().getMonsterVo(SERVER_ONLY)).toBe(monster);
    receive(wire.M_HIGH_GENERAL_CFG.of({ tid: SERVER_ONLY, baseTid: 2, color: 4, generalInfo: { tid: SERVER_ONLY } }));
    // Two lookups led to a single pair of requests, the monster's before the row's.
    expect(sent.map(([cmd]) => cmd)).toEqual([13_043, 13_035]);
    expect(monsters[0]).toBe(monster);
    expect(monster).toMatchObject({ name: 'B', color: 4, isPreData: false, isMySelf: false });
    // An id that no table has is an error for a template, and the message names it.
    expect(() => roster().getMasterConfigVo(77)).toThrow('77');
  });

  it("never mixes two other players' generals", () => {
    const store = OtherPlayerManager.getInstance();
    const updates = heard(store, OtherPlayerManager.UPDATE_OTHER_PALYER_MASTER);
    // One above 2 to the power of 53: as a number it would round to the id ending in 992 that is
    // used below, and the two players would look the same. The ids have to stay strings.
    const playerId = '9007199254740993';
    bus().emit(EventName.SEND_OTHER_PLAYER_INFO, { playerId });
    expect(sent.map(([cmd]) => cmd)).toEqual([12_071, 12_067]);
    receive(wire.M_OTHER_GENERAL_PRE_INFO.of({ playerId, generalList: [{ id: 1, tid: 1 }] }));
    const general = store.getMasterVoById(1);
    // Details for the other player are ignored although general 1 exists in both lists; the same
    // message with the right id then fills the general and is announced.
    receive(wire.M_OTHER_SINGLE_GENERAL_INFO.of({ playerId: '9007199254740992', generalList: [HERO] }));
    expect([general?.isPreData, updates]).toEqual([true, []]);
    receive(wire.M_OTHER_SINGLE_GENERAL_INFO.of({ playerId, generalList: [HERO] }));
    expect([general?.isPreData, general?.isMySelf, updates]).toEqual([false, false, [{ masterId: 1 }]]);
    // Sub-generals of a new player make that player current and empty the generals list, so
    // nothing of the last one is left under the new id.
    receive(wire.M_OTHER_SUB_GENERAL_PRE_INFO.of({ playerId: '5' }));
    expect([store.curPlayerId, store.getMasterListByType(0)]).toEqual(['5', []]);
  });
});
