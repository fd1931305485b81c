namespace Game.Tests;

public sealed class GameEntryTests : GameTest
{
    [Fact]
    public void TheTimeAwayCountsFromTheSecondStart()
    {
        Start("Home");
        Assert.Equal(0, GameEntry.GetOffLineTime());
        RecordManager.SaveRecord("UserData", "LastLoginTimeStamp", GameEntry.LastLoginTimeStamp.Value - 86400);
        Start("Home");
        Assert.Equal(86400, GameEntry.GetOffLineTime());
        Assert.True(GameEntry.CheckLoginIsNewDay());
    }

    [Fact]
    public void TextsAreTypedTwoLettersAFrame()
    {
        var text = new SceneObject("text").Add<Text>();
        var done = false;
        GameEntry.SetTextShowAni(text, "Hello", () => done = true);
        Robot.Run(1 / 60f);
        Assert.Equal("He", text.Value);
        Robot.Run(0.1f);
        Assert.Equal("Hello", text.Value);
        Assert.True(done);
    }

    [Fact]
    public void SettingsAndVolumesLastBeyondTheRun()
    {
        Start("Home");
        GameEntry.Hints.Value = false;
        AudioPlayManager.MusicVolume = 0.5f;
        AudioPlayManager.SFXVolume = 3;
        AudioPlayManager.TotalVolume = 0.5f;
        AudioPlayManager.SaveVolume();
        AudioPlayManager.MusicVolume = 0;

        Start("Home");
        Assert.False(GameEntry.Hints.Value);
        Assert.True(GameEntry.Vibrate.Value);
        Assert.Equal((0.25f, 0.5f), (Audio.MusicVolume, Audio.EffectsVolume));
    }
}
