namespace Game;

/// <summary>
/// Presents on the map what stars have paid for: old clutter leaves, new things pop up, people cheer. All of it is saved before, so whoever
/// leaves in the middle finds it standing.
/// </summary>
public sealed class AreaShow : SingletonComponent<AreaShow>
{
    private const float SlideTime = 0.4f, CleanEvery = 0.1f, PopEvery = 0.14f, DustTime = 0.5f, CheerTime = 1.4f, RocketEvery = 0.2f, Dusk = 0.6f;

    /// <summary>Seconds from the cheering until the next steps are offered. The buttons come back meanwhile.</summary>
    private const float LookTime = 1.75f;

    /// <summary>Seconds with something else after which nobody thinks of the next steps any more.</summary>
    private const double Distraction = 1;

    private const int RocketsInSalvo = 5;

    /// <summary>In units: what stands closer together leaves in one cloud of dust.</summary>
    private const float CloudSize = 2;

    private static readonly Vector2 ChestStart = new(0, 2);

    /// <summary>Where the fireworks for a finished town burst, from the middle of the last step.</summary>
    private static readonly Vector2[] Salvos = [Vector2.Zero, new(0.8f, -1.8f), new(-0.6f, 1.6f)];

    private bool isChestDue;

    /// <summary>When the list of the next steps may cover what is new; null when it isn't due.</summary>
    private double? nextAt;

    /// <summary>Seconds that the player has spent with something else since the last step stood.</summary>
    private double distracted;

    /// <summary>Who has something to say about the building beside them; 0 for nobody.</summary>
    private int witness;

    /// <summary>A step has just been presented, <see cref="AreaBuildings.AreaBuildIndex"/> says which. Who is near may cheer and talk of it.</summary>
    public static Moment StepStands { get; } = new();

    private static GameMapManager Map => GameMapManager.Instance!;
    private static HomeScene Home => HomeScene.Instance!;

    /// <summary>Leads the player to a step that was just bought.</summary>
    public void ShowAreaBuild(AreaBuildingRow step)
    {
        // Only now: what is sent in the step in which it is saved might get there when that doesn't.
        UserService.Instance?.UpUserInfo(null, null, isInit: false);
        HomeSceneBottom.GoToTown();
        if (step.Type == AreaGroupType.Ruins)
        {
            Run(ClearAway(step));
            return;
        }
        Home.HideUI();
        Run(Present(step));
    }

    /// <summary>Leads the player to the area that was just unlocked. It grows light, and whoever lived there in the dark leaves.</summary>
    public void ShowAreaUnlock(int areaID)
    {
        UserService.Instance?.UpUserInfo(null, null, isInit: false);
        HomeSceneBottom.GoToTown();
        Home.HideUI();
        Run(Brighten(Map.FindArea(areaID)!));
    }

    /// <summary>Shows the chest for a finished area, if the player hasn't seen it. Nothing else may open before it has come.</summary>
    public static bool CheckAreaComplete()
    {
        if (Instance is { isChestDue: true }) return true;
        if (AreaBuildings.AreaReward.Value == 0 || AreaRow.Rows.FirstOrDefault(static area => area.Area == AreaBuildings.AreaReward.Value) is not { } finished) return false;
        AreaBuildings.AreaReward.Value = 0;
        Instance!.Celebrate(finished.AwardContent.BoxReward);
        return true;
    }

    /// <summary>After a step the list of the next ones opens by itself, if its first one wants that.</summary>
    public static bool ShowNext()
    {
        if (Instance is not { nextAt: { } due } show) return false;
        // Nothing else opens meanwhile.
        if (Clock.Now < due) return true;
        show.nextAt = null;
        if (show.witness > 0 && RoleMeetings.GetRandomBuildEvent() is { } talk)
        {
            UIManager.OpenUIWindow<RoleTalkWindow>()?.InitData(talk.ID, roleID: show.witness);
            show.witness = 0;
            return true;
        }
        if (AreaBuildings.GetNextBuildList() is not [{ AutoShow: true }, ..]) return false;
        UIManager.OpenUIWindow<AreaTasksWindow>();
        return true;
    }

    /// <summary>The player has opened that list before it did so by itself, or has gone on to something else.</summary>
    public void ForgetNext() => nextAt = null;

    protected override void Frame()
    {
        if (nextAt is not null && IsPlayerElsewhere() && (distracted += Clock.Interval) > Distraction) ForgetNext();
    }

    /// <summary>What somebody has to say about the step belongs to it.</summary>
    private static bool IsPlayerElsewhere() =>
        HomeSceneBottom.Instance!.SelectBtnIndex != HomeSceneBottom.HomePage || PopUpPanel.IsAnyOpen || FlyingGood.IsAnyUnderWay
        || UIManager.UIStackManager.GetLastUI(UIType.Normal) is not (null or RoleTalkWindow);

