namespace Game;

/// <summary>Everything around the board: moves, goals, the farmer, helpers and buttons.</summary>
public sealed class GameUI : LevelComponent<GameUI>
{
    /// <summary>From here on the farmer worries.</summary>
    private const int FewMoves = 5;

    /// <summary>Above the veil of the win.</summary>
    private const int MovesOrder = 850;

    public RectTransform top = null!;
    public RectTransform bottom = null!;

    /// <summary>A look for each type of level: usual, hard, very hard, stage, monster.</summary>
    public List<SceneObject> topThemes = [];
    public List<SceneObject> bottomThemes = [];

    public Canvas movesCanvas = null!;
    public PoppingNumber moveText = null!;
    public GameRoleAni roleAni = null!;

    /// <summary>The helpers in their order.</summary>
    public List<GameBoosterObj> boosters = [];

    /// <summary>Says what the helper in hand does.</summary>
    public GameUIBoosterUseTips boosterUseTips = null!;

    /// <summary>The moves left.</summary>
    public int iMove;

    /// <summary>Makes everything ready for the level.</summary>
    public void InitGameUI()
    {
        RefreshBoosterData();
        GameUIWin.Instance.SetShowBtnContinue(false);
        SetShowBoosterUseTip(false, BoosterType.None);
        GameUISettings.Instance.InitSettings();
        GameUIDebug.Instance.RefreshDebugInfo();
        LevelTheme.RefreshTheme(topThemes);
        LevelTheme.RefreshTheme(bottomThemes);
        RolePlayAni(GameRoleAni.Ani_role_idle, true);
    }

    public void InitMove(int move)
    {
        iMove = move;
        RefreshMoveTxt();
    }

    /// <summary>Where the moves left set off after the win.</summary>
    public Vector2 GetMoveVec() => moveText.Object.Position;

    public void AddMove(int num) => SetMove(iMove + num);
    public void DelMove() => SetMove(Math.Max(0, iMove - 1));

    public void CleanMoves()
    {
        iMove = 0;
        RefreshMoveTxt();
    }

    public void RefreshMoveTxt() => moveText.Number = Math.Max(0, iMove - GameUIMoves.Instance.movesInAir);

    /// <summary>Lifts the number above the veil of the win.</summary>
    public void ChangeMoveTxtOrder() => movesCanvas.Order = MovesOrder;

    public void CheckMove()
    {
        if (GameStateManager.Instance.gameState == GameState.Playing && iMove <= FewMoves) RolePlayAni(GameRoleAni.Ani_role_unhappy);
    }

    public void RolePlayAni(string aniName, bool isRefresh = false) => roleAni.PlayRoleAni(aniName, isRefresh);

    public void EnabelAllBtn()
    {
        GameUIDebug.Instance.EnableDebug();
        GameUISettings.Instance.EnableSetting();
        EnableBoosterObj();
    }

    public void DiableAllBtn()
    {
        GameUIDebug.Instance.DisableDebug();
        GameUISettings.Instance.DisableSetting();
        DisableBoosterObj();
    }

    public void EnableBoosterObj()
    {
        foreach (var booster in boosters) booster.EnableBtn();
    }

    public void DisableBoosterObj()
    {
        foreach (var booster in boosters) booster.DisableBtn();
    }

    /// <summary>Only this one answers.</summary>
    public void SetBtnEnable(GameBtnType gameBtnType)
    {
        DiableAllBtn();
        if (gameBtnType == GameBtnType.Setting) GameUISettings.Instance.EnableSetting();
        if (gameBtnType == GameBtnType.Logo) GameUIDebug.Instance.EnableDebug();
        if (gameBtnType is >= GameBtnType.Booster1 and <= GameBtnType.Booster4) boosters[gameBtnType - GameBtnType.Booster1].EnableBtn();
    }

    public void RefreshBoosterData()
    {
        foreach (var booster in boosters) booster.InitBooster();
    }

    public void SetSelectBooster(BoosterType boosterType, bool isSelect)
    {
        foreach (var booster in boosters)
            if (booster.boosterType == boosterType) booster.SetIsSelect(isSelect);
            else if (isSelect) booster.SetIsSelect(false);
    }

    public void SetSelectAllBooster(bool isSelect)
    {
        foreach (var booster in boosters) booster.SetIsSelect(isSelect);
    }

    /// <summary>Says what the helper in hand does.</summary>
    public void SetShowBoosterUseTip(bool isShow, BoosterType boosterType)
    {
        boosterUseTips.Object.SetActive(isShow);
        if (isShow) boosterUseTips.InitData(boosterType);
    }

    /// <summary>Both bars come in from beyond the edges.</summary>
    public void Enter()
    {
        Drop(top, 520, 0.1f);
        Drop(bottom, -400, 0.2f);
    }

    private static void Drop(RectTransform bar, float from, float delay)
    {
        var rest = bar.AnchoredPosition;
        bar.AnchoredPosition = rest + new Vector2(0, from);
        bar.MoveTo(rest, 0.5f).Delay(delay).Ease(Ease.OutBack);
    }

    private void SetMove(int move)
    {
        iMove = move;
        RefreshMoveTxt();
        CheckMove();
    }
}
