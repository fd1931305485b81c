namespace Game;

/// <summary>What is seen and heard of a ball of light, and how it ends.</summary>
public partial class LightballItem
{
    /// <summary>Seconds before the first plane that the ball has made takes off, and between two of them.</summary>
    private const float PlaneDelay = 0.25f, PlaneInterval = 0.05f;

    private const float EndFXTime = 0.33f;

    private Sound? audioAsset;
    private PoolObject? ballObjTmp;
    private PoolObject? collectObjTmp;

    protected virtual string BallFX => "LightballItem/FX/fx_special_lightball";
    protected virtual string CollectFX => "LightballItem/FX/fx_special_lightball_collect";
    protected virtual string EndFX => "LightballItem/FX/fx_special_lightball_explode";
    protected virtual string LineFX => "LightballItem/FX/fx_special_lightball_line";

    /// <summary>The colour that pieces next to the ball feel in the end.</summary>
    protected virtual MatchType SideColour => FindMatchType;

    public override void PlayExplodeFX(ExplodeType explodeType)
    {
        ballObjTmp = ShowEffect(BallFX);
        collectObjTmp = ShowEffect(CollectFX);
    }

    /// <summary>Hits a piece when all of them go.</summary>
    protected virtual void HitItem(ItemObj item, float delay)
    {
        item.GetCellObj().TryExplode(ExplodeType.Lightball, ExplodeIndex, delay, IsHaveWater);
        // What can't be hit now is free again.
        if (item.ItemState == ItemState.Normal) item.CleanAllAnimations();
    }

    /// <summary>The colour is free again when its pieces go.</summary>
    protected virtual void BeforeRemoval() => ReleaseColour();

    private void SetAllItemExplode()
    {
        BeforeRemoval();
        AddGameWinCoin();
        audioAsset?.Stop();
        AudioPlayManager.PlaySFX2D(AudioKey.Lightball_Explode);
        SceneObjectPool.DestroyPoolObject(ShowEffect(EndFX), EndFXTime);
        GameManager.Instance.CameraShaker(3, 6, 0.25f);
        if (ComboSelectItem is { } partner)
        {
            partner.SetImageIsHide(false);
            partner.ExplodeByLightball();
            ItemList.Add(partner);
        }
        HitItems();

        SceneObjectPool.DestroyPoolObject(ballObjTmp!);
        SceneObjectPool.DestroyPoolObject(collectObjTmp!);
        LevelTouchListener.Instance.EnableTouch();
        DestroyAnimPoolObject();
        if (IsHaveWater) GameManager.Instance.AddGridWaterByPoint(CurrPoint, 0, DirType.None);
        SideExplode();
        ItemObj.ExplodeGrass(Hit);
        ItemObj.ExplodeEnd(0, CreatePatternType == PatternType.None);
    }

    private void HitItems()
    {
        // Planes leave from the top row down, right to left.
        if (CreatePatternType == PatternType.Plane) ItemList.Sort(static (a, b) => (b.Point.Row, b.Point.Col).CompareTo((a.Point.Row, a.Point.Col)));
        for (var i = 0; i < ItemList.Count; i++)
        {
            // Whatever has lost its lock is gone, and its node may be another piece.
            if (!ItemList[i].IsLightballLock) continue;
            HitItem(ItemList[i], CreatePatternType switch
            {
                PatternType.Vertical => Dice.Range(0.1f, 0.25f),
                PatternType.Plane => PlaneDelay + i * PlaneInterval,
                _ => DataManage.TimeLightballLineDelay
            });
        }
        ItemList.Clear();
    }

    private void SideExplode()
    {
        foreach (var dir in (ReadOnlySpan<FindDir>)[FindDir.Up, FindDir.Down, FindDir.Left, FindDir.Right])
            GameManager.Instance.GetItem(CurrPoint.Step(dir))?.GetCellObj().SideExplode(SideColour, ExplodeIndex);
    }

    private void PlayStartSound() => audioAsset = AudioPlayManager.PlaySFX2D(AudioKey.Lightball_Start);

    private void CloneBallLine(Point endPoint, float moveTime)
    {
        var line = (LightBallLine)SceneObjectPool.GetPoolObject(Folder + LineFX, GameManager.Instance.LightballParent);
        line.Object.LocalPosition = Vector2.Zero;
        line.Object.Name += $"-{endPoint}";
        line.Init(GetViewPosition(), endPoint, moveTime, Dice.Range(0, 2) == 0 ? AudioKey.Lightball_Ray1 : AudioKey.Lightball_Ray2);
    }

    private PoolObject ShowEffect(string path) => ItemObj.Effect(Folder + path, GameManager.Instance.LightballParent, GetViewPosition());
}
