/*
 * Turns tables of labelled functions into rows of buttons, each of which opens one window,
 * message, tip or menu. addRow makes a button for each entry and calls the entry's function on a
 * tap, together with the button's place on the stage; only openers that put something beside the
 * button use it. Answers and choices come back as short messages, so the callbacks can be seen to
 * work. The last row also holds a DownMenu that is used in place.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { type Rect, Row } from '#engine';
import { PropsVo } from '#items/PropsVo';
import { Alert } from '../base/Alert';
import { AlignType } from '../base/AlignType';
import { BuyByMoneyTipPanel } from '../base/BuyByMoneyTipPanel';
import { HelpTipView } from '../base/HelpTipView';
import { Message } from '../base/Message';
import { PopTabView } from '../base/PopTabView';
import { RequestTipBaseView } from '../base/RequestTipBaseView';
import { DownMenu } from '../menu/DownMenu';
import { ZorDownMenu } from '../menu/ZorDownMenu';
import { ZorDownMenuConst } from '../menu/ZorDownMenuConst';
import { ZorPopMenuType } from '../menu/ZorPopMenuType';
import { languageTexts } from '../util/languageTexts';
import { SimpleButton } from '../widgets/SimpleButton';
import { addCaption } from './addCaption';
import { SampleCard, SampleDialog, SampleFullPanel, SampleHub, SampleSuccess } from './SampleWindows';
import { SAMPLE } from './samples';

const word = languageTexts({ cancel: 104 });

/**
 * Five rows start at y 10 to 474. The last buttons begin 30 lower and are 61 high, so they end at
 * 565, still inside the page's 600.
 */
const ROW_PITCH = 116;
const SAMPLE_ITEM = 130002;
const GOLD = 1;
const SAMPLE_PLAYER = '1';

/** Buttons by their labels; each is told where it lies on the stage. */
type Openers = Record<string, (button: Rect) => void>;

/**
 * Spread into each question that can be refused. Being a function, it looks up the cancel word
 * when the question opens and not when the module loads.
 */
const answers = () => ({
  noLabel: word('cancel'),
  onOk: () => Message.show(SAMPLE.accepted, Message.COLOR_GREEN),
  onNo: () => Message.show(SAMPLE.refused),
});

const PANELS: Openers = {
  [SAMPLE.fullScreen]: () => singleton(SampleFullPanel).open(),
  [SAMPLE.dialog]: () => {
    // Both dialog buttons share one SampleDialog, so each sets its own kind of title before
    // opening; otherwise the title of the last opening could remain.
    singleton(SampleDialog).setImgTitle('alert');
    singleton(SampleDialog).open();
  },
  [SAMPLE.textTitle]: () => {
    singleton(SampleDialog).setTitle(SAMPLE.textTitle, true);
    singleton(SampleDialog).open();
  },
  [SAMPLE.tabbed]: () => singleton(SampleHub).showPanel(),
  [SAMPLE.success]: () => singleton(SampleSuccess).open(),
};

const ALERTS: Openers = {
  [SAMPLE.notice]: () => Alert.show(SAMPLE.noticeText),
  [SAMPLE.question]: () => Alert.ask({ text: SAMPLE.questionText, ...answers() }),
  [SAMPLE.withCheck]: () => {
    const onCheck = () => Message.show(SAMPLE.ticked);
    Alert.ask({ text: SAMPLE.questionText, ...answers(), checkLabel: SAMPLE.checkLabel, onCheck });
  },
  [SAMPLE.countdown]: () => Alert.ask({ text: SAMPLE.questionText, ...answers() }).setOkTime(5),
  [SAMPLE.queue]: () => {
    // All three are requested in one go, without waiting for an answer, so the second and third
    // arrive while the first is still pending.
    for (const number of [1, 2, 3]) Alert.show(SAMPLE.numbered(number));
  },
  [SAMPLE.shortfall]: () =>
    BuyByMoneyTipPanel.getInstance().offer({
      payType: GOLD,
      price: 60,
      materialTid: SAMPLE_ITEM,
      count: 3,
      ...answers(),
    }),
};

