/*
 * Runs the record of a field together with its drawn lanes on a clock that the tests move by hand.
 * Messages go into the record, and the tests look at the stage for bodies, hurt numbers and clash
 * markers. Each test gets a fresh record, which has to exist before the lanes are shown.
 */
import { beforeEach, expect, test } from 'vitest';
import { Box, clock, Scroller, stage } from '#engine';
import {
  BattleSide,
  M_COUNTRY_WAR_ARMY_RESULT,
  M_COUNTRY_WAR_ARMY_UPDATE,
  M_COUNTRY_WAR_BATTLE_FIELD,
} from '#protocol';
import { shownIn } from '#testing/find';
import { loadSampleContent } from '#testing/game';
import { expectNoLeftovers } from '#testing/leftovers';
import { Effect } from '#ui/effect/Effect';
import { ImageFront } from '#ui/widgets/ImageFront';
import { Army } from './Army';
import { FightArmyVo } from './FightArmyVo';
import { FightBaseVo } from './FightBaseVo';
import { FightMapBase } from './FightMapBase';

const { ATTACK, DEFENSE } = BattleSide;
const CLASH = 10028;
let field: FightBaseVo;

class Lanes extends FightMapBase {
  protected setFightVo(): void {
    this.gFightVo = field;
  }
}

/**
 * Each army is in lane 2 with at most 500 hp, so the cell and the side alone decide who faces
 * whom.
 */
const army = (armyId: number, armySide: BattleSide, armyCell: number, armyHp = 500) => ({
  armyId,
  armySide,
  armyRow: 2,
  armyCell,
  armyHp,
  armyHpMax: 500,
  generalList: [1001],
});

beforeEach(async () => {
  await loadSampleContent();
  field = new FightBaseVo();
  // Cells 4 and 5 with opposite sides: the field starts with a clash.
  const armyList = [army(1, ATTACK, 4), army(2, DEFENSE, 5)];
  const waitList = [{ side: ATTACK, row: 1, count: 3 }];
  field.setData(M_COUNTRY_WAR_BATTLE_FIELD.of({ cityId: 7, armyList, waitList }));
});

function show(): Lanes {
  const scroller = stage.addChild(new Scroller()).set({ width: 1280, height: 720 });
  const lanes = scroller.content.addChild(new Lanes(scroller));
  // Lets the new view settle without any time going by.
  clock.advance(0);
  return lanes;
}

const update = (values: object) => field.armyUpdate(M_COUNTRY_WAR_ARMY_UPDATE.of({ cityId: 7, ...values }));
/**
 * The hp given here is what the blow takes, not what is left: 200 brings 500 down to 300.
 */
const strike = (armyId: number, armyHp: number, isDie = 0) =>
  field.resultUpdate(M_COUNTRY_WAR_ARMY_RESULT.of({ cityId: 7, armyList: [{ armyId, armyHp, isDie }] }));
const bodyOf = (id: number) => shownIn(stage, Army).find(({ vo }) => vo.id === id);
const clashes = () => shownIn(stage, Box).filter((it) => it instanceof Effect && it.effectId === CLASH).length;
/** What is seen that many ms after the last look. */
const after = (ms: number, look: () => unknown) => {
  clock.advance(ms);
  return look();
};

