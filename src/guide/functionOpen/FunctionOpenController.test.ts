/*
 * Follows a newly opened function from the server's message to the icon that lands in the HUD.
 * Most cases run on sample content with a clock moved by hand: receive plays the server, tap plays
 * the player, and recorded events and the texts of the top layer tell what happened. The last case
 * enters a world instead, to see the list being asked for at start and again after the connection
 * is cut.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { CityMapManager } from '#city/cityMap/CityMapManager';
import { MainUIManager } from '#city/MainUIManager';
import { MAP_TYPE } from '#city/MapConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { LayerManager } from '#core/app/LayerManager';
import { UrlManager } from '#core/app/UrlManager';
import type { ReplyMessage } from '#core/codec/index';
import { SocketProxy } from '#core/net/SocketProxy';
import { RoleManager } from '#core/role/RoleManager';
import { Box, clock, resources } from '#engine';
import { M_ADD_FUNCTION_OPEN, M_FUNCTION_OPEN_LIST } from '#protocol';
import { enterWorld, loadSampleContent, until } from '#testing/game';
import { expectNoLeftovers } from '#testing/leftovers';
import { screenshot, tap } from '#testing/screen';
import { recordEvents, textsOf } from '#testing/watch';
import { SucBasePanel } from '#ui/base/SucBasePanel';
import { FunctionOpenConst } from '../FunctionOpenConst';
import { FunctionOpenManager } from '../FunctionOpenManager';
import { OrderOpenView } from '../shared/OrderOpenView';
import { StoryView } from '../story/StoryView';
import { FunctionOpenController } from './FunctionOpenController';
import { FunctionOpenView } from './FunctionOpenView';

const { FUNOPEN_SMELT, FUNOPEN_GUILD, FUNOPEN_MALL, FUNOPEN_VIP, FUNOPEN_WEEK_GIFT } = FunctionOpenConst;
const ANYWHERE = { x: 100, y: 100 };
const bus = () => GameDispatcher.getInstance();
const gate = () => FunctionOpenManager.getInstance();
const shown = () => textsOf(LayerManager.topPopLayer);
/**
 * Valid only during a flight: a landed icon has left the stage, so a case that needs its end
 * position must keep the sprite.
 */
const flying = () => LayerManager.topLayer.children[0];
const receive = (message: ReplyMessage) => SocketProxy.getInstance().receiveMsg(message.MSG, message);

