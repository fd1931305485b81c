namespace Game;

/// <summary>The levels of a building, as stars that are lit one after another.</summary>
public sealed class BuildingStars : Component
{
    private const float SparkTime = 1;

    /// <summary>The lit ones.</summary>
    public List<SceneObject> Star = [];

    public void Show(UserBuildingObj building)
    {
        for (var i = 0; i < Star.Count; i++) Star[i].SetActive(i < building.Level);
    }

    /// <summary>Throws the last star into its place.</summary>
    public void ShowNew(int level)
    {
        if (level < 1 || level > Star.Count) return;
        var star = Star[level - 1];
        star.LocalScale = new Vector2(4);
        star.ScaleTo(1, 0.35f).Delay(0.5f).Ease(Ease.InQuad).OnComplete(() =>
        {
            AudioPlayManager.PlaySFX2D(AudioKey.UI_well_done_star_hit);
            // The window is kept for the next time, and shows then whatever still lies in it.
            SceneObjectPool.CreateObject("HomeUI/WinStar/FX/fx_ui_starhit", star).Destroy(SparkTime);
        });
    }
}
