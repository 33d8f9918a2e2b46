/*
 * Builds its labels and buttons inside one box, which stays hidden until
 * `GUILD_DETAILED_INFO_COMPLETE` leads to `draw`. From then on narrower events redraw just their
 * own part: the member count, the player's merits, the war counts or the dots. The figures are
 * read afresh from the managers at each drawing, and the card does not request them itself.
 * Buttons emit events on `GuildManager`, so the effect of a tap shows when later data arrives.
 */
import { EventName } from '#core/app/EventName';
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { SysParamConst } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';
import { Box, Rect } from '#engine';
import { GuildConst } from '#protocol';
import { Alert } from '#ui/base/Alert';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { ButtonCoolDown } from '#ui/widgets/ButtonCoolDown';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { CountryWarManager } from '#war/country/CountryWarManager';
import { GuildManager } from '../../GuildManager';
import { guildWord, word } from '../guildTexts';
import { GuildNoticePanel } from './GuildNoticePanel';
import { openTerritoryMap } from './openTerritoryMap';

const WIDTH = 330;
const NOTICE = { x: 22, y: 264, width: 286, height: 170 };
const LEFT = 24;
const RIGHT = 172;

/** The player's guild at a glance, with what his post lets him do for it. It is empty until its data has come. */
export class GuildCard extends BaseContainer {
  /**
   * Holds everything but the background, so one `visible` covers all that depends on guild data.
   */
  private body: Box;
  private flag: Image;
  private nameLabel: Label;
  private levelLabel: Label;
  private memberLabel: Label;
  private fundLabel: Label;
  private contributionLabel: Label;
  private featsLabel: Label;
  private territoryLink: Label;
  private declarationLink: Label;
  private noticeLabel: Label;
  private levelUpButton: SimpleButton;
  private applyButton: SimpleButton;
  private leaveButton: SimpleButton;
  private recruiting: ButtonCoolDown;

  protected override configUI(): void {
    this.set({ width: WIDTH, height: 600 });
    this.add(stretched('well'), { width: WIDTH, height: 600 });
    this.body = this.add(new Box(), { width: WIDTH, height: 600 });
    this.addHead();
    this.addFigures();
    this.addNotice();
    this.addButtons();
  }

  protected override active(): void {
    const manager = GuildManager.getInstance();
    const role = RoleManager.getInstance().roleInfo;
    // Hidden on each activation, even if the manager still holds a guild, so that old figures do
    // not show before the new ones come.
    this.body.visible = false;
    this.listen(manager, GuildManager.GUILD_DETAILED_INFO_COMPLETE, this.draw);
    this.listen(manager, GuildManager.GUILD_UPDATE_MEMBER_LIST, this.drawMemberCount);
    this.listen(manager, GuildManager.FLAG_VALUE_CHANGE, this.drawDots);
    this.listenBus(EventName.UPDATE_GUILD_DECLARE_DATA, this.drawWarCounts);
    this.listen(role, RoleVo.CHANGE_GUILD_CONTRIBUTION, this.drawMerits);
    this.listen(role, RoleVo.CHANGE_FEATS, this.drawMerits);
    // The manager's state may have changed while the card was inactive, so the dots are drawn at
    // once instead of waiting for an event.
    this.drawDots();
  }

  private addHead(): void {
    this.flag = this.body.add(new Image(), { x: LEFT, y: 18 });
    this.nameLabel = this.body.add(new Label(), { x: 128, y: 30, size: 26, textColor: ColorUtil.BUTTON_YELLOW });
    this.levelLabel = this.body.add(new Label(), { x: 128, y: 76, size: 22 });
    const look = { x: 226, y: 68, width: 84, height: 42, labelSize: 22 };
    this.levelUpButton = this.body.add(new SimpleButton('btnSkin_json.btn_12_png', guildWord('levelUp')), look);
    this.onTap(this.levelUpButton, this.levelUp);
    this.body.add(new Image('lineSkin_json.line_2_png'), { x: 15, y: 132, width: WIDTH - 30 });
  }

