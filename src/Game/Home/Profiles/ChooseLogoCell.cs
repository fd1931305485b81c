namespace Game;

/// <summary>A crest that a team can have.</summary>
public sealed class ChooseLogoCell : Component
{
    public Image ImgLogo = null!;

    public int Index { get; private set; }

    public void InitData(int index)
    {
        Index = index;
        ImgLogo.Sprite = Sprites.Find($"{TeamInfo.LogoName}{index}");
    }
}
