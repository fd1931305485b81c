namespace Game;

/// <summary>What the root keeps up to date about the player: settings, lives, and the time of the last visit.</summary>
public sealed partial class GameEntry
{
    public static readonly Saved<bool> Vibrate = new("GameSettingData", "Vibrate", true);
    public static readonly Saved<bool> Hints = new("GameSettingData", "Hints", true);

    /// <summary>Seconds since 1970, or 0 before the second start.</summary>
    public static readonly Saved<int> LastLoginTimeStamp = new("UserData", "LastLoginTimeStamp");

    /// <summary>Runs while the player has lives without end; null when that never was.</summary>
    public static CountDown? lifeUnlimiteCountDown { get; private set; }

    /// <summary>Brings back one life after another.</summary>
    public static CountDown? lifeTimeCountDown { get; private set; }

    /// <summary>Seconds since 1970 at the start before this one, of the game or of a level; 0 when this is the first.</summary>
    public static int lastLoginST { get; private set; }

    /// <summary>Gives the lives that have come back since the last call. Whoever shows or uses lives calls it first.</summary>
    public static void RefreshLifeCount()
    {
        var countDowns = CountDownTimerManager.Instance;
        lifeUnlimiteCountDown = countDowns.GetCountDownTimer(DataManage.UNLIMITE_LIFE_NAME);
        Lives.isLifeUnlimite = lifeUnlimiteCountDown is not null && !lifeUnlimiteCountDown.IsTimeUp();

        if (countDowns.GetCountDownTimer(DataManage.TIME_LIFE_NAME) is null)
            countDowns.AddCountDownTimer(DataManage.TIME_LIFE_NAME, DataManage.LIFE_COOL_TIME);
        var next = lifeTimeCountDown = countDowns.GetCountDownTimer(DataManage.TIME_LIFE_NAME)!;

        // A clock that was ahead and has been set right would else keep the next life back until it gets there again.
        if (next.StartTime > TimeServices.Instance.GetTimeStampSeconds()) next.RestarCurrentTime(clearTime: true);
        var periods = next.GetCoolDownCount();
        if (periods <= 0) return;
        Lives.AddLife(Math.Min(periods, DataManage.MAX_LIFE - Lives.Life.Value), notify: false);
        next.RestarCurrentTime(clearTime: Lives.Life.Value == DataManage.MAX_LIFE);
        // Last, for whoever hears of it calls this again.
        GlobalEvent.DispatchEvent(GameEventEnum.LifeChange);
    }

    /// <summary>Notes that the game or a level starts now.</summary>
    public static void RefreshLastTime()
    {
        lastLoginST = LastLoginTimeStamp.Value;
        LastLoginTimeStamp.Value = TimeServices.Instance.GetTimeStampSeconds();
    }

    public static bool CheckLoginIsNewDay() => TimeServices.Instance.CheckIsNewDay(lastLoginST);

    /// <summary>Seconds since the last visit.</summary>
    public static int GetOffLineTime() => lastLoginST == 0 ? 0 : TimeServices.Instance.GetTimeStampSeconds() - lastLoginST;
}
