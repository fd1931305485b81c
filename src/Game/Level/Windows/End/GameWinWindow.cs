namespace Game;

/// <summary>A level is won. Opening this notes it and gives what it brings; then it is celebrated.</summary>
public sealed class GameWinWindow : UIWindowBase
{
    private const float ChestTime = 0.75f, CountTime = 0.7f, CheerTime = 2.1f;

    /// <summary>Coins that count up climb this scale.</summary>
    private const int CoinNotes = 15;

    /// <summary>A look for each type of level: usual, hard, very hard, stage, monster.</summary>
    public List<SceneObject> themes = [];

    public Text titleTxt = null!;
    public Text txtCoin = null!;
    public Text txtStar = null!;
    public SceneObject coinView = null!;
    public SceneObject starView = null!;
    public GameRoleAni roleAni = null!;

    public override void OnOpen()
    {
        EnableAllBtn();
        titleTxt.Value = GameEntry.GetLevelTitle();
        DataManage.RefreshTheme(themes);
        var (coins, stars) = (GameWinCoinManager.Instance.GetCoinTotal(), GetStarCountByLevel());
        Book(coins, stars);
        txtCoin.Value = txtStar.Value = "x0";
        Run(Celebrate(coins, stars));
        Run(Cheer());
    }

    public override Steps EnterAnim()
    {
        AudioPlayManager.PlaySFX2D(AudioKey.UI_well_done_star_hit);
        return base.EnterAnim();
    }

    /// <summary>The level is over, so there is only the way home.</summary>
    public override void OnClickClose()
    {
        DisabledAllBtn();
        GameManager.Instance.ChangeToHome();
    }

    public override void OnClickNull() { }

    /// <summary>Hard levels, and those that are something special, bring more.</summary>
    public static int GetStarCountByLevel()
    {
        var level = LevelDataManage.Instance;
        if (level.CheckIsPVE() || level.isCoinGoal) return 50;
        if (UserData.Instance.GetSelectLevel() > UserData.Instance.maxlevel) return 10;
        return level.levelTpye switch { 1 => 30, 2 => 50, _ => 10 };
    }

    private static void Book(int coins, int stars)
    {
        var user = UserData.Instance;
        LevelDataManage.Instance.CleanSaveBoardData();
        if (!user.isTestLevel && user.GetSelectLevel() < user.maxlevel) LevelInfoService.Instance.UpLevelInfo(true);
        user.BookWin(coins, GameTaskManager.Instance.collectCount, stars);
    }

    // The chest springs open by itself; then its coins and the stars are counted.
    private Steps Celebrate(int coins, int stars)
    {
        yield return ChestTime;
        yield return Wait.For(Count(txtCoin, coinView, coins, AudioKey.UI_coin_collect));
        yield return Wait.For(Count(txtStar, starView, stars, AudioKey.UI_star_collect));
    }

    private Tween Count(Text text, SceneObject view, int total, AudioKey sound)
    {
        var shown = 0;
        return this.CountTo(0, total, CountTime, value =>
        {
            if ((int)value == shown) return;
            shown = (int)value;
            text.Set($"x{shown}");
        }).OnComplete(() =>
        {
            text.Set($"x{total}");
            AudioPlayManager.PlaySFX2D(sound);
            HomeSceneHomeTab.Pulse(view);
        });
    }

    private Steps Cheer()
    {
        while (true)
        {
            roleAni.PlayRoleAni(GameRoleAni.Ani_role_satisfied, isRefresh: true);
            yield return CheerTime;
        }
    }
}
