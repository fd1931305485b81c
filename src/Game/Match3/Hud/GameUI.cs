namespace Game;

/// <summary>Everything around the board: moves, goals, Poppy, helpers and buttons.</summary>
public sealed class GameUI : LevelComponent<GameUI>
{
    /// <summary>From here on Poppy worries.</summary>
    private const int FewMoves = 5;

    /// <summary>Above the veil of the win.</summary>
    private const int MovesOrder = 850;

    public RectTransform Top = null!;
    public RectTransform Bottom = null!;

    /// <summary>A look for each type of level: usual, hard, very hard, stage, monster.</summary>
    public List<SceneObject> TopThemes = [];
    public List<SceneObject> BottomThemes = [];

    public Canvas MovesCanvas = null!;
    public PoppingNumber MoveText = null!;
    public GameRoleAni RoleAni = null!;

    /// <summary>Holds what flies over the board and concerns the interface alone: the board doesn't wait for it.</summary>
    public SceneObject FxParent = null!;

    /// <summary>The helpers in their order.</summary>
    public List<GameBoosterObj> Boosters = [];

    /// <summary>Says what the helper in hand does.</summary>
    public GameUIBoosterUseTips BoosterUseTips = null!;

    /// <summary>The moves left.</summary>
    public int Move;

    /// <summary>Where the lower bar rests.</summary>
    private Vector2 bottomInit;

    /// <summary>Makes everything ready for the level.</summary>
    public void InitGameUI()
    {
        RefreshBoosterData();
        GameUIWin.Instance.SetShowBtnContinue(false);
        GameUISettings.Instance.InitSettings();
        GameUIDebug.Instance.RefreshDebugInfo();
        LevelTheme.RefreshTheme(TopThemes);
        LevelTheme.RefreshTheme(BottomThemes);
        RolePlayAni(GameRoleAni.AniRoleIdle, true);
    }

    public void InitMove(int move)
    {
        Move = move;
        RefreshMoveTxt();
    }

    /// <summary>Where the moves left set off after the win.</summary>
    public Vector2 GetMoveVec() => MoveText.Object.Position;

    public void AddMove(int num) => SetMove(Move + num);
    public void DelMove() => SetMove(Math.Max(0, Move - 1));

    public void CleanMoves()
    {
        Move = 0;
        RefreshMoveTxt();
    }

    public void RefreshMoveTxt() => MoveText.Number = Math.Max(0, Move - GameUIMoves.Instance.MovesInAir);

    /// <summary>Lifts the number above the veil of the win.</summary>
    public void ChangeMoveTxtOrder() => (MovesCanvas.OverrideSorting, MovesCanvas.Order) = (true, MovesOrder);

    public void CheckMove()
    {
        if (GameStateManager.Instance.GameState == GameState.Playing && Move <= FewMoves) RolePlayAni(GameRoleAni.AniRoleUnhappy);
    }

    public void RolePlayAni(string aniName, bool isRefresh = false) => RoleAni.PlayRoleAni(aniName, isRefresh);

    public void EnableAllBtn()
    {
        GameUIDebug.Instance.EnableDebug();
        GameUISettings.Instance.EnableSetting();
        EnableBoosterObj();
    }

    public void DisableAllBtn()
    {
        GameUIDebug.Instance.DisableDebug();
        GameUISettings.Instance.DisableSetting();
        DisableBoosterObj();
    }

    public void EnableBoosterObj()
    {
        foreach (var booster in Boosters) booster.EnableBtn();
    }

    public void DisableBoosterObj()
    {
        foreach (var booster in Boosters) booster.DisableBtn();
    }

    /// <summary>Only this one answers.</summary>
    public void SetBtnEnable(GameBtnType gameBtnType)
    {
        DisableAllBtn();
        if (gameBtnType == GameBtnType.Setting) GameUISettings.Instance.EnableSetting();
        if (gameBtnType == GameBtnType.Logo) GameUIDebug.Instance.EnableDebug();
        if (gameBtnType is >= GameBtnType.Booster1 and <= GameBtnType.Booster4) Boosters[gameBtnType - GameBtnType.Booster1].EnableBtn();
    }

    public void RefreshBoosterData()
    {
        foreach (var booster in Boosters) booster.InitBooster();
    }

    public void SetSelectBooster(BoosterType boosterType, bool isSelect)
    {
        foreach (var booster in Boosters)
            if (booster.BoosterType == boosterType) booster.SetIsSelect(isSelect);
            else if (isSelect) booster.SetIsSelect(false);
    }

    public void SetSelectAllBooster(bool isSelect)
    {
        foreach (var booster in Boosters) booster.SetIsSelect(isSelect);
    }

    /// <summary>Puts all helpers above or below the veil.</summary>
    public void ArrangeBoosters()
    {
        foreach (var booster in Boosters) booster.Arrange();
    }

    /// <summary>Says what the helper in hand does.</summary>
    public void SetShowBoosterUseTip(bool isShow, BoosterType boosterType)
    {
        if (!isShow)
        {
            BoosterUseTips.Leave();
            return;
        }
        BoosterUseTips.InitData(boosterType);
        BoosterUseTips.Come();
    }

    /// <summary>Lets the lower bar sink out of sight, or come back.</summary>
    public void SetBottomUIShow(bool isShow) => Bottom.MoveTo(isShow ? bottomInit : bottomInit - new Vector2(0, 250), 0.5f).Ease(Ease.InOutBack);

    /// <summary>Both bars come in from beyond the edges.</summary>
    public void Enter()
    {
        bottomInit = Bottom.AnchoredPosition;
        Drop(Top, 520, 0.1f);
        Drop(Bottom, -400, 0.2f);
    }

    private static void Drop(RectTransform bar, float from, float delay)
    {
        var rest = bar.AnchoredPosition;
        bar.AnchoredPosition = rest + new Vector2(0, from);
        bar.MoveTo(rest, 0.5f).Delay(delay).Ease(Ease.OutBack);
    }

    private void SetMove(int move)
    {
        Move = move;
        RefreshMoveTxt();
        CheckMove();
    }
}
