/*
 * Fills one shared panel with a general's card and an optional line of text, then opens it with a
 * glow effect and a sound. `showTip` sets the content before `open`, and `active` adds the effect
 * and the sound on each showing. Closing the panel can also carry the tutorial onward, from its
 * guide to a story.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { SoundUtil } from '#core/lib/SoundUtil';
import { singleton } from '#core/lib/singleton';
import { DupGeneralManager } from '#dungeons/general/DupGeneralManager';
import type { MasterConfigVo } from '#generals/data/MasterConfigVo';
import { MasterManager } from '#generals/data/MasterManager';
import { GuideConst } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { PubHeadSubView } from '#recruit/shared/PubHeadSubView';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { SucBasePanel } from '#ui/base/SucBasePanel';
import { Effect } from '#ui/effect/Effect';
import { languageTexts } from '#ui/util/languageTexts';
import { Label } from '#ui/widgets/Label';
import { RosterLimitUtil } from '../RosterLimitUtil';

const word = languageTexts({ chapterOpened: 572 });

const GLOW_EFFECT = 10042;
/**
 * The default of `isHad`, distinct from 0 and 1, that makes `showTip` look in the roster.
 */
const ASK_ROSTER = -1;

/** Presents a general that a card, a composition or a draw has given. */
export class PropsComposePanel extends SucBasePanel {
  private card: PubHeadSubView;
  private rosterFullTip: Image;
  private tipLabel: Label;

  constructor() {
    super('', true, -1, -1);
    this.setSize(1064, 475);
  }

  static getInstance(): PropsComposePanel {
    return singleton(PropsComposePanel);
  }

  /** `isHad` is 0 for a general that is new to the player and 1 for one owned already; by default the roster tells. */
  static showTip(generalTid: number, isHad = ASK_ROSTER): void {
    const masters = MasterManager.getInstance();
    const general = masters.getMasterConfigVo(generalTid);
    // An unknown general leaves the panel as it is and opens nothing.
    if (!general) return;
    const panel = PropsComposePanel.getInstance();
    panel.card.setData(general);
    // With 0 the general counts as new and with 1 as owned, whatever the roster holds. With the
    // default it is new when the roster has no id for this tid, so a caller that has already added
    // the general must pass `isHad` itself.
    panel.drawTip(general, isHad === 0 || (isHad === ASK_ROSTER && masters.getIdListByTid(generalTid).length === 0));
    panel.open();
    panel.setTime();
  }

  protected override get titleRes(): string {
    return 'suc_get';
  }

  override close(): void {
    // A repeated call stops here, so the guide events below are not sent for a panel that is not
    // showing.
    if (!this.isShowPop) return;
    super.close();
    if (!GuideManager.getInstance().checkNeedGuide(GuideConst.GUIDE_INDEX_5)) return;
    const bus = GameDispatcher.getInstance();
    // The order matters to the listeners: the guide is told to close, then the remaining pop-ups
    // are closed, and only then is the story asked for, so `closeAll` comes before whatever the
    // story opens.
    bus.emit(EventName.CLOSE_GUIDE, GuideConst.GUIDE_INDEX_4);
    PopPanelManager.getInstance().closeAll();
    bus.emit(EventName.SHOW_STORY, { index: 10 });
  }

  protected override configUI(): void {
    super.configUI();
    this.gImgBg.height = 633;
    this.gContentGp.y = 18;
    this.gLabSeconds.y = 535;
    this.card = this.gContentGp.add(new PubHeadSubView(), { x: 406, y: 5, scale: 0.8 });
    this.rosterFullTip = this.gContentGp.add(new Image('pubSkin_json.tip_png'), { x: 285, y: 416 });
    this.tipLabel = this.gContentGp.add(new Label(), { x: 300, y: 420, width: 464, size: 26, textAlign: 'center' });
    this.tipLabel.bold = true;
  }

  protected override active(): void {
    super.active();
    this.startEffect(Effect.createEffect(GLOW_EFFECT), 534, 208, this.gContentGp, 0);
    SoundUtil.playEffectSound('general_get');
  }

  private drawTip({ tid, colorName }: MasterConfigVo, isNew: boolean): void {
    const isFull = RosterLimitUtil.isMasterFull;
    // A full roster suppresses the chapter text, because the picture and the label lie in nearly
    // the same place, at 285, 416 and 300, 420.
    const opensChapters = !isFull && isNew && DupGeneralManager.getInstance().getChapterNumByGeneralTid(tid) > 0;
    this.rosterFullTip.visible = isFull;
    // The empty string matters too: the panel is shared, and the text of the previous general
    // would otherwise remain.
    this.tipLabel.htmlText = opensChapters ? word('chapterOpened', colorName) : '';
  }
}
