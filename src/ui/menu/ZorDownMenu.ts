import { singleton } from '#core/lib/singleton';
import { GuildManager } from '#social/GuildManager';
import { MenuList } from './MenuList';
import { menuWord } from './menuTexts';
import { confirm, playerActions } from './playerActions';
import { ZorDownMenuConst as Kind } from './ZorDownMenuConst';

const WIDTH = 196;

export interface PlayerMenuParams {
  playerId: string;
  /** The guild post that the appoint entry gives. */
  job?: number;
}

const guild = () => GuildManager.getInstance();

const ACTIONS: Record<number, ((playerId: string, job: number) => void) | undefined> = {
  [Kind.TYPE_VIEW_INFO]: playerActions.viewInfo,
  [Kind.TYPE_PRIVATE_CHAT]: playerActions.chat,
  [Kind.TYPE_ADD_FRIENDS]: playerActions.addFriend,
  [Kind.TYPE_DELETE_FRIEND]: playerActions.deleteFriend,
  [Kind.TYPE_PULL_BLACK]: playerActions.block,
  [Kind.TYPE_DELETE_BLACK]: playerActions.unblock,
  [Kind.TYPE_ADD_GUILD]: playerActions.inviteToGuild,
  [Kind.TYPE_WEI_PAI]: (playerId, job) => guild().emit(GuildManager.REQ_WEI_PAI, { playerId, job }),
  [Kind.TYPE_SHAN_RANG]: (playerId) =>
    confirm(menuWord('askAbdicate'), () => guild().emit(GuildManager.REQ_SHAN_RANG, { playerId })),
  [Kind.TYPE_OUT_GUILD]: (playerId) =>
    confirm(menuWord('askExpel'), () => guild().emit(GuildManager.REQ_KICKOUT_GUILD, { playerId })),
  [Kind.TYPE_TAN_HE]: () => confirm(menuWord('askImpeach'), () => guild().emit(GuildManager.REQ_TAN_HE)),
};

/** The drop-down menu of actions on another player. Take its instance off its parent to close it. */
export class ZorDownMenu extends MenuList {
  static getInstance(): ZorDownMenu {
    return singleton(ZorDownMenu);
  }

  /** Opens at a stage point with one entry for each kind of `ZorDownMenuConst`, in the order given. */
  static setData(kinds: readonly number[], { playerId, job = 0 }: PlayerMenuParams, x: number, y: number): void {
    const entries = kinds.map((kind) => ({
      label: Kind.getMenuNameByType(kind),
      choose: () => ACTIONS[kind]?.(playerId, job),
    }));
    ZorDownMenu.getInstance().openAt(entries, x, y, WIDTH);
  }
}
