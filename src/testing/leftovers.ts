import { expect } from 'vitest';
import { FightRenderTimer } from '#battle/control/FightRenderTimer';
import { FightTimeOut } from '#battle/control/FightTimeOut';
import { FrameTimer } from '#core/lib/FrameTimer';
import { SoundMixer } from '#core/lib/SoundMixer';
import { Timer } from '#core/lib/Timer';
import { Box, clock, type Listener, resources, tweens } from '#engine';

/** Every listener added since the test began; the set-up file fills it. */
export const listenersOfTest: Listener[] = [];

/** Long enough for a closing fade and a floating message to end by themselves. */
const SETTLE_MS = 2500;
/** A view is opened this often: what it does only from its second opening on counts too. */
export const ROUNDS = 3;

const nameOf = (owner: unknown) => (owner as object | undefined)?.constructor.name ?? 'a closure';

/** A part may listen to its own parts for good, and a singleton to anything. */
function isLeftOver({ live, emitter, receiver }: Listener): boolean {
  if (!live || (emitter instanceof Box && !emitter.onStage)) return false;
  return receiver === undefined || (receiver instanceof Box && !receiver.onStage);
}

/** What is going on now, each with a description. A running effect shows as the frame timer of its clip. */
function running(): Map<unknown, string> {
  const timers = [...Timer.getInstance().entries, ...FrameTimer.getInstance().entries];
  const battleTimers = FightRenderTimer.getInstance().entries.filter((it) => !(it.thisObject instanceof FightTimeOut));
  const isGone = (owner: unknown) => owner instanceof Box && !owner.onStage;
  return new Map<unknown, string>([
    ...listenersOfTest.filter(isLeftOver).map((it) => [it, `${nameOf(it.receiver)} listens to ${it.type}`] as const),
    ...timers.filter((it) => isGone(it.thisObject)).map((it) => [it, `timer of ${nameOf(it.thisObject)}`] as const),
    // No battle is on once a view has gone, so whatever is on the battle's clocks is left over, whoever owns it.
    ...battleTimers.map((it) => [it, `battle timer of ${nameOf(it.thisObject)}`] as const),
    ...FightTimeOut.pending.map((it) => [it, `battle time-out of ${nameOf(it.thisObject)}`] as const),
    ...tweens.running
      .filter((it) => !(it.target instanceof Box && it.target.onStage))
      .map((it) => [it, `tween of ${nameOf(it.target)}`] as const),
    ...clock.timeouts.filter((it) => !it.repeats).map((it) => [it, `time-out ${it.callback}`] as const),
  ]);
}

/** Gives a function that describes what has started since, and still runs. What was only started anew does not count. */
export function watchLeftovers(): () => string[] {
  const before = running();
  return () => {
    // A jingle may ring out after its view has closed.
    SoundMixer.getInstance().stopEffects();
    const now = running();
    const started = [...now].filter(([thing]) => !before.has(thing)).map(([, description]) => description);
    for (const [thing, description] of before) {
      if (!now.has(thing) && started.includes(description)) started.splice(started.indexOf(description), 1);
    }
    return started;
  };
}

/**
 * Opens and closes a view three times, and fails on any listener, timer, time-out, tween or effect that it leaves
 * running: for a view that no entry of `screens` shows. `close` defaults to the view's own, or else to taking it off.
 */
export async function expectNoLeftovers<V extends Box>(
  open: () => V | Promise<V>,
  close: (view: V) => void = closeView,
): Promise<void> {
  await resources.idle();
  const leftovers = watchLeftovers();
  for (let round = 0; round < ROUNDS; round++) {
    const view = await open();
    expect(view.onStage, 'the view is on the stage once opened').toBe(true);
    await resources.idle();
    clock.advance(600);
    close(view);
    await resources.idle();
    clock.advance(SETTLE_MS);
    expect(view.onStage, 'the view is on the stage once closed').toBe(false);
  }
  expect(leftovers()).toEqual([]);
}

function closeView(view: Box): void {
  if ('close' in view && typeof view.close === 'function') view.close();
  else view.removeFromParent();
}
