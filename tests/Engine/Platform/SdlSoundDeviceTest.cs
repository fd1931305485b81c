/*
 * Runs the sound device against SDL itself, with the audio driver chosen by a hint that has to be
 * set before the device opens it. The "disk" driver writes what would be heard into a file, which
 * is then compared sample by sample; "dummy" only lets time pass. `Ended` and `Connected` step the
 * device while `SpinWait` polls them, because playback runs in real time. The hints and
 * environment variables belong to the whole process, so they outlive the test that sets them.
 */
using System.Net.Sockets;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Tests;

public sealed class SdlSoundDeviceTest
{
    [Fact]
    public void ClipsEndAndLoopsGoOnInTheTimeOfTheLoudspeaker()
    {
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "dummy"u8);
        using var device = new SdlSoundDevice();
        var clip = new SoundClip("click", 1, new short[SoundClip.Rate / 10]);
        var once = device.Play(clip, 1, loop: false);
        var loop = device.Play(clip, 1, loop: true);

        Assert.True(once.IsPlaying);
        // The clip lasts a tenth of a second; the two minutes are only a limit for slow machines.
        Assert.True(SpinWait.SpinUntil(() => Ended(device, once), TimeSpan.FromSeconds(120)));
        Assert.True(loop.IsPlaying);
    }

    /// <summary>One clip is unpacked at once, the other in two steps.</summary>
    [Theory]
    [InlineData(0.05)]
    [InlineData(2.5)]
    public void AClipIsHeardFromItsBeginningOnAsLoudAsItIs(double seconds)
    {
        var file = Path.GetTempFileName();
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "disk"u8);
        SDL_SetHint(SDL_HINT_AUDIO_DISK_OUTPUT_FILE, file);
        // It falls from its first sample to its last, so that each stands for its moment.
        var samples = new short[(int)(seconds * SoundClip.Rate)];
        // The long factor keeps the product from overflowing an int once i passes 107374. The
        // values stay at 10000 or above, so even at half volume no sample can be mistaken for
        // silence.
        for (var i = 0; i < samples.Length; i++) samples[i] = (short)(30000 - 20000L * i / samples.Length);
        SDL_AudioSpec format;
        using (var device = new SdlSoundDevice())
        {
            var voice = device.Play(new SoundClip("fall", 1, samples), 0.5f, loop: false);
            Assert.True(SpinWait.SpinUntil(() => Ended(device, voice), TimeSpan.FromSeconds(120)));
            // The format has to be asked while the device is open. The file is read only after the
            // block has disposed of the device.
            format = LoudspeakerFormat();
        }
        Assert.Equal((SDL_AUDIO_S16, SoundClip.Rate), (format.format, format.freq));

        var heard = MemoryMarshal.Cast<byte, short>(File.ReadAllBytes(file)).ToArray();
        File.Delete(file);
        // Channels are interleaved, so every n-th sample belongs to one ear. Silence written
        // before the clip began is skipped.
        var ear = heard.Where((_, i) => i % format.channels == 0).SkipWhile(static sample => sample == 0).Take(samples.Length);
        Assert.Equal(samples.Select(static sample => (short)(sample / 2)), ear, static (one, other) => Math.Abs(one - other) <= 2);
    }

    [Fact]
    public void ASoundFromOneSideIsSofterInTheOtherEarAndLateInNone()
    {
        var file = Path.GetTempFileName();
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "disk"u8);
        SDL_SetHint(SDL_HINT_AUDIO_DISK_OUTPUT_FILE, file);
        var samples = new short[SoundClip.Rate / 2];
        Array.Fill(samples, (short)20000);
        using (var device = new SdlSoundDevice())
        {
            // Pausing first makes sure that no sample is heard before the side is set; otherwise
            // more than one pair of values would turn up below.
            device.Paused = true;
            var voice = device.Play(new SoundClip("hum", 1, samples), 0.5f, loop: false, hasSide: true);
            voice.Side = 0.75f;
            device.Paused = false;
            Assert.True(SpinWait.SpinUntil(() => Ended(device, voice), TimeSpan.FromSeconds(120)));
            Assert.Equal(2, LoudspeakerFormat().channels);
        }
        var heard = MemoryMarshal.Cast<byte, short>(File.ReadAllBytes(file)).ToArray();
        File.Delete(file);
        // Volume 0.5 makes 10000 of 20000 in the near ear, and a side of 0.75 leaves a quarter of
        // that, 2500, in the other. A delay between the ears would show as a further pair with one
        // zero.
        Assert.Equal([(2500, 10000)], heard.Chunk(2).Select(static both => ((int)both[0], (int)both[1])).Where(static both => both != (0, 0)).Distinct());
    }

    [Fact]
    public void SoundsPassUnheardUntilALateSoundServerTakesThemUp()
    {
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "none such"u8);
        using var device = new SdlSoundDevice();
        // Two channels of 3.5 s.
        var tune = device.Play(new SoundClip("tune", 2, new short[SoundClip.Rate * 7 / 2 * 2]), 1, loop: false);
        var late = device.Play(new SoundClip("click", 1, new short[SoundClip.Rate]), 1, loop: false, delay: 1);
        // With no driver to open, only the steps move time on. The click begins at 1 s and lasts 1
        // s: after 1.9 s it still plays, after 2.1 s it is over.
        for (var i = 0; i < 19; i++) device.Step(0.1f);
        Assert.True(late.IsPlaying);
        for (var i = 0; i < 2; i++) device.Step(0.1f);
        Assert.False(late.IsPlaying);

        using var server = Listen(out var line);
        // On Unix .NET keeps its own copy of the environment, so this is seen by managed code but
        // not by native libraries.
        Environment.SetEnvironmentVariable("PULSE_SERVER", "unix:" + line);
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "dummy"u8);
        // One more second brings the tune to 3.1 s of its 3.5 s, so it must still be playing when
        // the driver takes over.
        for (var i = 0; i < 10; i++) device.Step(0.1f);
        Assert.True(SpinWait.SpinUntil(() => Connected(device), TimeSpan.FromSeconds(120)));
        File.Delete(line);
        Assert.True(tune.IsPlaying);
        Assert.True(SpinWait.SpinUntil(() => Ended(device, tune), TimeSpan.FromSeconds(120)));
    }

    /// <summary>All taps made meanwhile would be heard as one bang. The game's time passes at once here, so that no loudspeaker keeps up.</summary>
    [Fact]
    public void WhileTheLoudspeakerStandsStillShortSoundsGoAndTunesWait()
    {
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "dummy"u8);
        using var device = new SdlSoundDevice();
        var clip = new SoundClip("click", 1, new short[SoundClip.Rate / 10]);
        var tune = device.Play(clip, 1, loop: true);
        // Without a loudspeaker it would be over by then.
        Assert.True(SpinWait.SpinUntil(() => IsLeftAfter(0.3f), TimeSpan.FromSeconds(120)));
        // After 2.5 s of game time the click is given up although hardly any real time has passed;
        // the looping tune stays.
        Assert.False(IsLeftAfter(2.5f));
        Assert.True(tune.IsPlaying);

        bool IsLeftAfter(float seconds)
        {
            var click = device.Play(clip, 1, loop: false);
            for (; seconds > 0; seconds -= 0.1f) device.Step(0.1f);
            return click.IsPlaying;
        }
    }

    [Fact]
    public async Task ASoundServerThatNeverAnswersKeepsNobodyWaiting()
    {
        var server = Listen(out var line);
        // Set through SDL so that the native sound library sees it. The socket listens but nobody
        // accepts or answers, so a client that connects waits for a reply in vain.
        SDL_setenv_unsafe("PULSE_SERVER", "unix:" + line, 1);
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "pulseaudio"u8);
        // Runs on another thread so that a device that blocks while opening, stepping or closing
        // fails the test instead of hanging it.
        await Task.Run(PlayUnheard).WaitAsync(TimeSpan.FromSeconds(15));

        // What still waits for an answer would disturb the next test.
        server.Dispose();
        File.Delete(line);
        SDL_unsetenv_unsafe("PULSE_SERVER");
        Assert.True(SpinWait.SpinUntil(static () => SDL_WasInit(SDL_InitFlags.SDL_INIT_AUDIO) == 0, TimeSpan.FromSeconds(120)));

        static void PlayUnheard()
        {
            using var device = new SdlSoundDevice();
            var click = device.Play(new SoundClip("click", 1, new short[SoundClip.Rate]), 1, loop: false);
            // 1.1 s of steps outlast the click of 1 s, although nothing was ever heard.
            for (var i = 0; i < 11; i++) device.Step(0.1f);
            Assert.False(click.IsPlaying);
        }
    }

    private static Socket Listen(out string line)
    {
        line = Path.GetTempFileName();
        // Only the unused name is wanted: binding fails if a file already exists at the path. The
        // caller disposes of the socket and deletes the path.
        File.Delete(line);
        var server = new Socket(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified);
        server.Bind(new UnixDomainSocketEndPoint(line));
        server.Listen();
        return server;
    }

    private static unsafe SDL_AudioSpec LoudspeakerFormat()
    {
        SDL_AudioSpec format;
        Assert.True(SDL_GetAudioDeviceFormat(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, null));
        return format;
    }

    private static bool Connected(ISoundDevice device)
    {
        // A step of zero lets the device go on connecting without using up any of the sounds'
        // time.
        device.Step(0);
        return SDL_GetCurrentAudioDriver() == "dummy";
    }

    private static bool Ended(ISoundDevice device, ISoundVoice voice)
    {
        // Sleeps as long as it steps, so that the game's time roughly keeps pace with the
        // loudspeaker's.
        Thread.Sleep(5);
        device.Step(0.005f);
        return !voice.IsPlaying;
    }
}
