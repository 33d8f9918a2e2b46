/*
 * Builds the auto war's setup window and keeps it in step with AutoWarManager. Each choice is
 * written to the manager as the player makes it, and the controller reads it there once the fight
 * event is emitted. On opening, the panel shows what is already known and asks for fresh state;
 * each answer runs updateInfo. Redrawing goes down a chain, from guilds to cities to cost, so a
 * change at one level has to call the method of that level and not a later one.
 */
import { PrepFightAutoWarManager } from '#battle/prebattle/kinds/formations/PrepFightAutoWarManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { Box } from '#engine';
import { MoneyType, WarGeneralState } from '#protocol';
import { Alert } from '#ui/base/Alert';
import { HelpTipView } from '#ui/base/HelpTipView';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { CheckBox } from '#ui/widgets/CheckBox';
import { Label } from '#ui/widgets/Label';
import { MoneyLine } from '#ui/widgets/MoneyLine';
import { NumberStepper } from '#ui/widgets/NumberStepper';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { AutoWarManager } from '../AutoWarManager';
import { AutoWarArmyRow } from './AutoWarArmyRow';
import { AutoWarCityStrip } from './AutoWarCityStrip';
import { AutoWarGuildPanel } from './AutoWarGuildPanel';
import { autoWarWord, word } from './autoWarTexts';

const LEFT = 228;
/**
 * Each guild button is 157 wide, which leaves a gap of 3.
 */
const GUILD_STEP = 160;
/**
 * Has to agree with the limit in AutoWarGuildItem, since a guild beyond this number would get no
 * button here.
 */
const MOST_GUILDS = 3;
const MOST_ATTACKS = 50;
const DEFAULT_TIMES = 10;
const DOTS = 3;
/**
 * The position in this list is also the index in aideSetting, which is sent to the server as it
 * stands. Reordering the entries would change which setting each box controls.
 */
const OPTIONS = [
  { text: 'optionOne', x: LEFT, y: 300 },
  { text: 'optionTwo', x: LEFT + 380, y: 300 },
  { text: 'optionThree', x: LEFT, y: 344 },
] as const;

/** Sets the auto war up, starts it and stops it. */
export class AutoWarPanel extends PopPanel {
  /** Hidden until the server has first told its state. */
  private content: Box;
  private armies: AutoWarArmyRow;
  private standLegend: Box;
  private fightLegend: Box;
  private retreat: CheckBox;
  private options: CheckBox[];
  private stepper: NumberStepper;
  private cost: MoneyLine;
  private guilds: SimpleButton[];
  private chooseGuild: SimpleButton;
  private strip: AutoWarCityStrip;
  private fightButton: SimpleButton;
  private running: Label;
  private attacksLeft: Label;
  /**
   * How many dots the next step draws, from 0 to 2.
   */
  private pointCount: number;

  constructor() {
    super('');
    this.setSize(PopPanel.FULL_WIDTH, PopPanel.FULL_HEIGHT);
    this.setImgTitle('autoWar');
  }

  protected override configUI(): void {
    this.pointCount = 0;
    this.add(new Image('bgSkin_json.bg_panel_2_png', [30, 30, 10, 10]), { x: 180, y: 8, width: 920, height: 630 });
    this.content = this.add(new Box(), { visible: false });
    this.armies = this.content.add(new AutoWarArmyRow(), { x: LEFT, y: 26 });
    this.addSettings();
    this.addGuilds();
    this.strip = this.content.add(new AutoWarCityStrip(), { x: LEFT + 40, y: 396 });
    this.strip.addEventListener(AutoWarCityStrip.CHOICE_CHANGE, this.updateCostShow, this);
    this.addButtons();
  }

  protected override active(): void {
    // The listeners are set up before the request at the end of this method, so its answer finds
    // them in place.
    this.listen(AutoWarManager.getInstance(), AutoWarManager.EVENT_AUTO_WAR_INFO, () => {
      this.updateInfo();
      this.warnWithoutTarget();
    });
    this.listenBus(EventName.COUNTRY_WAR_AUTO_WAR_SAVE, this.updateFormationList);
    this.listenBus(EventName.COUNTRY_WAR_GUILD_SAVE, this.onGuildsChosen);
    this.listenBus(EventName.SHOW_AUTO_WAR_GUIDE, this.showHelp);
    // When opened again, the panel shows the last known state at once. The warning about missing
    // targets is left to the answer, or the player would see it twice.
    if (this.content.visible) this.updateInfo();
    GameDispatcher.getInstance().emit(EventName.COUNTRY_WAR_GUILD_INFO);
  }

