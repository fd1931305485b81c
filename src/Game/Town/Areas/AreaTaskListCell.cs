namespace Game;

/// <summary>A step of the town's restoration with its price.</summary>
public sealed class AreaTaskListCell : Component
{
    public Text Title = null!, TxtStar = null!;
    public Image Icon = null!;
    public SceneObject Btn = null!, BtnStar = null!, Finish = null!;

    public AreaBuildingRow Step { get; private set; } = null!;

    public void InitData(AreaBuildingRow step)
    {
        Step = step;
        Title.SetKey(step.ID);
        Icon.Sprite = Sprites.Find(step.Picture);
        TxtStar.SetStarPrice(step.Star);
        Btn.SetActive(true);
        Finish.SetActive(false);
    }

    public void ShowFinish()
    {
        Btn.SetActive(false);
        Finish.SetActive(true);
        Finish.LocalScale = new Vector2(1.8f);
        Finish.ScaleTo(1, 0.2f).Ease(Ease.InQuad);
    }
}