describe('presenting', () => {
  let events: string[];
  const open = (functionId: number) => receive(M_ADD_FUNCTION_OPEN.of({ functionId }));
  const putIcon = (iconId: number) => {
    // With its corner at 1000, 600 and a side of 80, the icon has its centre at 1040, 640. That is
    // the landing point the cases below expect.
    const icon = LayerManager.mainUILayer.add(new Box(), { x: 1000, y: 600, width: 80, height: 80 });
    MainUIManager.getInstance().registerIcon(iconId, icon);
  };

  beforeEach(async () => {
    await loadSampleContent();
    FunctionOpenController.getInstance().init();
    // The empty list plays the server's first answer, so every function a case opens is news.
    // Recording starts after it, which keeps the events of the setup out of the counts.
    receive(M_FUNCTION_OPEN_LIST.of({}));
    clock.advance(0);
    events = recordEvents([
      EventName.FUNCTION_ADD,
      EventName.FUNCTION_OPEN_FLY_ICON,
      EventName.FUNCTION_ADD_ICON,
      EventName.FUNCTION_OPEN_FLY_ICON_COMPLETE,
    ]);
  });

  it('marks, announces, shows, flies and adds the icon, in this order and once', async () => {
    putIcon(ActivityIconConst.ICON_SMELT);
    // The note is written while FUNCTION_ADD is being told, so it proves that the function already
    // counts as open for whoever hears the event.
    bus().once(EventName.FUNCTION_ADD, () => events.push(`open: ${gate().isOpen(FUNOPEN_SMELT)}`));
    open(FUNOPEN_SMELT);
    // A repeated message must bring neither a second event nor a second display.
    open(FUNOPEN_SMELT);
    await resources.idle();
    clock.advance(500);
    await screenshot('function-open');
    expect(shown()).toEqual(['熔煉']);
    tap(ANYWHERE);
    // The second tap meets a view that is already leaving and must not start another flight.
    tap(ANYWHERE);
    const sprite = flying();
    clock.advance(480);
    // At 480 ms the icon is still in the air, so the HUD has not been told to add it.
    expect(events).toEqual(['FUNCTION_ADD', 'open: true', 'FUNCTION_OPEN_FLY_ICON']);
    clock.advance(3000);
    // The first three entries were checked above; the icon is added before the flight is reported
    // complete.
    expect(events.slice(3)).toEqual(['FUNCTION_ADD_ICON', 'FUNCTION_OPEN_FLY_ICON_COMPLETE']);
    expect([sprite.x, sprite.y, sprite.onStage, shown()]).toEqual([1040, 640, false, []]);
  });

  it('flies the icon of a building to the campaign button while the player is away from the city', () => {
    // Only the campaign button is registered, and the guild's icon lands on its centre, 1040, 640.
    putIcon(ActivityIconConst.ICON_CITY_MAP);
    MainUIManager.getInstance().curMapType = MAP_TYPE.CITY_MAP;
    open(FUNOPEN_GUILD);
    clock.advance(500);
    tap(ANYWHERE);
    const sprite = flying();
    clock.advance(600);
    expect([sprite.x, sprite.y]).toEqual([1040, 640]);
  });

  it('shows one at a time, also to a player who only waits, and leaves an activity to its feature', () => {
    for (const id of [FUNOPEN_VIP, FUNOPEN_WEEK_GIFT, FUNOPEN_MALL, FUNOPEN_GUILD]) open(id);
    // The mall is still waiting for its turn here. The request must not give it an icon of its own
    // on top of the one its display brings, hence three in the end.
    bus().emit(EventName.FUNCTION_ADD_ICON_REQUEST, FUNOPEN_MALL);
    const seen: string[] = [];
    for (let ms = 0; ms < 15_000; ms += 100) {
      // Only changes are kept. The empty text between two names shows that one display has gone
      // before the next comes up, and no tap is needed for that.
      if (seen.at(-1) !== shown().join()) seen.push(shown().join());
      clock.advance(100);
    }
    expect(seen).toEqual(['貴族', '', '商城', '', '軍團', '']);
    expect(events.filter((type) => type === 'FUNCTION_ADD_ICON')).toHaveLength(3);
  });

  // An announced end must be answered within 50 ms. A silent one has to be noticed by looking
  // again, so it gets 1100 ms.
  it.each([
    ['says so', () => bus().emit(EventName.FIGHT_RESULT_OVER), 50],
    ['goes without a word', () => {}, 1100],
  ])('waits for what holds the screen, until it %s', (_, announce, ms) => {
    let isHeld = true;
    gate().screenHolders.push(() => isHeld);
    open(FUNOPEN_WEEK_GIFT);
    // The week gift's feature asks for its icon itself. That request waits as well, and is served
    // once the screen is free.
    bus().emit(EventName.FUNCTION_ADD_ICON_REQUEST, FUNOPEN_WEEK_GIFT);
    open(FUNOPEN_MALL);
    clock.advance(5200);
    // Both functions are marked as open at once; just the display and the icon are held back,
    // however long 5200 ms may seem.
    expect([shown(), events]).toEqual([[], ['FUNCTION_ADD', 'FUNCTION_ADD']]);
    isHeld = false;
    announce();
    clock.advance(ms);
    expect([shown(), events[2]]).toEqual([['商城'], 'FUNCTION_ADD_ICON']);
  });

  // Here no holder is registered: the panel and the story must hold the screen by being up, and
  // free it by leaving the stage.
  it.each([
    ['an award panel', () => LayerManager.topPopLayer.add(new SucBasePanel('', true))],
    [
      'a story',
      () => {
        const view = LayerManager.storyLayer.add(new StoryView());
        view.showStory(2);
        return view;
      },
    ],
  ])('waits for %s', (_, show) => {
    const view = show();
    open(FUNOPEN_MALL);
    clock.advance(5000);
    expect(events).toEqual(['FUNCTION_ADD']);
    view.removeFromParent();
    clock.advance(1100);
    expect(shown()).toEqual(['商城']);
  });

  it("lands an order's icon on its point and then calls back", async () => {
    const owner = { landedWith: 0 };
    // Written as a function with its own this, since the case checks that the view calls back on
    // the owner, with 7 from the argument list.
    function land(this: typeof owner, value: number) {
      this.landedWith = value;
    }
    const source = UrlManager.getFunctionOpenIconUrl(FUNOPEN_MALL);
    const view = OrderOpenView.show(source, 1, { x: 1065, y: 12 }, land, [7], owner, '全軍出擊');
    await resources.idle();
    clock.advance(500);
    tap(ANYWHERE);
    const [icon] = LayerManager.topLayer.children[1].children;
    expect(owner.landedWith).toBe(0);
    clock.advance(600);
    // The origin of the icon itself, not that of the box around it, must end on the given point.
    expect([owner.landedWith, view.onStage, icon.localToStage(0, 0)]).toEqual([7, false, { x: 1065, y: 12 }]);
  });

  it('leaves nothing behind', async () => {
    const view = new FunctionOpenView();
    await expectNoLeftovers(() => {
      // Whichever function the configuration lists first will do, as none of its texts are read.
      view.show([...gate().openConfigData.values()][0]);
      return view;
    });
    await expectNoLeftovers(() => OrderOpenView.show('', 1, ANYWHERE));
  });
});

it('asks for the list at start and after a lost connection, and scans on a level of the opening tutorial', async () => {
  const events = recordEvents([EventName.FUNCTION_OPEN_INIT_COMPLETE, EventName.FUNCTION_ADD]);
  const player = await enterWorld('new~steps0-11');
  await until(() => gate().openListDataInitComplete);
  expect([FUNOPEN_MALL, FUNOPEN_SMELT, FUNOPEN_GUILD].map((id) => gate().isOpen(id))).toEqual([true, false, false]);
  // The city is set before the level, so it is in place when the new level sets off the scan.
  // Level 8 then opens smelting without a message from the server, while the guild stays closed.
  CityMapManager.getInstance().currCityId = 101;
  RoleManager.getInstance().roleInfo.playerLvl = 8;
  expect([FUNOPEN_SMELT, FUNOPEN_GUILD].map((id) => gate().isOpen(id))).toEqual([true, false]);

  // As if the news of it had been lost with the connection.
  Object.assign(gate().getFunctionOpenVo(FUNOPEN_WEEK_GIFT) ?? {}, { isOpened: false, openLv: 50 });
  // With openLv at 50 and the player at level 8, the scan cannot open the week gift. Only the list
  // asked for after the cut can bring it back.
  await player.control({ do: 'cut' });
  await until(() => gate().isOpen(FUNOPEN_WEEK_GIFT));
  // The second list does not report the start as complete again. The two additions are smelting,
  // by level, and the week gift, by the new list.
  expect(events).toEqual(['FUNCTION_OPEN_INIT_COMPLETE', 'FUNCTION_ADD', 'FUNCTION_ADD']);
});
