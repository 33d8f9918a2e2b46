import { onTestFinished } from 'vitest';
import type { Screen } from '#core/app/Feature';
import { GameManager } from '#core/app/GameManager';
import { showScreen } from '#core/app/openScreen';
import { ConnectionWaits } from '#core/net/ConnectionWaits';
import { type Box, clock, resources } from '#engine';
import {
  C_GM_COMMAND,
  C_REQ_GENERAL_TRAIN,
  C_RIDE_STRENTH,
  C_SETTING,
  C_SKILL_LEVEL_UP,
  C_STRENGTH_SUB_EQUIP,
  C_STRENTH_EQUIP,
  C_TRAIN_GENERAL_FORMATION,
  C_TREASURE_UPGRADE,
  C_UPGRADE_GENERAL_FORMATION,
  C_UPGRADE_GENERAL_TROOP,
  C_USE_BY_ID,
  C_USE_BY_TID,
  M_SYS_DATE,
  M_SYS_PING,
} from '#protocol';
import type { PopPanel } from '#ui/base/PopPanel';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import type { ControlAction } from '../../../devserver/control.types';
import { Random } from '../../../devserver/game/Random';
import { viewsOnLayers } from '../find';
import { enterWorld, newPlayer, type TestPlayer } from '../game';
import { doubleTap, tap } from '../screen';
import { watchFaults } from './faults';
import { Line } from './Line';
import { chooseTarget, describeTarget, type Target } from './targets';
import { pick, type Way } from './ways';

/** All that decides a run. */
export interface Run {
  screen: Screen;
  way: Way;
  /** A sample player with its tags: `rich~light`. */
  sample: string;
  taps: number;
  seed: number;
}

/** All times are game time. Most pauses are short, so that taps also meet slides, fades and unanswered requests. */
const PAUSES_MS = [50, 50, 150, 150, 400, 400, 700, 1200, 3000];
const DOUBLE_TAP_GAPS_MS = [0, 40, 120];
const DOUBLE_TAP_CHANCE = 0.15;
/** What controls for fast taps send, once for each tap. */
const FAST_REQUESTS = [
  C_GM_COMMAND,
  C_REQ_GENERAL_TRAIN,
  C_RIDE_STRENTH,
  C_STRENGTH_SUB_EQUIP,
  C_STRENTH_EQUIP,
  C_SETTING,
  C_SKILL_LEVEL_UP,
  C_TRAIN_GENERAL_FORMATION,
  C_TREASURE_UPGRADE,
  C_UPGRADE_GENERAL_FORMATION,
  C_UPGRADE_GENERAL_TROOP,
  C_USE_BY_ID,
  C_USE_BY_TID,
].map((request): string => request.name);
/** Back in the bare city, he mostly returns to his screen, or he would spend few taps there. */
const RETURN_CHANCE = 0.7;
/** A request takes this long to be answered; in a longer pause the line is served at the wider gap. */
const ROUND_TRIP_MS = 50;
const LONGEST_STEP_MS = 500;
/** The server's clock follows once it lags this far. */
const SERVER_LAG_MS = 5000;
/** For a stage that takes no touch, and for the way back into the world. */
const PATIENCE_MS = 120_000;
/** Time for the clouds and slides of the start. */
const ARRIVAL_MS = 3000;
/** Time for what the last taps have set off. */
const AFTERMATH_MS = 10_000;
/** They keep client and server at the same time of day, and nothing goes wrong with them. */
const CLOCK_MESSAGES: readonly number[] = [M_SYS_PING.MSG, M_SYS_DATE.MSG];
const DIARY_LINES_SHOWN = 20;

/** Floating messages are none of them. */
const touchableViews = () => viewsOnLayers().filter((view) => view.parent?.touchChildren);

/** Taps, by a seed, whatever takes a touch, and throws at the first fault with the story of the last taps. */
export class Monkey {
  private readonly player: TestPlayer;
  private readonly random: Random;
  private readonly game = GameManager.getInstance();
  private readonly line = new Line();
  private readonly faults = watchFaults();
  private readonly diary: string[] = [];
  private cityViews: Box[] = [];
  private startedAt = 0;
  private serverMovedAt = 0;

  constructor(private readonly run: Run) {
    this.random = new Random(run.seed);
    this.player = newPlayer(run.sample);
  }

  async play(): Promise<void> {
    await this.enter();
    this.openScreen();
    await this.pass(LONGEST_STEP_MS);
    for (let taps = 0; taps < this.run.taps; taps++) {
      await this.untilInWorld();
      if (this.isInBareCity && this.random.next() < RETURN_CHANCE) {
        this.openScreen();
        await this.pass(LONGEST_STEP_MS);
      }
      this.touch(await this.untilTarget());
      for (const order of this.run.way.afterTap?.(this.random) ?? []) await this.disturb(order);
      await this.pass(pick(this.random, PAUSES_MS));
    }
    await this.pass(AFTERMATH_MS);
    await this.untilInWorld();
    await this.untilTarget();
    if (!(await this.player.control({ do: 'status' })).inWorld) this.fail('The server has no player in the world');
  }

