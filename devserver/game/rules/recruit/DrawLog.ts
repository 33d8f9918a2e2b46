import type { Player } from '../../Player';

const MOST_ENTRIES = 30;
const STRANGER_SECONDS = 10;
/** A name may hold what looks like markup. */
const STRANGERS = ['臥龍散人', '<SS>小霸王', '江東一葉'];

/** The recent draws of one pub as one player sees them: his own, and now and then a stranger's. */
export class DrawLog<Gain extends object> {
  private entries: ({ logId: number; playerId: string; playerName: string; time: number } & Gain)[] = [];
  private lastId = 0;
  private lastSentId = 0;
  private lastStranger: number;

  constructor(
    private readonly player: Player,
    private readonly strangersGain: (logId: number) => Gain,
  ) {
    this.lastStranger = player.clock.now;
    for (const [index] of STRANGERS.entries()) this.addStranger(player.clock.now - 600 * (STRANGERS.length - index));
  }

  add(gain: Gain, playerId = this.player.id, playerName = this.player.name, time = this.player.clock.now): void {
    this.entries = [{ logId: ++this.lastId, playerId, playerName, time, ...gain }, ...this.entries].slice(
      0,
      MOST_ENTRIES,
    );
  }

  /** The newest first. */
  all() {
    this.lastSentId = this.lastId;
    return this.entries;
  }

  /** What the client has not been sent yet. */
  news() {
    const { lastSentId, player } = this;
    if (player.clock.now >= this.lastStranger + STRANGER_SECONDS) {
      this.lastStranger = player.clock.now;
      this.addStranger(player.clock.now);
    }
    return this.all().filter(({ logId }) => logId > lastSentId);
  }

  private addStranger(time: number): void {
    const who = this.lastId % STRANGERS.length;
    this.add(this.strangersGain(this.lastId), String(who + 1), STRANGERS[who], time);
  }
}
