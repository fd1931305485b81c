namespace Game;

/// <summary>A reward at a side of the town pass.</summary>
public sealed class TownPassReward : Component
{
    public TaskRewardIcon Icon = null!;

    /// <summary>It can be taken now.</summary>
    public SceneObject BtnGet = null!;

    /// <summary>It was taken.</summary>
    public SceneObject IconGet = null!;

    /// <summary>Only whoever has bought the pass gets it.</summary>
    public SceneObject? IconLock;

    /// <summary>The pass brings this at once, before any level.</summary>
    public SceneObject? PassFirstReward;
    public Text? TxtLives;

    private bool isReached;

    public TownPassRow Level { get; private set; } = null!;
    public PassClaimType Type { get; private set; }

    public RewardObjs Content => Level.GetReward(Type);

    public void InitData(TownPassRow level, PassClaimType type)
    {
        (Level, Type) = (level, type);
        var isFirst = PassFirstReward is not null && level.Level == 0;
        PassFirstReward?.SetActive(isFirst);
        TxtLives?.SetKey("txt_pass_lives", Lives.PassLife);
        Icon.Object.SetActive(!isFirst);
        if (Content.IsBoxAward) Icon.InitBoxData(Content.BoxReward);
        else Icon.InitRewardData(Content.RewardList[0]);
        Refresh();
    }

    /// <summary>Follows the track as it fills.</summary>
    public void Show(bool isReached)
    {
        if (this.isReached == isReached) return;
        this.isReached = isReached;
        Refresh();
        if (BtnGet.ActiveSelf) BtnGet.PopFrom(0.3f, 0.3f);
    }

    /// <summary>After something was taken or bought.</summary>
    public void Refresh()
    {
        var pass = ActivitiesTownPass.Instance;
        var month = pass.GetTownPass();
        var isGot = month.IsGot(Level, Type);
        IconGet.SetActive(isGot);
        Icon.Object.GetOrAdd<FadeGroup>().Alpha = isGot ? 0.45f : 1;
        BtnGet.SetActive(isReached && pass.CheckCanClaim(Level, Type));
        IconLock?.SetActive(!month.HasPass);
    }
}
