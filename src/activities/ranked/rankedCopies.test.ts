/*
 * Checks that the copies of the ranked activities, which share base classes, are each wired to
 * their own messages and texts. One list states the expected numbers of each copy; the first test
 * feeds in messages and compares snapshots of all copies before and after, then looks at the
 * requests that go out. The second opens each panel with texts replaced by their ids, and the
 * third covers how amounts and durations are written. Managers are single instances that keep
 * their state from one step to the next, so the order of the steps matters.
 */
import { expect, test, vi } from 'vitest';
import { FeatureRegistry } from '#core/app/FeatureRegistry';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { SocketProxy } from '#core/net/SocketProxy';
import { repliesByMsg } from '#protocol/registry';
import { loadSampleContent } from '#testing/content';
import { enterHud } from '#testing/hud';
import { textsOf } from '#testing/watch';
import { Alert } from '#ui/base/Alert';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import * as ashram from './ashram/AshramActManager';
import * as dice from './dice/DiceActManager';
import { DnfActExchangeManager, DnfActGiftManager, DnfActManager, DnfActRankManager } from './dnf/DnfActManager';
import * as dupGeneral from './dupGeneral/DupGeneralActManager';
import { DupGeneralActExchangeBaseManager } from './dupGeneral/exchange/DupGeneralActExchangeBaseManager';
import * as expedition from './expedition/ExpeditionActManager';
import { RankedGiftBaseManager } from './gift/RankedGiftBaseManager';
import * as hall from './hall/HallActManager';
import { MazeBaseManager } from './hall/maze/MazeBaseManager';
import type { RankedActBaseManager } from './RankedActBaseManager';
import { RankedActConst } from './RankedActConst';
import { RankedActPanel } from './RankedActPanel';
import { RankedRankBaseManager } from './rank/RankedRankBaseManager';
import { RankedTierBaseManager } from './tiers/RankedTierBaseManager';
import { TIER_AMOUNTS } from './tiers/tierAmounts';
import * as travel from './travel/TravelActManager';

/**
 * Fits a class with a static getInstance. T is a shared base type, so the tests can treat the
 * copies alike.
 */
interface Source<T> {
  getInstance(): T;
}

/** A copy's managers, the numbers of its messages, and the ids of its texts. */
interface Copy {
  /** Its screen. */
  open: string;
  /**
   * The class and not its instance, so that getInstance is first called inside a test and not
   * while the list is built.
   */
  Manager: Source<RankedActBaseManager>;
  /**
   * A message that is received as it stands, unlike rank below, which is a request.
   */
  end: number;
  Rank: Source<RankedRankBaseManager>;
  /**
   * The request; its reply has the next number. For dnfAct 24241 is sent and 24242 comes back.
   */
  rank: number;
  Tiers?: Source<RankedTierBaseManager>;
  /** The info message and the claim. */
  tiers?: [info: number, claim: number];
  Gifts?: Source<RankedGiftBaseManager>;
  /**
   * As with tiers, the first is received and the second sent, with the reply one above: 24247 is
   * answered by 24248 for dnfAct.
   */
  gifts?: [info: number, claim: number];
  Exchange?: Source<DupGeneralActExchangeBaseManager>;
  /**
   * The counts are received, the ask is sent. Its reply, one above the ask, is checked through an
   * event and not through the snapshot.
   */
  exchange?: [counts: number, ask: number];
  Maze?: Source<MazeBaseManager>;
  /**
   * The floor is received; open and use are requests, each with its reply one above. For hallAct
   * these are 24155 and 24157.
   */
  maze?: [floor: number, open: number, use: number];
  /** Of the tabs, the end, and the seconds. */
  texts: [tabs: number[], end: number, seconds: number];
  /** Before a tier's target, and the target. */
  tier?: [number, number];
  /**
   * Before a gift's price. Needed wherever gifts is given, as the second test looks for it on the
   * gift page.
   */
  price?: number;
  /**
   * Whether a gift shows how many purchases are left. Left out means that the line must not
   * appear.
   */
  hasLimit?: boolean;
  /** After the count in the ranking. */
  unit?: number;
}

/**
 * In the order of the tabs on screen, which is not the order of the ids: 101072 comes before
 * 101071.
 */
