import { stage } from '#engine';
import { median, timeOf } from '../harness';
import { engineField, type Field, spriteField } from './field';

const WARM_UP_FRAMES = 60;
const FRAMES = 80;

let fields: Field[] = [];

export async function startStage(): Promise<void> {
  const frame = document.body.appendChild(document.createElement('div'));
  frame.style.cssText = 'width: 1280px; height: 720px';
  await stage.start(frame, { autoDraw: false });
}

export async function buildFields(): Promise<void> {
  fields = [engineField(), await spriteField()];
}

/** A frame of the engine's field, and one of the plain sprites. They take turns, so that a busy machine slows both alike. */
export async function timeFields(): Promise<[engine: number, sprites: number]> {
  const times: number[][] = [[], []];
  for (let tick = 0; tick < WARM_UP_FRAMES + FRAMES; tick++) {
    for (const [i, field] of fields.entries()) times[i].push(await timeOf(() => field(tick)));
  }
  const [engine, sprites] = times.map((list) => median(list.slice(WARM_UP_FRAMES)));
  return [engine, sprites];
}
