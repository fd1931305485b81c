namespace Game;

/// <summary>Water on the floor, with a shore wherever the next cell is dry.</summary>
public sealed class GridWaterItem : Component
{
    private Point point;

    public void Init(Point point)
    {
        this.point = point;
        RefreshSprites();
    }

    public void RefreshSprites() => Get<PatchOutline>()!.Refresh(IsDry);

    private bool IsDry(int right, int up) =>
        GameManager.Instance.GetGridObj(new Point(point.Row + up, point.Col + right)) is not { } next || next.IsNullGrid() || !next.CheckGridHaveWaterView();
}
