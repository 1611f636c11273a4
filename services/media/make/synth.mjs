// A small synthesiser for loops: a sound that is longer than the loop continues at its beginning,
// so that the music repeats without a gap.

export const RATE = 48_000;

/** Always the same noise, so that each run creates identical files. */
const createRandom = (seed) => {
  let state = seed;
  return () => {
    state = (Math.imul(state, 1664525) + 1013904223) | 0;
    // Drops the lowest 8 bits, which repeat soonest in this kind of generator, and divides the
    // other 24 by 2^24, so the result stays below 1.
    return (state >>> 8) / 0x1000000;
  };
};
/**
 * One sequence serves all instruments that need chance, so the order of calls is part of the
 * result: an added pad or hat changes the noise and phases of later notes.
 */
const random = createRandom(20261);
const noise = () => random() * 2 - 1;

/**
 * Note 69 is 440 Hz and 12 notes make an octave, so 81 gives 880 Hz. Fractions are allowed, which
 * the detuned voices use.
 */
const frequency = (note) => 440 * 2 ** ((note - 69) / 12);

const TAU = Math.PI * 2;

/** Adds a voice: `sample(t, i)` gives the sound at t seconds. */
const write = (track, at, seconds, pan, sample) => {
  const { left, right, length } = track;
  const start = Math.round(at * RATE);
  // The squares of both gains add up to 1, so a sound keeps its power wherever it is placed: pan
  // -1 is fully left, 0 gives each side about 0.71.
  const gainLeft = Math.cos(((pan + 1) * Math.PI) / 4);
  const gainRight = Math.sin(((pan + 1) * Math.PI) / 4);
  // A voice covers each sample of the loop at most once; whatever is longer than the track is cut.
  const count = Math.min(Math.round(seconds * RATE), length);
  for (let i = 0; i < count; i += 1) {
    const value = sample(i / RATE, i);
    // In a loop of 10 s, a sound of 3 s that starts at 9 s puts its last 2 s at the beginning. The
    // second modulo also brings negative starts into range.
    const place = (((start + i) % length) + length) % length;
    left[place] += value * gainLeft;
    right[place] += value * gainRight;
  }
};

/**
 * Rises from 0 to 1 during `attack` and falls back during the last `release` seconds, with rounded
 * corners. Both must be above 0: a zero attack would give 0 / 0 at the first sample and write NaN
 * into the track. If the two phases overlap, the note never reaches full volume.
 */
const swell = (t, seconds, attack, release) => {
  const rise = Math.min(1, t / attack);
  const fall = Math.min(1, Math.max(0, (seconds - t) / release));
  return Math.sin((rise * Math.PI) / 2) ** 2 * Math.sin((fall * Math.PI) / 2) ** 2;
};

/** A soft background: four detuned voices with few harmonics, which fade in and out slowly. */
export const pad = (track, at, seconds, note, { gain = 0.05, bright = 0.35, attack = 0.9 } = {}) => {
  // The extra time equals the release, so the fade begins where the note nominally ends and
  // overlaps the next chord.
  const total = seconds + 1.2;
  for (const [detune, pan] of [[-0.07, -0.8], [0.05, 0.8], [-0.025, 0.3], [0.02, -0.3]]) {
    const hertz = frequency(note + detune);
    const phase = random() * TAU;
    write(track, at, total, pan, (t) => {
      const angle = TAU * hertz * t + phase;
      // Moves between 0.4 and 1 times `bright`. Its powers weight the upper harmonics, so these
      // change most: at 0.35, the fourth goes from about 0.003 to 0.043 while the second goes from
      // 0.14 to 0.35.
      const open = bright * (0.7 + 0.3 * Math.sin(t * 0.9 + phase));
      const wave =
        Math.sin(angle) +
        open * Math.sin(2 * angle) +
        open * open * 0.9 * Math.sin(3 * angle) +
        open * open * open * Math.sin(4 * angle);
      return wave * gain * swell(t, total, attack, 1.2);
    });
  }
};

