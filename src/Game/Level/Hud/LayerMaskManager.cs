namespace Game;

/// <summary>Veils the level screen except for one control.</summary>
public sealed class LayerMaskManager : LevelComponent<LayerMaskManager>
{
    private const float Darkness = 0.705f;
    private const int SettingOrder = 660, RaisedOrder = 760;

    public Image gameMask = null!;
    public Canvas cSettingCanvas = null!;

    private GameBtnType currGameBtnType;

    public GameBtnType GetCurrGameBtnType() => currGameBtnType;

    public void ShowMask(GameBtnType gameBtnType, float duration)
    {
        currGameBtnType = gameBtnType;
        GameUI.Instance.SetBtnEnable(gameBtnType);
        cSettingCanvas.Order = gameBtnType == GameBtnType.Setting ? RaisedOrder : SettingOrder;
        if (gameBtnType == GameBtnType.Setting) LevelTouchListener.Instance.DisableTouch();
        Tween.Kill(gameMask);
        gameMask.Object.SetActive(true);
        gameMask.Alpha = duration > 0 ? 0 : Darkness;
        if (duration > 0) gameMask.FadeTo(Darkness, duration);
    }

    public void DisableMask(float duration)
    {
        currGameBtnType = GameBtnType.None;
        cSettingCanvas.Order = SettingOrder;
        Tween.Kill(gameMask);
        if (duration > 0) gameMask.FadeTo(0, duration).OnComplete(() => gameMask.Object.SetActive(false));
        else gameMask.Object.SetActive(false);
    }

    /// <summary>A tap on the veil takes back what it was for.</summary>
    public void ClickMaskBtn()
    {
        if (currGameBtnType == GameBtnType.Setting) GameUI.Instance.GameSettings();
        if (currGameBtnType == GameBtnType.Booster4) BoosterManager.Instance.OnDeselectBooster();
    }
}
