namespace Game;

/// <summary>A chest that waits to be opened, throws out what it holds, and waits to be emptied.</summary>
public sealed class RewardChest : PoolObject
{
    public const string AniOpen = "OpenAnimation", AniStable = "StableAnimation", AniIdle = "IdleAnimation", AniClose = "CloseAnimation";

    /// <summary>From here the contents fan out.</summary>
    private static readonly Vector2 SpreadCentre = new(0, -2);

    public Image Shut = null!;
    public Image Open = null!;

    private SceneObject? rewardTitle;

    public BoxReward BoxReward { get; private set; } = null!;
    public List<RewardChestCell> Cells { get; } = [];

    /// <summary>All contents are out.</summary>
    public bool IsCanClaim { get; set; }

    public string CurrAni => Get<Animator>()!.Current;

    public void InitData(BoxReward box)
    {
        IsCanClaim = false;
        BoxReward = box;
        Shut.Sprite = Sprites.Find($"chest-large-{box.BoxType}-shut");
        Open.Sprite = Sprites.Find($"chest-large-{box.BoxType}-open");
        SetPlayAni(AniStable);
    }

    public void SetPlayAni(string name)
    {
        if (CurrAni != name) Get<Animator>()!.Play(name);
    }

    /// <summary>Called by the opening animation when the lid is up.</summary>
    public void ShowReward()
    {
        AudioPlayManager.PlaySFX2D(AudioKey.UI_chest_open);
        RewardManager.Instance!.ShowFx("HomeUI/Reward/FX/fx_reward_open", Object.Position, seconds: 2);
        rewardTitle = RewardManager.Instance!.ShowRewardTitle();
        Run(Spread());
    }

    /// <summary>Lets the empty chest pop and go.</summary>
    public void CloseChest()
    {
        if (rewardTitle is not null) RewardManager.HideRewardTitle(rewardTitle);
        SetPlayAni(AniClose);
        SceneObjectPool.DestroyPoolObject(this, Get<Animator>()!.LengthOf(AniClose));
    }

    /// <summary>Where the contents float, and by how many degrees each is tilted on its way: in a bow above the chest, from five on in two.</summary>
    public static (Vector2 Place, float Tilt)[] InitVecByCount(Vector2 centre, int total)
    {
        var inner = total < 5 ? total : (total - 1) / 2;
        return [.. Bow(4, inner), .. Bow(6, total - inner)];

        IEnumerable<(Vector2, float)> Bow(float radius, int count) => Enumerable.Range(1, count).Select(number =>
        {
            var angle = 35 + number * 110f / (count + 1);
            return (centre + Ways.Towards(angle) * radius, (angle - 90) / 2);
        });
    }

    private Steps Spread()
    {
        Cells.Clear();
        var places = InitVecByCount(SpreadCentre, BoxReward.Rewards.Count);
        for (var i = 0; i < places.Length; i++)
        {
            var cell = RewardManager.Instance!.Take<RewardChestCell>("HomeUI/Reward/RewardChest/ChestRewardCell", SpreadCentre);
            cell.Object.Turn = places[i].Tilt;
            cell.InitData(BoxReward.Rewards[i], places[i].Place);
            Cells.Add(cell);
            yield return 0.05f;
        }
        yield return 0.5f;
        IsCanClaim = true;
        HomeScene.Instance?.SetHomeMaskIsShow(true, "txt_Tap_to_Claim");
    }
}