const DICE_TABS = [101069, 101070, 101072, 101071];
const ASHRAM_TABS = [101107, 101108, 101109];
const TRAVEL_TABS = [101087, 101088, 101089, 101090, 101091];
const DUP_GENERAL_TABS = [101100, 101101, 101102, 101103];
const HALL_TABS = [101134, 101135, 101136, 101137];
/**
 * Shared by dnfAct and the dice copies; the other families have their own pairs.
 */
const SCORE: [number, number] = [101073, 101074];

/**
 * The numbers are written out and not read from the managers' own settings, so a copy that is
 * wired to another's message or text makes a test fail. A new copy needs a row here, both to be
 * tested itself and to be watched while the others get their messages.
 */
const COPIES: readonly Copy[] = [
  {
    open: 'dnfAct',
    Manager: DnfActManager,
    end: 24240,
    Rank: DnfActRankManager,
    rank: 24241,
    Tiers: DnfActExchangeManager,
    tiers: [24243, 24244],
    Gifts: DnfActGiftManager,
    gifts: [24246, 24247],
    texts: [[101159, 101070, 101160, 101161], 101078, 416],
    tier: SCORE,
    price: 100005,
  },
  {
    open: 'ashramAct',
    Manager: ashram.AshramActManager,
    end: 24185,
    Rank: ashram.AshramActRankManager,
    rank: 24186,
    Tiers: ashram.AshramActExchangeManager,
    tiers: [24182, 24183],
    texts: [ASHRAM_TABS, 298, 100272],
    tier: [101146, 101082],
  },
  {
    open: 'ashramAct_2',
    Manager: ashram.AshramActManager_2,
    end: 24318,
    Rank: ashram.AshramActRankManager_2,
    rank: 24319,
    Tiers: ashram.AshramActExchangeManager_2,
    tiers: [24315, 24316],
    texts: [ASHRAM_TABS, 101078, 416],
    tier: [101111, 101112],
  },
  {
    open: 'ashramAct_3',
    Manager: ashram.AshramActManager_3,
    end: 24391,
    Rank: ashram.AshramActRankManager_3,
    rank: 24392,
    Tiers: ashram.AshramActExchangeManager_3,
    tiers: [24388, 24389],
    texts: [ASHRAM_TABS, 101078, 416],
    tier: [101111, 101112],
  },
  {
    open: 'expeditionAct',
    Manager: expedition.ExpeditionActManager,
    end: 24200,
    Rank: expedition.ExpeditionActRankManager,
    rank: 24198,
    Gifts: expedition.ExpeditionActGiftManager,
    gifts: [24216, 24217],
    texts: [[101154, 101155, 101156], 298, 416],
    price: 100554,
  },
  {
    open: 'diceAct',
    Manager: dice.DiceActManager,
    end: 24259,
    Rank: dice.DiceActRankManager,
    rank: 24260,
    Tiers: dice.DiceActExchangeManager,
    tiers: [24262, 24263],
    Gifts: dice.DiceActGiftManager,
    gifts: [24265, 24266],
    texts: [DICE_TABS, 101078, 416],
    tier: SCORE,
    price: 218,
  },
  {
    open: 'diceAct_2',
    Manager: dice.DiceActManager_2,
    end: 24493,
    Rank: dice.DiceActRankManager_2,
    rank: 24494,
    Tiers: dice.DiceActExchangeManager_2,
    tiers: [24496, 24497],
    Gifts: dice.DiceActGiftManager_2,
    gifts: [24499, 24500],
    texts: [DICE_TABS, 101078, 416],
    tier: SCORE,
    price: 101075,
    hasLimit: true,
  },
  {
    open: 'diceAct_3',
    Manager: dice.DiceActManager_3,
    end: 24548,
    Rank: dice.DiceActRankManager_3,
    rank: 24549,
    Tiers: dice.DiceActExchangeManager_3,
    tiers: [24551, 24552],
    Gifts: dice.DiceActGiftManager_3,
    gifts: [24554, 24555],
    texts: [DICE_TABS, 101078, 416],
    tier: SCORE,
    price: 101075,
    hasLimit: true,
  },
  {
    open: 'diceAct_4',
    Manager: dice.DiceActManager_4,
    end: 24604,
    Rank: dice.DiceActRankManager_4,
    rank: 24605,
    Tiers: dice.DiceActExchangeManager_4,
    tiers: [24607, 24608],
    Gifts: dice.DiceActGiftManager_4,
    gifts: [24610, 24611],
    texts: [DICE_TABS, 298, 100272],
    tier: SCORE,
    price: 100554,
    hasLimit: true,
  },
  {
    open: 'travelAct',
    Manager: travel.TravelActManager,
    end: 24150,
    Rank: travel.TravelRankManager,
    rank: 24136,
    Tiers: travel.TravelActExchangeManager,
    tiers: [24141, 24142],
    texts: [TRAVEL_TABS, 101078, 416],
    tier: [101081, 101112],
  },
  {
    open: 'travelAct_2',
    Manager: travel.TravelActManager_2,
    end: 24282,
    Rank: travel.TravelRankManager_2,
    rank: 24268,
    Tiers: travel.TravelActExchangeManager_2,
    tiers: [24273, 24274],
    texts: [TRAVEL_TABS, 101078, 416],
    tier: [101081, 101082],
  },
  {
    open: 'travelAct_3',
    Manager: travel.TravelActManager_3,
    end: 24442,
    Rank: travel.TravelRankManager_3,
    rank: 24428,
    Tiers: travel.TravelActExchangeManager_3,
    tiers: [24433, 24434],
    texts: [TRAVEL_TABS, 101078, 416],
    tier: [101081, 101082],
  },
  {
    open: 'travelAct_4',
    Manager: travel.TravelActManager_4,
    end: 24515,
    Rank: travel.TravelRankManager_4,
    rank: 24501,
    Tiers: travel.TravelActExchangeManager_4,
    tiers: [24506, 24507],
    texts: [TRAVEL_TABS, 101078, 416],
    tier: [101081, 101112],
  },
  {
    open: 'travelAct_5',
    Manager: travel.TravelActManager_5,
    end: 24571,
    Rank: travel.TravelRankManager_5,
    rank: 24557,
    Tiers: travel.TravelActExchangeManager_5,
    tiers: [24562, 24563],
    texts: [TRAVEL_TABS, 101078, 416],
    tier: [101081, 101112],
  },
  {
    open: 'travelAct_6',
    Manager: travel.TravelActManager_6,
    end: 24627,
    Rank: travel.TravelRankManager_6,
    rank: 24613,
    Tiers: travel.TravelActExchangeManager_6,
    tiers: [24618, 24619],
    texts: [TRAVEL_TABS, 298, 100272],
    tier: [101081, 101082],
  },
  {
    open: 'dupGeneralAct',
    Manager: dupGeneral.DupGeneralActManager,
    end: 24227,
    Rank: dupGeneral.DupGeneralActRankManager,
    rank: 24219,
    Exchange: dupGeneral.DupGeneralActExchangeManager,
    exchange: [24221, 24222],
    Gifts: dupGeneral.DupGeneralActGiftManager,
    gifts: [24224, 24225],
    texts: [DUP_GENERAL_TABS, 298, 100272],
    price: 100554,
    unit: 1148,
  },
  {
    open: 'dupGeneralAct_2',
    Manager: dupGeneral.DupGeneralActManager_2,
    end: 24291,
    Rank: dupGeneral.DupGeneralActRankManager_2,
    rank: 24292,
    Exchange: dupGeneral.DupGeneralActExchangeManager_2,
    exchange: [24294, 24295],
    Gifts: dupGeneral.DupGeneralActGiftManager_2,
    gifts: [24297, 24298],
    texts: [DUP_GENERAL_TABS, 101078, 416],
    price: 218,
    unit: 100597,
  },
  {
    open: 'dupGeneralAct_3',
    Manager: dupGeneral.DupGeneralActManager_3,
    end: 24404,
    Rank: dupGeneral.DupGeneralActRankManager_3,
    rank: 24405,
    Exchange: dupGeneral.DupGeneralActExchangeManager_3,
    exchange: [24407, 24408],
    Gifts: dupGeneral.DupGeneralActGiftManager_3,
    gifts: [24410, 24411],
    texts: [DUP_GENERAL_TABS, 101078, 416],
    price: 218,
    hasLimit: true,
    unit: 1148,
  },
  {
    open: 'dupGeneralAct_4',
    Manager: dupGeneral.DupGeneralActManager_4,
    end: 24451,
    Rank: dupGeneral.DupGeneralActRankManager_4,
    rank: 24452,
    Exchange: dupGeneral.DupGeneralActExchangeManager_4,
    exchange: [24454, 24455],
    Gifts: dupGeneral.DupGeneralActGiftManager_4,
    gifts: [24457, 24458],
    texts: [DUP_GENERAL_TABS, 101078, 416],
    price: 218,
    hasLimit: true,
    unit: 1148,
  },
  {
    open: 'dupGeneralAct_5',
    Manager: dupGeneral.DupGeneralActManager_5,
    end: 24524,
    Rank: dupGeneral.DupGeneralActRankManager_5,
    rank: 24525,
    Exchange: dupGeneral.DupGeneralActExchangeManager_5,
    exchange: [24527, 24528],
    Gifts: dupGeneral.DupGeneralActGiftManager_5,
    gifts: [24530, 24531],
    texts: [DUP_GENERAL_TABS, 101078, 416],
    price: 218,
    hasLimit: true,
    unit: 100462,
  },
  {
    open: 'dupGeneralAct_6',
    Manager: dupGeneral.DupGeneralActManager_6,
    end: 24580,
    Rank: dupGeneral.DupGeneralActRankManager_6,
    rank: 24581,
    Exchange: dupGeneral.DupGeneralActExchangeManager_6,
    exchange: [24583, 24584],
    Gifts: dupGeneral.DupGeneralActGiftManager_6,
    gifts: [24586, 24587],
    texts: [DUP_GENERAL_TABS, 298, 100272],
    price: 100554,
    hasLimit: true,
    unit: 1148,
  },
  {
    open: 'dupGeneralAct_7',
    Manager: dupGeneral.DupGeneralActManager_7,
    end: 24636,
    Rank: dupGeneral.DupGeneralActRankManager_7,
    rank: 24637,
    Exchange: dupGeneral.DupGeneralActExchangeManager_7,
    exchange: [24639, 24640],
    Gifts: dupGeneral.DupGeneralActGiftManager_7,
    gifts: [24642, 24643],
    texts: [DUP_GENERAL_TABS, 298, 100272],
    price: 100554,
    hasLimit: true,
    unit: 1148,
  },
  {
    open: 'hallAct',
    Manager: hall.HallActManager,
    end: 24167,
    Rank: hall.HallRankManager,
    rank: 24170,
    Maze: hall.MazeManager,
    maze: [24152, 24154, 24156],
    Tiers: hall.HallActExchangeManager,
    tiers: [24164, 24165],
    texts: [HALL_TABS, 101078, 416],
    tier: [101138, 101139],
  },
  {
    open: 'hallAct_2',
    Manager: hall.HallActManager_2,
    end: 24374,
    Rank: hall.HallRankManager_2,
    rank: 24377,
    Maze: hall.MazeManager_2,
    maze: [24358, 24360, 24362],
    Tiers: hall.HallActExchangeManager_2,
    tiers: [24371, 24372],
    texts: [HALL_TABS, 101078, 416],
    tier: [101138, 101139],
  },
];

