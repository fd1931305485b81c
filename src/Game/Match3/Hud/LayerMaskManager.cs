namespace Game;

/// <summary>Veils the level screen except for what is of use now, by moving its layers above and below the veil.</summary>
public sealed class LayerMaskManager : LevelComponent<LayerMaskManager>
{
    private const float Darkness = 0.705f;

    /// <summary>So long a veil takes to be gone. What lies below it answers at once.</summary>
    private const float LiftTime = 0.15f;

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

    /// <summary>The veil is of no use any more, but can still be seen. Until it is gone the layers stay as they were.</summary>
    public bool IsLifting => currGameBtnType == GameBtnType.None && MaskImg.Object.ActiveSelf;

    public GameBtnType GetCurrGameBtnType() => currGameBtnType;

    public void ShowMask(GameBtnType gameBtnType, float duration)
    {
        currGameBtnType = gameBtnType;
        PutBackLayers();
        // The win brings its own light.
        SetMaskBgByAlpha(gameBtnType == GameBtnType.ShowGameWinAni ? 0 : Darkness, duration);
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
        }
        if (GameMask.Order == BelowBoard) LevelScene.Instance!.Meadow.Order = VeiledPlantsOrder;
    }

    public void DisableMask(float duration = LiftTime)
    {
        currGameBtnType = GameBtnType.None;
        if (duration > 0 && MaskImg.Object.ActiveSelf) SetMaskBgByAlpha(0, duration);
        else SetNormalLayer();
    }

    /// <summary>Makes the veil darker or lighter than it is now. At 0 it goes, and the layers with it.</summary>
    public void SetMaskBgByAlpha(float alpha, float duration)
    {
        Tween.Kill(MaskImg);
        MaskImg.Object.SetActive(true);
        MaskImg.CatchesPointer = alpha > 0;
        if (duration == 0) MaskImg.Alpha = alpha;
        else if (alpha > 0) MaskImg.FadeTo(alpha, duration);
        else MaskImg.FadeTo(0, duration).OnComplete(SetNormalLayer);
    }

    /// <summary>All layers as they are without the veil.</summary>
    public void SetNormalLayer()
    {
        Tween.Kill(MaskImg);
        MaskImg.Alpha = 0;
        MaskImg.Object.SetActive(false);
        PutBackLayers();
    }

    /// <summary>A tap on the veil takes back what it was for.</summary>
    public void ClickMaskBtn()
    {
        if (currGameBtnType == GameBtnType.Setting) GameUISettings.Instance.GameSettings();
        if (currGameBtnType == GameBtnType.Booster4) BoosterManager.Instance.TapAway();
    }

    private void PutBackLayers()
    {
        (BottomCanvas.Order, TargetCanvas.Order, SettingCanvas.Order, GameMask.Order) = (650, 701, 660, MaskOrder);
        LevelScene.Instance!.Meadow.Order = PlantsOrder;
        GameUI.Instance.ArrangeBoosters();
    }
}
