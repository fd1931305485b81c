namespace Soak;

/// <summary>Leads the finger to where something is at stake, and lets it stray there for a while.</summary>
internal sealed class Errands(Computer computer, StrayFinger finger, WayHome wayHome, TeamMate mate, Diary diary, Random dice)
{
    private const int ShopPage = 0, RankingsPage = 1;

    private int tapsLeft, lostBookings;
    private bool staysInTown;

    private Robot Robot => computer.Robot;

    public void TakeStep()
    {
        if (Sight.IsInLevel) Play();
        else if (!Sight.IsAtHome) finger.Stumble();
        else if (tapsLeft-- > 0 && (staysInTown || !Sight.IsTown)) finger.Stumble();
        else if (wayHome.Go()) BeginAnother();
    }

    /// <summary>Whoever is told to try later mostly does, at once or when the game has asked the server by itself.</summary>
    public bool TryAgain()
    {
        var isLost = computer.Wire.LostBookings > lostBookings;
        lostBookings = computer.Wire.LostBookings;
        if (!isLost || !Sight.IsAtHome || Sight.IsTown || dice.Next(4) == 0) return false;
        Robot.Run(dice.Next(4) == 0 ? 3 : 75);
        finger.TapAgain();
        return true;
    }

    /// <summary>Most levels are made short, as a developer would: the boards have players of their own.</summary>
    private void Play()
    {
        tapsLeft = 0;
        var isAtRest = Sight.Window is null && GameStateManager.Instance is { GameState: GameState.Playing } state && !state.CheckState();
        switch (isAtRest ? dice.Next(100) : 100)
        {
            case < 55: GameGoalManager.Instance.DebugWin(); break;
            case < 65: Move(isLast: true); break;
            case < 85: Move(isLast: false); break;
            // Its green button buys more moves, and no level would ever be lost.
            case 100 when dice.Next(2) == 0 && Sight.Window is GameFailContinueWindow window: window.OnClickClose(); break;
            case 100 when dice.Next(2) == 0: finger.GoOn(); break;
            default: finger.Stumble(); break;
        }
    }

    private void Move(bool isLast)
    {
        diary.Write("a move");
        if (isLast) GameUI.Instance.InitMove(1);
        new FingerPlayer(dice, Robot).Move(0);
    }

    private void BeginAnother()
    {
        (tapsLeft, staysInTown) = (dice.Next(3, 12), false);
        switch (dice.Next(100))
        {
            case < 30 when FindContest(ActivitieState.Open, ActivitieState.Finished) is { } contest: Visit(contest); break;
            case < 45 when !mate.HasPlayer && Progress.SelectLevel.Value >= TeamService.OpenLevel && dice.Next(2) == 0: VisitTeam(); break;
            case < 62: StartLevel(); break;
            case < 66 when FindContest(ActivitieState.Continue) is { } contest: Visit(contest); break;
            case < 69: Turn(RankingsPage); break;
            case < 76: VisitTeam(); break;
            case < 88: VisitPets(); break;
            case < 93: RunOutOfLives(); break;
            case < 94: Turn(ShopPage); break;
            case < 97: VisitMap(); break;
            default: staysInTown = true; break;
        }
    }

    private void StartLevel()
    {
        if (Robot.Find("btnLevel") is not { } button) return;
        finger.Tap(button);
        Robot.Run(0.6f);
        if (dice.Next(5) > 0) finger.GoOn();
    }

    private Contest? FindContest(params ActivitieState[] states)
    {
        Contest[] all = [ActivitiesGoldCup.Instance, ActivitiesBoatRace.Instance, ActivitiesAirshipRace.Instance, ActivitiesTeamBattle.Instance, ActivitiesWeekly.Instance];
        return all.Where(contest => states.Contains(contest.GetState())).OrderBy(_ => dice.Next()).FirstOrDefault();
    }

    /// <summary>As its button does, which may wait on the shelf.</summary>
    private void Visit(Contest contest)
    {
        diary.Write($"to {contest.GetType().Name}, {contest.GetState()}");
        if (contest is ActivitiesWeekly) Turn(RankingsPage);
        else UIManager.OpenUIWindow(contest.GetWindow(contest.GetState()));
        if (dice.Next(4) == 0) return;
        Robot.Run(contest.GetState() == ActivitieState.Finished ? 4 : 0.6f);
        finger.GoOn();
    }

    private void Turn(int page)
    {
        List<BottomButton> tabs = [];
        HomeSceneBottom.Instance!.Object.CollectInChildren(tabs);
        finger.Tap(tabs.Find(tab => tab.Index == page)!.Object);
    }

    /// <summary>By chance the mate's team is seldom found among so many.</summary>
    private void VisitTeam()
    {
        if (mate.HasPlayer || dice.Next(5) == 0)
        {
            Turn(HomeSceneBottom.TeamPage);
            return;
        }
        Open<TeamInfoWindow>()?.InitTeamInfoWindow(mate.TeamID);
        Robot.Run(0.6f);
        finger.GoOn();
    }

    /// <summary>It is a long way from an egg to a fight, and no egg opens without a site.</summary>
    private void VisitPets()
    {
        tapsLeft *= 3;
        if (PetsManager.Instance is { Stored.Weakest: { } weakest } pets && pets.FindEmptySiteIndex() == 0) pets.Sell(weakest);
        PetsManager.Instance.AutoDeployPets();
        Turn(HomeSceneBottom.PetsPage);
        Robot.Run(0.4f);
        if (dice.Next(2) == 0 && Robot.Find("btnEgg") is { } egg) finger.Tap(egg);
    }

    /// <summary>Who wins so easily never needs the lives of others.</summary>
    private void RunOutOfLives()
    {
        Lives.Life.Value = dice.Next(3);
        CountDownTimerManager.Instance.AddCountDownTimer(Lives.UnlimitedLifeName, 0);
        if (TeamLives.Count == 0 && TeamService.Instance.GetMyTeamID() != "") TeamMessageService.Instance!.HelpMessage(static _ => { });
        Open<LifeTeamListWindow>();
    }

    /// <summary>The map is too large to meet much on it by chance.</summary>
    private void VisitMap()
    {
        if (GameMapManager.Instance is not { Goods: [_, ..] goods } map) return;
        var good = goods[dice.Next(goods.Count)];
        staysInTown = true;
        map.SetMapMoveTo(good.Object);
        Robot.Run(1);
        // An earlier tap may lead to a level just now.
        if (good.Exists() && Sight.IsAtHome) finger.Tap(good.Object);
    }

    private T? Open<T>() where T : UIWindowBase
    {
        diary.Write($"to {typeof(T).Name}");
        return UIManager.OpenUIWindow<T>();
    }
}
