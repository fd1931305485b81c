namespace Game;

/// <summary>The farmer beside the goals, who shares the player's hopes: blinks, cheers, worries and hangs her head.</summary>
public sealed class GameRoleAni : Component
{
    public const string Ani_role_idle = "ani_role_idle";
    public const string Ani_role_satisfied = "ani_role_satisfied";
    public const string Ani_role_unhappy = "ani_role_unhappy";
    public const string Ani_role_sad = "ani_role_sad";

    private const float BlinkTime = 0.12f;

    public Animator body = null!;
    public SceneObject eyelids = null!;

    private double nextBlink = 1.5;

    public string currAniName { get; private set; } = "";

    /// <summary>Shows a mood until the next one; joy and grief pass by themselves.</summary>
    /// <param name="isRefresh">From its start, even when it shows already.</param>
    public void PlayRoleAni(string aniName, bool isRefresh = false)
    {
        if (!isRefresh && aniName == currAniName) return;
        currAniName = aniName;
        body.Play(aniName);
    }

    protected override void Frame()
    {
        // The animations name what follows joy and grief.
        if (body.Current != "") currAniName = body.Current;
        if (Clock.Now < nextBlink) return;
        eyelids.SetActive(!eyelids.ActiveSelf);
        nextBlink = Clock.Now + (eyelids.ActiveSelf ? BlinkTime : Dice.Range(1.8f, 4.5f));
    }
}
