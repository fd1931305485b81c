/*
 * Checks what the game does for itself around the scenes: time away, typed texts, application
 * events, singletons that outlive a scene, and settings. Start stands for a new run of the game,
 * so what is still there after a second Start must have come from the record. Input events go
 * straight to the Stage, and Stage.Step or Robot.Run lets the frames pass.
 */
namespace Game.Tests;

public sealed class GameEntryTests : GameTest
{
    [Fact]
    public void TheTimeAwayCountsFromTheSecondStart()
    {
        Start("Home");
        Assert.Equal(0, GameEntry.GetOffLineTime());
        // Moves the last login back by 86400 seconds, one whole day, which makes the next start
        // fall on a new day as well.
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
        // Exactly one frame at 60 a second, hence two letters. The tenth of a second below is six
        // frames, and the remaining three letters need two.
        Robot.Run(1 / 60f);
        Assert.Equal("He", text.Value);
        Robot.Run(0.1f);
        Assert.Equal("Hello", text.Value);
        Assert.True(done);
    }

    [Fact]
    public void WhoeverIsNoComponentHearsWhatHappensToTheApplication()
    {
        Start("Home");
        List<string> told = [];
        EngineLog.Written += (_, text, _) => told.Add(text);
        ApplicationManager.OnApplicationUpdate += () => told.Add("frame");
        ApplicationManager.OnApplicationLateUpdate += () => told.Add("late frame");
        // Throws only when the pause is sent further down. The error has to end up once in the
        // trouble list and must not break out of Handle.
        ApplicationManager.OnApplicationPause += static _ => throw new InvalidOperationException("once");
        ApplicationManager.OnApplicationFocus += focused => told.Add($"focus {focused}");
        Stage.Step();
        Assert.Equal(["frame", "late frame"], told);
        // Without this the frame entries would still be in front of the focus messages.
        told.Clear();
        Stage.Handle(new InputEvent(InputKind.FocusLost));
        Stage.Handle(new InputEvent(InputKind.FocusGained));
        Assert.Equal(["focus False", "==== 离开游戏", "focus True", "==== 返回到游戏   "], told);
        Stage.Handle(new InputEvent(InputKind.Paused));
        Assert.Contains("once", Assert.Single(TakeTrouble()));

        var steps = 0;
        ApplicationManager.OnApplicationFixedUpdate += () => steps++;
        Robot.Run(1);
        // Fixed steps come 50 times a second, whatever the frame rate; one more or less is allowed
        // for where the second begins.
        Assert.InRange(steps, 49, 51);
    }

    [Fact]
    public void WhatMakesItselfIsThereOnceInAllScenes()
    {
        var first = Helper.Instance;
        Assert.Same(first, Helper.Instance);
        Start("Home");
        // A new run makes a new one, while opening another scene in the same run, as below, keeps
        // it.
        Assert.NotSame(first, Helper.Instance);
        (first, var other) = (Helper.Instance, OtherHelper.Instance);
        // Different singletons sit on one shared object.
        Assert.Same(first.Object, other.Object);
        Scenes.Open(ApplicationManager.GameScene, single: true);
        Assert.Same(first, Helper.Instance);
    }

    private sealed class Helper : PersistentSingleton<Helper>;

    private sealed class OtherHelper : PersistentSingleton<OtherHelper>;

    [Fact]
    public void SettingsAndVolumesLastBeyondTheRun()
    {
        Start("Home");
        GameEntry.Hints.Value = false;
        AudioPlayManager.MusicVolume = 0.5f;
        // Above the range on purpose: it is held at 1, so with the total of 0.5 the effects end at
        // 0.5 and the music at 0.5 * 0.5 = 0.25.
        AudioPlayManager.SFXVolume = 3;
        AudioPlayManager.TotalVolume = 0.5f;
        AudioPlayManager.SaveVolume();
        // Set after SaveVolume, so it must be forgotten at the next start.
        AudioPlayManager.MusicVolume = 0;

        Start("Home");
        Assert.False(GameEntry.Hints.Value);
        Assert.True(GameEntry.Vibrate.Value);
        Assert.Equal((0.25f, 0.5f), (Audio.MusicVolume, Audio.EffectsVolume));
    }
}
