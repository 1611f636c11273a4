// The music of the stations: one loop each, of whole bars and whole MP3 frames.
import {
  bass, breathe, createTrack, echo, handDrum, hat, kalimba, keys, kick, master, mix, pad, piano,
  pluck, RATE, reverb, shaker, snare, strings,
} from './synth.mjs';

/**
 * The episodes count their music in rounds of 1000 frames, so with another length here their clips
 * would end and fade in the middle of a loop.
 */
const FRAMES = 1000; // 24 seconds

/**
 * Fits the given number of beats exactly into the loop, so the tempo follows from it: 32 beats in
 * 24 seconds make 0.75 seconds a beat. The number must equal the bars times the beats of a bar, or
 * the music ends early or runs past the loop. track is a function because each layer needs a track
 * of its own.
 */
const start = (beats) => {
  const seconds = (FRAMES * 1152) / RATE;
  return { beat: seconds / beats, track: () => createTrack(FRAMES) };
};

/** Slow and warm, with an electric piano: 80 beats a minute. */
const lagoon = () => {
  const { beat, track } = start(32);
  // The layers stay apart until the mix, since each gets its own amount of reverb.
  const [soft, front, drums] = [track(), track(), track()];
  // Each bar has a bass root and the notes of its chord, numbered in semitones: 12 more is an
  // octave, 7 more a fifth. Eight bars of four beats fill the 32 beats.
  const chords = [
    [45, [60, 64, 67, 71]], [41, [60, 64, 67, 69]], [48, [59, 62, 64, 67]], [43, [59, 62, 65, 69]],
    [45, [60, 64, 67, 71]], [50, [60, 64, 65, 69]], [41, [57, 60, 64, 67]], [43, [57, 60, 62, 65]],
  ];
  // Pairs of beat and note. The beats count from the start of the loop, not of the bar: 17.5 lies
  // in the fifth bar, one and a half beats after it begins.
  const tune = [
    [0, 76], [1.5, 74], [2, 71], [4, 72], [5.5, 69], [8, 67], [9, 71], [10, 74], [12, 72], [13.5, 71],
    [16, 76], [17.5, 79], [18, 76], [20, 77], [21, 76], [22, 72], [24, 69], [25.5, 72], [27, 71], [28, 69], [30, 67],
  ];
  chords.forEach(([root, notes], bar) => {
    const at = bar * 4 * beat;
    notes.forEach((note, i) => {
      pad(soft, at, 4 * beat, note - 12, { gain: 0.022 });
      // The notes start 18 milliseconds apart, like a hand rolling the chord, and spread across
      // the stereo field; the repetition below spreads them the other way round.
      keys(front, at + i * 0.018, 2.3 * beat, note, { gain: 0.075, pan: i * 0.2 - 0.3 });
      keys(front, at + 2.5 * beat, 1.2 * beat, note, { gain: 0.045, pan: 0.3 - i * 0.2 });
    });
    bass(front, at, 1.6 * beat, root - 12, { gain: 0.3 });
    bass(front, at + 2.5 * beat, 1.2 * beat, root - 12 + (bar % 2 ? 7 : 0), { gain: 0.22 });
    // The off-beats come late by 0.12 of a step, which is 45 milliseconds here and gives a light
    // swing.
    for (let step = 0; step < 8; step += 1) shaker(drums, at + (step + (step % 2) * 0.12) * 0.5 * beat, { gain: step % 2 ? 0.05 : 0.028 });
    kick(drums, at, { gain: 0.42 });
    kick(drums, at + 2.5 * beat, { gain: 0.32 });
    snare(drums, at + beat, { gain: 0.06 });
    snare(drums, at + 3 * beat, { gain: 0.07 });
  });
  const lead = track();
  for (const [at, note] of tune) kalimba(lead, at * beat, note, { gain: 0.14, pan: 0.2 });
  // The effects change the track in place, so their order counts: the echoes get reverb as well.
  // All effects must be done before the mix.
  echo(lead, beat * 0.75, 0.38);
  reverb(lead, { amount: 1.2 });
  reverb(soft, { amount: 1.1, room: 0.9 });
  reverb(front, { amount: 0.5 });
  reverb(drums, { amount: 0.2, room: 0.75 });
  return master(mix(track(), soft, front, drums, lead));
};

