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

    public Canvas gameMask = null!;
    public Image maskImg = null!;
    public Canvas cBottomCanvas = null!;
    public Canvas cTargetCanvas = null!;
    public Canvas cSettingCanvas = null!;

    private GameBtnType currGameBtnType;

    public GameBtnType GetCurrGameBtnType() => currGameBtnType;

    public void ShowMask(GameBtnType gameBtnType, float duration)
    {
        SetNomalLayer();
        SetMaskBgByAlpha(Darkness, duration);
        currGameBtnType = gameBtnType;
        GameUI.Instance.SetBtnEnable(gameBtnType);
        switch (gameBtnType)
        {
            case GameBtnType.Setting:
                cSettingCanvas.Order = RaisedOrder;
                LevelTouchListener.Instance.DisableTouch();
                break;
            case GameBtnType.Logo:
                (cBottomCanvas.Order, cTargetCanvas.Order, cSettingCanvas.Order, gameMask.Order) = (6, RaisedOrder, 8, BelowBoard);
                break;
            case GameBtnType.Booster1 or GameBtnType.Booster2 or GameBtnType.Booster3:
                cBottomCanvas.Order = 6;
                cTargetCanvas.Order = cSettingCanvas.Order = 8;
                gameMask.Order = BelowBoard;
                break;
            case GameBtnType.Booster4 or GameBtnType.Shuffle or GameBtnType.Target:
                LevelTouchListener.Instance.DisableTouch();
                break;
            case GameBtnType.LigthBall:
                gameMask.Order = AboveBoard;
                LevelTouchListener.Instance.DisableTouch();
                break;
            case GameBtnType.ShowGameWinAni:
                // The win brings its own light.
                SetNomalLayer();
                break;
            case GameBtnType.ShowHammerTips or GameBtnType.ShowArrowTips or GameBtnType.ShowCannonTips or GameBtnType.ShowJesterhatTips:
                SetNomalLayer();
                break;
        }
        if (gameMask.Order == BelowBoard) LevelScene.Instance!.meadow.Order = VeiledPlantsOrder;
    }

    public void DisableMask(float duration)
    {
        currGameBtnType = GameBtnType.None;
        SetNomalLayer();
        if (duration > 0) SetMaskBgByAlpha(0, duration);
    }

    public void SetMaskBgByAlpha(float alpha, float duration)
    {
        Tween.Kill(maskImg);
        maskImg.Object.SetActive(true);
        if (alpha > 0)
        {
            maskImg.Alpha = duration > 0 ? 0 : alpha;
            if (duration > 0) maskImg.FadeTo(alpha, duration);
        }
        else maskImg.FadeTo(0, duration).OnComplete(() => maskImg.Object.SetActive(false));
    }

    /// <summary>All layers as they are without the veil.</summary>
    public void SetNomalLayer()
    {
        (cBottomCanvas.Order, cTargetCanvas.Order, cSettingCanvas.Order, gameMask.Order) = (650, 701, 660, MaskOrder);
        LevelScene.Instance!.meadow.Order = PlantsOrder;
        Tween.Kill(maskImg);
        maskImg.Object.SetActive(false);
    }

    /// <summary>A tap on the veil takes back what it was for.</summary>
    public void ClickMaskBtn()
    {
        if (currGameBtnType == GameBtnType.Setting) GameUISettings.Instance.GameSettings();
        if (currGameBtnType == GameBtnType.Booster4) BoosterManager.Instance.OnDeselectBooster();
    }
}
