import { afterEach } from 'vitest';
import { clock, stage } from '#engine';

// One renderer serves all test files of a worker: the browser keeps only sixteen WebGL contexts.
const frame = document.getElementById('stage') ?? document.body.appendChild(document.createElement('div'));
frame.id = 'stage';
frame.style.cssText = 'position: fixed; left: 0; top: 0; width: 1280px; height: 720px';
await stage.start(frame, { autoDraw: false });

afterEach(() => {
  stage.fingers.abortAll();
  stage.removeChildren();
  stage.fit(1280, 720);
  clock.unfreeze();
});
