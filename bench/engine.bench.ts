import { stage } from '#engine';
import { engineField, spriteField } from './engine/field';
import { loadPanelSheet, showPanel } from './engine/panel';
import { type BenchResult, median, timeOf } from './harness';

const WARM_UP_FRAMES = 100;
const FRAMES = 300;
const PANELS = 15;

/** The two fields take turns, so that a busy machine slows both alike. */
async function measureField(): Promise<BenchResult[]> {
  const fields = [engineField(), await spriteField()];
  const times: number[][] = [[], []];
  for (let tick = 0; tick < WARM_UP_FRAMES + FRAMES; tick++) {
    for (const [i, field] of fields.entries()) times[i].push(await timeOf(() => field(tick)));
  }
  stage.removeChildren();
  const [engine, sprites] = times.map((list) => median(list.slice(WARM_UP_FRAMES)));
  return [
    { name: 'field of 400 bodies, a frame', value: engine, unit: 'ms' },
    { name: 'the same as plain sprites', value: sprites, unit: 'ms' },
    { name: 'field against plain sprites', value: engine / sprites, unit: 'x', limit: 1.3 },
  ];
}

async function measurePanel(): Promise<BenchResult[]> {
  await loadPanelSheet();
  // The first one makes its characters and its sheet known.
  showPanel();
  const times: number[] = [];
  for (let i = 0; i < PANELS; i++) {
    stage.removeChildren();
    await timeOf(() => stage.draw());
    times.push(await timeOf(showPanel));
  }
  return [{ name: 'new panel of 100 labels and 60 pictures', value: median(times), unit: 'ms', limit: 33 }];
}

export default async function benchEngine(): Promise<BenchResult[]> {
  const frame = document.body.appendChild(document.createElement('div'));
  frame.style.cssText = 'width: 1280px; height: 720px';
  await stage.start(frame, { autoDraw: false });
  return [...(await measureField()), ...(await measurePanel())];
}