/** Bright and fast, for dancing: 120 beats a minute. */
const neon = () => {
  const { beat, track } = start(48);
  const [soft, arp, low, drums] = [track(), track(), track(), track()];
  // Four chords serve twelve bars: bar % 4 runs through them three times.
  const chords = [[45, [57, 60, 64, 71]], [41, [57, 60, 65, 69]], [48, [55, 60, 64, 67]], [43, [55, 59, 62, 69]]];
  for (let bar = 0; bar < 12; bar += 1) {
    const [root, notes] = chords[bar % 4];
    const at = bar * 4 * beat;
    notes.forEach((note) => pad(soft, at, 4 * beat, note, { gain: 0.035, bright: 0.6, attack: 0.1 }));
    for (let step = 0; step < 16; step += 1) {
      // Steps of three through four notes visit the places 0, 3, 2, 1, and the bar shifts where
      // this begins. In bar 0, step 1 gives 71 + 12 = 83; step 6 adds another octave, 64 + 24 =
      // 88.
      const high = notes[(step * 3 + (bar % 3)) % 4] + 12 + (step % 8 === 6 ? 12 : 0);
      // The first two bars leave out the odd sixteenths, so the full pattern enters with the third
      // bar.
      if (bar >= 2 || step % 2 === 0) keys(arp, at + step * 0.25 * beat, 0.2 * beat, high, { gain: 0.05, pan: Math.sin(step) * 0.6, bite: 2.2 });
      // The bass leaves the first sixteenth of each beat to the kick drum.
      if (step % 4 !== 0) bass(low, at + step * 0.25 * beat, 0.22 * beat, root - 12, { gain: 0.24, round: 0.5 });
    }
    for (let hit = 0; hit < 4; hit += 1) {
      kick(drums, at + hit * beat, { gain: 0.62 });
      hat(drums, at + (hit + 0.5) * beat, { gain: 0.1, fall: 26 });
      hat(drums, at + (hit + 0.25) * beat, { gain: 0.03 });
      if (hit % 2) snare(drums, at + hit * beat, { gain: 0.13 });
    }
  }
  echo(arp, beat * 0.75, 0.42);
  reverb(arp, { amount: 0.7 });
  reverb(soft, { amount: 0.7 });
  // Comes after the reverb, so that it shapes the reverberated sound too; bass and drums are left
  // out.
  breathe(soft, beat, 0.75);
  breathe(arp, beat, 0.35);
  reverb(drums, { amount: 0.12, room: 0.7 });
  return master(mix(track(), soft, arp, low, drums), 0.15);
};

