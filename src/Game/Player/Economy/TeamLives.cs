namespace Game;

/// <summary>Takes lives that team mates sent. The player has them once the server has given them away.</summary>
public static class TeamLives
{
    /// <summary>The answer to an earlier tap is still on its way.</summary>
    private static bool isTaking;

    static TeamLives() => Statics.OnReset(static () => isTaking = false);

    private static UserService Service => UserService.Instance!;

    public static int Count => Service.GetTeamLifeCount();

    /// <summary>Takes as many as the player can still hold.</summary>
    public static void TakeAll(Action taken)
    {
        if (!CanTake()) return;
        var count = Math.Min(Count, Lives.MaxLife - Lives.Life.Value);
        isTaking = true;
        Service.DelTeamLifeByCount(count, LoadingWindow.Until<FunctionCode>(code => End(code, taken), givenUp: FunctionCode.Failure));
    }

    public static void Take(TeamLifeObj life, Action taken)
    {
        if (!CanTake()) return;
        isTaking = true;
        Service.DelTeamLifeByKey(life.Key, LoadingWindow.Until<FunctionCode>(code => End(code, taken), givenUp: FunctionCode.Failure));
    }

    private static bool CanTake()
    {
        if (isTaking) return false;
        Lives.RefreshLifeCount();
        var isFull = Lives.IsLifeUnlimited || Lives.Life.Value >= Lives.MaxLife;
        if (!isFull && Count > 0) return true;
        UIManager.ShowTipsFloat(isFull ? "txt_tips_21" : "txt_tips_20");
        return false;
    }

    private static void End(FunctionCode code, Action taken)
    {
        isTaking = false;
        if (code == FunctionCode.Complete) taken();
        else UIManager.ShowTipsFloat("txt_try_later");
    }
}
