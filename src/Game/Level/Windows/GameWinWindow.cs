namespace Game;

/// <summary>Ends a won level. All that it brought is saved before it is shown here; the home screen lets it fly to the counters.</summary>
public sealed class GameWinWindow : UIWindowBase
{
    private const int UsualStars = 10, HardStars = 30, MostStars = 50;

    public Text txtCoin = null!;
    public Text txtStar = null!;

    public override void OnOpen()
    {
        EnableAllBtn();
        var user = UserData.Instance;
        // Stages borrow the board of a level, so they would tell nothing about it.
        if (!user.isTestLevel && user.GetSelectLevel() < user.maxlevel) LevelInfoService.Instance.UpLevelInfo(isWin: true);
        var (coins, stars) = (GameWinCoinManager.Instance.GetCoinTotal(), GetStarCountByLevel());
        user.BookWin(coins, GameTaskManager.Instance.collectCount, stars);
        txtCoin.Set($"x{coins}");
        txtStar.Set($"x{stars}");
    }

    public void OnClickContinue()
    {
        DisabledAllBtn();
        OnClickClose();
        GameEntry.ChangeScene(ApplicationManager.HomeScene);
    }

    /// <summary>There is nothing to go back to.</summary>
    public override bool IsCanCloseByBackKey() => false;

    private static int GetStarCountByLevel()
    {
        var (user, level) = (UserData.Instance, LevelDataManage.Instance);
        if (level.CheckIsPVE() || GameGoalManager.Instance.isGoalCoin) return MostStars;
        if (user.GetSelectLevel() > user.maxlevel) return UsualStars;
        return level.levelTpye switch { 1 => HardStars, 2 => MostStars, _ => UsualStars };
    }
}
