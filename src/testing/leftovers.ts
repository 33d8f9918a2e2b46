import { expect } from 'vitest';
import { FrameTimer } from '#core/lib/FrameTimer';
import { SoundMixer } from '#core/lib/SoundMixer';
import { Timer } from '#core/lib/Timer';
import { Box, clock, type Listener, resources, stage, tweens } from '#engine';

/** Every listener added since the test began; the set-up file fills it. */
export const listenersOfTest: Listener[] = [];

/** Long enough for a closing fade and a floating message to end by themselves. */
const SETTLE_MS = 2500;

const nameOf = (owner: unknown) => (owner as object | undefined)?.constructor.name ?? 'a closure';

/** A part may listen to its own parts for good, and a singleton to anything. */
function isLeftOver({ live, emitter, receiver }: Listener): boolean {
  if (!live || (emitter instanceof Box && !emitter.onStage)) return false;
  return receiver === undefined || (receiver instanceof Box && !receiver.onStage);
}

function boxesOnStage(box: Box = stage): Box[] {
  return [box, ...box.children.flatMap((child) => boxesOnStage(child))];
}

/** What is going on now, each with a description. A running effect shows as the frame timer of its clip. */
function running(): Map<unknown, string> {
  const timers = [...Timer.getInstance().entries, ...FrameTimer.getInstance().entries];
  const isGone = (owner: unknown) => owner instanceof Box && !owner.onStage;
  return new Map<unknown, string>([
    ...listenersOfTest.filter(isLeftOver).map((it) => [it, `${nameOf(it.receiver)} listens to ${it.type}`] as const),
    ...timers.filter((it) => isGone(it.thisObject)).map((it) => [it, `timer of ${nameOf(it.thisObject)}`] as const),
    ...tweens.running
      .filter((it) => !boxesOnStage().includes(it.target as Box))
      .map((it) => [it, `tween of ${nameOf(it.target)}`] as const),
    ...clock.timeouts.filter((it) => !it.repeats).map((it) => [it, `time-out ${it.callback}`] as const),
  ]);
}

/**
 * Opens and closes a view three times, and fails on any listener, timer, time-out, tween or effect that it leaves
 * running. Every view has a test with this. `close` defaults to the view's own, or else to taking it off the stage.
 */
export async function expectNoLeftovers<V extends Box>(
  open: () => V | Promise<V>,
  close: (view: V) => void = closeView,
): Promise<void> {
  await resources.idle();
  const before = running();
  for (let round = 0; round < 3; round++) {
    const view = await open();
    expect(view.onStage, 'the view is on the stage once opened').toBe(true);
    await resources.idle();
    clock.advance(600);
    close(view);
    await resources.idle();
    clock.advance(SETTLE_MS);
    expect(view.onStage, 'the view is on the stage once closed').toBe(false);
  }
  // A jingle may ring out after its view has closed.
  SoundMixer.getInstance().stopEffects();
  expect([...running()].filter(([thing]) => !before.has(thing)).map(([, description]) => description)).toEqual([]);
}

function closeView(view: Box): void {
  if ('close' in view && typeof view.close === 'function') view.close();
  else view.removeFromParent();
}
