/*
 * Breaks flasks through BottlesItem until End starts GoOff, which outlives the hit as a timed
 * sequence. GoOff ticks, shuts off touch, holds the grids and waits for ClearBoard, which hits the
 * cells ring by ring. Only after that does touch return and the bomb leave.
 */
namespace Game;

/// <summary>Eight flasks around a dial, which goes on with each that breaks. After the last one the bomb ticks, and clears the board.</summary>
public sealed class TimeBombItem() : BottlesItem(ItemType.TB, "TimeBombItem/TimeBombItemObj",
    [MatchType.Red, MatchType.Red, MatchType.Yellow, MatchType.Yellow, MatchType.Blue, MatchType.Blue, MatchType.Green, MatchType.Green])
{
    private const float TickTime = 1.1f, RingDelay = 0.06f, ClosedTime = 0.075f;

    /// <summary>
    /// Level 7 gives 0 and level 2 gives 5, one more for each level lost.
    /// </summary>
    public override int? GetPlaneHits(GoalObj goal) => base.GetPlaneHits(goal) is null ? null : 7 - ItemObj.GetLevel();
    public override void PlayExplodeFX(ExplodeType explodeType) => ShowFX(Root + "TimeBombItem/FX/fx_timebomb_explode", 1.5f);

    protected override void PlayBreak(MatchType colour, Vector2 at)
    {
        SceneObjectPool.DestroyPoolObject(ItemObj.Effect($"{Root}MatchItem/FX/fx_item_explode_{colour}", GameManager.Instance.FXParent, at), 1);
        AudioPlayManager.PlaySFX2D(AudioKey.TimeBombShake, $"{Dice.Range(1, 3)}");
    }

    protected override void End()
    {
        base.End();
        GameManager.Instance.Run(GoOff());
    }

    private Steps GoOff()
    {
        AudioPlayManager.PlaySFX2D(AudioKey.TimeBombBlip);
        Anim?.PlayAniByName("Tick");
        yield return TickTime;
        LevelTouchListener.Instance.DisableTouch();
        AudioPlayManager.PlaySFX2D(AudioKey.TimeBombExplode);
        PlayExplodeFX(ExplodeType.Simple);
        GameManager.Instance.CameraShaker(4, 6, 0.6f);
        Anim?.PlayAniByName("Gone");
        var rings = LightballWave.GetRange(ItemObj.Point) + 1;
        // Held for longer than the rings take: with 9 rings 0.675 against 9 waits of 0.06, which
        // make 0.54. With a shorter hold, pieces could fall into cells while the wave is still
        // running.
        foreach (var grid in GameManager.Instance.GridObjs) grid!.LockGridFall(ClosedTime * rings);
        yield return Wait.For(ClearBoard(rings));
        GameManager.Instance.EnableTouch();
        Leave();
    }

    /// <summary>In ever larger squares around the bomb. Water is driven only into cells that are still to come.</summary>
    private Steps ClearBoard(int rings)
    {
        // Water, blast number and middle are read once before the first wait, so that all rings
        // belong to the same blast.
        var isWater = Parts().Any(static part => GameManager.Instance.CheckGridHaveWaterByPoint(part.Point));
        var explodeIndex = DataManage.Instance.GetExplodeIndex();
        var middle = GetViewPosition();
        var cellList = GameManager.Instance.CellObjs.OfType<CellObj>().Select(static cell => cell.Point).ToList();
        var redCount = 0;
        for (var ring = 1; ring <= rings; ring++)
        {
            yield return RingDelay;
            // Goes backwards because RemoveAt shifts the later entries. A cell leaves the list
            // before its hit, so it is hit once and is no longer among the cells that water may
            // enter.
            for (var i = cellList.Count - 1; i >= 0; i--)
            {
                var cell = GameManager.Instance.GetCellObj(cellList[i])!;
                if (GetRing(cell.Object.LocalPosition - middle) > ring) continue;
                if (GameTaskManager.IsTaken(cell, ExplodeType.TimeBomb)) redCount++;
                cellList.RemoveAt(i);
                WaterWay.Hit(cell, ExplodeType.TimeBomb, middle, explodeIndex, isWater, within: cellList, isLine: true);
            }
        }
        GameTaskManager.Instance.AddTaskBookByVec(ItemObj.Object.Parent!.ToWorld(middle), redCount);
    }

    /// <summary>
    /// The longer of the two distances counts, which makes the rings square. A cell 1.5 cells
    /// across and 0.5 down gives 1.5 + 0.5, so ring 2.
    /// </summary>
    private static int GetRing(Vector2 way) => (int)MathF.Round(Math.Max(Math.Abs(way.X), Math.Abs(way.Y)) / DataManage.GridVectorSize + 0.5f);
}