const MESSAGES: Openers = {
  [SAMPLE.message]: () => Message.show(SAMPLE.noticeText),
  [SAMPLE.burst]: () => {
    for (const number of [1, 2, 3]) Message.show(SAMPLE.numbered(number));
  },
  [SAMPLE.received]: () => Message.showGetPropByPropVo(Object.assign(new PropsVo(), { tid: SAMPLE_ITEM, count: 5 })),
};

const TIPS: Openers = {
  // Takes the right edge and the middle of the height, so the bubble points at the button from
  // beside it.
  [SAMPLE.bubble]: ({ right, center }) =>
    RequestTipBaseView.setContent(SAMPLE.bubbleText, right, center.y, 340, AlignType.Left),
  [SAMPLE.card]: () => singleton(SampleCard).setTip(SAMPLE.cardText),
  [SAMPLE.help]: () => HelpTipView.show(SAMPLE.helpText),
};

const MENUS: Openers = {
  [SAMPLE.popMenu]: () => {
    const { CHECK_OTHER, PRIVATE_CHAT, ADD_FRIEND, ADD_BLACK } = ZorPopMenuType;
    const list = [CHECK_OTHER, PRIVATE_CHAT, ADD_FRIEND, ADD_BLACK];
    // Nothing is opened directly here. The menu appears only if its controller has been
    // initialised and listens for this event.
    GameDispatcher.getInstance().emit(EventName.OPEN_POP_MENU, { list, data: SAMPLE_PLAYER });
  },
  // Hangs the menu at the button's top right corner.
  [SAMPLE.downMenu]: ({ right, y }) =>
    ZorDownMenu.setData(ZorDownMenuConst.COMMON_TYPE_LIST, { playerId: SAMPLE_PLAYER }, right, y),
};

/** The gallery's page of buttons that open every kind of panel, alert, message, tip and menu. */
export class WindowsPage extends PopTabView {
  protected override configUI(): void {
    this.addRow(0, 'PopPanel, PopTabPanel, SucBasePanel', PANELS);
    this.addRow(1, 'Alert, BuyByMoneyTipPanel', ALERTS);
    this.addRow(2, 'Message', MESSAGES);
    this.addRow(3, 'RequestTipBaseView, BaseTips, HelpTipView', TIPS);
    // addRow returns its row so that the selector can follow the buttons; it is a widget in its
    // own right and not an opener.
    const menu = this.addRow(4, 'ZorPopMenu, ZorDownMenu, DownMenu', MENUS).add(new DownMenu(210));
    menu.setMenuList(SAMPLE.filters);
    // The index is read when the event arrives, and DownMenu stores the new index before it emits.
    // Choosing the third entry thus gives index 2 and its label, not the previous one.
    const onChosen = () => Message.show(SAMPLE.chosen(SAMPLE.filters[menu.index]));
    menu.addEventListener(DownMenu.EVENT_MENU_TAP, onChosen, this);
  }

  private addRow(index: number, caption: string, openers: Openers): Row {
    const y = 10 + index * ROW_PITCH;
    addCaption(this, caption, 20, y);
    const row = this.add(new Row({ gap: 14, align: 'center' }), { x: 20, y: y + 30 });
    // Entries come in the order they were written, as the labels are not integer keys. Two equal
    // labels in one table would leave a single button, with the later function.
    for (const [label, open] of Object.entries(openers)) {
      const button = row.add(new SimpleButton('btnSkin_json.btn_2_png', label));
      button.set({ scale9Grid: [40, 20, 50, 20], width: 164, height: 61 });
      // The place is measured at the tap and not here, where the row is still being filled and its
      // buttons may yet move.
      this.onTap(button, () => open(button.getStageRect()));
    }
    return row;
  }
}