  /**
   * Sets out two columns of three rows. The labels stay empty here: the `draw` methods fill them,
   * and the last row receives its link markup from `drawWarCounts`.
   */
  private addFigures(): void {
    const figure = (x: number, y: number) => this.body.add(new Label(), { x, y, size: 20 });
    this.memberLabel = figure(LEFT, 146);
    this.fundLabel = figure(RIGHT, 146);
    this.contributionLabel = figure(LEFT, 180);
    this.featsLabel = figure(RIGHT, 180);
    this.territoryLink = figure(LEFT, 214);
    this.declarationLink = figure(RIGHT, 214);
    this.onTap(this.territoryLink, openTerritoryMap);
    this.onTap(this.declarationLink, () => OpenLinkUtil.openByEvent(EventName.OPNE_GUILD_DECLARE_PANEL));
  }

  private addNotice(): void {
    const field = this.body.add(new Box(), NOTICE);
    field.add(stretched('field'), { width: NOTICE.width, height: NOTICE.height });
    // The mask leaves a window of 262 by 150, so a longer notice is cut off instead of running
    // over the buttons below. A tap anywhere on the field opens the notice panel.
    const view = field.add(new Box(), { x: 12, y: 10, mask: new Rect(0, 0, NOTICE.width - 24, NOTICE.height - 20) });
    this.noticeLabel = view.add(new Label(), { width: NOTICE.width - 24, size: 20, lineSpacing: 4, wordWrap: true });
    this.onTap(field, () => singleton(GuildNoticePanel).open());
  }

  private addButtons(): void {
    const place = { width: 138, height: 56 };
    const button = (source: string, label: string, x: number, y: number) =>
      this.body.add(new SimpleButton(`btnSkin_json.${source}_png`, label), { ...place, x, y });
    const recruit = button('btn_2', guildWord('recruit'), 20, 452);
    this.recruiting = new ButtonCoolDown(recruit);
    this.onTap(recruit, this.onZhaoMuBtnHandler);
    this.applyButton = button('btn_2', guildWord('applications'), 172, 452);
    this.onTap(this.applyButton, () => GuildManager.getInstance().emit(GuildManager.OPEN_APPLY_PANEL));
    // The label depends on the player's post, so `draw` writes it.
    this.leaveButton = button('btn_2', '', 96, 522);
    this.onTap(this.leaveButton, this.onJieSanBtnHandler);
  }

  private draw(): void {
    const { guildVo, guildJob, isOfficer } = GuildManager.getInstance();
    // Without a guild the body stays hidden, and the lines below can rely on `guildVo`.
    if (!guildVo) return;
    this.body.visible = true;
    this.flag.source = `guildSkin_json.country_${guildVo.country}_png`;
    this.nameLabel.text = guildVo.guildName;
    this.levelLabel.text = guildWord('level', guildVo.guildLevel);
    this.fundLabel.text = guildWord('fund', MoneyUtil.formatMoney(guildVo.fund));
    // The bulletin is text that guild members write, and `htmlText` parses markup. It is escaped
    // so that a typed `<` appears as a character; the caption in front is the game's own text and
    // is not.
    this.noticeLabel.htmlText = word('notice') + HtmlUtil.escape(guildVo.bulletin);
    this.levelUpButton.visible = isOfficer;
    this.leaveButton.label = word(guildJob === GuildConst.JOB_MASTER ? 'dissolve' : 'quit');
    this.drawMemberCount();
    this.drawMerits();
    this.drawWarCounts();
  }

  private drawMemberCount(): void {
    const { guildVo } = GuildManager.getInstance();
    // A member event can come before the guild info, so the guild is checked here as well as in
    // `draw`.
    if (guildVo) this.memberLabel.text = guildWord('members', guildVo.memberNumNow, guildVo.memberNumLimit);
  }

