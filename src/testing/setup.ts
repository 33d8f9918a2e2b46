import { afterEach, beforeEach, vi } from 'vitest';
import { GameView } from '#core/app/GameView';
import { RESProxy } from '#core/lib/RESProxy';
import { dropSingletons } from '#core/lib/singleton';
import { WebSocket } from '#core/net/WebSocket';
import { clock, Emitter, type Listener, resources, stage, tweens } from '#engine';
import { listenersOfTest } from './leftovers';

// One renderer serves all test files of a worker: the browser keeps only sixteen WebGL contexts.
const frame = document.getElementById('stage') ?? document.body.appendChild(document.createElement('div'));
frame.id = 'stage';
frame.style.cssText = 'position: fixed; left: 0; top: 0; width: 1280px; height: 720px';
await stage.start(frame, { autoDraw: false });

// The devserver starts at its first request. On a busy machine that can take longer than a download may.
await fetch('/resource/default.res.json');

Emitter.onListen = (listener: Listener) => listenersOfTest.push(listener);

// Test files share their modules, so every test gets a new game: empty layers, no singleton, nothing running.
beforeEach(() => {
  stage.addChild(new GameView());
});

afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  WebSocket.getInstance().abandon();
  stage.fingers.abortAll();
  stage.fingers.forgetTap();
  stage.removeChildren();
  for (const listener of listenersOfTest.splice(0)) {
    // A download that is under way still ends, and must not wake the old game inside the next test.
    const { emitter } = listener;
    if (emitter === stage || emitter === clock || emitter instanceof RESProxy) listener.cancel();
  }
  for (const timeout of [...clock.timeouts]) timeout.cancel();
  tweens.stopAll();
  resources.abandonLoads();
  resources.missingPictures.clear();
  dropSingletons();
  stage.fit(1280, 720);
  clock.unfreeze();
});
