/*
 * Drives whole scene changes through the robot, which runs the game's time and presses keys. A
 * test begins with Start, either through the start scene or straight into a named scene, then asks
 * GameEntry.ChangeScene for the next one and waits until the change is over. Some tests stop
 * halfway, when the old scene is gone or the loading scene begins to leave, because keys and
 * cameras have rules of their own there. What a start finds is set beforehand in the saved values.
 */
using System.Runtime.CompilerServices;

namespace Game.Tests;

/// <summary>The way from the start to the first scene, and from there on.</summary>
public sealed class SceneTests : GameTest
{
    [Fact]
    public void NewPlayersBeginWithALevelAndOthersAtHome()
    {
        // The same player starts twice. The first start leads into a level; emptying the saved
        // board then makes the second one lead home.
        Start();
        Assert.Equal("Game", WaitForFirstScene());
        LevelDataManage.GameAllItemData.Value = "";
        Start();
        Assert.Equal("Home", WaitForFirstScene());
    }

    [Fact]
    public void ALeftLevelGoesOn()
    {
        StartScene.EnterGame.Value = true;
        LevelDataManage.GameAllItemData.Value = "board";
        Start();
        Assert.Equal("Game", WaitForFirstScene());
    }

    [Fact]
    public void ALevelGoesOnThatAnOlderVersionSavedBesideTheRankings()
    {
        // The start has to move the old entry, not copy it. If it stayed in "Cache", the second
        // start would bring "board" back after the level was over and its value emptied.
        RecordManager.SaveRecord("Cache", "GameAllItemData", "board");
        Start();
        Assert.Equal("board", LevelDataManage.GameAllItemData.Value);
        LevelDataManage.GameAllItemData.Value = "";
        Start();
        Assert.Equal("", LevelDataManage.GameAllItemData.Value);
    }

    [Fact]
    public void TheStartTakesNoLongerThanTheNameNeeds()
    {
        Start();
        Robot.Run(2);
        Assert.Null(Scenes.Find("Start"));
    }

    [Fact]
    public void OnlyTheFirstOfTwoChangesHappens()
    {
        Start("Home");
        // The second call comes while the first change is still under way and must be dropped, not
        // queued. Otherwise Home would stand at the end, or beside Game.
        GameEntry.ChangeScene("Game");
        GameEntry.ChangeScene("Home");
        WaitForSwitch();
        Assert.Equal(["Persistent", "Game"], Scenes.All.Select(scene => scene.Name));
        Assert.Equal("Game", Scenes.Active.Name);
        Assert.Equal("Game", ApplicationManager.SceneName);
    }

    [Fact]
    public void AChangeForgetsWhatTheOldSceneWaitedFor()
    {
        Start("Home");
        // One counter serves both the delayed call and the listener, so zero at the end speaks for
        // both. The event is sent only after the switch, when a listener left over from Home would
        // still answer.
        var calls = 0;
        Timer.DelayCallBack(0.5f, _ => calls++);
        GlobalEvent.AddEvent(GameEventEnum.CoinChange, _ => calls++);
        GameEntry.ChangeScene("Game");
        WaitForSwitch();
        GlobalEvent.DispatchEvent(GameEventEnum.CoinChange);
        Assert.Equal(0, calls);
    }

    [Fact]
    public void TheBackKeyRestsWhileScenesChange()
    {
        Start("Home");
        GameEntry.ChangeScene("Game");
        // After 0.3 seconds the change is in full swing, and a key pressed now is lost for good:
        // no window stands after the switch. The second press proves that the key works again.
        Robot.Run(0.3f);
        Robot.PressKey(Key.Escape);
        WaitForSwitch();
        Assert.Equal(0, UIManager.GetNormalUICount());
        Robot.PressKey(Key.Escape);
        Assert.NotNull(UIManager.GetUI<GameQuitWindow>());
    }

    [Fact]
    public void ABackKeyPressedAsTheNewSceneAppearsIsAnsweredWhenItStands()
    {
        Start("Home");
        GameEntry.ChangeScene("Game");
        // Unlike a press in the middle of the change, one made while the loading scene leaves is
        // kept. It is answered once the change is over, for which the last 0.1 seconds leave time.
        Robot.RunUntil(() => LoadingScene.IsLeaving, "the sight of the level");
        Robot.PressKey(Key.Escape);
        WaitForSwitch();
        Robot.Run(0.1f);
        Assert.NotNull(UIManager.GetUI<GameQuitWindow>());
    }

