/*
 * Sends the client the player's base data at login and handles changes of name and avatar, plus GM
 * commands for level, experience and money. The base record is put together from several features:
 * the wallet, the level, the account, the `profile` slice and the registered power sources. After
 * login, changed values travel as single attributes instead of a new base record. Power is not
 * stored but summed afresh on each use, so a source must report its current value.
 */
import {
  C_PLAYER_CHANGE_AVATAR,
  C_PLAYER_RENAME,
  M_PLAYER_BASE_DATA,
  M_PLAYER_CHANGE_AVATAR,
  M_PLAYER_RENAME,
  M_PLAYER_UPDATE_ATTR_INT,
  M_PLAYER_UPDATE_ATTR_STRING,
  UpdateAttrConst,
} from '#protocol';
import { RENAME_CARD } from '../../content/items/startingBags';
import { type GmCommand, on, type Rules, slice } from '../feature';
import type { GameServer } from '../GameServer';
import { BAG_HINTS, take } from '../inventory';
import { expOf, grantExp, levelOf, MAX_LEVEL, maxExpAt, setLevel } from '../level';
import { checkName } from '../names';
import type { Player } from '../Player';
import { type Currency, moneyOf, setMoney } from '../wallet';

/** Language ids. */
const NAME_HINTS = { invalid: 101165, taken: 101166 };
const AVATAR_RESULT = { done: 0, notOwned: 1 };
/**
 * The head worn at the start, and the one every profile owns from the beginning.
 */
const FIRST_GENERAL = 1001;

/** The rest of the base data. The features that change a value push its attribute themselves. */
export const profile = slice(({ isRich }) => ({
  avatar: FIRST_GENERAL,
  /** The template ids of the generals whose head may be worn. */
  ownedAvatars: new Set([FIRST_GENERAL]),
  vipLevel: isRich ? 10 : 0,
  frame: 0,
  title: 0,
}));

/** The features whose units fight add themselves as their modules load, and call `pushPower` after a change. */
export const powerSources: ((player: Player) => number)[] = [];

/**
 * Starts at 0, so a player without any registered source simply has no power.
 */
const powerOf = (player: Player) => powerSources.reduce((sum, source) => sum + source(player), 0);

export function pushPower(player: Player): void {
  const attrList = [{ key: UpdateAttrConst.PLAYER_FIGHT, value: powerOf(player) }];
  player.send(M_PLAYER_UPDATE_ATTR_INT.of({ attrList }));
}

function pushBaseData(player: Player): void {
  const { avatar, vipLevel, frame, title } = profile(player);
  // Read once, so that the level and the experience it needs belong together in the record.
  const level = levelOf(player);
  player.send(
    M_PLAYER_BASE_DATA.of({
      ...moneyOf(player),
      playerId: player.id,
      playerName: player.name,
      gm: player.account.isGm ? 1 : 0,
      job: player.job,
      level,
      exp: expOf(player),
      maxExp: maxExpAt(level),
      avatar,
      playerVipLvl: vipLevel,
      power: powerOf(player),
      frame,
      title,
      gameId: player.account.serverId,
    }),
  );
}

function rename(player: Player, { name }: C_PLAYER_RENAME, game: GameServer): void {
  // The name is checked before the card is touched, so a bad or taken name costs nothing.
  const fault = checkName(name, game.accounts);
  if (fault) {
    player.hint(NAME_HINTS[fault]);
    return;
  }
  // The last step that can refuse; once the card is gone, the rename goes through.
  if (!take(player, [{ tid: RENAME_CARD, num: 1 }])) {
    player.hint(BAG_HINTS.notEnough);
    return;
  }
  player.name = name;
  // The new name goes out ahead of the reply, so the client already has it when the reply arrives.
  player.send(M_PLAYER_UPDATE_ATTR_STRING.of({ attrList: [{ key: UpdateAttrConst.PLAYER_NAME, value: name }] }));
  player.send(M_PLAYER_RENAME.of());
}

function changeAvatar(player: Player, { newAvatar }: C_PLAYER_CHANGE_AVATAR): void {
  const own = profile(player);
  const isOwned = own.ownedAvatars.has(newAvatar);
  // The reply carries the head worn after this step. Whoever wears 1005 and asks for one he does
  // not own gets `notOwned` together with 1005.
  if (isOwned) own.avatar = newAvatar;
  const result = isOwned ? AVATAR_RESULT.done : AVATAR_RESULT.notOwned;
  player.send(M_PLAYER_CHANGE_AVATAR.of({ result, newAvatar: own.avatar }));
}

function moneyCommand(cmd: string, desc: string, currency: Currency): GmCommand {
  // `void` drops the result of `setMoney`, because a text returned from `run` counts as a refusal,
  // as in `set lvl` below.
  return { cmd, desc, example: [9_999_999], run: (player, amount) => void setMoney(player, { [currency]: amount }) };
}

export const playerRules: Rules = {
  name: 'player',
  login: pushBaseData,
  requests: [on(C_PLAYER_RENAME, rename), on(C_PLAYER_CHANGE_AVATAR, changeAvatar)],
  gm: [
    {
      cmd: 'set lvl',
      desc: '設定主公等級',
      example: [100],
      run(player, level) {
        // The returned text refuses the command, and the level stays as it was. Both ends of the
        // range are allowed.
        if (level < 1 || level > MAX_LEVEL) return `等級須在1至${MAX_LEVEL}之間`;
        setLevel(player, level);
      },
    },
    { cmd: 'add exp', desc: '增加主公經驗', example: [1000], run: (player, amount) => void grantExp(player, amount) },
    moneyCommand('set gold', '設定元寶', 'goldCoin'),
    moneyCommand('set silver', '設定銀兩', 'silverCoin'),
    moneyCommand('set grass', '設定糧草', 'foodGrass'),
  ],
};
