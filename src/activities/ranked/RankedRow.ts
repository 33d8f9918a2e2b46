import type { Controller } from '#core/app/Controller';
import type { ReplyClass, ReplyMessage, RequestClass } from '#core/codec/index';
import type { Box, DataEventType, Point } from '#engine';
import type {
  C_KAIFU_CBG_EXCHANGE_ID,
  C_KAIFU_CBG_GIFT_GAIN,
  C_KAIFU_CBG_RANK,
  GiftSubType,
  M_KAIFU_CBG_END_TIME,
  M_KAIFU_CBG_EXCHANGE_ID,
  M_KAIFU_CBG_GIFT_GAIN,
  M_KAIFU_CBG_GIFT_INFO,
} from '#protocol';
import type { RankedGiftBaseManager } from './gift/RankedGiftBaseManager';
import type { RankedActBaseManager } from './RankedActBaseManager';
import type { RankedRankBaseManager } from './rank/RankedRankBaseManager';
import type { Word } from './rankedTexts';
import type { RankedTierBaseManager } from './tiers/RankedTierBaseManager';

export interface RankedTab {
  /** One of `RankedActConst`. */
  page: number;
  title: Word;
  /** Behind the page, in its own size but for a side given here. */
  picture?: { url(page: number): string; size?: { width: number } | { height: number } };
  /** There is a tab only while the ranking is open. */
  needsRank?: boolean;
}

/** What differs between the showcases. */
export interface Showcase extends Point {
  width: number;
  /** The system parameters that name the package shown, and the one whose items are marked. */
  items: number;
  marked?: number;
  caption?: { text: Word } & Point;
}

/** What all parts of one copy know. */
export interface RankedRow {
  end: ReplyClass<M_KAIFU_CBG_END_TIME>;
  sortId: number;
  /** The function that gates the icon. */
  funcOpenId: number;
  openEvent?: DataEventType<{ page?: number } | undefined>;
  /** What an opening says while the activity is closed. */
  closedText?: Word;
  /** What the day change says to whoever still has the window open after the end. */
  endText: Word;
  /** The window's title picture. */
  title: string;
  /** The first one opens. */
  tabs: readonly RankedTab[];
  showcase?: Showcase;
  rank: RankingRow;
}

/** A player's record in a ranking. */
export interface RankRecord {
  rank: number;
  playerId: { toString(): string };
  playerName: string;
}

/** The ranking. Its award table names places as text. */
export interface RankingRow<Reply extends ReplyMessage = ReplyMessage> {
  ask: RequestClass<C_KAIFU_CBG_RANK>;
  reply: ReplyClass<Reply>;
  /** Each record with what is ranked. */
  read(reply: Reply): readonly (readonly [RankRecord, number])[];
  /** The name of the award table. */
  table: string;
  form: 'plain' | 'short' | 'duration';
  unit?: Word;
  /** Behind odd places. */
  stripe?: string;
  /** After a duration under a minute. */
  seconds: Word;
}

/** What is laid out differently in the tier rows. */
export interface TierLook {
  frame: Point & { width: number };
  mark: Point;
  caption: { x: number; y?: number; width?: number; size: number; verticalCenter?: number };
  strip: Point & { width: number };
  count: Point & { width: number };
  seal: Point & { source: string };
  button: Point;
  title?: Word;
}

/** How a total and its targets are written. */
export type TierForm = 'plain' | 'short' | 'hours';

/** The tiers that a running total reaches. */
export interface TiersRow<Info extends ReplyMessage = ReplyMessage> {
  info: ReplyClass<Info>;
  read(info: Info): { total: number; claimed: readonly { value: number }[] };
  claim: RequestClass<C_KAIFU_CBG_EXCHANGE_ID>;
  reply: ReplyClass<M_KAIFU_CBG_EXCHANGE_ID>;
  /** The name of the tiers' table. */
  table: string;
  form: TierForm;
  /** Before the target, and the target itself. */
  texts: readonly [Word, Word];
  /** Leads into the mode that earns the score. */
  go(): void;
  look: TierLook;
}

/** The gifts that are sold while the activity runs. */
export interface GiftsRow {
  info: ReplyClass<M_KAIFU_CBG_GIFT_INFO>;
  claim: RequestClass<C_KAIFU_CBG_GIFT_GAIN>;
  reply: ReplyClass<M_KAIFU_CBG_GIFT_GAIN>;
  subType: GiftSubType;
  /** Before the price. */
  price: Word;
  /** Says below the button that one can be bought. */
  hasLimit?: boolean;
}

interface Source<T> {
  getInstance(): T;
}

/** The row of a copy's controllers and views. */
export interface RankedCopy extends RankedRow {
  Manager: Source<RankedActBaseManager>;
  Rank: Source<RankedRankBaseManager>;
}

export interface TiersCopy extends RankedCopy {
  tiers: TiersRow;
  Tiers: Source<RankedTierBaseManager>;
}

export interface GiftsCopy extends RankedCopy {
  gifts: GiftsRow;
  Gifts: Source<RankedGiftBaseManager>;
}

/** The row of a copy's first controller, which starts the others and opens the window. */
export interface RankedTopCopy extends RankedCopy {
  controllers: readonly Source<Controller>[];
  tiers?: TiersRow;
  Tiers?: Source<RankedTierBaseManager>;
  pages: Readonly<Partial<Record<number, new () => Box>>>;
  /** Readers of the tables that one family alone has, by their names. */
  tables?: Readonly<Record<string, (table: unknown) => void>>;
}
