/*
 * Checks the rules of `Audio` for effects and music without any loudspeaker. A silent device notes
 * each start in `starts`, and the `VolumeProbe` around it answers how loud, from which side and
 * whether a named sound plays. Clips last one second, and `Run` advances fades and playback. Many
 * tests count the starts, since a sound that resumes must not be started a second time.
 */
namespace Engine.Tests;

public sealed class AudioTest : EngineTest
{
    private readonly List<SoundStart> starts = [];
    private readonly VolumeProbe device;

    public AudioTest()
    {
        device = new VolumeProbe(new SilentSoundDevice { Record = starts });
        // "missing" stands for a clip that cannot be found; other names get a clip of their own.
        Audio.Start(device, name => name == "missing" ? null : new SoundClip(name, 1, new short[SoundClip.Rate]));
    }

    [Theory]
    [InlineData(0.10f, false, 1)]
    [InlineData(0.20f, false, 2)]
    [InlineData(0.10f, true, 2)]
    public void ASoundRepeatedAtOnceIsDroppedUnlessForced(float pause, bool force, int heard)
    {
        Audio.Play("pop");
        Run(pause);
        Audio.Play("pop", force: force);
        Assert.Equal(heard, starts.Count);
    }

    /// <summary>Eighteen paper planes land within 0.4 seconds, some of them together.</summary>
    [Fact]
    public void ACrowdOfOneSoundIsAboutAsLoudAsOneAfterTheOther()
    {
        for (var i = 0; i < 18; i++)
        {
            Audio.Play("hit", force: true);
            // Two of three rounds wait, so twelve waits of 2/60 s make 0.4 s, and in each group of
            // three the first two hits fall together.
            if (i % 3 != 0) Run(2 / 60f);
        }
        Assert.Equal((18, 1), (starts.Count, starts[0].Volume));
        // Loudness adds up by the squares of the volumes. At full volume eighteen hits would make
        // 18; later ones are softened to keep the sum below 4, and after a second's rest a hit is
        // at full volume again.
        Assert.InRange(starts.Sum(static start => start.Volume * start.Volume), 3, 4);
        Run(1);
        Audio.Play("hit", force: true);
        Assert.Equal(1, starts[^1].Volume);
    }

    [Fact]
    public void LoopsSoundUntilTheirHandleStopsThemAndOthersEndByThemselves()
    {
        var once = Audio.Play("once")!;
        var loop = Audio.Play("loop", loop: true)!;
        Run(1.1f);
        Assert.False(once.IsPlaying);
        Assert.True(loop.IsPlaying);
        loop.Stop();
        Assert.False(loop.IsPlaying);
    }

    [Fact]
    public void AMissingClipIsSilent()
    {
        Assert.Null(Audio.Play("missing"));
        Audio.PlayMusic("missing");
        Run(1);
        Audio.PlayMusic("song");
        Run(1);
        // The missing song must not block the music: the next one starts as usual.
        Assert.Equal(["song"], starts.Select(start => start.Name));
    }

    [Fact]
    public void VolumesReachWhatAlreadySounds()
    {
        Audio.Play("pop", volume: 0.5f, loop: true);
        Audio.PlayMusic("song");
        Run(0.5f);
        Audio.EffectsVolume = 0.5f;
        Audio.MusicVolume = 0;
        // The sound's own 0.5 times the effects volume of 0.5; a new setting applies to what is
        // already playing.
        Assert.Equal(0.25f, device.VolumeOf("pop"));
        Assert.Equal(0, device.VolumeOf("song"));
    }

    [Fact]
    public void OtherMusicComesAfterTheFirstHasFadedOut()
    {
        Audio.PlayMusic("first", fade: 0.5f);
        Run(0.3f);
        Assert.Equal(1, device.VolumeOf("first"));

        Audio.PlayMusic("second", fade: 0.5f);
        Run(0.25f);
        Assert.InRange(device.VolumeOf("first"), 0.4f, 0.6f);
        // Halfway through the fade the second piece has not been started, so the two never
        // overlap.
        Assert.Single(starts);
        Run(0.3f);
        Assert.False(device.IsPlaying("first"));
        Run(0.3f);
        Assert.Equal(1, device.VolumeOf("second"));
    }

    [Fact]
    public void MusicThatAlreadyPlaysIsNotBegunAgain()
    {
        Audio.PlayMusic("song");
        Run(0.5f);
        Audio.PlayMusic("song");
        // Called back while it was giving way to another.
        Audio.PlayMusic("other");
        Run(0.2f);
        Audio.PlayMusic("song");
        Run(1);
        // "other" was still waiting for the fade to end, so calling "song" back cancels it before
        // it starts and raises the volume again.
        Assert.Single(starts);
        Assert.Equal(1, device.VolumeOf("song"));
    }

