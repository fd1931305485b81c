/*
 * Plays out a tool that UseBooster has already spent. Each Show method takes its prop from the
 * pool, sets it up and starts a timed routine, so it returns at once while the work goes on over
 * later frames. The mower and the shears leave the hits to a sensor that Sweep moves along the row
 * or column, the shovel hits its one cell itself, and the broom hands over to ShuffleManager. Each
 * routine has to reach Release, which ends the state that UseBooster set up.
 */
namespace Game;

/// <summary>What each tool does on the board.</summary>
public sealed partial class BoosterManager
{
    private const string PropPath = "Scenes/Game/GameBooster/";

    /// <summary>Units a second, on the way from the button to the cell and back.</summary>
    private const float ShovelSpeed = 21;

    /// <summary>From this column on the shovel digs from the other side, or it would leave the screen.</summary>
    private const int FirstMirroredCol = 6;

    /// <summary>Between the end of a tool's work and the moment in which it is out of sight.</summary>
    private const float LeaveTime = 0.2f;

    private static GameManager Board => GameManager.Instance;

    /// <summary>Where water is a goal the tools bring it along.</summary>
    private static bool IsWater => GameGoalManager.Instance.GetGoalObj(GoalType.Water) is not null;

    private void ShowBoosterPoint(Point point)
    {
        var shovel = SceneObjectPool.GetPoolObject(PropPath + "BoosterShovel", Board.FXParent);
        shovel.Object.LocalScale = new Vector2(point.Col < FirstMirroredCol ? 1 : -1, Upright);
        Run(PointExplode(shovel, point));
    }

    /// <summary>
    /// Flies at a fixed speed, so the waits follow from the distance: 10.5 units take 0.5 s. The
    /// start comes from a button and the end from the board, so both are reckoned in world space.
    /// </summary>
    private Steps PointExplode(PoolObject shovel, Point point)
    {
        var animation = shovel.Get<Skeleton>()!;
        animation.Play("idle", true);
        var start = GameUI.Instance.Boosters[0].Object.Position - new Vector2(0, 3);
        var end = Board.FXParent.ToWorld(GameManager.GetPositionByRowCol(point));
        var way = Vector2.Distance(start, end) / ShovelSpeed;
        shovel.Object.Position = start;
        shovel.Object.MoveTo(end, way).Ease(Ease.Linear);
        // Digging starts 0.1 s before the shovel lands, so 0.4 s into a flight of 0.5 s. A flight
        // shorter than 0.1 s would give a negative wait, hence the floor of 0.
        yield return Math.Max(0, way - 0.1f);
        animation.Play("Shovel", false);
        AudioPlayManager.PlaySFX2D(AudioKey.Booster_hammer);
        yield return 0.37f;
        var dust = SceneObjectPool.GetPoolObject(PropPath + "BoosterShovelFX", Board.FXParent);
        dust.Object.LocalPosition = GameManager.GetPositionByRowCol(point);
        SceneObjectPool.DestroyPoolObject(dust, 0.5f);
        // The hit comes 0.37 s into the digging, not on landing. The cell must exist, for null
        // isn't handled here.
        Board.GetCellObj(point)!.TryExplode(ExplodeType.Hammer, 0, 0, IsWater);
        Board.CameraShaker(4, 6, 0.3f);
        yield return 0.3f;
        shovel.Object.MoveTo(start, way).Ease(Ease.Linear).OnComplete(() => SceneObjectPool.DestroyPoolObject(shovel));
        yield return way;
        // The shovel has to be back before the player may go on, while the mower and the shears
        // release the board before they vanish.
        Release();
    }

    private void ShowBoosterHorizontal(Point point)
    {
        // Holds the row for 1.1 s, a little less than the 1.2 s of the sweep and the 1.15 s until
        // Release.
        foreach (var cell in RocketExplodeManager.FindPointListH(point)) Board.SetLockGridObj(cell, 1.1f);
        var height = GameManager.GetPositionByRowCol(point).Y;
        var mower = SceneObjectPool.GetPoolObject(PropPath + "BoosterMower", Board.FXParent);
        mower.Object.LocalPosition = new Vector2(0, height);
        mower.Object.LocalScale = new Vector2(1, Upright);
        Sweep("Prop_trigger_h", new Vector2(-7, height), new Vector2(13, height), 1.2f, 0);
        AudioPlayManager.PlaySFX2D(AudioKey.Booster_arrow);
        Run(HorizontalExplode(mower));
    }

