namespace Game;

/// <summary>The monster of a fight, and the sparks that matches send to it. On other levels there is neither.</summary>
public sealed class PveManager : LevelComponent<PveManager>
{
    private const string Path = "Scenes/Game/Items/MonsterItem/";

    /// <summary>Units a second.</summary>
    private const float Speed = DataManage.GridVectorSize / (DataManage.TimeRocketGrid * 1.2f);

    /// <summary>Units by which a spark that nothing stops leaves the picture: until then its trail is seen.</summary>
    private const float Beyond = 3.2f;

    /// <summary>Before a spark sets off, and between those of one piece.</summary>
    private const float Interval = 0.05f;

    private const float StopTime = 0.12f, TrailTime = 0.5f, MissTime = 0.8f;
    private const int FirstOrder = 200;

    /// <summary>On the frame of the board, below the pieces; above the veil; or between the sky of the win and its ribbon.</summary>
    private const int Order = 35, RaisedOrder = 790, FinaleOrder = 841;

    /// <summary>The first row of pieces, on whose edge the monster stands.</summary>
    private const int FirstRow = 3;

    private MonsterItemAni? monsterView;

    /// <summary>Lifts the monster above the veil.</summary>
    public SortingGroup SortingGroup => Get<SortingGroup>()!;

    public void InitMonsterView()
    {
        if (!LevelDataManage.Instance.CheckIsPVE()) return;
        // The board stands on its head, but the monster on its feet.
        var (first, last) = ItemManager.GetMonsterCols();
        Object.LocalPosition = new Vector2((GetEdge(first).X + GetEdge(last).X) / 2, GetEdge(first).Y);
        Object.LocalScale = new Vector2(1, -1);
        var view = SceneObjectPool.GetPoolObject(Path + LevelDataManage.Instance.GetPveGoalType(), Object);
        view.Object.LocalPosition = Vector2.Zero;
        monsterView = view.Get<MonsterItemAni>();
        ChangeSortingGroup(false);
    }

    /// <summary>Sends sparks of a colour from a cell to the monster.</summary>
    public void CreateHit(Point point, MatchType matchType, int count)
    {
        if (LevelDataManage.Instance.CheckIsPVE()) Run(SendHits(point, matchType, count));
    }

    public void ShowPveHitFX(Point point, MatchType matchType)
    {
        var spark = (PveHitTrigger)SceneObjectPool.GetPoolObject(Path + "FX/fx_item_pve_rg", GameManager.Instance.SpecialParent);
        spark.Object.LocalPosition = GameManager.GetPositionByRowCol(point);
        spark.Object.LocalScale = Vector2.One;
        spark.Object.Name += $"-{point}";
        spark.SetCallback(TriggerCell, matchType);
        spark.Sorting.Order = FirstOrder + point.Col + point.Row * 10;
        if (ItemManager.CheckIsMonsterCol(point.Col)) Fly(spark, GetSky(point.Col), () => SceneObjectPool.DestroyPoolObject(spark));
        else Fly(spark, GetEdge(point.Col), () => Miss(spark));
    }

    public void PlayHitAni(ExplodeType explodeType) =>
        monsterView?.PlayAniByName(explodeType == ExplodeType.Simple ? MonsterItemAni.AniHitNormal : MonsterItemAni.AniHitSkill, false);

    /// <summary>The last blow. The end that follows is a part of the win and is seen in front of it.</summary>
    public void PlayDeadAni()
    {
        if (monsterView is null or { IsDead: true }) return;
        monsterView.PlayAniByName(MonsterItemAni.AniDead, false);
        SortingGroup.Order = FinaleOrder;
        GameManager.Instance.CameraShaker(3, 6, 0.3f);
        AudioPlayManager.PlaySFX2D(AudioKey.Monster_death, LevelDataManage.Instance.GetPveGoalType()![^1..]);
    }

    /// <param name="isEnable">A lesson shows the monster.</param>
    public void ChangeSortingGroup(bool isEnable)
    {
        SortingGroup.Order = isEnable ? RaisedOrder : Order;
        monsterView?.PlayAniByName(isEnable ? MonsterItemAni.AniGuide : MonsterItemAni.AniIdle, true);
    }

    private Steps SendHits(Point point, MatchType matchType, int count)
    {
        for (; count > 0; count--)
        {
            yield return Interval;
            ShowPveHitFX(point, matchType);
        }
    }

    private static void Fly(PveHitTrigger spark, Vector2 end, Action arrived) =>
        spark.Object.MoveLocalTo(end, Vector2.Distance(spark.Object.LocalPosition, end) / Speed).Ease(Ease.Linear).OnComplete(arrived);

    /// <summary>Above a column and the upper edge of the screen. A beaten monster stops no spark, and the win waits until the last is gone.</summary>
    private static Vector2 GetSky(int col)
    {
        var top = GameManager.Instance.MainCamera.ToWorld(Vector2.Zero) + new Vector2(0, Beyond);
        return GetEdge(col) with { Y = GameManager.Instance.SpecialParent.ToLocal(top).Y };
    }

    /// <summary>Where a column ends and the monster's side begins.</summary>
    private static Vector2 GetEdge(int col) => GameManager.GetPositionByRowCol(FirstRow, col) - new Vector2(0, DataManage.GridVectorSize / 2);

    /// <summary>No monster there: the spark bumps into the frame of the board and is out.</summary>
    private void Miss(PveHitTrigger spark)
    {
        var puff = SceneObjectPool.GetPoolObject(Path + "FX/fx_spark_miss", Object);
        puff.Object.Position = spark.Object.Position;
        SceneObjectPool.DestroyPoolObject(puff, MissTime);
        GoOut(spark);
    }

    private static void GoOut(PveHitTrigger spark)
    {
        spark.PveHitFX?.SetFireActive(false);
        SceneObjectPool.DestroyPoolObject(spark, TrailTime);
    }

    private static void TriggerCell(CellObj cell, PveHitTrigger spark)
    {
        if (GameGoalManager.Instance.IsGoalCompleted() || cell.GetItemObj()?.GetItemType() != ItemType.Monster) return;
        spark.Object.ScaleTo(1, StopTime).OnComplete(() =>
        {
            Tween.Kill(spark.Object);
            GoOut(spark);
            cell.TryExplode(ExplodeType.Simple, 0);
        });
    }
}
