namespace Game;

/// <summary>Poppy beside the goals, who shares the player's hopes: smiles, cheers, worries and weeps.</summary>
public sealed class GameRoleAni : Component
{
    public const string AniRoleIdle = "ani_role_idle";
    public const string AniRoleSatisfied = "ani_role_satisfied";
    public const string AniRoleUnhappy = "ani_role_unhappy";
    public const string AniRoleSad = "ani_role_sad";

    public Animator Body = null!;

    public string CurrAniName { get; private set; } = "";

    /// <summary>Shows a mood until the next one; joy and grief pass by themselves.</summary>
    /// <param name="isRefresh">From its start, even when it shows already.</param>
    public void PlayRoleAni(string aniName, bool isRefresh = false)
    {
        if (!isRefresh && aniName == CurrAniName) return;
        CurrAniName = aniName;
        Body.Play(aniName);
    }

    protected override void Frame()
    {
        // The animations name what follows joy and grief.
        if (Body.Current != "") CurrAniName = Body.Current;
    }
}