/** Sunny, with a strummed guitar: 100 beats a minute. */
const sunday = () => {
  const { beat, track } = start(40);
  const [guitar, soft, low, drums, lead] = [track(), track(), track(), track(), track()];
  const chords = [
    [43, [55, 59, 62, 67, 71]], [50, [57, 62, 66, 69, 74]], [52, [55, 59, 64, 67, 71]], [48, [55, 60, 64, 67, 72]],
    [43, [55, 59, 62, 67, 71]], [50, [57, 62, 66, 69, 74]], [48, [55, 60, 64, 67, 72]], [48, [55, 60, 64, 67, 72]],
    [45, [57, 60, 64, 69, 72]], [50, [57, 62, 66, 69, 74]],
  ];
  const strokes = [[0, 1], [1, 0.7], [1.5, 0.55], [2.5, 0.7], [3, 0.8], [3.5, 0.5]];
  chords.forEach(([root, notes], bar) => {
    const at = bar * 4 * beat;
    for (const [when, power] of strokes) {
      // Strokes between the beats run from the highest note to the lowest, like an upstroke. The
      // copy is needed because reverse changes its array, and the pad below takes the first three
      // notes.
      const order = when % 1 ? [...notes].reverse() : notes;
      order.forEach((note, i) => pluck(guitar, at + when * beat + i * 0.012, 0.55 * beat, note, { gain: 0.15 * power, pan: -0.35, soft: 0.6, ring: 0.993 }));
    }
    notes.slice(0, 3).forEach((note) => pad(soft, at, 4 * beat, note, { gain: 0.017 }));
    // The last beat goes up a fifth: root 43 gives 31 three times, then 38.
    [0, 1.5, 2, 3].forEach((when) => bass(low, at + when * beat, 0.45 * beat, root - 12 + (when === 3 ? 7 : 0), { gain: 0.27 }));
    for (let step = 0; step < 8; step += 1) hat(drums, at + step * 0.5 * beat, { gain: step % 2 ? 0.045 : 0.07 });
    [0, 1.5, 2].forEach((when) => kick(drums, at + when * beat, { gain: 0.45 }));
    [1, 3].forEach((when) => snare(drums, at + when * beat, { gain: 0.13 }));
  });
  const tune = [
    [0, 79], [1, 78], [1.5, 74], [3, 71], [4, 74], [5.5, 76], [6, 78], [8, 79], [9.5, 76], [11, 74], [12, 76], [14, 72],
    [16, 79], [17, 81], [17.5, 83], [19, 79], [20, 78], [22, 74], [24, 76], [25.5, 79], [27, 76], [28, 74], [32, 72], [33.5, 74], [35, 76], [36, 78], [38, 74],
  ];
  for (const [at, note] of tune) piano(lead, at * beat, beat, note, { gain: 0.09, pan: 0.35 });
  reverb(lead, { amount: 0.7 });
  reverb(guitar, { amount: 0.4, room: 0.8 });
  reverb(soft);
  reverb(drums, { amount: 0.18, room: 0.72 });
  return master(mix(track(), guitar, soft, low, drums, lead));
};

/** For a concert hall: broken chords, violins above, cello below, 70 beats a minute. */
const aria = () => {
  const { beat, track } = start(28);
  const [hands, bows] = [track(), track()];
  const chords = [
    [50, [57, 62, 65, 69]], [45, [57, 61, 64, 69]], [46, [58, 62, 65, 70]], [41, [57, 60, 65, 69]],
    [43, [55, 58, 62, 67]], [38, [57, 62, 65, 69]], [45, [57, 61, 64, 67]],
  ];
  // Start, length and note, with times in beats. Each note begins where the one before ends, up to
  // beat 28, so the melody has no gap; a changed length must be made up for by its neighbour.
  const voice = [
    [0, 3, 77], [3, 1, 76], [4, 2.5, 76], [6.5, 0.5, 74], [7, 1, 73], [8, 2, 74], [10, 2, 70], [12, 3, 72], [15, 1, 69],
    [16, 2, 70], [18, 1, 69], [19, 1, 67], [20, 3, 65], [23, 1, 67], [24, 2.5, 69], [26.5, 0.5, 73], [27, 1, 76],
  ];
  chords.forEach(([root, notes], bar) => {
    const at = bar * 4 * beat;
    // Places in the chord, not notes: in the first bar they give 57, 62, 65, 69, 65, 62, 69, 65.
    const pattern = [0, 1, 2, 3, 2, 1, 3, 2];
    pattern.forEach((place, step) => piano(hands, at + step * 0.5 * beat, 0.5 * beat, notes[place], { gain: step ? 0.07 : 0.1 }));
    piano(hands, at, 3 * beat, root, { gain: 0.13 });
    strings(bows, at, 4 * beat, root, { gain: 0.042, pan: 0.45, attack: 0.3 });
    strings(bows, at, 4 * beat, notes[1], { gain: 0.02, pan: 0.15, attack: 0.4 });
    strings(bows, at, 4 * beat, notes[2], { gain: 0.018, pan: -0.1, attack: 0.4 });
  });
  for (const [at, length, note] of voice) strings(bows, at * beat, length * beat, note, { gain: 0.04, pan: -0.4 });
  reverb(hands, { amount: 0.8, room: 0.88 });
  reverb(bows, { amount: 1.3, room: 0.91 });
  return master(mix(track(), hands, bows), 0.12);
};