/** Bowed strings: richer than the pad, with a vibrato that starts late. */
export const strings = (track, at, seconds, note, { gain = 0.05, pan = 0, attack = 0.16 } = {}) => {
  const total = seconds + 0.25;
  for (const detune of [-0.05, 0.01, 0.06]) {
    const hertz = frequency(note + detune);
    const phase = random() * TAU;
    const speed = 5.1 + random() * 0.5;
    write(track, at, total, pan + detune * 4, (t) => {
      // The deviation in hertz, which grows to 0.28 % of the pitch over 0.7 s. Dividing it by
      // `speed` below turns it into a phase, so faster vibrato does not become wider.
      const vibrato = 0.0028 * Math.min(1, t / 0.7) * hertz * Math.sin(TAU * speed * t);
      const angle = TAU * hertz * t + phase + vibrato / speed;
      let wave = 0;
      for (let k = 1; k <= 9; k += 1) wave += (Math.sin(k * angle) / k ** 1.35) * 0.9 ** k;
      return wave * gain * swell(t, total, attack, 0.28);
    });
  }
};

/** An electric piano: one sine wave modulates another, most strongly at the start of a note. */
export const keys = (track, at, seconds, note, { gain = 0.12, pan = 0, bite = 1.4 } = {}) => {
  const hertz = frequency(note);
  // High notes die away sooner: the time constant is 2.4 s at note 48 and about 1.9 s at note 72.
  const decay = 2.4 - (note - 48) * 0.022;
  write(track, at, seconds + 0.6, pan, (t) => {
    const bell = 0.22 * Math.exp(-t * 9) * Math.sin(TAU * hertz * 7 * t);
    // `bite` is the depth of the modulation in radians. It falls from 1.4 to about 0.28 within
    // half a second, so a bright attack turns into almost a plain sine.
    const bend = bite * Math.exp(-t * 3.2) * Math.sin(TAU * hertz * t);
    const tremolo = 1 + 0.12 * Math.sin(TAU * 4.2 * t + pan);
    const end = Math.min(1, Math.max(0, (seconds + 0.6 - t) / 0.3));
    const start = Math.min(1, t / 0.004);
    return (
      gain * start * end * tremolo * Math.exp(-t / decay) * (Math.sin(TAU * hertz * t + bend) + bell)
    );
  });
};

/** A concert piano: its harmonics are slightly too high, and the upper ones fade first. */
export const piano = (track, at, seconds, note, { gain = 0.1, pan = (note - 62) / 40 } = {}) => {
  const hertz = frequency(note);
  const length = Math.min(4.5, seconds + 1.6);
  // Leaves out partials from 9000 Hz upwards, so high notes have fewer: note 96, at 2093 Hz, keeps
  // four.
  const partials = [1, 2, 3, 4, 5, 6, 7, 8].filter((k) => hertz * k < 9000);
  write(track, at, length, Math.max(-0.7, Math.min(0.7, pan)), (t) => {
    let wave = 0;
    for (const k of partials) {
      // The stretch grows with the partial: the eighth is about 1.3 % too high, the first
      // practically in tune.
      const stretched = hertz * k * Math.sqrt(1 + 0.0004 * k * k);
      wave += (Math.exp(-t * (0.7 + k * 0.55 + note * 0.006)) / k ** 1.25) * Math.sin(TAU * stretched * t);
    }
    const end = Math.min(1, (length - t) / 0.25);
    return gain * Math.min(1, t / 0.003) * end * wave;
  });
};

/** A plucked string: a burst of noise that repeats and becomes softer each time. */
export const pluck = (track, at, seconds, note, { gain = 0.3, pan = 0, soft = 0.5, ring = 0.996 } = {}) => {
  // The line holds one period of the note, 109 samples at 440 Hz, because its length determines
  // the pitch.
  const size = RATE / frequency(note);
  const line = new Float32Array(Math.floor(size));
  let last = 0;
  for (let i = 0; i < line.length; i += 1) {
    // A low-pass on the burst: `soft` 0 leaves the noise as it is, 1 lets only 15 % of each change
    // through.
    last += (noise() - last) * (1 - soft * 0.85);
    line[i] = last;
  }
  let index = 0;
  let previous = 0;
  // The function ignores `i` and advances the line itself, so it relies on `write` calling it
  // exactly once per sample, in order.
  write(track, at, seconds + 1, pan, (t) => {
    const next = (index + 1) % line.length;
    const value = line[index];
    // Averaging neighbours weakens high frequencies first on each round. `ring` must stay below 1
    // for the string to fade fully.
    line[index] = ring * (0.5 * value + 0.5 * line[next]);
    index = next;
    previous += (value - previous) * 0.6;
    return gain * previous * Math.min(1, Math.max(0, (seconds + 1 - t) / 0.4));
  });
};

