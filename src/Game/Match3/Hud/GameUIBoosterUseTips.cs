namespace Game;

/// <summary>Says what the helper in hand does, and puts it back.</summary>
public sealed class GameUIBoosterUseTips : Component
{
    public Image Icon = null!;
    public Text TitleTxt = null!;
    public Text DescTxt = null!;

    /// <summary>The broom needs no place on the board.</summary>
    public SceneObject ShuffleBtn = null!;

    public void InitData(BoosterType boosterType)
    {
        var booster = BoosterRow.Get($"{boosterType}");
        Icon.Sprite = Sprites.Find(booster.Icon);
        Icon.SetNativeSize();
        TitleTxt.Key = booster.Title;
        DescTxt.Key = booster.Description;
        ShuffleBtn.SetActive(boosterType == BoosterType.Booster4);
    }

    public void OnClickShuffle() => BoosterManager.Instance.UseBooster(null);
    public void OnCleanSelect() => BoosterManager.Instance.OnDeselectBooster();
}
