namespace Game;

/// <summary>The tools below the board: the player takes one up, uses it on a cell, and pays for it from the stock.</summary>
public sealed partial class BoosterManager : LevelComponent<BoosterManager>
{
    private const float MaskTime = 0.3f;

    /// <summary>Taken from the stock, but what it does is not saved with the board yet.</summary>
    private static readonly Saved<BoosterType> AtWork = new("BoosterData", "AtWork");

    /// <summary>Taken from the stock in this level. What a lesson gives away is not in it.</summary>
    private readonly Dictionary<BoosterType, int> useHistory = [];

    /// <summary>When the tool was taken up.</summary>
    private double selectedAt;

    /// <summary>In the player's hand.</summary>
    public BoosterType SelectedBooster { get; private set; }

    /// <summary>At work on the board.</summary>
    public BoosterType UsingBooster { get; private set; }

    public void InitManager()
    {
        SelectedBooster = BoosterType.None;
        useHistory.Clear();
        // The game ended in the middle, and the board is as it was before.
        Stock.ChangeBoosterCountByType(AtWork.Value, 1);
        EndWork();
    }

    /// <summary>What the tool did is saved, or the level is over.</summary>
    public static void EndWork() => AtWork.Value = BoosterType.None;

    public bool IsBoosterSelected() => SelectedBooster != BoosterType.None;
    public bool IsSelectBooster(BoosterType type) => SelectedBooster == type;
    public bool IsBoosterSelectedAndUse() => IsBoosterSelected() && UsingBooster != BoosterType.None;

    /// <summary>Takes a tool up, or lays it down when it was in the hand already.</summary>
    public void OnSelectBooster(BoosterType type)
    {
        if (GameStateManager.Instance.GameState != GameState.Playing || GameManager.Instance.CheckItemsChange() || UsingBooster != BoosterType.None) return;
        if (SelectedBooster == type)
        {
            TapAway();
            return;
        }
        if (IsBoosterSelected())
        {
            EngineLog.Info($"正在使用其他技能 {SelectedBooster}");
            return;
        }
        (SelectedBooster, selectedAt) = (type, Clock.RealNow);
        var isTipShown = ShowMask(type);
        GameUI.Instance.SetSelectBooster(type, true);
        GameUI.Instance.SetShowBoosterUseTip(isTipShown, type);
    }

    /// <summary>
    /// The player taps the tool again or beside the board, or slips off it, and lays the tool down. The second half of a double tap doesn't count, and
    /// in a lesson it takes more than a finger that went astray.
    /// </summary>
    public void TapAway()
    {
        if (!GameTutorialManage.Instance.IsTutorialing && Clock.RealNow - selectedAt > Haste.DoubleTapTime) OnDeselectBooster();
    }

    /// <summary>Lays down the tool in the hand. One at work can't be laid down any more.</summary>
    public void OnDeselectBooster()
    {
        if (!IsBoosterSelected() || UsingBooster != BoosterType.None) return;
        GameTutorialManage.Instance.TutorialNextStep(true);
        DeSelectBooster();
    }

    /// <summary>The same, if there is one. A tool at work is waited for.</summary>
    public static bool LayDown()
    {
        if (!Instance.Exists() || !Instance.IsBoosterSelected()) return false;
        Instance.OnDeselectBooster();
        return true;
    }

    /// <summary>Uses the tool in the hand. One that can do nothing there stays in the hand and costs nothing.</summary>
    /// <param name="point">Null for the broom, which needs no place.</param>
    public void UseBooster(Point? point)
    {
        if (UsingBooster != BoosterType.None || SelectedBooster == BoosterType.None || point is null && SelectedBooster != BoosterType.Booster4) return;
        if (SelectedBooster == BoosterType.Booster1 && !CanDig(point!.Value)) return;
        Spend();
        GameTutorialManage.Instance.TutorialNextStep(false);
        LevelTouchListener.Instance.DisableTouch();
        LayerMaskManager.Instance.DisableMask();
        GameUI.Instance.SetShowBoosterUseTip(false, BoosterType.None);
        UsingBooster = SelectedBooster;
        GameUI.Instance.SetSelectAllBooster(false);
        GameUI.Instance.RefreshBoosterData();
        if (UsingBooster == BoosterType.Booster1) ShowBoosterPoint(point!.Value);
        else if (UsingBooster == BoosterType.Booster2) ShowBoosterHorizontal(point!.Value);
        else if (UsingBooster == BoosterType.Booster3) ShowBoosterVertical(point!.Value);
        else ShowBoosterShuffle();
        GameStateManager.Instance.CheckSaveBoardData();
    }

    /// <summary>Gives back what was used, for the level begins anew.</summary>
    public void ResetBoosterCount()
    {
        foreach (var (type, count) in useHistory) Stock.ChangeBoosterCountByType(type, count);
        useHistory.Clear();
        EndWork();
    }

    private void DeSelectBooster()
    {
        if (SelectedBooster == BoosterType.Booster4) LevelTouchListener.Instance.EnableTouch();
        var type = SelectedBooster;
        SelectedBooster = BoosterType.None;
        GameUI.Instance.SetSelectBooster(type, false);
        LayerMaskManager.Instance.DisableMask();
        GameUI.Instance.SetShowBoosterUseTip(false, BoosterType.None);
        GameUI.Instance.EnableAllBtn();
    }

    /// <summary>Veils what is of no use now. False when a lesson does that, and says what the tool does.</summary>
    private static bool ShowMask(BoosterType type)
    {
        var isLesson = GameTutorialManage.Instance.IsTutorialing;
        GameTutorialManage.Instance.TutorialNextStep(false);
        // The broom needs no place on the board, but its own button.
        if (isLesson && type != BoosterType.Booster4) return false;
        LayerMaskManager.Instance.ShowMask(GameBtnType.Booster1 + (type - BoosterType.Booster1), MaskTime);
        return true;
    }

    // Where no piece is there may be grass, or a place for water. Some pieces feel no shovel, and a block of ice only opens by itself.
    private static bool CanDig(Point point)
    {
        var top = GameManager.Instance.GetTopObj(point);
        if (top is not null && top.CheckKeyIsIceCake()) return false;
        return GameManager.Instance.GetItem(point)?.Item.IsCanDig() == true || top is not null && top.IsNeedExplode()
            || GameManager.Instance.GetGridObj(point)!.GrassItem is not null || IsWater && GameManager.Instance.CheckWaterSpreadByPoint(point);
    }

    private void Spend()
    {
        if (GameTutorialManage.Instance.GetBoosterFreeCount(SelectedBooster) > 0)
        {
            GameTutorialManage.Instance.DelFreeBoosterCount(SelectedBooster);
            return;
        }
        useHistory[SelectedBooster] = useHistory.GetValueOrDefault(SelectedBooster) + 1;
        Stock.ChangeBoosterCountByType(SelectedBooster, -1);
        AtWork.Value = SelectedBooster;
        LevelInfoService.Instance.AddBoosterUseCount(SelectedBooster);
    }
}
