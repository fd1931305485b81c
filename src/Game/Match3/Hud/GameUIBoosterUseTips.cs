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
        var name = BoosterInfo.GetBoosterName(boosterType);
        Icon.Sprite = Sprites.Find("Icon-" + name);
        Icon.SetNativeSize();
        TitleTxt.Key = "txt_" + name;
        DescTxt.Key = $"txt_{name}_desc";
        ShuffleBtn.SetActive(boosterType == BoosterType.Booster4);
    }

    public void OnClickShuffle() => BoosterManager.Instance.UseBooster(null);
    public void OnCleanSelect() => BoosterManager.Instance.OnDeselectBooster();
}