/** An evening in a small club: swing with a walking bass, 120 beats a minute. */
const velvet = () => {
  const { beat, track } = start(48);
  const [front, low, drums, lead] = [track(), track(), track(), track()];
  // The first list of each bar is the bass line, one note for each beat; the second is the chord
  // played above it.
  const chords = [
    [[41, 45, 48, 50], [57, 60, 64, 67]], [[50, 48, 45, 44], [54, 60, 64, 69]], [[43, 46, 50, 53], [58, 62, 65, 69]], [[48, 46, 43, 40], [58, 62, 64, 69]],
    [[45, 48, 52, 51], [55, 60, 64, 67]], [[50, 54, 57, 44], [54, 60, 64, 71]], [[43, 46, 50, 49], [58, 62, 65, 69]], [[48, 52, 55, 42], [58, 62, 64, 67]],
    [[41, 45, 48, 51], [57, 60, 64, 67]], [[46, 50, 53, 47], [57, 62, 65, 69]], [[41, 48, 50, 44], [57, 60, 64, 67]], [[43, 46, 48, 40], [58, 62, 64, 69]],
  ];
  chords.forEach(([walk, notes], bar) => {
    const at = bar * 4 * beat;
    walk.forEach((note, i) => bass(low, at + i * beat, 0.85 * beat, note - 12, { gain: 0.3, round: 0.45 }));
    // Off-beat hits fall at 0.67 of a beat instead of 0.5, on the last third, which makes the
    // swing. The two rhythms alternate from bar to bar.
    const hits = bar % 2 ? [0.67, 2.67] : [0, 1.67];
    hits.forEach((when) => notes.forEach((note, i) => keys(front, at + when * beat, 0.6 * beat, note, { gain: 0.055, pan: i * 0.15 - 0.3, bite: 0.9 })));
    for (let i = 0; i < 4; i += 1) {
      hat(drums, at + i * beat, { gain: 0.055, fall: 20 });
      // i counts from 0, so these extra strokes belong to the second and fourth beat.
      if (i % 2) {
        hat(drums, at + (i + 0.67) * beat, { gain: 0.04, fall: 26 });
        snare(drums, at + i * beat, { gain: 0.045 });
      }
    }
    kick(drums, at, { gain: 0.2 });
  });
  const tune = [
    [0.67, 72], [1, 76], [1.67, 77], [2, 79], [4, 78], [4.67, 76], [5, 74], [8.67, 74], [9, 77], [9.67, 81], [10, 79], [12, 76], [13.67, 74],
    [16, 72], [16.67, 74], [17, 76], [18, 79], [20.67, 78], [21, 81], [24, 77], [24.67, 74], [25, 70], [28, 72], [29, 76], [32.67, 81], [33, 79], [33.67, 77], [34, 76],
    [36, 77], [37.67, 74], [40, 72], [40.67, 69], [41, 72], [44, 70], [45, 74], [46, 76],
  ];
  for (const [at, note] of tune) piano(lead, at * beat, 0.7 * beat, note, { gain: 0.12, pan: 0.25 });
  reverb(lead, { amount: 0.6, room: 0.8 });
  reverb(front, { amount: 0.5, room: 0.8 });
  reverb(drums, { amount: 0.25, room: 0.74 });
  return master(mix(track(), front, low, drums, lead), 0.13);
};

