/*
 * Compares the frame time of a full war field with that of its soldiers and generals alone. Both
 * sides of the comparison go through `timeFrames`, which strikes, then times the frames that
 * follow. The lanes read their armies from one shared `field`, so `fillField` must run before they
 * are built. The ratio of the two medians has the limit, which makes the result depend less on the
 * speed of the machine.
 */
import { LivethingVo } from '#battle/field/LivethingVo';
import { MasterLivething } from '#battle/shared/MasterLivething';
import { SoldierLivething } from '#battle/shared/SoldierLivething';
import { GameView } from '#core/app/GameView';
import { Clock, clock, resources, Scroller, stage } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { TroopManager } from '#generals/data/troops/TroopManager';
import { BattleSide, M_COUNTRY_WAR_ARMY_RESULT, M_COUNTRY_WAR_BATTLE_FIELD } from '#protocol';
import { loadSampleContent } from '#testing/content';
import { FightBaseVo } from '#war/common/lanes/FightBaseVo';
import { FightMapBase } from '#war/common/lanes/FightMapBase';
import { type BenchResult, median, timeOf } from './harness';

const [ROWS, CELLS] = [3, 8];
/** Nine soldiers and their general. */
const ARMY_BODIES = 10;
const LEADER = 1001;
/** The server lets all armies strike at once. */
const FRAMES_A_BLOW = 30;
const BLOWS = 30;

const field = new FightBaseVo();

/**
 * Hands the shared field to the map, so that `strike` changes the same armies that the lanes show.
 */
class Lanes extends FightMapBase {
  protected setFightVo(): void {
    this.gFightVo = field;
  }
}

/** Attackers and defenders by turns, so that every army has an enemy before it. */
function fillField(): void {
  // Rows and cells count from 1: index 9 becomes army 10, a defender in row 2, cell 2.
  const armyList = Array.from({ length: ROWS * CELLS }, (_, index) => ({
    armyId: index + 1,
    armySide: index % 2 ? BattleSide.DEFENSE : BattleSide.ATTACK,
    armyRow: 1 + Math.floor(index / CELLS),
    armyCell: 1 + (index % CELLS),
    armyHp: 1e8,
    armyHpMax: 1e8,
    generalList: [LEADER],
  }));
  field.setData(M_COUNTRY_WAR_BATTLE_FIELD.of({ cityId: 1, armyList }));
}

const strike = () =>
  field.resultUpdate(
    M_COUNTRY_WAR_ARMY_RESULT.of({
      cityId: 1,
      armyList: field.armyList.map(({ id }) => ({ armyId: id, armyHp: 100, isDie: 0 })),
    }),
  );

/** The frames after a blow, up to the next, are timed as one: a single frame is too short for the clock. */
async function timeFrames(strikeAll: () => void, step: () => void): Promise<number> {
  const times: number[] = [];
  for (let blow = 0; blow < BLOWS; blow++) {
    // The blow itself stays outside the measurement; only the frames after it count.
    strikeAll();
    const time = await timeOf(() => {
      for (let frame = 0; frame < FRAMES_A_BLOW; frame++) step();
    });
    times.push(time / FRAMES_A_BLOW);
  }
  return median(times);
}

async function timeLanes(): Promise<number> {
  const scroller = stage.addChild(new Scroller()).set({ width: 1280, height: 720 });
  scroller.content.addChild(new Lanes(scroller));
  // Waits for pending loads, so that they do not fall into the timed frames.
  await resources.idle();
  // Drives the lanes by the clock's frame event, while `timeBodies` steps its bodies by hand.
  const time = await timeFrames(strike, () => clock.emit(Clock.FRAME));
  // Taken off the stage before the bodies get their turn, so that the two do not share it.
  scroller.removeFromParent();
  return time;
}

/** The same soldiers and generals, striking at the same frames, without the lanes. */
async function timeBodies(): Promise<number> {
  const troop = TroopManager.getInstance().getTroopConfigVo(1);
  const leader = MasterManager.getInstance().getMasterConfigVo(LEADER);
  if (!troop || !leader) throw new Error('The sample content lacks the troop or the general.');
  // Gives 3 x 8 x 10 = 240 bodies. Every tenth index, from 0 on, is a general, which makes 24
  // generals and 216 soldiers.
  const bodies = Array.from({ length: ROWS * CELLS * ARMY_BODIES }, (_, index) => {
    const vo = new LivethingVo();
    if (index % ARMY_BODIES === 0) {
      vo.setMasterBaseData(leader);
      return stage.addChild(MasterLivething.create(vo, false, true));
    }
    vo.setSoldierBaseData(troop);
    return stage.addChild(SoldierLivething.create(vo, false, true));
  });
  await resources.idle();
  const strikeAll = () => {
    for (const body of bodies) body.doAttack();
  };
  const time = await timeFrames(strikeAll, () => {
    for (const body of bodies) body.step();
  });
  for (const body of bodies) body.reset();
  return time;
}

export default async function benchLanes(): Promise<BenchResult[]> {
  const frame = document.body.appendChild(document.createElement('div'));
  frame.style.cssText = 'width: 1280px; height: 720px';
  await stage.start(frame, { autoDraw: false });
  stage.addChild(new GameView());
  await loadSampleContent();
  fillField();
  const rounds: [lanes: number, bodies: number][] = [];
  // The array's entries are awaited in order, so the lanes and the bodies take turns and never run
  // at once.
  for (let round = 0; round < 3; round++) rounds.push([await timeLanes(), await timeBodies()]);
  // Column 0 holds the lanes and column 1 the bodies; each gets its own median over the three
  // rounds.
  const [lanes, bodies] = [0, 1].map((column) => median(rounds.map((round) => round[column])));
  return [
    { name: '24 armies that strike, a frame', value: lanes, unit: 'ms' },
    { name: 'the lanes against their 240 bodies alone', value: lanes / bodies, unit: 'x', limit: 2 },
  ];
}
