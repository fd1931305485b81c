namespace Game;

/// <summary>The piggy bank at the end of the town pass. Coins fall into it after all levels, and whoever has the pass empties it when it is full.</summary>
public sealed class TownListPiggy : Component
{
    public ProgressBar Bar = null!;
    public SceneObject BtnClaim = null!;
    public SceneObject LockView = null!;

    /// <summary>All levels are complete, and the way leads here.</summary>
    public SceneObject Way = null!;

    /// <summary>Where coins fall in.</summary>
    public SceneObject Slot = null!;
    public SceneObject Pig = null!;
    public Text TxtHint = null!;

    private int currCount;

    public bool IsFull => currCount >= TownPassMonth.Capacity;

    /// <param name="isPass">The player may empty it.</param>
    public void InitData(int coins, bool isPass)
    {
        LockView.SetActive(!isPass);
        TxtHint.SetKey("txt_pass_piggy_hint", TownPassRow.Levels[^1].Level);
        currCount = coins;
        Bar.SetMaxValue(TownPassMonth.Capacity, isReset: true);
        Show(isAni: false);
    }

    /// <param name="coins">So many it holds with this one.</param>
    public void TakeCoin(int coins)
    {
        if (coins <= currCount) return;
        currCount = coins;
        AudioPlayManager.PlaySFX2D(AudioKey.UI_coin_collect, nowPlay: true);
        HomeSceneHomeTab.Pulse(Pig);
        Show(isAni: true);
    }

    private void Show(bool isAni)
    {
        Bar.SetValue(currCount, isAni);
        Bar.Object.SetActive(!IsFull);
        BtnClaim.SetActive(IsFull);
    }
}
