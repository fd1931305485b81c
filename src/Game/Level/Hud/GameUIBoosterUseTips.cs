namespace Game;

/// <summary>Says what the helper in hand does, and puts it back.</summary>
public sealed class GameUIBoosterUseTips : Component
{
    public Image icon = null!;
    public Text titleTxt = null!;
    public Text descTxt = null!;

    /// <summary>The broom needs no place on the board.</summary>
    public SceneObject shuffleBtn = null!;

    public void InitData(BoosterType boosterType)
    {
        var name = BoosterInfo.GetBoosterName(boosterType);
        icon.Sprite = Sprites.Find("Icon-" + name);
        icon.SetNativeSize();
        titleTxt.Key = "txt_" + name;
        descTxt.Key = $"txt_{name}_desc";
        shuffleBtn.SetActive(boosterType == BoosterType.Booster4);
    }

    public void OnClickShuffle() => BoosterManager.Instance.UseBooster(null);
    public void OnCleanSelect() => BoosterManager.Instance.OnDeselectBooster();
}