    [Fact]
    public void TheBackKeyLaysDownAToolBeforeItAsksToLeave()
    {
        Start("Game");
        // The level gets three seconds to settle before a booster is picked. The first press then
        // only drops the booster, and the second opens the window.
        Robot.Run(3);
        BoosterManager.Instance.OnSelectBooster(BoosterType.Booster1);
        Robot.PressKey(Key.Escape);
        Assert.False(BoosterManager.Instance.IsBoosterSelected());
        Assert.Equal(0, UIManager.GetNormalUICount());
        Robot.PressKey(Key.Escape);
        Assert.NotNull(UIManager.GetUI<GameQuitWindow>());
    }

    [Fact]
    public void TheCoverHidesAllWhileScenesChange()
    {
        Start("Home");
        GameEntry.ChangeScene("Game");
        // This is the moment with the old scene gone, when a gap in the cover would show. The
        // cover must be fully opaque and the last camera of the stack.
        Robot.RunUntil(() => Scenes.Find("Home") is null, "the end of the old scene");
        var cover = Scenes.Find("Loading")!.Root.GetInChildren<LoadingScene>()!.LoadingCamera;
        Assert.Equal(1, cover.Alpha);
        Assert.Same(cover, Camera.Main!.Stack[^1]);
    }

    [Fact]
    public void BothBarsOfALevelComeInFromBeyondTheEdges()
    {
        Start("Home");
        GameEntry.ChangeScene("Game");
        Robot.RunUntil(() => LoadingScene.IsLeaving, "the sight of the level");
        var (top, bottom) = (GameUI.Instance.Top, GameUI.Instance.Bottom);
        // The heights are read before the robot runs on, since the bars move afterwards. Within a
        // second the top bar must have come down, and the bottom bar up, by more than 200.
        var (above, below) = (top.AnchoredPosition.Y, bottom.AnchoredPosition.Y);
        Robot.Run(1);
        Assert.True(above > top.AnchoredPosition.Y + 200 && below < bottom.AnchoredPosition.Y - 200);
    }

    [Fact]
    public void NothingOpensUnderTheTitle()
    {
        Progress.SelectLevel.Value = 40;
        StartScene.EnterGame.Value = true;
        ActivitiesTownPass.LastTownPassID.Value = "";
        Start();
        // Waits for the first window and not for a set time, because it matters what stands at
        // that very moment: the start scene must be gone already.
        Robot.RunUntil(static () => UIManager.GetNormalUICount() > 0, "the first window");
        Assert.Null(Scenes.Find("Start"));
    }

    [Fact]
    public void ASceneThatHasEndedTakesNoMemory()
    {
        Progress.SelectLevel.Value = 60;
        Start("Home");
        var home = Visit();
        GameEntry.ChangeScene("Game");
        WaitForSwitch();
        // Collecting first makes IsAlive tell whether something still refers to the home scene,
        // and not merely whether the collector has come by.
        GC.Collect();
        Assert.False(home.IsAlive);
    }

    /// <summary>Sees the pages, and opens a window that has to answer one of them. In a method of its own, or the test itself would keep the scene.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private WeakReference Visit()
    {
        PetsManager.Instance.Deployed[1] = PetObj.Born(PetsListRow.Rows[0], 8);
        foreach (var page in (int[])[HomeSceneBottom.TeamPage, HomeSceneBottom.PetsPage, HomeSceneBottom.PetSearchPage])
        {
            HomeScene.Instance!.ChangePage(page, init: false);
            Robot.Run(3);
        }
        HomeScenePetSearchTab.Instance!.OnClickFireBtn();
        // Makes sure the window really opened. Without it the test would no longer show that an
        // open window lets go of the scene.
        Assert.NotNull(UIManager.GetUI<PetFireWindow>());
        return new WeakReference(HomeScene.Instance);
    }

    /// <summary>
    /// Waits until the start scene is gone and names the one scene beside the persistent one.
    /// Assert.Single also fails if two such scenes stand together or none does.
    /// </summary>
    private string WaitForFirstScene()
    {
        Robot.RunUntil(() => Scenes.Find("Start") is null, "the end of the start scene");
        return Assert.Single(Scenes.All, scene => scene != Scenes.Persistent).Name;
    }

    /// <summary>
    /// Call it after ChangeScene only: with no change under way the condition holds from the
    /// beginning.
    /// </summary>
    private void WaitForSwitch() => Robot.RunUntil(() => !GameEntry.IsLoadingScene, "the end of the change");
}
