namespace Game;

/// <summary>The button of a helper: how many the player has, or the level that brings it.</summary>
public sealed class GameBoosterObj : Component
{
    public Image icon = null!;
    public SceneObject count = null!;
    public Text countText = null!;
    public SceneObject addIcon = null!;
    public SceneObject lockState = null!;
    public Text lockText = null!;
    public SceneObject selectState = null!;

    public BoosterType Type { get; set; }

    public Sprite Picture
    {
        set
        {
            icon.Sprite = value;
            icon.SetNativeSize();
        }
    }

    public void InitBooster()
    {
        var isOpen = DataManage.GetBoosterIsOpen(Type);
        var stock = UserData.Instance.GetBoosterCountByType(Type);
        icon.Object.SetActive(isOpen);
        lockState.SetActive(!isOpen);
        count.SetActive(isOpen && stock > 0);
        addIcon.SetActive(isOpen && stock == 0);
        if (isOpen) countText.Set(stock);
        else lockText.Value = $"{Texts.Get("txt_level")} {DataManage.GetBoosterOpenLevel(Type)}";
        SetIsSelect(false);
    }

    public void SetIsSelect(bool isSelect) => selectState.SetActive(isSelect);

    public void EnableBtn() => Get<ButtonAnimation>()!.btnstate = BtnState.Nomal;

    public void DisableBtn()
    {
        SetIsSelect(false);
        Get<ButtonAnimation>()!.btnstate = BtnState.Disabled;
    }
}
