namespace Game.Tests;

public sealed class GameEntryTests : GameTest
{
    [Theory]
    [InlineData(0, "Level {0}")]
    [InlineData(1, "Stage 4")]
    public void StagesFollowTheLastLevel(int pastLast, string title)
    {
        var level = Progress.maxlevel + pastLast;
        RecordManager.SaveRecord("UserData", "SelectLevel", level);
        RecordManager.SaveRecord("UserData", "SelectStageLevel", 4);
        Assert.Equal(string.Format(title, level), GameEntry.GetLevelTitle());
    }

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
        AudioPlayManager.TotleVolume = 0.5f;
        AudioPlayManager.SaveVolume();
        AudioPlayManager.MusicVolume = 0;

        Start("Home");
        Assert.False(GameEntry.Hints.Value);
        Assert.True(GameEntry.Vibrate.Value);
        Assert.Equal((0.25f, 0.5f), (Audio.MusicVolume, Audio.EffectsVolume));
    }

    /// <param name="size">Half the height of the view.</param>
    [Theory]
    [InlineData(1080, 1920, 9.42f, -6.91f)]
    [InlineData(607, 1080, 9.42f, -6.91f)]
    [InlineData(1440, 1920, 9.42f, -6.91f)]
    [InlineData(1080, 2400, 11.7f, -6.51f)]
    public void TheBoardFitsTheWindow(int width, int height, float size, float board)
    {
        var resolution = new SceneObject("board").Add<Resolution>();
        resolution.camera = new SceneObject("camera").Add<Camera>();
        new Robot(Stage, width, height).Run(0);
        for (var time = 0; time < 2; time++) resolution.InitScale(setposition: true);
        Assert.Equal(size, resolution.camera.Size, 0.001f);
        Assert.Equal(board, resolution.GetPosY(), 0.001f);
    }
}