/**
 * Builds the reply from the message registered under the number and hands it to the socket as if
 * it had arrived. For an unregistered number the message is undefined.
 */
const receive = (number: number, fields: object) =>
  SocketProxy.getInstance().receiveMsg(number, repliesByMsg.get(number)?.of(fields));
/**
 * A function, so the clock is read at the time of the call, after the game has been entered.
 */
const inAnHour = () => GameManager.getInstance().clientTime + 3600;

/**
 * A snapshot as a string, so later changes to the managers can't alter it and two can be compared
 * with !==. Parts that a copy lacks become null in the JSON, or an empty list for the maze tiles,
 * and so stay equal. The ids asked for here must match those pushed in the test: the exchange
 * count is that of id 9.
 */
const stateOf = ({ Manager, Rank, Tiers, Gifts, Exchange, Maze }: Copy) =>
  JSON.stringify([
    Manager.getInstance().endTime,
    Rank.getInstance().endTime,
    Rank.getInstance().getRankList(),
    Tiers?.getInstance().total,
    Tiers?.getInstance().exchangeList.map(({ isClaimed }) => isClaimed),
    Gifts?.getInstance().getGiftList(),
    Exchange?.getInstance().getExchangeCount(9),
    Maze?.getInstance().currLevel,
    [...(Maze?.getInstance().getMazeBoard().values() ?? [])].map(({ state }) => state),
    Object.values(RankedActConst).map((page) => Manager.getInstance().getFlagValue(page)),
  ]);

