/*
 * Shows developers the level and its difficulty, and switches DEBUG_MOVE with a tap while
 * GameEntry.isOpenDebug is set. The veil and the buttons follow that switch.
 */
namespace Game;

/// <summary>For developers: which level this is, and a tap on the farmer that lets the board hold still to be rearranged.</summary>
public sealed class GameUIDebug : LevelComponent<GameUIDebug>
{
    private const float VeilTime = 0.3f;

    public ButtonAnimation DebugButton = null!;
    public Text txtLevel = null!;
    public Text txtDiff = null!;

    public void EnableDebug() => DebugButton.btnstate = BtnState.Nomal;
    public void DisableDebug() => DebugButton.btnstate = BtnState.Disabled;

    public void OnClickDebug()
    {
        if (GameEntry.isOpenDebug) SetDebugMode(!GameManager.Instance.DEBUG_MOVE);
    }

    public void SetDebugMode(bool isDebug)
    {
        GameManager.Instance.DEBUG_MOVE = isDebug;
        // ShowMask leaves only the debug button answering, by way of SetBtnEnable. EnabelAllBtn
        // has to come after it, or the other buttons would stay off.
        if (isDebug) LayerMaskManager.Instance.ShowMask(GameBtnType.Logo, VeilTime);
        else LayerMaskManager.Instance.DisableMask(0);
        GameUI.Instance.EnabelAllBtn();
    }

    public void RefreshDebugInfo()
    {
        foreach (var part in (ReadOnlySpan<Component>)[DebugButton, txtLevel, txtDiff]) part.Object.SetActiveOptimize(GameEntry.isOpenDebug);
        // Hidden texts keep their old values, since nothing below runs for players.
        if (!GameEntry.isOpenDebug) return;
        txtLevel.Value = $"lv {Progress.SelectLevel.Value}";
        txtDiff.Value = ItemManager.Instance.GetDiffStr();
    }
}
