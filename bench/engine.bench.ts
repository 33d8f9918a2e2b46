/*
 * Times building and drawing a whole panel, fifteen times over, and reports the median. The stage
 * and the sheet must be ready before the first panel is shown.
 */
import { stage } from '#engine';
import { loadPanelSheet, showPanel } from './engine/panel';
import { startStage } from './engine/race';
import { type BenchResult, median, timeOf } from './harness';

const PANELS = 15;

export default async function benchEngine(): Promise<BenchResult[]> {
  await startStage();
  await loadPanelSheet();
  // The first one makes its characters and its sheet known.
  showPanel();
  const times: number[] = [];
  for (let i = 0; i < PANELS; i++) {
    stage.removeChildren();
    // The emptied stage is drawn outside the measurement, so the figure covers the new panel
    // alone.
    await timeOf(() => stage.draw());
    times.push(await timeOf(showPanel));
  }
  return [{ name: 'new panel of 100 labels and 60 pictures', value: median(times), unit: 'ms', limit: 33 }];
}