  private drawMerits(): void {
    const { guildContribution, feats } = RoleManager.getInstance().roleInfo;
    this.contributionLabel.text = guildWord('contribution', MoneyUtil.formatMoney(guildContribution));
    this.featsLabel.text = guildWord('feats', MoneyUtil.formatMoney(feats));
  }

  private drawWarCounts(): void {
    const war = CountryWarManager.getInstance();
    // The limit depends on the guild's level. With 2 territories held and 5 allowed, the link ends
    // in 2/5.
    const cities = war.getCanHaveCityTotalCount(GuildManager.getInstance().guildLevel);
    const link = (text: string) => HtmlUtil.u(HtmlUtil.green(text));
    this.territoryLink.htmlText = link(`${word('territory')}${war.territoryCount}/${cities}`);
    const declarations = `${war.declareTimes}/${SysParamManager.numberOf(SysParamConst.MAX_GUILD_DECLARE_COUNT)}`;
    this.declarationLink.htmlText = link(word('declarations') + declarations);
  }

  private drawDots(): void {
    const manager = GuildManager.getInstance();
    // The offsets put the dot near the top right corner: x 110 on a button 138 wide, and 60 on the
    // next one, which is 84 wide.
    ThingTipManager.setTipIcon(this.applyButton, manager.checkApplyRed(), 110, -5);
    ThingTipManager.setTipIcon(this.levelUpButton, manager.checkLevelUpRed(), 60, -5);
  }

  /**
   * Puts the price to the player first. A cost of 50 opens the question and the request goes out
   * on ok; a cost of 0 skips the question. The fund is not compared with the cost here, so a
   * shortage is left to the server's reply.
   */
  private levelUp(): void {
    const manager = GuildManager.getInstance();
    const { costNum, nextNumLimit, nextGuildTech } = manager;
    // There is no higher level to ask about: the server says so.
    if (costNum === 0) {
      manager.emit(GuildManager.REQ_LEVEL_UP);
      return;
    }
    Alert.ask({
      text: guildWord('askLevelUp', costNum, nextNumLimit, nextGuildTech),
      okLabel: word('ok'),
      noLabel: word('cancel'),
      onOk: () => manager.emit(GuildManager.REQ_LEVEL_UP),
    });
  }

  /**
   * Checks the post before the wait, so a member who may not recruit learns that reason even while
   * the button is cooling down.
   */
  private onZhaoMuBtnHandler(): void {
    const manager = GuildManager.getInstance();
    const { left } = this.recruiting;
    if (!manager.isOfficer) Message.show(word('onlyOfficersRecruit'));
    else if (left > 0) Message.show(word('recruitWait', left));
    else {
      // The wait begins when the request is sent, not when it is answered, so a request that the
      // server turns down uses it up too.
      this.recruiting.start(SysParamManager.numberOf(SysParamConst.GUILD_ZHAOMU_CD));
      manager.emit(GuildManager.REQ_WORD_ZHAOMU);
    }
  }

  private onJieSanBtnHandler(): void {
    const manager = GuildManager.getInstance();
    // Leadership goes by `masterId` here but by `guildJob` for the button's label in `draw`, so a
    // change to one rule must be carried over to the other. Without a `guildVo` the player counts
    // as an ordinary member.
    const isLeader = manager.guildVo?.masterId === RoleManager.getInstance().roleInfo.playerID;
    // The list includes the leader himself: one entry lets him go on to the question about
    // dissolving, two or more stop him with a message.
    if (isLeader && manager.memberList.length > 1) {
      Message.show(word('leaderNotAlone'));
      return;
    }
    Alert.ask({
      text: word(isLeader ? 'askDissolve' : 'askQuit') + word('leavingCosts'),
      okLabel: word('ok'),
      noLabel: word('cancel'),
      // Dissolving and quitting send the same event without data; just the question before it
      // differs.
      onOk: () => manager.emit(GuildManager.REQ_OUT_GUILD),
    });
  }
}