    [Fact]
    public void PausedMusicGoesOnWhereItWas()
    {
        Audio.PlayMusic("song");
        Run(0.5f);
        // Resuming music that is not paused must change nothing.
        Audio.ResumeMusic();
        Audio.PauseMusic();
        // Pausing fades out first, so the device is paused only after a moment.
        Run(0.6f);
        Assert.True(device.IsPaused("song"));
        Audio.ResumeMusic();
        Run(0.5f);
        Assert.False(device.IsPaused("song"));
        Assert.Equal(1, device.VolumeOf("song"));
        Assert.Single(starts);
    }

    [Fact]
    public void MusicAskedForJustBeforeAPauseIsWhatResumes()
    {
        Audio.PlayMusic("old");
        Run(0.5f);
        Audio.PlayMusic("new");
        Run(0.1f);
        Audio.PauseMusic();
        Run(1);
        // The pause catches "new" while it waits for "old" to fade. It must not start during the
        // pause, yet resuming has to bring it and not "old".
        Assert.Single(starts);
        Audio.ResumeMusic();
        Run(0.5f);
        Assert.False(device.IsPlaying("old"));
        Assert.Equal(1, device.VolumeOf("new"));
    }

    [Fact]
    public void StoppingTheMusicFadesItAndStaysSilent()
    {
        Audio.PlayMusic("song");
        Run(0.5f);
        Audio.StopMusic(0.5f);
        Run(0.25f);
        Assert.True(device.IsPlaying("song"));
        Run(0.3f);
        Assert.False(device.IsPlaying("song"));
        // Stopped music is forgotten, unlike paused music, so there is nothing to resume.
        Audio.ResumeMusic();
        Run(0.5f);
        Assert.Single(starts);
    }

    [Theory]
    // Where it is | how loud | from which side
    [InlineData(0, 0, 1, 0)]
    [InlineData(2.5f, 0, 1, 0.4f)]
    [InlineData(-5, 0, 1, -0.8f)]
    [InlineData(0, 10, 0.5f, 0)]
    [InlineData(-20, 0, 0.25f, -0.8f)]
    public void WhatComesFromAPlaceIsHeardFromThere(float x, float y, float volume, float side)
    {
        Scenes.OpenEmpty("town");
        new SceneObject("camera").Add<Camera>().Object.Position = new Vector2(100, 0);
        var mill = new SceneObject("mill");
        Audio.Play("creak", loop: true, from: mill);
        Audio.PlayMusic("organ", from: mill);
        Audio.PlayMusic("song");
        // The mill moves after its sounds have begun, so they must follow their object rather than
        // keep the place of their start.
        mill.Position = new Vector2(100 + x, y);
        Run(0.5f);
        foreach (var name in (string[])["creak", "organ"])
            Assert.Equal((volume, side), (device.VolumeOf(name), device.SideOf(name)));
        Assert.Equal((1, 0), (device.VolumeOf("song"), device.SideOf("song")));
    }

    [Fact]
    public void WhatComesFromAnObjectIsPausedStoppedAndEndsWithIt()
    {
        Scenes.OpenEmpty("town");
        var (mill, boat) = (new SceneObject("mill"), new SceneObject("boat"));
        Audio.Play("creak", loop: true, from: mill);
        Audio.PlayMusic("organ", from: mill);
        Audio.PlayMusic("horn", from: boat);
        Run(0.5f);
        // Each source has music of its own: pausing the mill's leaves the boat's playing.
        Audio.PauseMusic(from: mill);
        Run(0.6f);
        Assert.Equal((true, false), (device.IsPaused("organ"), device.IsPaused("horn")));
        Audio.ResumeMusic(from: mill);
        Audio.StopMusic(from: boat);
        Run(0.6f);
        Assert.Equal((true, true, false), (device.IsPlaying("creak"), device.IsPlaying("organ"), device.IsPlaying("horn")));
        mill.Destroy();
        Run(0.1f);
        Assert.False(device.IsPlaying("creak") || device.IsPlaying("organ"));
        Audio.PlayMusic("horn", from: boat);
        // Unlike `StopMusic`, this takes effect at once, without a fade or a step.
        Audio.Release(boat);
        Assert.False(device.IsPlaying("horn"));
    }

    [Fact]
    public void AQuietStepAllocatesNothing()
    {
        Audio.PlayMusic("song");
        Audio.Play("creak", loop: true, from: new SceneObject("mill", Scenes.Persistent.Root));
        Audio.Play("loop", loop: true);
        // Lets starts and fades finish first; only the steady state has to do without allocations.
        Run(1);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Run(1);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }
}
