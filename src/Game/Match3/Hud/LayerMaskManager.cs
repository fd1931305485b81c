namespace Game;

/// <summary>Veils the level screen except for what is of use now, by moving its layers above and below the veil.</summary>
public sealed class LayerMaskManager : LevelComponent<LayerMaskManager>
{
    private const float Darkness = 0.705f;
    private const int MaskOrder = 750, RaisedOrder = 760;

    /// <summary>Between the backdrop and the floor of the board: what is veiled then is all but the board.</summary>
    private const int BelowBoard = 9;

    /// <summary>Above the board, below what flies over it.</summary>
    private const int AboveBoard = 500;

    /// <summary>The plants at the near edge stand above the board, but not above a veil that lies below it.</summary>
    private const int PlantsOrder = 600, VeiledPlantsOrder = 5;

    public Canvas GameMask = null!;
    public Image MaskImg = null!;
    public Canvas BottomCanvas = null!;
    public Canvas TargetCanvas = null!;
    public Canvas SettingCanvas = null!;

    private GameBtnType currGameBtnType;

    public GameBtnType GetCurrGameBtnType() => currGameBtnType;

    public void ShowMask(GameBtnType gameBtnType, float duration)
    {
        SetNormalLayer();
        SetMaskBgByAlpha(Darkness, duration);
        currGameBtnType = gameBtnType;
        GameUI.Instance.SetBtnEnable(gameBtnType);
        switch (gameBtnType)
        {
            case GameBtnType.Setting:
                SettingCanvas.Order = RaisedOrder;
                LevelTouchListener.Instance.DisableTouch();
                break;
            case GameBtnType.Logo:
                (BottomCanvas.Order, TargetCanvas.Order, SettingCanvas.Order, GameMask.Order) = (6, RaisedOrder, 8, BelowBoard);
                break;
            case GameBtnType.Booster1 or GameBtnType.Booster2 or GameBtnType.Booster3:
                BottomCanvas.Order = 6;
                TargetCanvas.Order = SettingCanvas.Order = 8;
                GameMask.Order = BelowBoard;
                break;
            case GameBtnType.Booster4 or GameBtnType.Shuffle or GameBtnType.Target:
                LevelTouchListener.Instance.DisableTouch();
                break;
            case GameBtnType.LightBall:
                GameMask.Order = AboveBoard;
                LevelTouchListener.Instance.DisableTouch();
                break;
            case GameBtnType.ShowGameWinAni:
                // The win brings its own light.
                SetNormalLayer();
                break;
        }
        if (GameMask.Order == BelowBoard) LevelScene.Instance!.Meadow.Order = VeiledPlantsOrder;
    }

    public void DisableMask(float duration)
    {
        currGameBtnType = GameBtnType.None;
        SetNormalLayer();
        if (duration > 0) SetMaskBgByAlpha(0, duration);
    }

    public void SetMaskBgByAlpha(float alpha, float duration)
    {
        Tween.Kill(MaskImg);
        MaskImg.Object.SetActive(true);
        if (alpha > 0)
        {
            MaskImg.Alpha = duration > 0 ? 0 : alpha;
            if (duration > 0) MaskImg.FadeTo(alpha, duration);
        }
        else MaskImg.FadeTo(0, duration).OnComplete(() => MaskImg.Object.SetActive(false));
    }

    /// <summary>All layers as they are without the veil.</summary>
    public void SetNormalLayer()
    {
        (BottomCanvas.Order, TargetCanvas.Order, SettingCanvas.Order, GameMask.Order) = (650, 701, 660, MaskOrder);
        LevelScene.Instance!.Meadow.Order = PlantsOrder;
        Tween.Kill(MaskImg);
        MaskImg.Object.SetActive(false);
    }

    /// <summary>A tap on the veil takes back what it was for.</summary>
    public void ClickMaskBtn()
    {
        if (currGameBtnType == GameBtnType.Setting) GameUISettings.Instance.GameSettings();
        if (currGameBtnType == GameBtnType.Booster4) BoosterManager.Instance.OnDeselectBooster();
    }
}