/** Thumb pianos and hand drums: 110 beats a minute. */
const caravan = () => {
  const { beat, track } = start(44);
  const [tines, drums, soft, low] = [track(), track(), track(), track()];
  const scale = [62, 65, 67, 69, 72, 74, 77, 79];
  const first = [0, 4, 2, 5, 3, 4, 1, 2];
  // Like first, these are places in the scale, one for each half beat; -1 is a rest.
  const second = [7, -1, 5, -1, 6, 4, -1, 5];
  const roots = [38, 38, 43, 41, 38, 38, 45, 43, 41, 43, 38];
  roots.forEach((root, bar) => {
    const at = bar * 4 * beat;
    // Bars 2, 6 and 10, counted from 0, move one place up the scale. The largest place is 5, so %
    // 8 changes nothing with these values, but it keeps larger ones inside the scale.
    first.forEach((place, step) => kalimba(tines, at + step * 0.5 * beat, scale[(place + (bar % 4 === 2 ? 1 : 0)) % 8], { gain: step % 4 ? 0.12 : 0.17, pan: -0.4 }));
    if (bar % 4 !== 0) second.forEach((place, step) => {
      // Plays a quarter beat after the first thumb piano, so that the two interlock. Bars 2 and 5
      // leave out the octave; bar 8 would too, but this part rests there.
      if (place >= 0) kalimba(tines, at + (step * 0.5 + 0.25) * beat, scale[place] + (bar % 3 === 2 ? 0 : 12), { gain: 0.075, pan: 0.45 });
    });
    // Root, fifth and octave without a third, so the chord stays open, neither major nor minor.
    [root + 12, root + 19, root + 24].forEach((note) => pad(soft, at, 4 * beat, note, { gain: 0.026, bright: 0.5 }));
    // These roots are low already, from 38 to 45, so the bass takes them as they are, not an
    // octave lower as in lagoon or neon.
    [0, 1.75, 2.5].forEach((when) => bass(low, at + when * beat, 0.7 * beat, root, { gain: 0.3 }));
    [[0, 78, 0.4], [0.75, 150, 0.16], [1.5, 112, 0.25], [2, 78, 0.28], [2.75, 150, 0.2], [3, 190, 0.18], [3.5, 112, 0.24], [3.75, 190, 0.12]].forEach(([when, pitch, gain], i) =>
      handDrum(drums, at + when * beat, { gain, pitch, pan: i % 2 ? 0.3 : -0.15 }));
    for (let step = 0; step < 16; step += 1) shaker(drums, at + step * 0.25 * beat, { gain: step % 4 === 2 ? 0.06 : 0.025, pan: 0.4 });
  });
  echo(tines, beat * 0.75, 0.3);
  reverb(tines, { amount: 0.8 });
  reverb(soft, { amount: 1 });
  reverb(drums, { amount: 0.35, room: 0.8 });
  return master(mix(track(), tines, drums, soft, low));
};

/** Quiet background music for speech. */
export const drift = () => {
  // A bar has six beats here, each one second long, so four chords fill the loop.
  const { beat, track } = start(24);
  const [soft, drops] = [track(), track()];
  const chords = [[50, 57, 62, 66, 69], [47, 54, 62, 66, 69], [43, 55, 59, 62, 66], [45, 57, 61, 64, 69]];
  chords.forEach((notes, bar) => {
    const at = bar * 6 * beat;
    notes.forEach((note) => pad(soft, at, 6 * beat, note, { gain: 0.04, bright: 0.25, attack: 2 }));
    // One note every two beats, at 0.5, 2.5 and 4.5 of the six, an octave above the chord: the
    // first bar gives 81, 74 and 78.
    [notes[4], notes[2], notes[3]].forEach((note, i) => keys(drops, at + (i * 2 + 0.5) * beat, 2 * beat, note + 12, { gain: 0.035, pan: i * 0.4 - 0.4, bite: 0.6 }));
  });
  echo(drops, beat * 1.5, 0.45);
  reverb(drops, { amount: 1.3, room: 0.9 });
  reverb(soft, { amount: 1.1, room: 0.92 });
  return master(mix(track(), soft, drops), 0.1);
};

/**
 * The keys become the file names in the sounds folder and are the names that make.mjs accepts as
 * arguments. The services load sounds by these names, so renaming one also concerns SoundName and
 * the episodes. The values stay functions, so that only the wanted pieces are computed.
 */
export const pieces = { lagoon, neon, sunday, aria, velvet, caravan, drift };
