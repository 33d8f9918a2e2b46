/*
 * Draws the current choice of the rebirth window and starts the rebirth. It keeps no choice of its
 * own: update() reads the shown kind's manager, and a tap on a socket releases a general there.
 * The owner has to call update() after each change. A confirmed rebirth leaves as a bus event
 * without data, and the controllers read the generals from their managers.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { Box } from '#engine';
import { HeadMode, MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { Alert } from '#ui/base/Alert';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { RebirthNewManager } from './RebirthNewManager';
import { RebirthNewMasterItem } from './RebirthNewMasterItem';
import { RebirthPreview } from './RebirthPreview';
import { ownWord, word } from './rebirthTexts';
import { shownRebirth } from './shownRebirth';

/**
 * Index 1 lands at x 40 + 127 = 167, still at y 190, so the pair stands side by side.
 */
const PAIR_PLACES = { x: 40, y: 190, step: 127, perRow: 2, scale: 1 };
/**
 * Index 4 is the second place of the second row: x 18 + 1 × 96 = 114, y 140 + 1 × 96 = 236.
 */
const PURPLE_PLACES = { x: 18, y: 140, step: 96, perRow: 3, scale: 0.8 };

/** The right side of the rebirth window: the rule, the generals chosen, and the buttons. */
export class RebirthChoiceColumn extends BaseContainer {
  private ruleLabel: Label;
  private places: { socket: Box; head: MasterHeadGrid }[];
  private counter: RebirthNewMasterItem;
  private rebirthButton: SimpleButton;

  update(): void {
    const { chosenIds, needCount, isComplete } = shownRebirth();
    const isPurple = RebirthNewManager.getInstance().isShown;
    const { x, y, step, perRow, scale } = isPurple ? PURPLE_PLACES : PAIR_PLACES;
    this.ruleLabel.text = ownWord(isPurple ? 'purpleRule' : 'pairRule');
    for (const [index, { socket, head }] of this.places.entries()) {
      socket.set({ x: x + (index % perRow) * step, y: y + Math.floor(index / perRow) * step, scale });
      // For a pair, indexes 2 to 5 stay hidden.
      socket.visible = index < needCount;
      head.show(chosenIds[index] ?? 0, HeadMode.OWN_KIND, false);
    }
    this.counter.visible = isPurple;
    this.counter.update();
    // Gray is only a look: the tap handler must still check for completeness and tell how many are
    // needed.
    this.rebirthButton.gray = !isComplete;
  }

  protected override configUI(): void {
    this.add(new Image(UrlManager.getRebirthImageUrl('choiceBg')));
    this.ruleLabel = this.add(new Label(), { x: 22, y: 28, width: 276, size: 22, lineSpacing: 10, ...Label.OUTLINED });
    // Sockets are built once for the larger kind, six in all, and update() moves them for either
    // kind.
    this.places = Array.from({ length: RebirthNewManager.needCount }, (_, index) => {
      const socket = this.add(new Box());
      socket.add(new Image('itemSkin_json.item_box_1_png'));
      // The id is looked up at the tap, since the choice changes after building. An empty place
      // gives undefined, which matches no general, so nobody is released.
      this.onTap(socket, () => shownRebirth().release(shownRebirth().chosenIds[index]));
      return { socket, head: socket.add(new MasterHeadGrid()) };
    });
    this.counter = this.add(new RebirthNewMasterItem(), { x: 114, y: 360 });
    const previewButton = this.add(new SimpleButton('btnSkin_json.btn_2_png', ownWord('preview')), { x: 20, y: 506 });
    this.rebirthButton = this.add(new SimpleButton('btnSkin_json.btn_3_png', ownWord('rebirth')), { x: 168, y: 506 });
    this.onTap(previewButton, () => singleton(RebirthPreview).open());
    this.onTap(this.rebirthButton, this.askForRebirth);
  }

  private askForRebirth(): void {
    // The confirmation below tests this same manager, even if the other tab is shown by then.
    const rebirth = shownRebirth();
    if (!rebirth.isComplete) {
      Message.show(ownWord('chooseMore', rebirth.needCount));
      return;
    }
    Alert.ask({
      text: ownWord('ask', rebirth.needCount),
      noLabel: word('cancel'),
      onOk: () => {
        // Meanwhile the window may have closed, or a general become busy.
        if (rebirth.isComplete) GameDispatcher.getInstance().emit(EventName.SEND_MASTER_REBIRTH);
      },
    });
  }
}
