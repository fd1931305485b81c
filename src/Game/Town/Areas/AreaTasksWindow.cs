/*
 * Lists the steps on offer and sells one per opening. OnClickBuild lets AreaBuildings.Buy take the
 * stars and save the step at once, so the flying stars and the growing bar only illustrate what is
 * already done. From then on bought holds the step: it blocks further purchases and OnClickClose,
 * until OnClose passes it to AreaShow for presentation on the map.
 */
namespace Game;

/// <summary>Offers the next steps of the town's restoration for stars.</summary>
public sealed class AreaTasksWindow : UIWindowBase
{
    private const int MostStars = 10;
    private const float StarEvery = 0.1f, FlyTime = 0.7f;

    /// <summary>How tall it is with one step on offer, and with more of them.</summary>
    private const float LowHeight = 774, Height = 1100;

    public Text TitleTxt = null!;
    public Text TxtStar = null!;
    public SceneObject StarCountView = null!;
    public SceneObject StarIcon = null!;
    public AreaTaskReward AreaReward = null!;
    public ScrollView ScrollRect = null!;
    public AreaTaskListCell ListCell = null!;

    /// <summary>Paid for, but not yet presented on the map.</summary>
    private AreaBuildingRow? bought;

    public override void OnOpen()
    {
        bought = null;
        AreaShow.Instance?.ForgetNext();
        // Undoes the DisabledAllBtn of an earlier purchase, in case the same window opens again.
        EnableAllBtn();
        TitleTxt.SetKey(AreaBuildings.GetCurrAreaConfig().ID);
        TxtStar.Set(Wallet.Star.Value);
        AreaReward.InitData(AreaBuildings.GetCurrAreaConfig());
        var steps = AreaBuildings.GetNextBuildList();
        UIRoot!.Rect!.SetSize(UIRoot.Rect.Size with { Y = steps.Count > 1 ? Height : LowHeight });
        ListCell.Fill(steps, static (cell, step) => cell.InitData(step));
        ScrollRect.Place = new Vector2(0, 1);
    }

    public void OnClickBuild(AreaTaskListCell cell)
    {
        if (bought is not null) return;
        // Read before Buy takes the price, so that the counter can run down from the old amount.
        var stars = Wallet.Star.Value;
        if (!AreaBuildings.Buy(cell.Step))
        {
            OnClickClose();
            StarInfoWindow.LeadToStars();
            return;
        }
        bought = cell.Step;
        GlobalEvent.DispatchEvent(DoEventsKey.Restore);
        DisabledAllBtn();
        Run(ShowStarFly(cell, stars));
    }

    /// <summary>Nobody misses what was just paid for.</summary>
    public override void OnClickClose()
    {
        if (bought is null) base.OnClickClose();
    }

    public override void OnClose()
    {
        if (bought is not { } step) return;
        // Cleared before the step is handed on; a ShowStarFly that is still running sees by this
        // that the window has closed.
        bought = null;
        AreaShow.Instance?.ShowAreaBuild(step);
    }

    private Steps ShowStarFly(AreaTaskListCell cell, int stars)
    {
        var count = Math.Min(MostStars, cell.Step.Star);
        for (var i = 1; i <= count; i++)
        {
            AudioPlayManager.PlaySFX2D(AudioKey.UI_area_star, nowPlay: true);
            // Multiplying before dividing makes the last star land exactly on the new balance.
            // With 40 stars and a price of 15, ten stars fly and the counter shows 39, 37, 36 and
            // so on down to 25.
            TxtStar.Set(stars - cell.Step.Star * i / count);
            HomeSceneHomeTab.Pulse(StarCountView);
            Run(FlyStar(cell));
            yield return StarEvery;
        }
        // The last star set off StarEvery earlier, so it has arrived when the row is marked as
        // finished.
        yield return FlyTime;
        cell.ShowFinish();
        AreaReward.SetBarPer(AreaBuildings.GetCurrAreaPer(), isAni: true);
        yield return 0.4f;
        yield return Wait.For(Run(cell.ShowRemoveAni()));
        // A change of scene has closed it already.
        if (bought is null) yield break;
        // OnClickClose refuses while bought is set, so the window is closed directly, and bought
        // stays set for OnClose.
        IsClosed = true;
        UIManager.CloseUIWindow(this, true);
    }

    private Steps FlyStar(AreaTaskListCell cell)
    {
        var star = Templates.Create("UI/AreaTasksWindow/Star", Object)!;
        star.Position = StarIcon.Position;
        yield return Wait.For(RewardFlights.Swing(star, cell.BtnStar.Position, FlyTime));
        star.Destroy();
        AudioPlayManager.PlaySFX2D(AudioKey.UI_area_star_use, nowPlay: true);
        HomeSceneHomeTab.Pulse(cell.Btn);
    }
}
