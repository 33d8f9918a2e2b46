/*
 * Shows a scrolling list of won items, one reused line per log entry. On activation it subscribes
 * to the log's update event, asks for the log once and draws what the manager already holds. A
 * one-second timer repeats the request, and an answer returns as an event that redraws the list.
 */
import { Column, Scroller } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { GoldEggLogItem } from './GoldEggLogItem';
import { GoldEggsBaseManager } from './GoldEggsBaseManager';
import type { EggsCopy } from './GoldEggsRow';

const POLL_SECONDS = 5;

/** What all players have won of late. It keeps asking for news while it is shown, also after the end. */
export class GoldEggsLogView extends BaseContainer {
  declare readonly copy: EggsCopy;
  private area: Scroller;
  private column: Column;
  /** Also those that wait for a longer log. */
  private lines: GoldEggLogItem[];

  private get manager(): GoldEggsBaseManager {
    return this.copy.Manager.getInstance();
  }

  protected override configUI(): void {
    this.lines = [];
    this.area = this.add(new Scroller(), { width: GoldEggLogItem.WIDTH, height: 400, scrollPolicyH: 'off' });
    this.column = this.area.content.add(new Column());
  }

  protected override active(): void {
    this.listen(this.manager, GoldEggsBaseManager.UPDATE_GOLD_EGGS_LOG, this.draw);
    this.manager.emit(GoldEggsBaseManager.REQ_GOLD_EGGS_LOG);
    this.startTimer(1, this.poll);
    this.draw();
  }

  protected override deActive(): void {
    this.area.stopAnimation();
    this.area.scrollV = 0;
  }

  private draw(): void {
    const entries = this.manager.getSortLogList();
    for (const [index, entry] of entries.entries()) {
      this.lines[index] ??= new GoldEggLogItem();
      this.column.addChild(this.lines[index]).data = entry;
    }
    for (const line of this.lines.slice(entries.length)) line.removeFromParent();
  }

  private poll(): void {
    const { endTime, remainTime } = this.manager;
    // An `endTime` of 0 asks for nothing; otherwise 15 and 10 seconds left ask, 14 does not.
    if (endTime > 0 && remainTime % POLL_SECONDS === 0) this.manager.emit(GoldEggsBaseManager.REQ_GOLD_EGGS_LOG);
  }
}
