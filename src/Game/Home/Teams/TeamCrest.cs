namespace Game;

/// <summary>The crest of a team, on a button that lets the player choose another.</summary>
public sealed class TeamCrest : Component
{
    public Image TeamLogo = null!;

    public string Logo { get; private set; } = TeamInfo.LogoName + "1";

    public void InitData(string logo)
    {
        Logo = logo;
        TeamLogo.Sprite = TeamInfo.GetLogo(logo);
    }

    public void OnClickLogo() => UIManager.OpenUIWindow<ChooseLogoWindow>()?.InitCallback(index => InitData($"{TeamInfo.LogoName}{index}"));
}
