import { singleton } from '#core/lib/singleton';

/** The one stream of chance that decides a fight. One draw more or less changes every later hit. */
export class SeedRandom {
  private start = 0;
  private state = 0;
  private draws = 0;

  static get seed(): number {
    return singleton(SeedRandom).start;
  }

  /** Starts the stream of that seed from its beginning. */
  static set seed(seed: number) {
    const stream = singleton(SeedRandom);
    stream.start = stream.state = seed >>> 0;
    stream.draws = 0;
  }

  /** The draws since the seed was set: two runs of one fight agree on it. */
  static get drawCount(): number {
    return singleton(SeedRandom).draws;
  }

  /** From 0 up to, not including, 1. */
  static random(): number {
    const stream = singleton(SeedRandom);
    stream.draws++;
    stream.state = (stream.state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(stream.state ^ (stream.state >>> 15), 1 | stream.state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  }
}
