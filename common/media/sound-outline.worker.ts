import { ALL_FORMATS, AudioSampleSink, BlobSource, Input } from "mediabunny";
import { answerWith } from "../worker/answer.ts";
import type { SoundOutline } from "./sound-outline.ts";

/** Every eighth sample shows as much as all of them. */
const STRIDE = 8;

answerWith<{ file: Blob; parts: number }, SoundOutline | null>(async ({ file, parts }, tell) => {
  const input = new Input({ source: new BlobSource(file), formats: ALL_FORMATS });
  try {
    const track = await input.getPrimaryAudioTrack();
    if (!track) return { result: null };
    const duration = await track.computeDuration();
    if (!(await track.canDecode())) return { result: { duration, peaks: [] } };
    const peaks = new Float32Array(parts);
    let samples = new Float32Array(0);
    for await (const piece of new AudioSampleSink(track).samples()) {
      const count = piece.numberOfFrames;
      if (samples.length < count) samples = new Float32Array(count);
      piece.copyTo(samples, { planeIndex: 0, format: "f32-planar" });
      // A piece of a short sound reaches over several parts.
      const [from, perSample] = [piece.timestamp / duration, 1 / piece.sampleRate / duration];
      for (let at = 0; at < count; at += STRIDE) {
        const part = Math.min(parts - 1, Math.max(0, Math.floor((from + at * perSample) * parts)));
        peaks[part] = Math.max(peaks[part]!, Math.abs(samples[at]!));
      }
      piece.close();
      tell(from);
    }
    const loudest = Math.max(0.01, ...peaks);
    return { result: { duration, peaks: Array.from(peaks, (peak) => Math.round((peak / loudest) * 100) / 100) } };
  } finally {
    input.dispose();
  }
});
