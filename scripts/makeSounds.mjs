// Makes the client's sounds: node scripts/makeSounds.mjs
import { writeFileSync } from 'node:fs';

const RATE = 16_000;

/** One sample of a soft bell that begins at `start`. */
const ring = (pitch, start) => (time) => {
  const age = time - start;
  if (age < 0) return 0;
  const attack = Math.min(1, age / 0.005);
  return attack * Math.exp(-age * 16) * Math.sin(2 * Math.PI * pitch * age);
};

const writeWave = (file, seconds, tones) => {
  const count = Math.round(seconds * RATE);
  const wave = Buffer.alloc(44 + count);
  wave.write('RIFF', 0);
  wave.writeUInt32LE(36 + count, 4);
  wave.write('WAVEfmt ', 8);
  wave.writeUInt32LE(16, 16);
  wave.writeUInt16LE(1, 20);
  wave.writeUInt16LE(1, 22);
  wave.writeUInt32LE(RATE, 24);
  wave.writeUInt32LE(RATE, 28);
  wave.writeUInt16LE(1, 32);
  wave.writeUInt16LE(8, 34);
  wave.write('data', 36);
  wave.writeUInt32LE(count, 40);
  for (let place = 0; place < count; place += 1) {
    const level = tones.reduce((sum, tone) => sum + tone(place / RATE), 0);
    wave[44 + place] = Math.round(128 + 60 * level);
  }
  writeFileSync(new URL(file, import.meta.url), wave);
};

writeWave('../src/device/sounds/chat_message_video.wav', 0.45, [ring(880, 0), ring(1318.5, 0.11)]);
