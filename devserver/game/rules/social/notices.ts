/*
 * Offers a command that announces one fixed text, filled with sample data taken from the player's
 * surroundings. It checks the location, builds the parameters and hands both to announce.
 */
import { HearsayLocation, LinkType } from '#protocol';
import { subRoster } from '../../../content/subgenerals';
import type { Rules } from '../../feature';
import { createItem } from '../../inventory';
import type { Player } from '../../Player';
import { guildsOf, peopleOf } from '../../people';
import { SERVERS } from '../../servers';
import { announce } from './announce';

const SWORD = 156001;
/**
 * The numbers are indexes into the array from sampleParams, not the order of reading: {2}, its
 * third element, opens the sentence. Whoever moves an element there must renumber here.
 */
const TEXT = '{2}與{3}在{1}連勝{0}場，獲得{5}，{6}與{7}居功至偉。{4}';

/**
 * For example, joined(100, 5) gives "100#&5".
 */
const joined = (...parts: (string | number)[]) => parts.join('#&');

/** One parameter of each kind. */
function sampleParams(player: Player) {
  // At least two people, one guild and a second server must exist; with fewer, reading their
  // fields throws.
  const [hero, ally] = peopleOf(player);
  const [general] = hero.generals;
  const nameOf = ({ id, name, vipLevel }: typeof hero) => [id, name, vipLevel] as const;
  return [
    { type: LinkType.MSG_TYPE_NUM, value: joined(100, 5) },
    { type: LinkType.MSG_TYPE_STRING, value: joined('虎牢關', 4) },
    { type: LinkType.MSG_TYPE_PLAYER, value: joined(...nameOf(hero)) },
    { type: LinkType.MSG_TYPE_CROSS_PLAYER, value: joined(...nameOf(ally), SERVERS[1].id) },
    { type: LinkType.MSG_TYPE_GUILD, value: guildsOf(player)[0].id },
    { type: LinkType.MSG_TYPE_PROPS, item: [createItem(player, SWORD)] },
    { type: LinkType.MSG_TYPE_MASTER, value: joined(hero.id, general, general) },
    { type: LinkType.MSG_TYPE_SUB_MASTER, value: joined(subRoster[0].tid) },
  ];
}

export const noticeRules: Rules = {
  name: 'notice',
  gm: [
    {
      cmd: 'notice',
      desc: '系統公告：1聊天，2橫幅，3兩者',
      example: [3],
      run(player, location) {
        if (!Object.values<number>(HearsayLocation).includes(location)) return '沒有這個位置';
        announce(player, TEXT, sampleParams(player), { location });
      },
    },
  ],
};
