import { mapTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import { MainCityBuildConfigVo } from './MainCityBuildConfigVo';

/** The buildings of the main city and their red bubbles. */
export class MainCityManager extends Emitter {
  /** The bubble of the building with this id has changed. */
  static readonly MAINCITY_RED_TIP = eventType<number>('MAINCITY_RED_TIP');

  private builds = new Map<number, MainCityBuildConfigVo>();
  private readonly bubbles = new Map<number, number>();

  static getInstance(): MainCityManager {
    return singleton(MainCityManager);
  }

  parseBuildConfig(table: unknown): void {
    this.builds = mapTable(table, (id, row) => new MainCityBuildConfigVo().parseData(id, row));
  }

  /** In ascending order of id. */
  getBuildConfigDic(): ReadonlyMap<number, MainCityBuildConfigVo> {
    return this.builds;
  }

  /** A value above 0 gives the building a bubble, which shows while its function is open. */
  setBuildBubble(buildId: number, value: number): void {
    if (value === this.bubbles.get(buildId)) return;
    this.bubbles.set(buildId, value);
    this.emit(MainCityManager.MAINCITY_RED_TIP, buildId);
  }

  getBuildRedBubble(buildId: number): number | undefined {
    return this.bubbles.get(buildId);
  }

  getBuildBubbleDic(): ReadonlyMap<number, number> {
    return this.bubbles;
  }
}
