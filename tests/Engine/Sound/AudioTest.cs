namespace Engine.Tests;

public sealed class AudioTest : EngineTest
{
    private readonly List<SoundStart> starts = [];
    private readonly VolumeProbe device;

    public AudioTest()
    {
        device = new VolumeProbe(new SilentSoundDevice { Record = starts });
        Audio.Start(device, name => name == "missing" ? null : new SoundClip(name, 1, new byte[SoundClip.Rate * 2]));
    }

    [Theory]
    [InlineData(0.10f, false, 1)]
    [InlineData(0.20f, false, 2)]
    [InlineData(0.10f, true, 2)]
    public void A_sound_repeated_at_once_is_dropped_unless_forced(float pause, bool force, int heard)
    {
        Audio.Play("pop");
        Run(pause);
        Audio.Play("pop", force: force);
        Assert.Equal(heard, starts.Count);
    }

    [Fact]
    public void Loops_sound_until_their_handle_stops_them_and_others_end_by_themselves()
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
    public void A_missing_clip_is_silent()
    {
        Assert.Null(Audio.Play("missing"));
        Audio.PlayMusic("missing");
        Run(1);
        Audio.PlayMusic("song");
        Run(1);
        Assert.Equal(["song"], starts.Select(start => start.Name));
    }

    [Fact]
    public void Volumes_reach_what_already_sounds()
    {
        Audio.Play("pop", volume: 0.5f, loop: true);
        Audio.PlayMusic("song");
        Run(0.5f);
        Audio.EffectsVolume = 0.5f;
        Audio.MusicVolume = 0;
        Assert.Equal(0.25f, device.VolumeOf("pop"));
        Assert.Equal(0, device.VolumeOf("song"));
    }

    [Fact]
    public void Other_music_comes_after_the_first_has_faded_out()
    {
        Audio.PlayMusic("first", fade: 0.5f);
        Run(0.3f);
        Assert.Equal(1, device.VolumeOf("first"));

        Audio.PlayMusic("second", fade: 0.5f);
        Run(0.25f);
        Assert.InRange(device.VolumeOf("first"), 0.4f, 0.6f);
        Assert.Single(starts);
        Run(0.3f);
        Assert.False(device.IsPlaying("first"));
        Run(0.3f);
        Assert.Equal(1, device.VolumeOf("second"));
    }

    [Fact]
    public void Music_that_already_plays_is_not_begun_again()
    {
        Audio.PlayMusic("song");
        Run(0.5f);
        Audio.PlayMusic("song");
        // Called back while it was giving way to another.
        Audio.PlayMusic("other");
        Run(0.2f);
        Audio.PlayMusic("song");
        Run(1);
        Assert.Single(starts);
        Assert.Equal(1, device.VolumeOf("song"));
    }

    [Fact]
    public void Paused_music_goes_on_where_it_was()
    {
        Audio.PlayMusic("song");
        Run(0.5f);
        Audio.ResumeMusic();
        Audio.PauseMusic();
        Run(0.6f);
        Assert.True(device.IsPaused("song"));
        Audio.ResumeMusic();
        Run(0.5f);
        Assert.False(device.IsPaused("song"));
        Assert.Equal(1, device.VolumeOf("song"));
        Assert.Single(starts);
    }

    [Fact]
    public void Music_asked_for_just_before_a_pause_is_what_resumes()
    {
        Audio.PlayMusic("old");
        Run(0.5f);
        Audio.PlayMusic("new");
        Run(0.1f);
        Audio.PauseMusic();
        Run(1);
        Assert.Single(starts);
        Audio.ResumeMusic();
        Run(0.5f);
        Assert.False(device.IsPlaying("old"));
        Assert.Equal(1, device.VolumeOf("new"));
    }

    [Fact]
    public void Stopping_the_music_fades_it_and_stays_silent()
    {
        Audio.PlayMusic("song");
        Run(0.5f);
        Audio.StopMusic(0.5f);
        Run(0.25f);
        Assert.True(device.IsPlaying("song"));
        Run(0.3f);
        Assert.False(device.IsPlaying("song"));
        Audio.ResumeMusic();
        Run(0.5f);
        Assert.Single(starts);
    }

    [Fact]
    public void A_quiet_step_allocates_nothing()
    {
        Audio.PlayMusic("song");
        Audio.Play("loop", loop: true);
        Run(1);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Run(1);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }
}