    private Steps HorizontalExplode(PoolObject mower)
    {
        yield return 1.15f;
        Release();
        yield return LeaveTime;
        SceneObjectPool.DestroyPoolObject(mower);
    }

    private void ShowBoosterVertical(Point point)
    {
        // The lock grows with the board: a height of 9 gives 14 * 0.075 = 1.05 s, which outlasts
        // the sweep, over at 0.15 + 0.56 = 0.71 s, and Release at 0.8 s.
        foreach (var cell in RocketExplodeManager.FindPointListV(point)) Board.SetLockGridObj(cell, (DataManage.GridHeight + 5) * 0.075f);
        var col = GameManager.GetPositionByRowCol(point).X;
        var shears = SceneObjectPool.GetPoolObject(PropPath + "BoosterShears", Board.FXParent);
        shears.Object.LocalPosition = new Vector2(col, 0);
        Sweep("Prop_trigger_v", new Vector2(col, 0), new Vector2(col, 13), 0.56f, 0.15f);
        AudioPlayManager.PlaySFX2D(AudioKey.Booster_cannon);
        Run(VerticalExplode(shears));
    }

    private Steps VerticalExplode(PoolObject shears)
    {
        yield return 0.8f;
        Release();
        yield return 0.7f;
        SceneObjectPool.DestroyPoolObject(shears);
    }

    private void ShowBoosterShuffle()
    {
        LayerMaskManager.Instance.ShowMask(GameBtnType.Shuffle, MaskTime);
        var broom = SceneObjectPool.GetPoolObject(PropPath + "BoosterBroom", Board.FXParent);
        broom.Object.LocalPosition = GameManager.GetPositionByRowCol(5, -4);
        broom.Object.LocalScale = new Vector2(1, Upright);
        Run(ShuffleExplode(broom));
    }

    /// <summary>
    /// The broom glides in for 0.5 s, rests until 0.8 s, sweeps until 1.8 s and then leaves.
    /// Release and the mixing come at 2.25 s, and the broom goes back to the pool at 2.45 s, after
    /// its way out has ended at 2.3 s.
    /// </summary>
    private Steps ShuffleExplode(PoolObject broom)
    {
        var animation = broom.Get<Animator>()!;
        broom.Object.MoveLocalTo(GameManager.GetPositionByRowCol(5, 4), 0.5f).Ease(Ease.OutQuad);
        yield return 0.8f;
        animation.Play("Broom");
        AudioPlayManager.PlaySFX2D(AudioKey.Booster_jester);
        yield return 1;
        animation.Play("idle");
        broom.Object.MoveLocalTo(GameManager.GetPositionByRowCol(5, 17), 0.5f).Ease(Ease.InQuad);
        yield return 0.25f;
        LayerMaskManager.Instance.DisableMask(0.2f);
        yield return 0.2f;
        Release();
        // Until all pieces have their new places the mixing itself keeps the board from being touched.
        ShuffleManager.Instance.ShuffleByBooster();
        yield return LeaveTime;
        SceneObjectPool.DestroyPoolObject(broom);
    }

    /// <summary>Against the board of a monster, which stands on its head.</summary>
    private static int Upright => LevelDataManage.Instance.CheckIsPVE() ? -1 : 1;

    /// <summary>Every cell on the way takes one hit, as it is reached.</summary>
    private static void Sweep(string sensor, Vector2 from, Vector2 to, float seconds, float delay)
    {
        var trigger = (BoosterTrigger)SceneObjectPool.GetPoolObject(PropPath + sensor, Board.FXParent);
        trigger.Object.LocalPosition = from;
        // One explosion number serves the whole sweep. The callback has to be in place before the
        // sensor moves, or the cells it enters go unreported; water is looked up anew at each hit.
        trigger.SetCallback(static (cell, index) => cell.TryExplode(ExplodeType.RocketV, index, 0, IsWater), DataManage.Instance.GetExplodeIndex());
        trigger.Object.MoveLocalTo(to, seconds).Delay(delay).Ease(Ease.Linear).OnComplete(() => SceneObjectPool.DestroyPoolObject(trigger));
    }

    /// <summary>
    /// Undoes what UseBooster set before the work began. While UsingBooster is set no tool can be
    /// taken up, laid down or used, so a routine that ended without this call would leave it that
    /// way.
    /// </summary>
    private void Release()
    {
        SelectedBooster = UsingBooster = BoosterType.None;
        GameUI.Instance.EnableAllBtn();
        LevelTouchListener.Instance.EnableTouch();
    }
}
