namespace Game;

/// <summary>A nest: the first hit breaks its wall, three more uncover an egg each, and with the last one three mice jump out.</summary>
public sealed class BirdnestItem() : BlockItem(ItemType.BN, "BirdnestItem/BirdnestItemObj", hits: Wall + 1)
{
    private const int Wall = 4;
    private const float LeaveTime = 0.15f;

    /// <summary>A mouse that finds no place for so long stays away.</summary>
    private const float SearchTime = 0.05f;
    private const int MostSearches = 60;

    /// <summary>From the middle of the nest.</summary>
    private static readonly Vector2[] MousePlaces = [new(-0.5f, 0.5f), new(0.5f, 0.5f), new(0.5f, -0.5f)];

    /// <summary>Where an egg comes to light when so many hits are left before the last.</summary>
    private static readonly Vector2[] EggPlaces = [default, new(0, 0.3f), new(0.3f, -0.15f), new(-0.28f, -0.25f)];

    public override string GetBroughtGoal() => "Bird";
    public override void PlayExplodeFX(ExplodeType explodeType) => ShowFX(Root + "BirdnestItem/FX/fx_birdnest_explode", 1.5f);

    // Kept as the number of hits that are left.
    public override string? GetItemDataStr() => IsMain ? $"{ItemObj.Level + 1}" : null;

    public override void InitItemDataStr(string? dataStr)
    {
        if (TakeLevel(dataStr)) ItemObj.SetLevel(ItemObj.Level - 1);
    }

    protected override void LoseLayer(int level)
    {
        if (level == Wall)
        {
            ShowFX(Root + "BirdnestItem/FX/fx_birdnest_explode_5", 1.5f);
            AudioPlayManager.PlaySFX2D(AudioKey.BirdnestWall, $"{Dice.Range(1, 3)}");
        }
        else
        {
            var egg = ItemObj.Effect(Root + "BirdnestItem/FX/fx_birdnest_appear", GameManager.Instance.FXParent, PlaceOf(EggPlaces[level]));
            SceneObjectPool.DestroyPoolObject(egg, 1.5f);
            AudioPlayManager.PlaySFX2D(AudioKey.BirdnestEgg, "1");
        }
        Anim?.ChangeAniByLevel(level);
    }

    protected override void End() => GameManager.Instance.Run(ThrowMice());

    private Vector2 PlaceOf(Vector2 fromMiddle) => GetViewPosition() + fromMiddle * new Vector2(1, LevelDataManage.Instance.Upwards);

    private Steps ThrowMice()
    {
        Anim?.PlayAniByName("Shake");
        var searches = 0;
        foreach (var place in MousePlaces)
        {
            while (!MouseFlyView.Throw(PlaceOf(place)))
            {
                if (++searches > MostSearches) break;
                yield return SearchTime;
            }
        }
        PlayExplodeFX(ExplodeType.Simple);
        Anim?.ChangeAniByLevel(0);
        AudioPlayManager.PlaySFX2D(AudioKey.BirdnestBreak, $"{Dice.Range(1, 3)}");
        Leave(LeaveTime);
    }
}
