/*
 * Races the game's codec against protobufjs and against hand-written code, in decoding and
 * encoding two sample messages. Before any timing, the codec and the hand-written code must agree
 * on the bytes and on the decoded data, or the run throws. Each race then yields the codec's time
 * per call and its ratio to either rival, where a value below 1 means that the codec is faster.
 */
import { decodeFrame, encodeFrame, type ReplyMessage } from '#core/codec/index';
import { repliesByMsg } from '#protocol';
import { readBag, readBattleStart } from './codec/directRead';
import { writeBag, writeBattleStart } from './codec/directWrite';
import { protobufFor } from './codec/protobuf';
import { sampleBag, sampleBattleStart } from './codec/samples';
import { type BenchResult, median } from './harness';

const ROUNDS = 61;
const WARM_UP_ROUNDS = 15;
const SLICE_MS = 5;
const CALLS_PER_CLOCK_READING = 10;
const HAND_WRITTEN_LIMIT = 2.5;

type Contenders = Record<'codec' | 'protobuf' | 'handWritten', () => unknown>;

/** Holds the latest result, so that no contender's work can be optimised away. */
const sink: unknown[] = [];

/**
 * Runs until the slice is used up, reading the clock only after every ten calls so that the
 * reading weighs little. The real elapsed time is divided, so overrunning the slice does no harm:
 * 5 ms for 2,500 calls gives 2 µs.
 */
function microsecondsPerCall(run: () => unknown): number {
  const start = performance.now();
  let calls = 0;
  let elapsed = 0;
  while (elapsed < SLICE_MS) {
    for (let index = 0; index < CALLS_PER_CLOCK_READING; index++) sink[0] = run();
    calls += CALLS_PER_CLOCK_READING;
    elapsed = performance.now() - start;
  }
  return (elapsed * 1000) / calls;
}

/** The contenders take turns in short slices and each round gives its own ratios, so other load cancels out. */
function race(name: string, contenders: Contenders, protobufLimit: number): BenchResult[] {
  // All 76 rounds are run, and the first 15 are cut off as warm-up.
  const rounds = Array.from({ length: WARM_UP_ROUNDS + ROUNDS }, () => ({
    codec: microsecondsPerCall(contenders.codec),
    protobuf: microsecondsPerCall(contenders.protobuf),
    handWritten: microsecondsPerCall(contenders.handWritten),
  })).slice(WARM_UP_ROUNDS);
  // Takes the median of the ratios, not the ratio of the medians, so both times in a ratio come
  // from the same round.
  const against = (other: keyof Contenders) => median(rounds.map((round) => round.codec / round[other]));
  return [
    { name, value: median(rounds.map((round) => round.codec)), unit: 'µs' },
    { name: `${name} / protobufjs`, value: against('protobuf'), unit: 'x', limit: protobufLimit },
    { name: `${name} / hand-written`, value: against('handWritten'), unit: 'x', limit: HAND_WRITTEN_LIMIT },
  ];
}

function compare<T extends ReplyMessage>(
  name: string,
  message: T,
  write: (message: T) => Uint8Array,
  read: (frame: Uint8Array) => T,
): BenchResult[] {
  // The writer returns a copy, so this frame stays intact while later calls write again.
  const frame = write(message);
  const lookup = (number: number) => repliesByMsg.get(number);
  const encode = () => encodeFrame(message.MSG, message);
  const decode = () => decodeFrame(frame, lookup)?.message;
  // The JSON comparison covers the values but not the classes. An encoder that returns nothing
  // fails here as well.
  if (encode()?.join() !== frame.join() || JSON.stringify(decode()) !== JSON.stringify(read(frame))) {
    throw new Error(`The hand-written codec of the ${name} has fallen behind the message`);
  }
  const protobuf = protobufFor(message);
  return [
    ...race(`decode ${name}`, { codec: decode, protobuf: protobuf.decode, handWritten: () => read(frame) }, 0.5),
    ...race(`encode ${name}`, { codec: encode, protobuf: protobuf.encode, handWritten: () => write(message) }, 1),
  ];
}

export default async (): Promise<BenchResult[]> => [
  ...compare('bag of 200', sampleBag(), writeBag, readBag),
  ...compare('battle start', sampleBattleStart(), writeBattleStart, readBattleStart),
];
