namespace Game;

/// <summary>Two players look each other in the eye before their pets fight.</summary>
public sealed class PetFirePKWindow : UIWindowBase
{
    private const float ShowTime = 1.9f;

    public UserBaseInfo UserInfoMine = null!, UserInfPlayer = null!;

    /// <param name="callBack">The fight begins.</param>
    public void InitData(UserInfo opponent, Action callBack)
    {
        AudioPlayManager.PlaySFX2D(AudioKey.PK_Burn);
        UserInfoMine.InitData(UserInfo.Own());
        UserInfPlayer.InitData(opponent);
        Run(Introduce());

        Steps Introduce()
        {
            yield return ShowTime;
            callBack();
            OnClickClose();
        }
    }

    public override bool IsCanCloseByBackKey() => false;
}