/** Thumb piano: a short wooden tone with one high partial. */
export const kalimba = (track, at, note, { gain = 0.2, pan = 0 } = {}) => {
  const hertz = frequency(note);
  write(track, at, 1.8, pan, (t) => {
    const body = Math.sin(TAU * hertz * t) * Math.exp(-t * 3.4);
    const tine = 0.28 * Math.sin(TAU * hertz * 5.4 * t) * Math.exp(-t * 26);
    return gain * Math.min(1, t / 0.002) * (body + tine);
  });
};

export const bass = (track, at, seconds, note, { gain = 0.3, round = 0.25 } = {}) => {
  const hertz = frequency(note);
  write(track, at, seconds, 0, (t) => {
    const angle = TAU * hertz * t;
    // Fades within the given duration, unlike the pad and keys, so consecutive bass notes do not
    // overlap.
    const end = Math.min(1, Math.max(0, (seconds - t) / 0.05));
    const wave = Math.sin(angle) + round * Math.sin(2 * angle) + round * 0.4 * Math.sin(3 * angle);
    return gain * wave * Math.min(1, t / 0.008) * end * Math.exp(-t * 0.9);
  });
};

export const kick = (track, at, { gain = 0.6 } = {}) => {
  write(track, at, 0.4, 0, (t) => {
    // The phase is the integral of a falling frequency, 46 + 95 * exp(-28 t): the drum starts at
    // 141 Hz and drops to 46 Hz. Multiplying a changing frequency by t instead would bend the
    // pitch wrongly.
    const angle = TAU * (46 * t + (95 / 28) * (1 - Math.exp(-28 * t)));
    return gain * Math.sin(angle) * Math.exp(-t * 9) * Math.min(1, t / 0.001);
  });
};

const brushed = (track, at, seconds, { gain, pan, fall, edge }) => {
  let slow = 0;
  write(track, at, seconds, pan, (t) => {
    const value = noise();
    // `slow` follows the noise, and subtracting it leaves the high part. A larger `edge` follows
    // more closely and leaves a thinner, quieter hiss.
    slow += (value - slow) * edge;
    return gain * (value - slow) * Math.exp(-t * fall) * Math.min(1, t / 0.0015);
  });
};

export const hat = (track, at, { gain = 0.06, pan = 0.25, fall = 55 } = {}) =>
  brushed(track, at, 0.18, { gain, pan, fall, edge: 0.75 });

export const shaker = (track, at, { gain = 0.04, pan = -0.35 } = {}) =>
  brushed(track, at, 0.12, { gain, pan, fall: 34, edge: 0.6 });

export const snare = (track, at, { gain = 0.16 } = {}) => {
  brushed(track, at, 0.3, { gain, pan: 0.05, fall: 17, edge: 0.3 });
  write(track, at, 0.15, 0, (t) => gain * 0.9 * Math.sin(TAU * 185 * t) * Math.exp(-t * 26));
};

export const handDrum = (track, at, { gain = 0.3, pitch = 110, pan = 0 } = {}) => {
  write(track, at, 0.45, pan, (t) => {
    // Falls from one and a half times `pitch` to `pitch`, by default from 165 to 110 Hz.
    const angle = TAU * (pitch * t + (pitch * 0.5) / 40 * (1 - Math.exp(-40 * t)));
    return gain * Math.sin(angle) * Math.exp(-t * 11) * Math.min(1, t / 0.002);
  });
};

export const createTrack = (frames) => {
  const length = frames * 1152;
  return { left: new Float32Array(length), right: new Float32Array(length), length };
};

/** Lowers the volume on every beat, as is common in dance music. */
export const breathe = (track, beat, depth) => {
  for (let i = 0; i < track.length; i += 1) {
    const phase = ((i / RATE) % beat) / beat;
    // The gain is 1 - depth on the beat and back at 1 after about 48 % of it. `beat` is in seconds
    // and should divide the track evenly, or the pulse jumps where the loop restarts.
    const gain = 1 - depth * (1 - Math.min(1, phase * 2.1)) ** 2;
    track.left[i] *= gain;
    track.right[i] *= gain;
  }
};

