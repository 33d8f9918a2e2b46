/*
 * Drives the clock controller on simulated time, with the proxy's send and close replaced by
 * counters, so silence, waking and midnight are checked without a network.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { clock, Stage, stage } from '#engine';
import { M_SYS_DATE, M_SYS_PING } from '#protocol';
import { recordEvents } from '#testing/watch';
import { EventName } from '../app/EventName';
import { GameDispatcher } from '../app/GameDispatcher';
import { GameManager } from '../app/GameManager';
import { ServerClockController } from './ServerClockController';
import { SocketProxy } from './SocketProxy';
import { WebSocket } from './WebSocket';

/**
 * Seconds, as the server sends them, and local midnight, because the controller takes its day
 * bounds from local hours.
 */
const MIDNIGHT = new Date(2030, 4, 2).getTime() / 1000;

let pings: number;
let closes: number;

function receive(message: M_SYS_PING | M_SYS_DATE): void {
  // Raised before the message, as for a real frame; this is what resets the count of unanswered
  // pings.
  SocketProxy.getInstance().emit(WebSocket.ON_DATA);
  SocketProxy.getInstance().receiveMsg(message.MSG, message);
}

const pong = (time = MIDNIGHT + 100) => receive(M_SYS_PING.of({ time }));

beforeEach(() => {
  pings = closes = 0;
  vi.spyOn(SocketProxy.getInstance(), 'send').mockImplementation(() => ++pings > 0);
  vi.spyOn(SocketProxy.getInstance(), 'close').mockImplementation(() => {
    closes++;
    // Without this event the ping interval would run on and closes would keep rising.
    GameDispatcher.getInstance().emit(EventName.SOCKET_CLOSE);
  });
  clock.advance(0);
  ServerClockController.getInstance().init();
  // Must follow init, whose listener sends the first ping on this change.
  GameManager.getInstance().isGotPlayerData = true;
});

it('pings every 15 s and closes a connection that stays silent over two of them', () => {
  pong();
  clock.advance(44_000);
  expect([pings, closes]).toEqual([3, 0]);
  clock.advance(60_000);
  expect([pings, closes]).toEqual([3, 1]);
});

it.each([
  [true, 0],
  [false, 1],
])('checks the connection within seconds of waking up (answered: %s)', (isAnswered, expected) => {
  stage.emit(Stage.ACTIVATE);
  expect(pings).toBe(2);
  if (isAnswered) pong();
  // Unanswered, pings go out at 0 and 4 s and the close comes at 8 s; a pong restores the 15 s
  // interval, beyond this span.
  clock.advance(14_000);
  expect(closes).toBe(expected);
});

it('announces a new day once, also when a ping sets the clock back over midnight', () => {
  const days = recordEvents([GameManager.CROSS_NEXT_DAY]);
  receive(M_SYS_DATE.of({ time: MIDNIGHT - 3, openDate: 1234 }));
  clock.advance(2000);
  expect([days.length, GameManager.getInstance().openTime]).toEqual([0, 1234]);
  clock.advance(2000);
  expect(days).toHaveLength(1);
  // One second before the stored day's start is within the 60 s tolerance, so the day stays and
  // passing midnight again raises nothing.
  pong(MIDNIGHT - 1);
  clock.advance(3000);
  expect(days).toHaveLength(1);
  pong(MIDNIGHT + 86_400);
  expect(days).toHaveLength(2);
});