  private addSettings(): void {
    const war = AutoWarManager.getInstance();
    this.retreat = this.content.add(new CheckBox(word('retreat')), { x: LEFT, y: 106 });
    this.retreat.addEventListener(CheckBox.CHANGE, () => (war.isRetreat = this.retreat.selected), this);
    const legend = (text: 'generalsStand' | 'generalsFight', dot: string, x: number) => {
      const entry = this.content.add(new Box(), { x, y: 116 });
      entry.add(new Image(`iconSkin_json.icon_${dot}_png`), { y: -3 });
      entry.add(new Label(word(text)), { x: 34, size: 20 });
      return entry;
    };
    this.standLegend = legend('generalsStand', 'yellow', LEFT + 360);
    this.fightLegend = legend('generalsFight', 'red', LEFT + 590);
    this.stepper = this.content.add(new NumberStepper(291), { x: LEFT, y: 162 });
    this.stepper.maximum = MOST_ATTACKS;
    this.stepper.showTenBtn();
    this.stepper.addEventListener(NumberStepper.CHANGE, this.onNumberChangeHandler, this);
    this.cost = this.content.add(new MoneyLine(), { x: LEFT + 400, y: 164 });
    this.options = OPTIONS.map(({ text, x, y }, index) => {
      const box = this.content.add(new CheckBox(word(text)), { x, y });
      // Changes the manager's array in place, storing 1 or 0 as the message needs.
      box.addEventListener(CheckBox.CHANGE, () => (war.aideSetting[index] = Number(box.selected)), this);
      return box;
    });
  }

  private addGuilds(): void {
    const button = (source: string, label: string, index: number) => {
      const place = { x: LEFT + GUILD_STEP * index, y: 220, width: 157, height: 67 };
      const added = this.content.add(new SimpleButton(source, label), place);
      // The buttons of chosen guilds open the same window as the one for choosing, so a guild is
      // swapped or removed there too.
      this.onTap(added, () => singleton(AutoWarGuildPanel).open());
      return added;
    };
    // All three are made once; updateGuildList then shows as many as there are chosen guilds.
    this.guilds = Array.from({ length: MOST_GUILDS }, (_, index) => {
      const guild = button('btnSkin_json.btn_10_png', '', index);
      guild.set({ scale9Grid: [16, 16, 205, 20], labelSize: 22 });
      return guild;
    });
    this.chooseGuild = button('btnSkin_json.btn_2_png', word('chooseGuild'), 0);
  }

  private addButtons(): void {
    const button = (name: string, x: number, y: number, handler: () => void) => {
      const added = this.content.add(new SimpleButton(`autoWarSkin_json.autoWar_${name}_png`), { x, y });
      this.onTap(added, handler);
      return added;
    };
    const line = { x: 924, width: 160, size: 20, textAlign: 'center' } as const;
    button('default', LEFT + 270, 558, this.onSetDefaultHandler);
    button('all', 940, 396, () => this.strip.chooseAll());
    this.running = this.content.add(new Label(), { ...line, y: 470, textColor: ColorUtil.GREEN_NUM });
    this.fightButton = button('3', 940, 496, this.onFightHandler);
    this.attacksLeft = this.content.add(new Label(), { ...line, y: 570, textColor: ColorUtil.RED_NUM });
    // Added to the panel itself and not to content, so help is there even before the server has
    // answered.
    this.onTap(this.add(new SimpleButton('btnSkin_json.btn_18_png'), { x: 118, y: 18 }), this.showHelp);
  }

  private updateInfo(): void {
    const { aideSetting, times, isFighting, isRetreat, leftTimes } = AutoWarManager.getInstance();
    this.content.visible = true;
    for (const [index, box] of this.options.entries()) box.onlySelected = aideSetting[index] === 1;
    this.updateFormationList();
    this.updateGuildList();
    // A stored count of 0 is shown as 10.
    this.stepper.onlySetText = times > 0 ? times : DEFAULT_TIMES;
    this.fightButton.source = `autoWarSkin_json.autoWar_${isFighting ? 6 : 3}_png`;
    this.running.visible = this.attacksLeft.visible = isFighting;
    this.attacksLeft.text = word('attacksLeft', leftTimes);
    if (isFighting) {
      // Called once directly so that the text is there before the timer first fires.
      this.pointStep();
      this.startTimer(1, this.pointStep);
    } else {
      this.stopTimer(this.pointStep);
      // The question whether to stop it is answered.
      Alert.close();
    }
    this.retreat.onlySelected = isRetreat;
  }

