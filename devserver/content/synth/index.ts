import type { Synth } from '../types';
import { SAMPLE_RATE } from './wav';

/** Semitones of the five-note scale. */
const PENTATONIC = [0, 2, 4, 7, 9];
const TONIC_HZ = 293.66;
/** A note starts this softly, or it would crack. */
const ATTACK_SECONDS = 0.003;
/** A note is over after this many times its ring: 60 dB down. */
const RINGS_TO_SILENCE = 7;
const EFFECT_PEAK = 0.5;
const MUSIC_PEAK = 0.35;

/** Something struck or plucked: sine waves that die away, the higher ones sooner. */
export interface Instrument {
  /** Seconds in which the fundamental falls to a third. */
  ring: number;
  overtones: readonly (readonly [ratio: number, strength: number])[];
}

// biome-ignore format: a table
export const INSTRUMENTS = {
  zither: { ring: 0.5, overtones: [[1, 1], [2, 0.55], [3, 0.35], [4, 0.16], [5, 0.1], [6, 0.05]] },
  chime: { ring: 0.16, overtones: [[2, 1], [5.52, 0.25], [10.8, 0.06]] },
  woodblock: { ring: 0.016, overtones: [[2, 1], [3.14, 0.5], [5.3, 0.25]] },
  drum: { ring: 0.08, overtones: [[0.33, 1.6], [0.52, 0.9], [0.71, 0.5], [1.17, 0.25]] },
  gong: { ring: 0.35, overtones: [[0.5, 1], [0.505, 0.6], [0.76, 0.5], [1.21, 0.4], [1.63, 0.3], [2.4, 0.15]] },
} satisfies Record<string, Instrument>;

/**
 * An instrument and its notes, one a beat, parted by blanks: a step of the scale (0 the tonic, 5 its octave,
 * negative below it) or `.` for a rest. A `|` is only for the reader.
 */
export type Voice = readonly [instrument: keyof typeof INSTRUMENTS, notes: string];

const beatsOf = (notes: string) => notes.split(/[\s|]+/).filter(Boolean);

function frequencyOf(step: number): number {
  const octave = Math.floor(step / PENTATONIC.length);
  return TONIC_HZ * 2 ** (octave + PENTATONIC[step - octave * PENTATONIC.length] / 12);
}

function note({ ring, overtones }: Instrument, step: number): Float32Array {
  const samples = new Float32Array(Math.ceil(ring * RINGS_TO_SILENCE * SAMPLE_RATE));
  overtones.forEach(([ratio, strength], index) => {
    const turn = (2 * Math.PI * frequencyOf(step) * ratio) / SAMPLE_RATE;
    if (turn >= Math.PI) return;
    const fade = Math.exp(-(1 + index * 0.6) / (ring * SAMPLE_RATE));
    for (let i = 0, level = strength; i < samples.length; i++, level *= fade) {
      samples[i] += Math.sin(turn * i) * level * Math.min(1, i / (ATTACK_SECONDS * SAMPLE_RATE));
    }
  });
  return samples;
}

/** Each sounding note and the sample it starts at. */
function strikes(beatSeconds: number, voices: readonly Voice[]): { start: number; samples: Float32Array }[] {
  return voices.flatMap(([instrument, notes]) => {
    const beats = beatsOf(notes);
    const steps = [...new Set(beats)].filter((beat) => beat !== '.');
    const sounds = new Map(steps.map((step) => [step, note(INSTRUMENTS[instrument], Number(step))]));
    return beats.flatMap((beat, index) => {
      const samples = sounds.get(beat);
      return samples ? { start: Math.round(index * beatSeconds * SAMPLE_RATE), samples } : [];
    });
  });
}

/** What rings on past the end is heard at the start, so that a loop has no seam. */
function mix(notes: ReturnType<typeof strikes>, length: number, peak: number): Float32Array {
  const sum = new Float32Array(length);
  for (const { start, samples } of notes) {
    for (let i = 0; i < samples.length; i++) sum[(start + i) % length] += samples[i];
  }
  const loudest = sum.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0);
  return sum.map((sample) => (sample * peak) / loudest);
}

/** A sound that plays once and rings out. */
export function jingle(beatSeconds: number, ...voices: Voice[]): Synth {
  return () => {
    const notes = strikes(beatSeconds, voices);
    return mix(notes, Math.max(...notes.map(({ start, samples }) => start + samples.length)), EFFECT_PEAK);
  };
}

/** Music that loops, as long as its longest voice. */
export function tune(beatSeconds: number, ...voices: Voice[]): Synth {
  return () => {
    const beats = Math.max(...voices.map(([, notes]) => beatsOf(notes).length));
    return mix(strikes(beatSeconds, voices), Math.round(beats * beatSeconds * SAMPLE_RATE), MUSIC_PEAK);
  };
}
