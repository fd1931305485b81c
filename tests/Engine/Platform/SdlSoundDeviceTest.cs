using SDL;
using static SDL.SDL3;

namespace Engine.Tests;

public sealed class SdlSoundDeviceTest
{
    [Fact]
    public void ClipsEndAndLoopsGoOnInTheTimeOfTheLoudspeaker()
    {
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "dummy"u8);
        using var device = SdlSoundDevice.Open();
        Assert.IsType<SdlSoundDevice>(device);
        var clip = new SoundClip("click", 1, new short[SoundClip.Rate / 10]);
        var once = device.Play(clip, 1, loop: false);
        var loop = device.Play(clip, 1, loop: true);

        Assert.True(once.IsPlaying);
        Assert.True(SpinWait.SpinUntil(() => Ended(device, once), TimeSpan.FromSeconds(120)));
        Assert.True(loop.IsPlaying);
    }

    [Fact]
    public void WithoutALoudspeakerTheGameIsSilent()
    {
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "none such"u8);
        using var device = SdlSoundDevice.Open();
        Assert.IsType<SilentSoundDevice>(device);
    }

    private static bool Ended(ISoundDevice device, ISoundVoice voice)
    {
        Thread.Sleep(5);
        device.Step(0.005f);
        return !voice.IsPlaying;
    }
}