// A message must change the snapshot of its own copy and of no other, so two copies that listen to
// the same number are caught as well as one that listens to none.
test('each copy hears its own messages and sends its own', async () => {
  await enterHud();
  // Requests are recorded and not sent; true tells the caller that the send worked.
  const sent = vi.spyOn(SocketProxy.getInstance(), 'send').mockReturnValue(true);
  /** The number of the reply to a request, which comes right after it. */
  const replyTo = (request: number | undefined) => request && request + 1;
  for (const copy of COPIES) {
    const { end, rank, tiers, gifts, exchange, maze, Tiers, Gifts, Rank, Exchange, Maze } = copy;
    // Told in this order on purpose: the infos come before the replies to claims, which build on
    // them. Each push has to change something that stateOf reads, or the check below finds no
    // changed copy. The total is given under three field names, so that one row serves tiers
    // counted in points, seconds or goes. Tier 4 must be in the loaded table, as markClaimed
    // ignores an id that it doesn't know.
    const pushes: [number | undefined, object][] = [
      [end, { endTime: inAnHour() }],
      [replyTo(rank), { rankList: [{ rank: 1 }] }],
      [tiers?.[0], { totalScore: 77, totalTrainTime: 77, totalJoinTime: 77 }],
      [gifts?.[0], { infoList: [{ id: 9, state: 1 }] }],
      [exchange?.[0], { exchangeList: [{ id: 9, times: 1 }] }],
      [maze?.[0], { floor: 7 }],
      [replyTo(tiers?.[1]), { id: 4 }],
      [replyTo(gifts?.[1]), { id: 9 }],
      [replyTo(maze?.[1]), { pos: 0 }],
      [replyTo(maze?.[2]), { pos: 0 }],
    ];
    for (const [number, fields] of pushes) {
      // Parts that the copy lacks have no number and are passed over.
      if (!number) continue;
      // Taken anew for each push, since the changes add up. The index ties a snapshot to its row
      // in COPIES.
      const before = COPIES.map(stateOf);
      receive(number, fields);
      // The number stands on both sides only so that a failure shows which message went wrong.
      expect([number, COPIES.filter((it, index) => stateOf(it) !== before[index])]).toEqual([number, [copy]]);
    }
    const exchanged = vi.fn();
    // The reply to an exchange is observed by its event. The spy is made for copies without an
    // exchange too, and must then stay uncalled.
    Exchange?.getInstance().addEventListener(DupGeneralActExchangeBaseManager.UPDATE_REC_RESULT, exchanged);
    if (exchange) receive(exchange[1] + 1, { id: 1 });
    // True becomes 1 and false 0: one call for a copy with an exchange, none for the others.
    expect(exchanged).toHaveBeenCalledTimes(Number(exchange !== undefined));
    // Forgets the requests made so far but keeps the return value, so that just those of the lines
    // below are counted.
    sent.mockClear();
    // The pages' requests are emitted on the managers, and the controllers turn them into
    // messages. The order here must be that of the expected list below. The id needn't be a tier
    // that can be claimed, since the controller passes it on unchecked.
    Tiers?.getInstance().emit(RankedTierBaseManager.REQ_AWARD, { id: 9 });
    Gifts?.getInstance().emit(RankedGiftBaseManager.REQ_REC_GIFT, { id: 9 });
    Exchange?.getInstance().emit(DupGeneralActExchangeBaseManager.REQ_EXCHANGE, { id: 9, times: 2 });
    Maze?.getInstance().emit(MazeBaseManager.OPEN_MAZE_TILE, 9);
    Maze?.getInstance().emit(MazeBaseManager.IN_MAZE_TILE, 9);
    Rank.getInstance().emit(RankedRankBaseManager.REQ_PANEL_DATA);
    const requests = sent.mock.calls.map(([request]) => request.CMD);
    // For dnfAct this leaves 24244, 24247, 24241; for hallAct 24165, 24154, 24156, 24170. The
    // lists are compared whole, so a request too many fails as well as a missing one.
    const expected = [tiers?.[1], gifts?.[1], exchange?.[1], maze?.[1], maze?.[2], rank];
    expect(requests).toEqual(expected.filter((number) => number !== undefined));
  }
});

