namespace Game;

/// <summary>A building of the farm on the map. A tap brings what it has made to the warehouse, or opens its window when there is nothing.</summary>
public class BuildBaseView : GoodBaseView
{
    private string? buildingID;

    /// <summary>What is drawn of the building.</summary>
    public SceneObject Body = null!;

    /// <summary>The window behind it, of those that need to know nothing.</summary>
    public string Window { get; set; } = "";

    public string BuildingID => buildingID ??= $"Building_{GoodID}";

    public override bool CheckIsStanding() => GameMapManager.Farm.CheckIsBuiltByID(BuildingID);

    /// <summary>A finger tapped it.</summary>
    public virtual void OnTapSelf()
    {
        Audio.Play("UI/button_click");
        ShowGetGoodAni();
        OpenWindow();
    }

    /// <summary>Gives a little, as when goods arrive.</summary>
    public void ShowGetGoodAni()
    {
        Tween.Kill(Body);
        Body.LocalScale = new Vector2(1.05f);
        Body.ScaleTo(1, 0.15f);
    }

    protected virtual void OpenWindow() => UIManager.OpenUIWindow(Window);
}
