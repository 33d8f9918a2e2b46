/*
 * Keeps the client's state of a tiered dungeon kind. Chapters and cities live in the atlas, to
 * which the lookups here pass on, while the tiers come from a config table through
 * `parseAwardData` and the claimed ids through `setClaimed`. A tier's state is not stored but
 * worked out on demand from the claimed ids and the subclass's `isEarned`. Views emit their
 * requests on this manager, the controller hears them, and its answer comes back as a new claimed
 * list and `UPDATE_INFO`.
 */
import { mapTable } from '#core/config/readTable';
import { eventType } from '#engine';
import { DupRankedManagerBase } from '../rank/DupRankedManagerBase';
import { ChapterAtlas, type StageOf } from './ChapterAtlas';
import type { DupMapChapterBaseVo } from './DupMapChapterBaseVo';
import type { DupMapStageBaseVo } from './DupMapStageBaseVo';
import { type DupTierBaseVo, TierState } from './DupTierBaseVo';

/** What the crusade and the cut-area share: chapters of cities, award tiers and a ranking. */
export abstract class DupTieredManagerBase<
  Chapter extends DupMapChapterBaseVo = DupMapChapterBaseVo,
  Tier extends DupTierBaseVo = DupTierBaseVo,
> extends DupRankedManagerBase {
  static readonly CHAPTER_CHANGE = ChapterAtlas.CHAPTER_CHANGE;
  /** The claimed tiers have changed. */
  static readonly UPDATE_INFO = eventType('UPDATE_INFO');
  /** Carries a tier's id. */
  static readonly REQ_GET_AWARD = eventType<number>('REQ_GET_AWARD');
  static readonly OPEN_DEFENSE_PANEL = eventType<DupMapStageBaseVo>('OPEN_DEFENSE_PANEL');
  /** Carries an item's template. */
  static readonly OPEN_MATERIAL_PANEL = eventType<number>('OPEN_MATERIAL_PANEL');

  readonly atlas: ChapterAtlas<Chapter>;
  awardGainIdList: readonly number[] = [];
  /** By id. */
  protected tiers: readonly Tier[] = [];

  constructor(
    dupType: number,
    chapterClass: new () => Chapter,
    private readonly tierClass: new () => Tier,
  ) {
    super();
    this.atlas = new ChapterAtlas(dupType, chapterClass, this);
  }

  get baseData(): readonly Chapter[] {
    return this.atlas.chapters;
  }

  get curChapter(): number {
    return this.atlas.curChapter;
  }

  get curShowChapter(): number {
    return this.atlas.curShowChapter;
  }

  set curShowChapter(chapter: number) {
    this.atlas.curShowChapter = chapter;
  }

  /** Of the tiers on show the first that is not claimed, else the last. */
  get curAwardBaseVo(): Tier | undefined {
    // Whether the tier is earned plays no part. With tiers 1 to 6, claimed ids [1] give tier 2 and
    // all six claimed give tier 6; undefined only when no tier is on show.
    const tiers = this.shownTiers;
    return tiers.find(({ id }) => !this.awardGainIdList.includes(id)) ?? tiers.at(-1);
  }

  getBaseVoByChapter(chapter: number): Chapter | undefined {
    return this.atlas.chapterAt(chapter);
  }

  /** The chapter that holds a city. */
  getBaseVoById(cityId: number): Chapter | undefined {
    return this.atlas.chapterOf(cityId);
  }

  getBaseListVoById(cityId: number): StageOf<Chapter> | undefined {
    return this.atlas.stageOf(cityId);
  }

  /** The cities in which an item is to be had, by id. */
  getSourcesOf(itemTid: number): StageOf<Chapter>[] {
    const cities = this.baseData.flatMap<StageOf<Chapter>>(({ pageList }) => pageList);
    // `filter` has made a new array, so sorting in place leaves the chapters' own lists alone.
    return cities.filter((city) => this.isSourceOf(city, itemTid)).sort((a, b) => a.id - b.id);
  }

  /** A `TierState`. */
  stateOfTier(tier: Tier): number {
    // Asked first, since a claimed tier may well still count as earned.
    if (this.awardGainIdList.includes(tier.id)) return TierState.CLAIMED;
    return this.isEarned(tier) ? TierState.CLAIMABLE : TierState.UNEARNED;
  }

  parseAwardData(table: unknown): void {
    this.tiers = [...mapTable(table, (id, row) => new this.tierClass().parseData(id, row)).values()];
  }

  /**
   * Replaces the whole list, so whoever adds one id must pass the old ones too. The flag is set
   * before the event, so listeners find it up to date.
   */
  setClaimed(tierIds: readonly number[]): void {
    this.awardGainIdList = tierIds;
    this.setFlag();
    this.emit(DupTieredManagerBase.UPDATE_INFO);
  }

  abstract setFlag(): void;

  /**
   * A subclass that narrows this also narrows what `curAwardBaseVo` picks from.
   */
  protected get shownTiers(): readonly Tier[] {
    return this.tiers;
  }

  /**
   * Takes its tiers as an argument, so a subclass can also ask about tiers that are not on show.
   */
  protected canClaimAny(tiers: readonly Tier[]): boolean {
    return tiers.some((tier) => this.stateOfTier(tier) === TierState.CLAIMABLE);
  }

  protected abstract isEarned(tier: Tier): boolean;

  protected abstract isSourceOf(city: StageOf<Chapter>, itemTid: number): boolean;
}
