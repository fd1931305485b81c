/*
 * Mixes a Piece down in stages. PlayTrack turns the notes of a track into PlayedNotes; MixTracks
 * adds these into one buffer for the room and one per channel; Fold or Trim settles the length,
 * and a common gain and Interleave finish. Tracks and channels run in parallel, each writing to
 * its own array slot, and random numbers are seeded by track number, so the result does not depend
 * on which thread ends first. Rendered sounds are shared between notes and must not be changed
 * after PlayTrack.
 */
namespace ContentBuilder;

/// <summary>Plays all tracks of a piece into 16-bit samples, channels interleaved.</summary>
internal static class PieceRenderer
{
    private const int Rate = NoteSynth.Rate;

    /// <summary>How often an echo comes back, each time at half the strength.</summary>
    private const int Echoes = 4;

    /// <summary>-60 decibels: what follows is not heard.</summary>
    private const float Silence = 0.001f;

    /// <summary>A note as it was played, and the sample at which it begins.</summary>
    private readonly record struct PlayedNote(float[] Sound, int Start, float Strength)
    {
        /// <summary>
        /// Exclusive, so the greatest End is the length that the mix needs.
        /// </summary>
        public int End => Start + Sound.Length;
    }

    public static short[] Render(Piece piece)
    {
        var tracks = new List<PlayedNote>[piece.Tracks.Count];
        Parallel.For(0, tracks.Length, i => tracks[i] = PlayTrack(piece, piece.Tracks[i], i));

        var length = tracks.Max(notes => notes.Count == 0 ? 0 : notes.Max(note => note.End));
        float[]? toRoom = null;
        if (piece.Tracks.Any(track => track.Room > 0))
        {
            // Leaves time for the room to fall silent after the last note.
            length += (int)(piece.RoomLength * Rate);
            toRoom = MixTracks(piece, tracks, length, track => track.Room);
        }
        var channels = new float[piece.Stereo ? 2 : 1][];
        Parallel.For(0, channels.Length, i =>
        {
            // Pan 0 gives both sides 1, Pan 1 gives 0 and 1.41. The squares always add up to 2, so
            // a track keeps its power wherever it stands.
            channels[i] = MixTracks(piece, tracks, length, track =>
                !piece.Stereo ? 1 : MathF.Sqrt(i == 0 ? 1 - track.Pan : 1 + track.Pan));
            if (toRoom != null)
                Room.Add(toRoom, channels[i], piece.RoomLength, i);
        });

        channels = piece.Loop is { } loop
            ? [.. channels.Select(channel => Fold(channel, (int)Math.Round(loop * Rate)))]
            : Trim(channels);
        // Found after folding, when overlapping ends have been added up, and shared by the
        // channels so that their balance stays.
        var gain = Loudness.GainFor(channels, piece.Loop != null && piece.Stereo, piece.Volume);
        return Interleave(channels, gain);
    }

    private static List<PlayedNote> PlayTrack(Piece piece, Track track, int number)
    {
        // The same note sounds the same, and is rendered once.
        var rendered = new Dictionary<(int Pitch, double Length, int Take), float[]>();
        var played = new List<PlayedNote>();
        var hand = new Random(number);
        var take = 0;
        foreach (var note in track.Notes)
        {
            double late = 0;
            var strength = note.Strength * track.Volume;
            if (piece.Stereo)
            {
                // A player in a band is a few milliseconds off, and no stroke is like the last.
                late = hand.NextDouble() * 0.008;
                strength *= 0.9f + 0.2f * hand.NextSingle();
                // Goes 1, 2, 0, so a note that is repeated has up to three renderings with
                // different seeds.
                take = (take + 1) % 3;
            }
            // Rounding lets lengths that differ only by calculation error share a rendering.
            // Instruments that are not held ignore the length, so they share one for all lengths.
            var length = track.Instrument.Held ? Math.Round(note.Length, 4) : 0;
            var key = (note.Pitch, length, take);
            if (!rendered.TryGetValue(key, out var sound))
            {
                // Strength is not part of the key, as it is applied in the mix. Dulling belongs in
                // here, or a reused sound would be dulled again.
                rendered[key] = sound = NoteSynth.Render(track.Instrument, note.Pitch, length, note.Pitch * 31 + take + number * 977);
                Dull(sound, track.Cut);
            }
            var start = note.Start + late;
            played.Add(new PlayedNote(sound, (int)(start * Rate), strength));
            var echo = strength * track.Echo;
            // A strength of 1 with Echo 0.4 gives echoes of 0.4, 0.2, 0.1 and 0.05, which reuse
            // the same samples; Echo 0 adds none.
            for (var i = 1; i <= Echoes && echo > 0; i++, echo /= 2)
                played.Add(new PlayedNote(sound, (int)((start + i * piece.EchoTime) * Rate), echo));
        }
        return played;
    }

    private static void Dull(float[] sound, float cut)
    {
        if (cut >= Rate * 0.45f)
            return;
        // The part of its distance to the input that a filter closes per sample. Two run in a row,
        // which takes away the treble more steeply than one.
        var follow = 1 - MathF.Exp(-MathF.Tau * cut / Rate);
        float first = 0, second = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            first += follow * (sound[i] - first);
            sound[i] = second += follow * (first - second);
        }
    }

    private static float[] MixTracks(Piece piece, List<PlayedNote>[] tracks, int length, Func<Track, float> share)
    {
        var sound = new float[length];
        for (var i = 0; i < tracks.Length; i++)
        {
            var strength = share(piece.Tracks[i]);
            if (strength > 0)
                foreach (var note in tracks[i])
                    Mix.Add(note.Sound, sound.AsSpan(note.Start), note.Strength * strength);
        }
        return sound;
    }

    /// <summary>What rings beyond the end is heard over the beginning, so that the end leads into it.</summary>
    private static float[] Fold(float[] sound, int length)
    {
        var folded = new float[length];
        // With a length of 4, ten samples are added as 0 to 3, 4 to 7 and 8 to 9, so a long ring
        // may wrap several times. The length must be above zero, or start would not advance.
        for (var start = 0; start < sound.Length; start += length)
            Mix.Add(sound.AsSpan(start, Math.Min(length, sound.Length - start)), folded);
        return folded;
    }

    private static float[][] Trim(float[][] channels)
    {
        const int Fade = Rate / 100;
        var floor = channels.Max(Peak) * Silence;
        // One end for all channels, since Interleave sizes its result by the first. Pure silence
        // gives end 0 and empty channels.
        var end = channels.Max(channel => Array.FindLastIndex(channel, value => MathF.Abs(value) > floor)) + 1;
        // A fade of 10 milliseconds hides the cut; the last sample becomes zero.
        foreach (var channel in channels)
            for (var i = 0; i < Fade && i < end; i++)
                channel[end - 1 - i] *= i / (float)Fade;
        return [.. channels.Select(channel => channel[..end])];
    }

    private static float Peak(float[] channel) => channel.Max(MathF.Abs);

    private static short[] Interleave(float[][] channels, float gain)
    {
        var samples = new short[channels[0].Length * channels.Length];
        // In stereo, value i of the left channel goes to 2i and of the right to 2i + 1. The cast
        // does not clamp, so the gain must keep peaks within 1.
        for (var channel = 0; channel < channels.Length; channel++)
            for (var i = 0; i < channels[channel].Length; i++)
                samples[i * channels.Length + channel] = (short)MathF.Round(channels[channel][i] * gain * short.MaxValue);
        return samples;
    }
}
