import { ChatChannel } from '#protocol';
import { languageTexts } from '#ui/util/languageTexts';

const word = languageTexts({ all: 458, system: 459, world: 460, city: 461, guild: 462 });
type Word = Parameters<typeof word>[0];

const PLAIN_COLOR = '#fbf802';

/** The chat's channels and limits. */
export class ChatConst {
  /** The tab with the lines of every channel. What is sent there goes to the world. */
  static readonly ALL = ChatChannel.ALL;
  static readonly SYSTEM = ChatChannel.SYSTEM;
  static readonly WORLD = ChatChannel.WORLD;
  static readonly CITY = ChatChannel.CITY;
  static readonly GUILD = ChatChannel.GUILD;
  static readonly PRIVATE = ChatChannel.PRIVATE;
  /** The tabs of the chat panel. */
  static readonly ALL_TYPE = [ChatConst.ALL, ChatConst.SYSTEM, ChatConst.WORLD, ChatConst.GUILD] as const;

  /** The lines that a channel, a list and a private conversation keep. */
  static readonly CHAT_MAX = 30;
  /** Seconds between two lines of the player; other refresh buttons wait as long. */
  static readonly CHAT_CD_TIME = 5;

  private static readonly ILLEGAL_WORDS = ' {}$#';
  private static readonly CHANNELS: Record<number, { name: Word; color: string } | undefined> = {
    [ChatConst.ALL]: { name: 'all', color: PLAIN_COLOR },
    [ChatConst.SYSTEM]: { name: 'system', color: PLAIN_COLOR },
    [ChatConst.WORLD]: { name: 'world', color: '#2fc065' },
    [ChatConst.CITY]: { name: 'city', color: PLAIN_COLOR },
    [ChatConst.GUILD]: { name: 'guild', color: '#b751f0' },
  };

  /** Empty for a channel without a name. */
  static getChannelTabName(channel: number): string {
    const known = ChatConst.CHANNELS[channel];
    return known ? word(known.name) : '';
  }

  static isLegal(character: string): boolean {
    return !ChatConst.ILLEGAL_WORDS.includes(character);
  }

  static getChannelColor(channel: number): string {
    return ChatConst.CHANNELS[channel]?.color ?? PLAIN_COLOR;
  }
}
