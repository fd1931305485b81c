namespace Game;

/// <summary>An area is restored: everybody cheers for a moment.</summary>
public sealed class AreaCompleteWindow : UIWindowBase
{
    private const float ShowTime = 2.7f;

    public GameRoleAni RoleAni = null!;

    /// <param name="whenOver">Called when the window closes by itself.</param>
    public void InitData(Action whenOver) => WhenClosed(whenOver);

    public override void OnOpen()
    {
        AudioPlayManager.PlaySFX2D(AudioKey.UI_area_complete);
        Run(Cheer());
    }

    public override bool IsCanCloseByBackKey() => false;

    public override void OnClickNull() { }

    private Steps Cheer()
    {
        RoleAni.PlayRoleAni(GameRoleAni.AniRoleSatisfied, isRefresh: true);
        yield return ShowTime;
        OnClickClose();
    }
}
