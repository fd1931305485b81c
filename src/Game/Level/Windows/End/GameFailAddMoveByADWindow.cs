namespace Game;

/// <summary>Shows the moves that an advertisement has brought, and offers some more for another one. Every way out leads back to the level.</summary>
public sealed class GameFailAddMoveByADWindow : UIWindowBase
{
    private const int MovesForAd = 2;

    /// <summary>A look for each type of level: usual, hard, very hard, stage, monster, coins.</summary>
    public List<SceneObject> Themes = [];

    public AddMoveIcon ImgAddMove = null!;
    public SceneObject BtnAd = null!;

    public override void OnOpen()
    {
        EnableAllBtn();
        LevelTheme.RefreshTheme(Themes);
        ImgAddMove.InitData(GameManager.Instance.AddMoveByAD);
        BtnAd.SetActive(AdsService.Instance.GetAdPosIsShowByType(AdPosType.ResMove));
        AudioPlayManager.PlaySFX2D(AudioKey.UI_reward_prop_get);
    }

    public void OnClickAdBtn() => AdsService.Instance.ShowAdPosVideo(AdPosType.ResMove, isSeen =>
    {
        if (!isSeen || !IsOpen) return;
        GameManager.Instance.AddMoveByAD += MovesForAd;
        OnClickClose();
    });

    public override void OnClickClose()
    {
        if (IsClosed) return;
        base.OnClickClose();
        GameStateManager.Instance.ContinueGame(new AddMoveRow("", 0, GameManager.Instance.AddMoveByAD), isAd: true);
        AudioPlayManager.PauseMusic2D(false);
    }

    public override void OnClickNull() { }
}
