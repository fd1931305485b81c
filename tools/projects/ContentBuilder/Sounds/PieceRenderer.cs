namespace ContentBuilder;

/// <summary>Plays all tracks of a piece into 16-bit samples, channels interleaved.</summary>
internal static class PieceRenderer
{
    private const int Rate = NoteSynth.Rate;

    /// <summary>How often an echo comes back, each time at half the strength.</summary>
    private const int Echoes = 4;

    /// <summary>-60 decibels: what follows is not heard.</summary>
    private const float Silence = 0.001f;

    public static short[] Render(Piece piece)
    {
        var tracks = new float[piece.Tracks.Count][];
        Parallel.For(0, tracks.Length, i => tracks[i] = RenderTrack(piece, piece.Tracks[i], i));

        int length = tracks.Max(track => track.Length);
        if (piece.Tracks.Any(track => track.Room > 0))
            length += (int)(piece.RoomLength * Rate);
        var channels = new float[piece.Stereo ? 2 : 1][];
        Parallel.For(0, channels.Length, i => channels[i] = MixChannel(piece, tracks, i, length));

        channels = piece.Loop is { } loop
            ? [.. channels.Select(channel => Fold(channel, (int)Math.Round(loop * Rate)))]
            : Trim(channels);
        float gain = Loudness.GainFor(channels, piece.Loop != null && piece.Stereo, piece.Volume);
        return Interleave(channels, gain);
    }

    private static float[] RenderTrack(Piece piece, Track track, int number)
    {
        if (track.Notes.Count == 0)
            return [];
        // The same note sounds the same, and is rendered once.
        var rendered = new Dictionary<(int Pitch, double Length, int Take), float[]>();
        double end = track.Notes.Max(note => note.Start + note.Length);
        float[] sound = new float[(int)((end + 1) * Rate)];
        var hand = new Random(number);
        int take = 0;
        foreach (var note in track.Notes)
        {
            double late = 0;
            float strength = note.Strength * track.Volume;
            if (piece.Stereo)
            {
                // A player in a band is a few milliseconds off, and no stroke is like the last.
                late = hand.NextDouble() * 0.008;
                strength *= 0.9f + 0.2f * hand.NextSingle();
                take = (take + 1) % 3;
            }
            double length = track.Instrument.Held ? Math.Round(note.Length, 4) : 0;
            var key = (note.Pitch, length, take);
            if (!rendered.TryGetValue(key, out float[]? samples))
                rendered[key] = samples = NoteSynth.Render(track.Instrument, note.Pitch, length, note.Pitch * 31 + take + number * 977);
            int start = (int)((note.Start + late) * Rate);
            if (start + samples.Length > sound.Length)
                Array.Resize(ref sound, start + samples.Length + Rate);
            for (int i = 0; i < samples.Length; i++)
                sound[start + i] += samples[i] * strength;
        }
        Dull(sound, track.Cut);
        return track.Echo > 0 ? AddEcho(sound, (int)(piece.EchoTime * Rate), track.Echo) : sound;
    }

    private static void Dull(float[] sound, float cut)
    {
        if (cut >= Rate * 0.45f)
            return;
        float follow = 1 - MathF.Exp(-MathF.Tau * cut / Rate);
        float first = 0, second = 0;
        for (int i = 0; i < sound.Length; i++)
        {
            first += follow * (sound[i] - first);
            sound[i] = second += follow * (first - second);
        }
    }

    private static float[] AddEcho(float[] sound, int delay, float strength)
    {
        float[] result = new float[sound.Length + Echoes * delay];
        sound.CopyTo(result, 0);
        for (int echo = 1; echo <= Echoes; echo++, strength /= 2)
            for (int i = 0; i < sound.Length; i++)
                result[i + echo * delay] += sound[i] * strength;
        return result;
    }

    private static float[] MixChannel(Piece piece, float[][] tracks, int channel, int length)
    {
        float[] direct = new float[length];
        float[] toRoom = new float[length];
        for (int number = 0; number < tracks.Length; number++)
        {
            var track = piece.Tracks[number];
            float side = !piece.Stereo ? 1 : MathF.Sqrt(channel == 0 ? 1 - track.Pan : 1 + track.Pan);
            float[] sound = tracks[number];
            for (int i = 0; i < sound.Length; i++)
            {
                direct[i] += sound[i] * side;
                toRoom[i] += sound[i] * track.Room;
            }
        }
        if (piece.Tracks.Any(track => track.Room > 0))
            Room.Add(toRoom, direct, piece.RoomLength, channel);
        return direct;
    }

    /// <summary>What rings beyond the end is heard over the beginning, so that the end leads into it.</summary>
    private static float[] Fold(float[] sound, int length)
    {
        float[] folded = new float[length];
        for (int i = 0; i < sound.Length; i++)
            folded[i % length] += sound[i];
        return folded;
    }

    private static float[][] Trim(float[][] channels)
    {
        const int Fade = Rate / 100;
        float floor = channels.Max(Peak) * Silence;
        int end = channels.Max(channel => Array.FindLastIndex(channel, value => MathF.Abs(value) > floor)) + 1;
        foreach (float[] channel in channels)
            for (int i = 0; i < Fade && i < end; i++)
                channel[end - 1 - i] *= i / (float)Fade;
        return [.. channels.Select(channel => channel[..end])];
    }

    private static float Peak(float[] channel) => channel.Max(MathF.Abs);

    private static short[] Interleave(float[][] channels, float gain)
    {
        short[] samples = new short[channels[0].Length * channels.Length];
        for (int channel = 0; channel < channels.Length; channel++)
            for (int i = 0; i < channels[channel].Length; i++)
                samples[i * channels.Length + channel] = (short)MathF.Round(channels[channel][i] * gain * short.MaxValue);
        return samples;
    }
}
