namespace Game;

/// <summary>A machine that draws in a row of pieces of one cell each.</summary>
public sealed class WoodAniView : ItemAniBase
{
    /// <summary>Lies to the right until it is turned.</summary>
    public SceneObject WoodRoot = null!;

    /// <summary>Slides into the machine.</summary>
    public SceneObject Wood = null!;

    /// <summary>The last piece, and one of those before it.</summary>
    public SceneObject Tip = null!, Plank = null!;

    private readonly List<SceneObject> planks = [];
    private int fullCount;

    /// <param name="count">Cells, the machine's own too.</param>
    public void InitData(Point machine, Point end, int count)
    {
        const float Pitch = DataManage.GridVectorSize;
        fullCount = count;
        var up = (end.Row - machine.Row) * LevelDataManage.Instance.Upwards;
        WoodRoot.Turn = float.RadiansToDegrees(MathF.Atan2(up, end.Col - machine.Col));
        WoodRoot.SetActive(count > 1);
        Tween.Kill(Wood);
        Wood.LocalPosition = Vector2.Zero;
        if (planks.Count == 0) planks.Add(Plank);
        while (planks.Count < count - 2) planks.Add(Plank.Copy());
        for (var i = 0; i < planks.Count; i++)
        {
            planks[i].SetActive(i < count - 2);
            planks[i].LocalPosition = new Vector2((i + 1) * Pitch, 0);
        }
        Tip.SetActive(true);
        Tip.LocalPosition = new Vector2((count - 1) * Pitch, 0);
        SetAllIdle();
    }

    /// <summary>Draws in the next piece, until so many cells are left.</summary>
    public void ChangeCount(int count, float seconds)
    {
        // What was drawn in before would come out at the back.
        for (var i = 0; i < fullCount - count - 1 && i < planks.Count; i++) planks[i].SetActive(false);
        Wood.MoveLocalTo(new Vector2((count - fullCount) * DataManage.GridVectorSize, 0), seconds).Ease(Ease.Linear);
        Animator.Trigger("item_ani_shake");
    }

    public void SetAllIdle() => Animator.Stop();
}
