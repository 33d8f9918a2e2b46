/*
 * Takes an account without a role from the request for the form to a login with one.
 * OPEN_CREATE_ROLE waits for the decoded config and loads the form's resource group; when that
 * group is in, the form opens, and its CREATE event becomes a web query. The reply closes the form
 * and emits LOGIN, or leaves the form open with a message for another try. Player data that
 * arrives by another way closes the form as well, so every step here first asks whether it is
 * still needed.
 */
import type { GameEvent } from '#engine';
import { Message } from '#ui/base/Message';
import { languageTexts } from '#ui/util/languageTexts';
import { ConfigManager } from '../app/ConfigManager';
import { Controller } from '../app/Controller';
import { EventName } from '../app/EventName';
import { GameManager } from '../app/GameManager';
import { LayerManager } from '../app/LayerManager';
import { showReloadAlert } from '../app/reloadAlert';
import { WebInterfaceUtil } from '../app/WebInterfaceUtil';
import { readReply } from '../app/webQuery';
import { raw } from '../config/raw';
import { RESProxy } from '../lib/RESProxy';
import { singleton } from '../lib/singleton';
import { CreateRoleView, type NewRole } from './CreateRoleView';
import { plainQuery } from './plainQuery';
import { ReportLoadingType } from './ReportLoadingType';
import { ReportStatisticsUtil } from './ReportStatisticsUtil';

const word = languageTexts({
  nameNotAllowed: 101165,
  nameTaken: 101166,
  creationFailed: 101167,
  hasRole: 101168,
});
type Word = Parameters<typeof word>[0];

const GROUP = 'createRole';
const CREATED = 0;
/** By the reply's result. */
const REFUSAL_TEXTS: Record<number, Word | undefined> = {
  1: 'nameNotAllowed',
  2: 'nameNotAllowed',
  3: 'nameTaken',
  4: 'creationFailed',
  5: 'creationFailed',
  6: 'hasRole',
  7: 'hasRole',
};

/** Optional, or a reply without a result would read as 0, the success. */
const readCreateReply = raw.record({ result: raw.optional(raw.number) });

/** Offers the creation form to an account without a role and sends what the player entered. */
export class CreateRoleController extends Controller {
  private readonly game = GameManager.getInstance();
  private readonly res = RESProxy.getInstance();
  private view: CreateRoleView | undefined;
  private isAsking = false;

  static getInstance(): CreateRoleController {
    return singleton(CreateRoleController);
  }

  /**
   * Does nothing while the form is showing. Both outcomes go to onGroup, and the listeners are in
   * place before the load starts, so that even a group that ends at once is heard.
   */
  loadCreateRoleRes(): void {
    if (this.view?.parent) return;
    this.res.addEventListener(RESProxy.LOAD_GROUP_COMPLETE, this.onGroup, this);
    this.res.addEventListener(RESProxy.LOAD_GROUP_ERROR, this.onGroup, this);
    ReportStatisticsUtil.startLoading(ReportLoadingType.CREATE_ROLE);
    this.res.loadGroup(GROUP);
  }

  protected override listNotification(): void {
    // The form's texts are a table's.
    this.on(EventName.OPEN_CREATE_ROLE, () =>
      this.game.when(GameManager.DECODED_CONFIG, () => this.loadCreateRoleRes()),
    );
    // A role can come without a good reply: the reply was lost, and a reconnect found the role.
    this.game.addEventListener(GameManager.GOT_PLAYER_DATA, this.closeForm, this);
  }

  /**
   * Other groups can end while this one loads: they are skipped, and the listeners stay until this
   * group's own event. Player data that came during the load means that there is a role, so the
   * form then stays closed.
   */
  private onGroup({ type, data: groupName }: GameEvent<string>): void {
    if (groupName !== GROUP) return;
    this.res.removeEventListener(RESProxy.LOAD_GROUP_COMPLETE, this.onGroup, this);
    this.res.removeEventListener(RESProxy.LOAD_GROUP_ERROR, this.onGroup, this);
    if (type === RESProxy.LOAD_GROUP_ERROR) showReloadAlert();
    else if (!this.game.isGotPlayerData) this.openForm();
  }

  private openForm(): void {
    this.view ??= new CreateRoleView();
    this.view.addEventListener(CreateRoleView.CREATE, this.onCreate, this);
    LayerManager.gmLayer.addChild(this.view);
    ReportStatisticsUtil.reportLoadingTime(ReportLoadingType.CREATE_ROLE);
    this.game.canLoadMustRes = true;
  }

  private closeForm(): void {
    this.view?.removeFromParent();
  }

  private onCreate({ data: { name, sex } }: GameEvent<NewRole>): void {
    if (this.isAsking) return;
    const { accid: aid, accname: aname, ip, port, careateUrl } = ConfigManager;
    const url = plainQuery(careateUrl, { aid, aname, playername: name, sex, ip: `${ip}:${port}`, office: 1 });
    // Set before the request: one that cannot start calls onReply at once, which clears the flag.
    // In the other order the flag would stay up and block every later try.
    this.isAsking = true;
    if (!WebInterfaceUtil.getDataXHR(url, this.onReply, this)) this.onReply('');
  }

  private onReply(text: string): void {
    this.isAsking = false;
    const result = readReply(text, readCreateReply)?.result;
    if (result === undefined) {
      window.alert(word('creationFailed'));
    } else if (result === CREATED) {
      this.closeForm();
      // A reconnect may have found the new role before this reply came; a second login is then not
      // wanted.
      if (!this.game.isGotPlayerData) this.dispatcher.emit(EventName.LOGIN);
    } else {
      // For example, result 3 shows the text for a taken name, and the form stays open for another
      // one.
      const refusal = REFUSAL_TEXTS[result];
      if (refusal) Message.show(word(refusal));
    }
  }
}
