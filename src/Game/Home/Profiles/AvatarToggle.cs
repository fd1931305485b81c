namespace Game;

/// <summary>A portrait that the player can choose.</summary>
public sealed class AvatarToggle : Component
{
    public Image ImgHead = null!;
    public SceneObject Select = null!;

    /// <summary>The number of the portrait.</summary>
    public string Index { get; private set; } = "";

    public void InitData(string index, bool isOn)
    {
        Index = index;
        ImgHead.Sprite = Profile.GetUserHead(index, isSelf: false);
        Select.SetActive(isOn);
    }
}