// Goes through the pages of each copy's panel and looks for the ids of the texts, then stages the
// end of the activity.
test('each copy has its own words', async () => {
  await enterHud();
  // A text becomes its id, whatever values are to be filled in. The space at the end keeps the id
  // apart from a number that follows, as in "#218 30".
  vi.spyOn(LanguageUtil, 'getLanguage').mockImplementation((id) => `#${id} `);
  for (const { open, Manager, Rank, Tiers, end, gifts, texts, tier, price, hasLimit, unit, rank } of COPIES) {
    // Gives the activity an end that lies ahead, so that it is running while its panel is looked
    // at.
    receive(end, { endTime: inAnHour() });
    const screen = FeatureRegistry.getInstance().screen(open);
    // The registry's type allows for screens that are not functions. If nothing is opened here,
    // the check of the panel below fails the test.
    if (typeof screen === 'function') screen();
    const [panel] = PopPanelManager.getInstance().openPanels;
    // Fails with the name of the screen, and narrows the type for the lines below.
    if (!(panel instanceof RankedActPanel)) return expect.unreachable(open);
    const [tabs, endText, seconds] = texts;
    expect(panel.gTabBtns.getTabBtns().map(({ label }) => label)).toEqual(tabs.map((id) => `#${id} `));
    // Less than a minute, so the text for seconds is the one that shows.
    expect(Rank.getInstance().getFormatTime(59)).toBe(`59#${seconds} `);
    if (tier) {
      // Replaces the whole table by one tier with id 1 and no awards, before the page is shown.
      // The target itself doesn't appear in the expected text, because the replaced getLanguage
      // drops the values.
      Tiers?.getInstance().parseConfigData({ 1: { target: 999_999, awards: [] } });
      panel.setPage(RankedActConst.PAGE_EXCHANGE);
      expect(textsOf(panel)).toContain(`#${tier[0]} #${tier[1]} `);
    }
    if (gifts) {
      receive(gifts[0], { infoList: [{ id: 1, price: 30 }] });
      panel.setPage(RankedActConst.PAGE_GIFT);
      // The copy's price text followed by the 30 from the message: "#100005 30" for dnfAct.
      expect(textsOf(panel)).toContain(`#${price} 30`);
      // Checked both ways: a copy without hasLimit must not show the purchases left.
      expect(textsOf(panel).includes('#101147 1/1')).toBe(hasLimit ?? false);
    }
    if (unit) {
      // The reply to the ranking request. The 12000 is expected in full, not shortened to 万 as the
      // amounts of tiers are.
      receive(rank + 1, { rankList: [{ rank: 1, times: 12_000 }] });
      panel.setPage(RankedActConst.PAGE_RANK);
      expect(textsOf(panel)).toContain(`12000#${unit} `);
    }
    // Stages the end: the time is set to the past directly, and the change of day makes the game
    // look at it again. The alert must then carry this copy's text.
    Manager.getInstance().endTime = 0;
    GameDispatcher.getInstance().emit(GameManager.CROSS_NEXT_DAY);
    expect(textsOf(Alert.getInstance())).toContain(`#${endText} `);
    // Both are closed before the next copy's turn, which takes the first open panel as its own and
    // expects its own alert.
    Alert.close();
    panel.close();
  }
});