    private Steps Present(AreaBuildingRow step)
    {
        var ruins = RuinsOf(step);
        var news = Map.Goods.Where(good => good.GoodType != GoodViewType.Ruins && good.ShowID >= step.AniStart && good.ShowID <= step.AniEnd).ToList();
        var seen = news.Count > 0 ? news : ruins;
        var (middle, scale) = (Vector2.Zero, Map.Object.LocalScale.X);
        if (seen.Count > 0)
        {
            middle = Map.PointOf((seen.Find(static good => good.IsShowCenter) ?? seen[0]).Object);
            yield return Wait.For(Map.SetMapLookAt(middle, seen.Select(static good => Map.PointOf(good.Object))));
        }
        yield return Wait.For(Clean(ruins));
        yield return Wait.For(PopUp(news));
        AudioPlayManager.PlaySFX2D(AudioKey.UI_area_unlock);
        Map.ShowFx("Map/Fx/fx_unlock_area", Map.Object.ToWorld(middle));
        Map.RefreshLanes();
        foreach (var good in news) Shine(good);
        StepStands.Happen();
        // Around the town itself everybody knows what was built.
        witness = step.Area > 1 && news.Exists(static good => good.GoodType == GoodViewType.Build) ? MapRoleManager.Instance!.GetNearbyRole(news[0].Object.Position) : 0;
        if (AreaBuildings.CheckCurrAreaEnd()) yield return Wait.For(ShowFireworks(Map.Object.ToWorld(middle)));
        yield return CheerTime;
        (nextAt, distracted) = (Clock.Now + LookTime, 0);
        // Whoever has a word for it leads the map from there to where they are.
        yield return Wait.For(Map.SetMapScale(middle, scale));
        if (CheckAreaComplete()) yield break;
        // A talk that came after the buttons would take the tap that was meant for one of them.
        HomeScene.ShowWhatIsDue();
        Home.ShowUI();
    }

    // Only a little work: the buttons stay.
    private Steps ClearAway(AreaBuildingRow step)
    {
        var ruins = RuinsOf(step);
        if (ruins.Count > 0)
        {
            Map.SetMapMoveTo(ruins[0].Object);
            yield return SlideTime;
        }
        yield return Wait.For(Clean(ruins));
        Map.RefreshLanes();
    }

    /// <summary>What the step clears away.</summary>
    private static List<GoodBaseView> RuinsOf(AreaBuildingRow step) =>
        [.. Map.Goods.Where(good => good is { GoodType: GoodViewType.Ruins, GoodIsShow: true } && good.ShowID == step.Index)];

    private Steps Brighten(AreaGroup area)
    {
        var isThere = false;
        Map.SetMapMoveTo(area.Object, callBack: () => isThere = true);
        yield return Wait.Until(() => isThere);
        AudioPlayManager.PlaySFX2D(AudioKey.UI_area_unlock);
        Map.ShowFx("Map/Fx/fx_unlock_area", area.Object.Position);
        area.SetAreaIsLock(false, isAni: true);
        Map.RefreshLanes();
        yield return CheerTime;
        List<AreaMonsterView> monsters = [];
        area.Object.CollectInChildren(monsters);
        foreach (var monster in monsters) yield return Wait.For(monster.Run(monster.Leave()));
        Home.ShowUI();
    }

    private Steps Clean(List<GoodBaseView> ruins)
    {
        var clouds = new List<Vector2>();
        foreach (var good in ruins)
        {
            AudioPlayManager.PlaySFX2D(AudioKey.Map_fx_clean);
            if (clouds.TrueForAll(cloud => Vector2.Distance(cloud, good.Object.Position) > CloudSize))
            {
                clouds.Add(good.Object.Position);
                Map.ShowFx("Map/Fx/fx_scene_clean", good.Object.Position);
            }
            Map.Run(good.CleanGood(0));
            yield return CleanEvery;
        }
        if (ruins.Count == 0) yield break;
        ShowCleanFx();
        yield return DustTime;
    }

    /// <summary>A gust takes the dust along.</summary>
    private static void ShowCleanFx()
    {
        AudioPlayManager.PlaySFX2D(AudioKey.UI_area_clean);
        Map.ShowFx("Map/Fx/fx_clean_area", Vector2.Zero);
    }

    private Steps PopUp(List<GoodBaseView> news)
    {
        foreach (var good in news)
        {
            Map.ShowFx("Map/Fx/fx_good_new", good.Object.Position);
            var standing = Map.Run(good.ShowBuildAni());
            if (good == news[^1]) yield return Wait.For(standing);
            else yield return PopEvery;
        }
    }

    /// <summary>Shows once more what is new, wherever it stands.</summary>
    private static void Shine(GoodBaseView good)
    {
        var (thing, size) = (good.Object, good.Object.LocalScale);
        Map.ShowFx("Map/Fx/fx_good_new", thing.Position);
        new Sequence(thing).Append(thing.ScaleTo(size * new Vector2(1.06f, 1.14f), 0.12f)).Append(thing.ScaleTo(size, 0.3f).Ease(Ease.OutBack));
    }

    private static Steps ShowFireworks(Vector2 middle)
    {
        Home.SetHomeMaskFade(Dusk, SlideTime);
        foreach (var place in Salvos)
        {
            Map.ShowFx("Map/Fx/fx_fireworks", middle + place);
            for (var rocket = 0; rocket < RocketsInSalvo; rocket++)
            {
                AudioPlayManager.PlaySFX2D(AudioKey.Rocket_Explode, volumeScale: 0.6f);
                yield return RocketEvery;
            }
        }
        Home.SetHomeMaskFade(0, CheerTime);
    }

    private void Celebrate(BoxReward chest)
    {
        isChestDue = true;
        HomeSceneHomeTab.Instance!.HoldBack(chest.Rewards);
        Home.HideUI();
        UIManager.OpenUIWindow<AreaCompleteWindow>()!.InitData(() => Run(ShowChest(chest)));
    }

    private Steps ShowChest(BoxReward chest)
    {
        // Nothing can be tapped between the one and the other.
        Home.TakeVeil(this);
        Home.ShowUI();
        yield return SlideTime;
        RewardManager.Instance!.Chest.ShowChestFly(chest, ChestStart);
        Home.GiveVeilBack(this);
        isChestDue = false;
    }
}