  private get isInWorld(): boolean {
    return this.game.isGotPlayerData && !this.game.isTryReConnect && !this.game.hasEnded;
  }

  private get isInBareCity(): boolean {
    const views = touchableViews();
    return views.length === this.cityViews.length && views.every((view) => this.cityViews.includes(view));
  }

  private async enter(): Promise<void> {
    await this.player.control({ do: 'setSeed', seed: this.run.seed });
    await enterWorld(this.player);
    await resources.idle();
    clock.freeze();
    this.startedAt = this.serverMovedAt = clock.now;
    // The pauses and the patience of a real client, which tests shorten.
    Object.assign(ConnectionWaits.getInstance(), new ConnectionWaits());
    seedGameChance(this.run.seed);
    await this.pass(ARRIVAL_MS);
    this.line.takeOver((message) => this.fateOf(message));
    this.cityViews = touchableViews();
  }

  private openScreen(): void {
    this.note('opens the screen');
    try {
      showScreen(this.run.screen);
    } catch (error) {
      reportError(error);
    }
  }

  private touch(target: Target): void {
    const isDouble = this.random.next() < DOUBLE_TAP_CHANCE;
    this.note(`${isDouble ? 'taps twice' : 'taps'} ${describeTarget(target)}`);
    if (isDouble) this.tapTwice(target);
    else tap({ x: target.x, y: target.y });
  }

  /** The second tap was meant for what the first has changed, so it must do nothing by itself. */
  private tapTwice({ x, y }: Target): void {
    let openBefore: readonly PopPanel[] = [];
    doubleTap({ x, y }, pick(this.random, DOUBLE_TAP_GAPS_MS), () => {
      this.line.takeDeeds();
      openBefore = PopPanelManager.getInstance().openPanels;
    });
    const deeds = this.line.takeDeeds().filter((deed) => !FAST_REQUESTS.includes(deed));
    const opened = PopPanelManager.getInstance().openPanels.filter((panel) => !openBefore.includes(panel));
    const effects = [...deeds, ...opened.map((panel) => panel.constructor.name)];
    if (effects.length > 0) this.fail(`A second tap has sent or opened ${effects.join(', ')}`);
  }

  private async disturb(order: ControlAction): Promise<void> {
    this.note(`server: ${Object.values(order).join(' ')}`);
    await this.tellServer(order);
  }

  private async tellServer(order: ControlAction): Promise<void> {
    await this.player.control(order);
    this.line.expectNews();
  }

  /** A login is spared: half a player's data is no state that a client could do anything about. */
  private fateOf(message: number): number[] {
    const mishap = this.isInWorld && !CLOCK_MESSAGES.includes(message) ? this.run.way.mishap?.(this.random) : undefined;
    if (mishap) this.note(`message ${message} ${mishap.name}`);
    return mishap?.delays ?? [0];
  }

  private async untilInWorld(): Promise<void> {
    await this.waitFor(() => this.isInWorld, 'The client does not come back into the world');
  }

  private untilTarget(): Promise<Target> {
    return this.waitFor(() => chooseTarget(this.random), 'Nothing could be tapped for two minutes');
  }

  private async waitFor<T>(find: () => T | undefined | false, complaint: string): Promise<T> {
    for (let waited = 0; waited <= PATIENCE_MS; waited += LONGEST_STEP_MS) {
      const found = find();
      if (found) return found;
      await this.pass(LONGEST_STEP_MS);
    }
    return this.fail(complaint);
  }

  /** Turns the clock, while replies and pictures arrive. */
  private async pass(ms: number): Promise<void> {
    for (let passed = 0; passed < ms; ) {
      const step = Math.min(Math.max(passed, ROUND_TRIP_MS), LONGEST_STEP_MS, ms - passed);
      passed += step;
      clock.advance(step);
      await this.moveServerClock();
      await this.line.exchange();
      await resources.idle();
      const faults = this.faults();
      if (faults.length > 0) this.fail(faults.join('\n'));
    }
  }

  private async moveServerClock(): Promise<void> {
    if (clock.now - this.serverMovedAt < SERVER_LAG_MS) return;
    this.serverMovedAt += SERVER_LAG_MS;
    await this.tellServer({ do: 'advanceClock', seconds: SERVER_LAG_MS / 1000 });
  }

  private note(line: string): void {
    this.diary.push(`${((clock.now - this.startedAt) / 1000).toFixed(2).padStart(8)} s  ${line}`);
  }

  private fail(fault: string): never {
    const shown = viewsOnLayers().map((view) => view.name || view.constructor.name);
    const lastTaps = this.diary.slice(-DIARY_LINES_SHOWN);
    throw new Error(
      [fault, `On the stage: ${shown.join(', ')}`, `Seed ${this.run.seed}, the last taps:`, ...lastTaps].join('\n'),
    );
  }
}

/** Not a spy, which would keep every call. */
function seedGameChance(seed: number): void {
  const [realRandom, random] = [Math.random, new Random(seed)];
  Math.random = () => random.next();
  onTestFinished(() => {
    Math.random = realRandom;
  });
}