// Expects the real words of the loaded content, so getLanguage must work as usual here and not
// give ids as in the test above.
test('amounts are cut, and a duration drops what it has none of', async () => {
  await loadSampleContent();
  const { short, hours } = TIER_AMOUNTS;
  // The values lie on both sides of the steps at 10,000 and 100,000,000, where the unit changes.
  const shorts = [9999, 10_000, 123_999, 10_009_000, 12_345_000, 99_999_999, 100_000_000, 123_900_000, 199_999_999];
  // Digits are dropped, not rounded: 123,999 gives 12.3万, and 99,999,999 stays 9999万 instead of
  // becoming 1亿. Map also passes an index and calls the function without its object, so write must
  // depend on neither.
  expect(shorts.map(short.write).join(' ')).toBe('9999 1万 12.3万 1000万 1234万 9999万 1亿 1.23亿 1.99亿');
  // Cut to tenths of an hour, so 3599 seconds give 0.9. Rounded up, a tier of one hour would look
  // reached while canGet, which compares the seconds, still refuses it.
  expect([359, 3599, 3600, 5399, 5400].map(hours.have)).toEqual([0, 0.9, 1, 1.4, 1.5]);
  expect([3600, 5400, 36_000].map(hours.need)).toEqual([1, 1.5, 10]);
  // Hours and minutes leave smaller rests out: 119 gives 1分, 3661 loses its last second, and 7230
  // has no full minute and shows hours alone. Zero still gives 0秒, and a full day stays 24小時.
  const durations = [0, 59, 60, 119, 3600, 3661, 7230, 86_400].map((seconds) =>
    DnfActRankManager.getInstance().getFormatTime(seconds),
  );
  expect(durations.join(' ')).toBe('0秒 59秒 1分 1分 1小時 1小時1分 2小時 24小時');
});