/** Echoes that alternate between left and right. */
export const echo = (track, seconds, amount) => {
  const delay = Math.round(seconds * RATE);
  // Echoes are read from copies; otherwise the loop would pick up echoes it has just added.
  const left = track.left.slice();
  const right = track.right.slice();
  for (let turn = 1; turn <= 4; turn += 1) {
    const gain = amount ** turn;
    // Odd turns swap the sides. With an amount of 0.5, the four echoes have gains of 0.5, 0.25,
    // 0.125 and 0.0625.
    const [from, to] = turn % 2 ? [right, left] : [left, right];
    for (let i = 0; i < track.length; i += 1) {
      const source = (((i - delay * turn) % track.length) + track.length) % track.length;
      track.left[i] += from[source] * gain;
      track.right[i] += to[source] * gain;
    }
  }
};

/**
 * Delays in samples at 44.1 kHz, scaled to RATE before use. Their different lengths keep the
 * echoes from falling together into one audible beat.
 */
const combs = [1557, 1617, 1491, 1422, 1277, 1356, 1188, 1116];
const allPasses = [225, 556, 441, 341];

const reverberate = (input, spread, room, damp) => {
  const scale = RATE / 44_100;
  const lines = combs.map((size) => new Float32Array(Math.round(size * scale) + spread));
  const stages = allPasses.map((size) => new Float32Array(Math.round(size * scale) + spread));
  const filtered = new Float32Array(lines.length);
  const output = new Float32Array(input.length);
  // Runs twice, so that the start of the loop contains the reverberation of its end.
  for (let i = 0; i < input.length * 2; i += 1) {
    const value = input[i % input.length] * 0.03;
    let sum = 0;
    for (let c = 0; c < lines.length; c += 1) {
      const line = lines[c];
      const place = i % line.length;
      const out = line[place];
      // A low-pass inside the feedback: more `damp` makes each repetition duller. `room` is the
      // share fed back and must stay below 1, or the sound would build up.
      filtered[c] = out * (1 - damp) + filtered[c] * damp;
      line[place] = value + filtered[c] * room;
      sum += out;
    }
    for (const stage of stages) {
      const place = i % stage.length;
      const out = stage[place];
      // The delay line must take the incoming sum before the next statement replaces it. These
      // stages blur the echoes into a dense tail.
      stage[place] = sum + out * 0.5;
      sum = out - sum;
    }
    if (i >= input.length) output[i - input.length] = sum;
  }
  return output;
};

export const reverb = (track, { amount = 0.8, room = 0.86, damp = 0.3 } = {}) => {
  const left = reverberate(track.left, 0, room, damp);
  // The right side's lines are 23 samples longer, so even a mono voice gets a wide room.
  const right = reverberate(track.right, 23, room, damp);
  for (let i = 0; i < track.length; i += 1) {
    track.left[i] += left[i] * amount;
    track.right[i] += right[i] * amount;
  }
};

/**
 * Adds into `target` and changes it. Sources need at least its length, since a missing sample
 * would turn the sum into NaN.
 */
export const mix = (target, ...sources) => {
  for (const { left, right } of sources) {
    for (let i = 0; i < target.length; i += 1) {
      target.left[i] += left[i];
      target.right[i] += right[i];
    }
  }
  return target;
};

/** Gives every piece the same loudness, and softens peaks instead of clipping them. */
export const master = (track, loudness = 0.14) => {
  let energy = 0;
  for (let i = 0; i < track.length; i += 1) energy += track.left[i] ** 2 + track.right[i] ** 2;
  // Scales the root mean square of both sides to `loudness`, so the track must not be silent: zero
  // energy would make the gain infinite.
  const gain = loudness / Math.sqrt(energy / (2 * track.length));
  for (const side of [track.left, track.right]) {
    // Quiet samples pass almost unchanged, as 1.1 * 0.92 is about 1, while peaks bend towards 0.92
    // and cannot exceed it.
    for (let i = 0; i < track.length; i += 1) side[i] = Math.tanh(side[i] * gain * 1.1) * 0.92;
  }
  return track;
};