test('a blow, a death, a walk and a retreat keep their times', () => {
  show();
  const numbers = () => shownIn(stage, ImageFront).length;
  const [attacker, defender] = field.armyList;
  strike(2, 200);
  // The looks run in order and their times add up: at 390 ms the hp is untouched, at 410 it has
  // dropped, and at 510 the number is seen.
  expect([after(390, () => defender.hp), after(20, () => [defender.hp, numbers()]), after(100, numbers)]).toEqual([
    500,
    [300, 0],
    1,
  ]);
  strike(2, 100, 1);
  // The record drops the dead at once, while the marker stays until the body is gone, between 2000
  // and 2150 ms later.
  expect([field.armyDic.has(2), clashes()]).toEqual([false, 1]);
  expect([after(2000, () => bodyOf(2)), after(150, () => bodyOf(2)), clashes()]).toEqual([
    expect.anything(),
    undefined,
    0,
  ]);

  // The step to the next cell is 170 wide and takes between 1000 and 2100 ms. The 900 hp are
  // ignored for an army already known.
  update({ updateList: [army(1, ATTACK, 5, 900)] });
  const x = () => bodyOf(1)?.x;
  const start = x();
  expect([after(1000, () => bodyOf(1)?.isMoving), after(1100, x), attacker.hp]).toEqual([
    true,
    Number(start) + 170,
    500,
  ]);
  // The unknown id 99 must do no harm; the body of army 1 walks for about three seconds before it
  // goes.
  update({ delList: [1, 99] });
  expect([after(2900, () => bodyOf(1)), after(200, () => bodyOf(1))]).toEqual([expect.anything(), undefined]);
});

test('armies come in from outside, and a clash is marked only while two enemies stand face to face', () => {
  show();
  expect(clashes()).toBe(1);
  update({ updateList: [army(3, ATTACK, 1), army(2, DEFENSE, 6)] });
  const joined = bodyOf(3);
  // The clash ends as soon as the defender sets off. The newcomer starts one cell width outside,
  // at 280, and stops at 450.
  expect([clashes(), joined?.x]).toEqual([0, 280]);
  expect([after(2100, () => joined?.x), clashes()]).toEqual([450, 0]);
  update({ updateList: [army(2, DEFENSE, 5)] });
  expect(after(2100, clashes)).toBe(1);
});

test('the record tells only what has changed, and forgets the dead when it is fetched anew', () => {
  const told: string[] = [];
  field.addEventListener(FightBaseVo.ATT_COUNT_CHANGE, () => told.push('count'), null);
  field.addEventListener(FightBaseVo.DEL_ARMY, () => told.push('gone'), null);
  field.addEventListener(FightBaseVo.WAIT_COUNT_CHANGE, () => told.push('queues'), null);
  const [attacker] = field.armyList;
  attacker.addEventListener(FightArmyVo.CELL_CHANGE, () => told.push('cell'), null);
  update({ updateList: [army(1, ATTACK, 4)], delList: [99], waitList: [{ side: DEFENSE, row: 1, count: 2 }] });
  // Same cell, unknown id: neither is told. The attackers' queue keeps its 3, as the message names
  // only the defenders'.
  expect([told, field.getWaitCount(ATTACK, 1), field.getWaitCount(DEFENSE, 1)]).toEqual([['queues'], 3, 2]);

  strike(1, 600);
  clock.advance(500);
  // A blow above the remaining hp kills, but without the death flag the army stays in the record.
  expect([attacker.isDead, field.armyDic.has(1)]).toEqual([true, true]);
  field.setData(M_COUNTRY_WAR_BATTLE_FIELD.of({ cityId: 7 }));
  expect(field.armyList).toHaveLength(2);
  // Without this call a new message only adds to the known armies, as the two left above show.
  field.forgetArmies();
  field.setData(M_COUNTRY_WAR_BATTLE_FIELD.of({ cityId: 7, armyList: [army(1, ATTACK, 4)] }));
  expect(field.armyList.map(({ id, hp }) => [id, hp])).toEqual([[1, 500]]);
});

test('leaving in the midst of blows and retreats leaves nothing behind', async () => {
  let lanes: Lanes;
  const open = () => {
    lanes = show();
    strike(1, 10);
    update({ updateList: [army(4, DEFENSE, 8)], delList: [2] });
    // Long enough for the blow's number to have started, too short for the retreat to end.
    clock.advance(600);
    return lanes;
  };
  // Two parents up is the scroller, so the whole view is taken off the stage.
  await expectNoLeftovers(open, () => lanes.parent?.parent?.removeFromParent());
});
