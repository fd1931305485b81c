namespace Game;

/// <summary>A helper that can be taken into a level.</summary>
public sealed class GameSelectBoosterItem : Component
{
    public Image boosterIcon = null!;

    /// <summary>Shown while the helper stays behind: how many the player has.</summary>
    public SceneObject nomalState = null!;
    public Text nomalBoosterCountText = null!;

    public SceneObject selectState = null!;
    public SceneObject selectBoosterIcon = null!;

    public bool isSelect;

    public Sprite Picture
    {
        set
        {
            boosterIcon.Sprite = value;
            boosterIcon.SetNativeSize();
        }
    }

    public int Count { set => nomalBoosterCountText.Set(value); }

    public void OnClickItem()
    {
        Select(!isSelect);
        Get<Animator>()!.Play(isSelect ? "pick" : "leave");
        Audio.Play("UI/toggle");
    }

    public void Select(bool isChosen)
    {
        isSelect = isChosen;
        nomalState.SetActive(!isSelect);
        selectState.SetActive(isSelect);
        selectBoosterIcon.SetActive(isSelect);
    }
}