  private updateFormationList(): void {
    const generals = PrepFightAutoWarManager.getInstance().formationData.flatMap((ids) => ids ?? []);
    // A general whose state is not known adds nothing to the list, so with no known states both
    // legends stay hidden. With generals in both kinds of state, both are shown.
    const states = generals.flatMap((id) => AutoWarManager.getInstance().getGeneralStateById(id)?.state ?? []);
    this.armies.update();
    this.fightLegend.visible = states.includes(WarGeneralState.IN_ARMY);
    this.standLegend.visible = states.some((state) => state !== WarGeneralState.IN_ARMY);
  }

  private updateGuildList(): void {
    const { selectGuildList } = AutoWarManager.getInstance();
    for (const [index, button] of this.guilds.entries()) {
      const guild = selectGuildList[index];
      button.visible = guild !== undefined;
      // The label is read as markup, so a guild name is escaped to appear as it is written.
      button.label = HtmlUtil.escape(guild?.guildName ?? '');
    }
    const count = selectGuildList.length;
    // The button takes the first free place: with two guilds chosen it stands at 228 + 160 * 2 =
    // 548, and with three it is hidden.
    this.chooseGuild.set({ x: LEFT + GUILD_STEP * count, visible: count < MOST_GUILDS });
    this.updateCityList();
  }

  private updateCityList(): void {
    const war = AutoWarManager.getInstance();
    // Comes first, so that the strip and the cost are drawn without cities that the player's guild
    // has taken meanwhile.
    war.dropOwnCities();
    this.strip.update();
    this.updateCostShow();
  }

  private onGuildsChosen(): void {
    this.updateGuildList();
    this.warnWithoutTarget();
  }

  private warnWithoutTarget(): void {
    // Asks whether any city is on offer at all, not whether the player has chosen one.
    if (AutoWarManager.getInstance().targetCities.length === 0) Message.show(word('noTarget'));
  }

  private updateCostShow(): void {
    const { chosenCities, times } = AutoWarManager.getInstance();
    // Reckons every attack at the price of the dearest chosen city: costs of 200 and 500 with 10
    // attacks give 5000. The 0 covers an empty choice, for which Math.max would return -Infinity.
    const cost = Math.max(0, ...chosenCities.map(({ grassCost }) => grassCost)) * times;
    const isCovered = RoleManager.getInstance().roleInfo.foodGrass >= cost;
    const amount = HtmlUtil.condition(MoneyUtil.formatMoney(cost), isCovered);
    this.cost.setData(word('foodCost'), MoneyType.FOOD_GRASS, amount);
  }

  private onNumberChangeHandler(): void {
    // Must be stored first, because updateCostShow reads the count from the manager.
    AutoWarManager.getInstance().times = this.stepper.value;
    this.updateCostShow();
  }

  private onSetDefaultHandler(): void {
    const war = AutoWarManager.getInstance();
    war.times = this.stepper.onlySetText = DEFAULT_TIMES;
    war.cityList = [];
    war.selectGuildList = [];
    for (const [index, box] of this.options.entries()) {
      box.onlySelected = false;
      war.aideSetting[index] = 0;
    }
    // Redraws guilds, cities and cost from the cleared lists, and warns if nothing is on offer.
    this.onGuildsChosen();
  }

  private onFightHandler(): void {
    // The checks run in order and only the first that fails is reported. Food stops the start only
    // if no chosen city is affordable: with 300 food and cities at 200 and 500 the war may begin,
    // even though the cost shown is not covered.
    const { isFighting, chosenCities } = AutoWarManager.getInstance();
    const bus = GameDispatcher.getInstance();
    const food = RoleManager.getInstance().roleInfo.foodGrass;
    if (isFighting)
      Alert.ask({
        text: word('askStop'),
        okLabel: word('ok'),
        noLabel: word('cancel'),
        // Only sends the wish to stop. The panel changes when the server's next state arrives.
        onOk: () => bus.emit(EventName.COUNTRY_WAR_CANCLE_FIGHT),
      });
    else if (chosenCities.length === 0) Message.show(word('noCity'));
    else if (PrepFightAutoWarManager.getInstance().formationData.length === 0) Message.show(word('noArmy'));
    else if (chosenCities.every(({ grassCost }) => grassCost > food)) Message.show(word('noFood'));
    else bus.emit(EventName.COUNTRY_WAR_AUTO_FIGHT);
  }

  private showHelp(): void {
    HelpTipView.show(autoWarWord('help'));
  }

  private pointStep(): void {
    this.running.text = word('isRunning') + '.'.repeat(this.pointCount);
    // Runs through 0, 1 and 2 dots and then starts again at 0, so three dots never appear.
    this.pointCount = (this.pointCount + 1) % DOTS;
  }
}
