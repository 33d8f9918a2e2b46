/*
 * Describes the dice board to the app as one feature object, with its controller, config table,
 * link, texts and screens. Opening the board or the pass panel only emits an event on the shared
 * dispatcher, whereas the award panel and the log box are reached directly as singletons.
 */
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { LayerManager } from '#core/app/LayerManager';
import { singleton } from '#core/lib/singleton';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { DiceAwardPanel } from './awards/DiceAwardPanel';
import { DiceController } from './DiceController';
import { DiceManager } from './DiceManager';
import { diceTexts } from './diceTexts';
import { DiceLogView } from './log/DiceLogView';

/**
 * Shared by the link and the `diceBoard` screen, so both ways in send the same event.
 */
const openBoard = () => GameDispatcher.getInstance().emit(EventName.OPEN_DICE_PANEL);

/** The dice board, on which the activity of that name earns its score. */
export const diceBoard: Feature = {
  controllers: [DiceController],
  tables: { dice_board: (table) => DiceManager.getInstance().parseConfigData(table) },
  links: { [OpenLinkUtil.CODE_DICE]: openBoard },
  texts: diceTexts,
  screens: {
    diceBoard: openBoard,
    diceAwards: () => singleton(DiceAwardPanel).open(),
    dicePassed: () => GameDispatcher.getInstance().emit(EventName.OPEN_DICE_PASS_PANEL),
    diceLogBox: {
      open: () => LayerManager.popLayer.add(singleton(DiceLogView), { x: 500, y: 500 }),
      leave: () => singleton(DiceLogView).removeFromParent(),
    },
  },
};
