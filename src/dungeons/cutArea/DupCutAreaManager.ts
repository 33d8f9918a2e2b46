import { singleton } from '#core/lib/singleton';
import { DupConst } from '#protocol';
import { DupTieredManagerBase } from '../map/DupTieredManagerBase';
import { reportDot } from '../map/reportDot';
import { DupCutAreaAwardBaseVo } from './DupCutAreaAwardBaseVo';
import { DupCutAreaBaseVo } from './DupCutAreaBaseVo';
import type { DupCutAreaListBaseVo } from './DupCutAreaListBaseVo';

/** The areas, chapters, cities and award tiers of the cut-area dungeon. */
export class DupCutAreaManager extends DupTieredManagerBase<DupCutAreaBaseVo, DupCutAreaAwardBaseVo> {
  constructor() {
    super(DupConst.TYPE_CUTAREA, DupCutAreaBaseVo, DupCutAreaAwardBaseVo);
  }

  static getInstance(): DupCutAreaManager {
    return singleton(DupCutAreaManager);
  }

  get minChapterNum(): number {
    return this.atlas.firstChapter;
  }

  get maxChapterNum(): number {
    return this.atlas.lastChapter;
  }

  /** The area on show. */
  get currAreaId(): number {
    return (this.getBaseVoByChapter(this.curShowChapter) ?? this.getBaseVoByChapter(this.curChapter))?.areaId ?? 0;
  }

  /** 1 while a tier of the area on show can be claimed. */
  get getAwardState(): number {
    return Number(this.canClaimAny(this.shownTiers));
  }

  getAreaDataById(areaId: number): DupCutAreaBaseVo[] {
    return this.baseData.filter((chapter) => chapter.areaId === areaId);
  }

  getAwardByAreaId(areaId: number): DupCutAreaAwardBaseVo[] {
    return this.tiers.filter((tier) => tier.areaId === areaId);
  }

  /** A chapter's number within its area; all areas have equally many. */
  getChapterInArea({ chapter, areaId }: DupCutAreaBaseVo): number {
    return chapter - (areaId - 1) * this.getAreaDataById(areaId).length;
  }

  /** `passed` counts from the area's first city, and on beyond its last. Nothing for an area without cities. */
  getAreaProgress(areaId: number): { passed: number; total: number } | undefined {
    const cities = this.getAreaDataById(areaId).flatMap(({ pageList }) => pageList);
    if (cities.length === 0) return undefined;
    const countTo = (id: number) => Math.max(id - cities[0].id + 1, 0);
    return { passed: countTo(this.atlas.record?.maxId ?? 0), total: countTo(cities[cities.length - 1].id) };
  }

  getStageName(cityId: number): string | undefined {
    const [chapter, city] = [this.getBaseVoById(cityId), this.getBaseListVoById(cityId)];
    return chapter && city && `${chapter.areaName}${this.getChapterInArea(chapter)}-${city.sort}`;
  }

  setFlag(): void {
    reportDot(DupConst.TYPE_CUTAREA, this.canClaimAny(this.tiers));
  }

  protected override get shownTiers(): readonly DupCutAreaAwardBaseVo[] {
    return this.getAwardByAreaId(this.currAreaId);
  }

  protected isEarned({ areaId, dupNum }: DupCutAreaAwardBaseVo): boolean {
    return dupNum <= (this.getAreaProgress(areaId)?.passed ?? 0);
  }

  protected isSourceOf(city: DupCutAreaListBaseVo, itemTid: number): boolean {
    return city.isDropProps(itemTid);
  }
}
