/*
 * Runs bodies through a small, still battle and checks what they do tick by tick: walking,
 * striking, effects, death and tints. A second group checks display models, which their owner
 * steps and resets outside the play rate. Expected times are worked out from the model table or
 * from ticks of 33 ms, so a change to the tick or to a duration in the code shifts the counts.
 */
import { describe, expect, test, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { type Box, ColorFilter, Picture, resources, stage } from '#engine';
import { FightHurtType } from '#protocol';
import { bodyOf, place, prepareBattle, stillField, tick, tickUntil } from '#testing/battle';
import { expectNoLeftovers } from '#testing/leftovers';
import { FightEffect } from '../effects/FightEffect';
import { FightManager } from '../FightManager';
import { ModelManager } from '../ModelManager';
import { SceneManager } from '../SceneManager';
import { SeedRandom } from '../SeedRandom';
import { FlyTextUtil } from '../shared/FlyTextUtil';
import { MasterLivething } from '../shared/MasterLivething';
import { PoseState } from '../shared/PoseState';
import { SoldierLivething } from '../shared/SoldierLivething';
import { BuffVo } from '../simulation/buffs/BuffVo';
import { durationOf, STILL } from './bodies/Action';
import { FightLayerManager } from './FightLayerManager';
import { Livething } from './Livething';
import { LivethingVo } from './LivethingVo';
import { SceneItemManager } from './SceneItemManager';

const SMALL = { attack: { soldiers: 2 }, defense: { soldiers: 2 } };
const TICK_MS = 33;

/**
 * Rounds up, because a pose ends in the tick that passes its duration: one of 100 ms takes four
 * ticks. A model without frames for the pose counts as `STILL`, as one does not find a duration
 * for it otherwise.
 */
const ticksOf = (body: Livething, pose: PoseState) =>
  Math.ceil(durationOf(ModelManager.getInstance().getModelFrame(body.vo.clothModel, pose) ?? STILL) / TICK_MS);
const effectsOn = (layer: Box) => layer.children.filter((child) => child instanceof FightEffect);
const picturesIn = (box: Box): Picture[] => (box instanceof Picture ? [box] : box.children.flatMap(picturesIn));

describe('a body in battle', () => {
  test('walks at its speed, waits while it is held, and arrives exactly', async () => {
    await stillField(SMALL);
    const body = place(1001, 20, 0);
    const arrived = vi.fn();
    body.once(Livething.MOVE_COMPLETE, arrived, body);
    body.vo.moveSpeed = 100;
    // One tile to the right. Five ticks are 165 ms, which at 100 pixels a second makes 16.5
    // pixels, from 1025 to 1041.5. The body still counts as on tile 20 there, with 21 as its
    // target.
    body.moveTo({ x: 1075, y: 145 });
    tick(5);
    expect(body).toMatchObject({ x: expect.closeTo(1041.5), tilePos: { x: 20 }, targetTile: { x: 21 } });
    // Being held interrupts the walk without ending it: the body stands, but `isMoving` stays true
    // and the target is kept for later.
    body.vo.stateCanNotMove = 1;
    tick(30);
    expect(body).toMatchObject({ x: expect.closeTo(1041.5), poseState: PoseState.STAND, isMoving: true });
    body.vo.stateCanNotMove = 0;
    // An increase of 10,000 doubles the speed of 100.
    body.vo.moveSpeedInc = 10_000;
    // 33.5 pixels at 200 a second: 2.5 ms are left after the fifth tick.
    expect(tickUntil(() => arrived.mock.calls.length > 0)).toBe(5);
    expect(body).toMatchObject({ x: 1075, tilePos: { x: 21 }, poseState: PoseState.STAND });

    // A move with a given duration goes on even while the body is held, and takes its time from
    // that duration, not from the speed: 330 ms are ten ticks.
    body.vo.stateCanNotMove = 1;
    body.moveTo({ x: 1125, y: 145 }, 330);
    expect(tickUntil(() => !body.isMoving)).toBe(10);
  });

  test('is locked by a strike for the time of the table, and then walks onto the tile it holds', async () => {
    await stillField(SMALL);
    const general = place(1, 20, 6);
    general.moveTo({ x: 1075, y: 325 });
    tick(3);
    // Stopped between two tiles, the general already counts as on tile 21, though his body has not
    // reached its middle at 1075.
    general.stopMove();
    const done = vi.fn();
    general.doAttack({ x: 0, y: 0 }, done, ['struck'], undefined, 200, true);
    expect(general).toMatchObject({ canMove: false, canAttack: false, tilePos: { x: 21 } });
    // The callback waits for the pose's duration in the table, not for the 200 ms passed as action
    // time.
    expect(tickUntil(() => done.mock.calls.length > 0)).toBe(ticksOf(general, PoseState.ATTACK));
    expect(done).toHaveBeenCalledWith('struck');
    tickUntil(() => general.x === 1075, 30);
  });

  test('shows its buffs and its shield for as long as they last', async () => {
    await stillField(SMALL);
    const body = bodyOf(1001);
    const looping = 40075;
    body.vo.addBuff(Object.assign(new BuffVo(), { id: 7, upEffect: [looping], headEffect: [19002] }));
    expect(effectsOn(FightLayerManager.unitLayer).map(({ scale }) => scale)).toEqual([0.6, 0.6]);
    body.vo.shield = 50;
    // The body is moved only after its effects have appeared, so the position checked below shows
    // that they follow it.
    place(1001, 20, 0);
    tick(40);
    // After 40 ticks, or 1320 ms, the head effect has played out and only the looping one is left.
    // It lies one pixel below the body's y of 145, which puts it in front where the layer is
    // ordered by y.
    expect(effectsOn(FightLayerManager.unitLayer)).toMatchObject([{ effectId: looping, x: 1025, y: 146 }]);
    expect(effectsOn(body.upEffectLayer)).toMatchObject([{ alpha: 1 }]);
    body.vo.removeBuff(7);
    body.vo.shield = 0;
    tick(11);
    expect([FightLayerManager.unitLayer, body.upEffectLayer].flatMap(effectsOn)).toEqual([]);
  });

  test('falls, leaves the registry, fades, and is not reused within the battle', async () => {
    await stillField(SMALL);
    const body = bodyOf(1001);
    body.vo.hp = 0;
    // A dead body ignores the order to strike. Otherwise the attack pose would replace the fall,
    // and the check for `dead` would fail.
    body.doAttack();
    GameDispatcher.getInstance().emit(EventName.FIGHT_FINISH, false);
    expect([1001, 1002, 100001].map((id) => bodyOf(id).poseState)).toEqual(['dead', 'victory', 'stand']);
    const isGone = () => !SceneItemManager.getInstance().getLivethingById(1001);
    expect(tickUntil(isGone)).toBe(ticksOf(body, PoseState.DEAD));
    // The fade takes 2000 ms from the moment the body leaves the registry. After 55 ticks, 1815
    // ms, it is still on the stage; after seven more, 2046 ms, it is gone.
    tick(55);
    expect(body.onStage).toBe(true);
    tick(7);
    // The faded body is cleared but not pooled, since whoever made it may still hold it. Leaving
    // the battle scene returns all four soldiers, the fallen one included.
    expect([body.onStage, SoldierLivething.POOL.length]).toEqual([false, 0]);
    GameDispatcher.getInstance().emit(EventName.EXIT_FIGHT_SCENE);
    expect(SoldierLivething.POOL.length).toBe(4);
  });

  test('wears its newest tint, for a time that ignores the play rate', async () => {
    await stillField(SMALL);
    const body = bodyOf(1001);
    const [clip] = picturesIn(body);
    const flash = ColorFilter.brightness(2);
    // With the fight suspended, only a clock apart from the play rate can end the flash. One tick
    // makes 33 of its 60 ms, so it still covers the older grey; the second makes 66, and the grey
    // shows again.
    SceneManager.getInstance().suspend(body);
    body.filterCtrl.addColorTransform('stone', ColorFilter.GREY);
    body.filterCtrl.addColorTransform('flash', flash, 60);
    tick();
    expect(clip.filters).toEqual([flash]);
    tick();
    expect(clip.filters).toEqual([ColorFilter.GREY]);
  });
});

describe('outside a battle', () => {
  // The caller owns the model and has to call `reset`, or it stays on the stage and out of the
  // pool.
  function generalModel(): MasterLivething {
    const vo = new LivethingVo();
    const template = FightManager.configDataProxy.getMasterConfigVo(1001);
    if (template) vo.setMasterBaseData(template);
    return stage.add(MasterLivething.create(vo, false, true), { x: 300, y: 300 });
  }

  test('a display model and a flying number run at normal speed, whatever the last battle left', async () => {
    await prepareBattle();
    SceneManager.getInstance().rate = 3;
    SceneManager.getInstance().suspend('left over');
    // A display model must not draw from the battle's random numbers, as that would change the
    // sequence for the fight. The count is compared again after the attack.
    const draws = SeedRandom.drawCount;
    const model = generalModel();
    // The pictures have to be loaded before the check below can find a bitmap among them.
    await resources.idle();
    model.doAttack();
    let steps = 0;
    // The limit of 100 makes a pose that never ends fail the test instead of hanging it.
    for (; model.poseState === PoseState.ATTACK && steps < 100; steps++) model.step();
    expect(steps).toBe(ticksOf(model, PoseState.ATTACK));
    expect(picturesIn(model).some(({ bitmap }) => bitmap)).toBe(true);
    expect([model.x, model.y, SeedRandom.drawCount]).toEqual([300, 300, draws]);

    FlyTextUtil.fly(stage, model, FightHurtType.ADD_HP, 25, true, 100);
    tickUntil(() => FlyTextUtil.FLY_TEXT_ARR.length > 0, 6);
    expect(FlyTextUtil.FLY_TEXT_ARR[0].glyphKeys.join()).toMatch(/Treat_json.add.*2_png.*5_png/);
    // A precision of -0.2 allows a difference of about 0.79, so both 30 and 31 ticks pass.
    expect(tickUntil(() => FlyTextUtil.FLY_TEXT_ARR.length === 0)).toBeCloseTo(30.5, -0.2);
    model.reset();
  });

  test('a display model leaves nothing behind, and its body forgets its former record', async () => {
    await prepareBattle();
    await expectNoLeftovers(generalModel, (model) => model.reset());
    const first = generalModel();
    const { vo } = first;
    // The record is alive when the body lets go of it, so setting its hp to 0 later is a real
    // death. If the reused body still listened to that record, it would fall instead of standing.
    vo.hp = 1;
    first.reset();
    const second = generalModel();
    vo.hp = 0;
    expect([second === first, second.poseState]).toEqual([true, PoseState.STAND]);
    second.reset();
  });
});
