import { ActivityIconManager } from '#city/ActivityIconManager';
import { stage } from '#engine';
import { newPlayer, startGame } from '#testing/game';

/** Puts the stage on the page and plays the start, as far as the main screen with its activity icons. */
export async function enterCity(): Promise<void> {
  const frame = document.body.appendChild(document.createElement('div'));
  frame.style.cssText = 'width: 1280px; height: 720px';
  await stage.start(frame, { autoDraw: false });
  await startGame(newPlayer('rich'));
  for (let waited = 0; !ActivityIconManager.getInstance().activityIconInitComplete; waited += 50) {
    if (waited > 60_000) throw new Error('The main screen did not come.');
    await new Promise((resolve) => setTimeout(resolve, 50));
  }
}
