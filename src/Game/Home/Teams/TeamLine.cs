namespace Game;

/// <summary>Somebody's team below their name, which moves up for it.</summary>
public sealed class TeamLine : Component
{
    private const float NameOverTeam = 24, NameAlone = 0;

    public Image TeamIcon = null!;
    public Text TeamText = null!;

    /// <param name="team">Empty for those without one.</param>
    public void Show(string team, string logo, UserName name)
    {
        Object.SetActive(team != "");
        TeamText.Value = team;
        if (team != "") TeamIcon.Sprite = TeamInfo.GetLogo(logo);
        var rect = name.Object.Rect!;
        rect.AnchoredPosition = rect.AnchoredPosition with { Y = team == "" ? NameAlone : NameOverTeam };
    }

    /// <summary>Leaves the team's name no more room than it needs, for a line that stands in the middle.</summary>
    public void Shrink(float widest)
    {
        var rect = TeamText.Object.Rect!;
        rect.SetSize(rect.Size with { X = MathF.Min(MathF.Ceiling(TeamText.PreferredWidth) + 1, widest) });
    }
}
